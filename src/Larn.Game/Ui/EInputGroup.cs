namespace Larn.Game.Ui;

/// <summary>Parts of the interface that take touches or don't, each as a whole.</summary>
public enum EInputGroup
{
    None, Dialog, Top, Title, Home, CardBox, CardBoxButton, Menu, MusicSelect, MusicScroll, LiveResult, Shop, Gacha, GachaMv, Event,
    LoginBonus, Ingame, Debug,

    /// <summary>Every group above.</summary>
    All = 19,
}

public enum EInputState { Enable, Disable }
