namespace Larn.Game.Core.Resources;

public enum EEventPicture { HowToPlay, Logo, BackGround, Token, PushGirlHelp, ExchangeItemHelp }

/// <summary>Sets of help pages, each for a part of the game.</summary>
public enum EHelpPages
{
    InGameTutorial = 1, OutGameMission, OutGameFollow, OutGameMovie, OutGameFormation, OutGameStreng, OutGameEvolution, OutGameSkillLvUp,
    OutGameGachaTop, OutGameTrade, OutGameAlbum, OutGameSell, OutGameDataManage, OutGamePersonal, OutGameHome, OutGameLpMag,
    OutGameBoostItem = 18,
}
