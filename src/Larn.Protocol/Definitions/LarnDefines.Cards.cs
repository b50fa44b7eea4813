/*
 * Numbers the traits of cards, decks and teams. A member without a number gets the one before it
 * plus 1, so inserting one shifts those that follow.
 */
namespace Larn.Protocol.Definitions;

public static partial class LarnDefines
{
    public enum EAttribute { None, Sun, Star, Moon }

    public enum EGrowType { Early = 1, General, Slow }

    public enum ELineage { Rhythm = 1, Melody, Harmony, Groove, Beat }

    /// <summary>
    /// Sale and PowerUp subtract these values to find rows of EDefine, so both orders must agree.
    /// </summary>
    public enum ERarity { N = 1, R, Sr, SrP, Ssr, SsrP }

    public enum EBloodType { A = 1, B, O, Ab }

    public enum EConstellation { Aries = 1, Taurus, Gemini, Cancer, Leo, Virgo, Libra, Scorpius, Sagittarius, Capricorn, Aquarius, Pisces }

    public enum EBelonging { Larn = 1, Pavon, Tirel, Govan, Lusor }

    /// <summary>The tens digit is the group.</summary>
    public enum ETeam
    {
        TeamCedar = 11, TeamJuniper, TeamWillow, TeamLarch, TeamRowan, TeamIvy = 21, TeamCypress, TeamPoplar, TeamRedwood = 31, TeamLaurel,
        TeamOlive, TeamPlum = 41, TeamYew, TeamOak, TeamPine = 51, TeamLinden,
    }

    /// <summary>
    /// Not interchangeable with ETeam: TeamCedar is 1 here and 11 there.
    /// </summary>
    public enum EPremiumGachaTeam { TeamCedar = 1, TeamJuniper, TeamWillow, TeamLarch, TeamRowanWest, TeamRowanEast }

    public enum EDeckMemberType { Leader = 1, Member }

    public enum EUnitFavorite { Cancel, Register }

    public enum EMixResult { Success = 1, Super, Hyper }
}
