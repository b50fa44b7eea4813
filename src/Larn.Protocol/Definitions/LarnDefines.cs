/*
 * Holds the fixed limits, banner values and web paths, and turns some enumeration values into
 * names for texts and sprites. The class is partial, so its enumerations are reached through the
 * same static import. Constants are compiled into the programs that use them, which have to be
 * rebuilt after a change.
 */
namespace Larn.Protocol.Definitions;

/// <summary>The game's vocabulary. The numbers of the enumerations are those of answers, tables and saved files.</summary>
public static partial class LarnDefines
{
    public const string BannerValueGacha = "gacha";
    public const string BannerValueEvent = "event";
    public const string BannerValueLive = "live";
    public const string BannerValueShop = "shop";
    public const string BannerValueNews = "news";
    public const string BannerValueBoost = "boost";

    public const int DeckCount = 7;
    public const int FormationMemberCount = 5;
    public const int UserIdDigits = 9;
    public const int ViewMaxLp = 999;
    public const int ViewEventToken = 9999;
    /// <summary>
    /// Nine digits still fit an int, which ends at 2,147,483,647.
    /// </summary>
    public const int ViewEventPoint = 999999999;
    public const int ViewEventCoin = 99999;
    public const int TutorialLiveId = 0;
    public const int NicknameMaxLength = 10;
    public const int CommentMaxLength = 60;

    public const string WebViewPathNews = "/webview/news/";
    public const string WebViewPathLegal = "/webview/legal/";
    public const string WebViewPathTransaction = "/webview/transaction/";
    public const string WebViewPathSettlement = "/webview/settlement/";
    public const string WebViewPathPrivacy = "/webview/privacy/";
    public const string WebViewPathHelp = "/webview/help/";
    /// <summary>
    /// Ends in an open query, so the gacha's id has to be appended; the paths around it are
    /// complete.
    /// </summary>
    public const string WebViewPathGacha = "/webview/gacha/?gacha_id=";
    public const string WebViewEventEntry = "/webview/event/detail.php";
    public const string WebViewPathInquiry = "/webview/contact/";
    public const string WebViewPathOfficial = "/webview/about/";

    /// <summary>
    /// A number outside the enumeration gives an empty text, not an exception.
    /// </summary>
    public static string GetRarityString(ERarity rarity) => rarity switch
    {
        ERarity.N => "N",
        ERarity.R => "R",
        ERarity.Sr => "SR",
        ERarity.SrP => "SR+",
        ERarity.Ssr => "SSR",
        ERarity.SsrP => "SSR+",
        _ => "",
    };

    /// <summary>
    /// The text can't be derived from the member's name: Groove gives the word for tempo.
    /// </summary>
    public static string GetLineageText(ELineage lineage) => lineage switch
    {
        ELineage.Rhythm => "リズム",
        ELineage.Melody => "メロディ",
        ELineage.Harmony => "ハーモニー",
        ELineage.Groove => "テンポ",
        ELineage.Beat => "トーン",
        _ => "",
    };

    /// <summary>
    /// Gives the member's name as written in the code, and null, not an empty text, for a number
    /// without one.
    /// </summary>
    public static string? GetGroupName(EBelonging group) => Enum.GetName(group);

    /// <summary>
    /// Whatever isn't Certainty gets the plain ticket, undefined numbers included.
    /// </summary>
    public static string GetEntryTicketSpriteName(EEventEntryTicketType type)
        => type == EEventEntryTicketType.Certainty ? "other_icon_fixed_entryticket" : "other_icon_entryticket";
}
