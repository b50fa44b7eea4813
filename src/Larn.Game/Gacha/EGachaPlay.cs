namespace Larn.Game.Gacha;

/// <summary>The ways to new cards: for diamonds or medals, for paid diamonds alone (<c>Day</c>, <c>Special</c>), and for tickets.</summary>
public enum EGachaPlay { One, Ten, Day, Special, Exchange }
