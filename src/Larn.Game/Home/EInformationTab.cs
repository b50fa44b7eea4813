namespace Larn.Game.Home;

/// <summary>The pages of the news; the server knows them by these numbers.</summary>
public enum EInformationTab { Information = 1, Update, Defeat }
