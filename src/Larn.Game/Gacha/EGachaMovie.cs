namespace Larn.Game.Gacha;

/// <summary>The movies that play while cards are drawn.</summary>
public enum EGachaMovie { Single = 1, Multiple, Loop }
