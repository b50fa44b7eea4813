namespace Larn.Game.Core.Resources;

/// <summary>The pictures of a card: small and middle ones, and a large one that is only fetched when it is looked at.</summary>
public enum eCardAssetBundle { None, Card, CardL }

public enum eEventAssetBundle { HowToPlay, Logo, BackGround, Token, PushGirlHelp, ExchangeItemHelp }

/// <summary>Sets of help pages, each for a part of the game.</summary>
public enum eHowToPlayAssetBundle
{
    InGameTutorial = 1, OutGameMission, OutGameFollow, OutGameMovie, OutGameFormation, OutGameStreng, OutGameEvolution, OutGameSkillLvUp,
    OutGameGachaTop, OutGameTrade, OutGameAlbum, OutGameSell, OutGameDataManage, OutGamePersonal, OutGameHome, OutGameLpMag,
    OutGameBoostItem = 18,
}
