namespace Larn.Game.Ui.Dialog;

/// <summary>How the player answered; none when the dialog went without an answer.</summary>
public enum EAnswer { None, Yes, No }

public enum EButtonSet { None, Yes, No, YesNo }

/// <summary>Where a dialog comes among others.</summary>
public enum EPriority
{
    /// <summary>In front at once; but a dialog that is coming or going is let finish first.</summary>
    Immediately,

    /// <summary>After the one in front.</summary>
    Next,

    /// <summary>After all others.</summary>
    Last,

    /// <summary>In front at once, whatever happens there.</summary>
    First,
}
