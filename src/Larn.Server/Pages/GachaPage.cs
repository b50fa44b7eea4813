/*
 * Serves a web page with the chances of one gacha. Write takes the shares from GachaOdds and lists
 * them first summed by rarity, then card by card under each rarity. Line makes the plain text of
 * an entry, and List encodes it for HTML.
 */
using System.Globalization;
using System.Net;
using System.Text;
using Larn.Protocol.Gacha;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Pages;

/// <summary>What a gacha gives and how likely it is, down to each card.</summary>
internal sealed class GachaPage(Tables tables, Texts texts)
{
    public void Map(WebApplication web) => web.MapGet("/webview/gacha/", (int gacha_id) =>
        tables.Of<GachaMaster>().Search(gacha_id) is { } gacha ? Results.Text(Write(gacha), "text/html", Encoding.UTF8) : Results.NotFound());

    private string Write(GachaMaster gacha)
    {
        // Usual and Sure are separate sets of shares; the second is listed only if a draw of the
        // most cards has a sure card.
        var odds = new GachaOdds(gacha, tables);
        var page = new StringBuilder($"<h1>{Encode(gacha.GachaName)}</h1><p>{Encode(gacha.Description)}</p>");
        List(page, texts["GachaRates"], ByRarity(odds.Usual));
        if (odds.HasSureCard(GachaTerms.MostCards)) List(page, texts["GachaSureRates"], ByRarity(odds.Sure));
        // Groups keep the order in which their rarity first appears in the shares.
        foreach (var cards in odds.Usual.GroupBy(static share => share.Card.Rarity))
            List(page, GetRarityString(cards.Key), cards.Select(share => Line((share.IsFeatured ? "★ " : "") + NameOf(share.Card), share.Chance)));
        return page.ToString();
    }

    private static IEnumerable<string> ByRarity(IEnumerable<GachaOdds.Share> shares) => shares.GroupBy(static share => share.Card.Rarity)
        .Select(static cards => Line(GetRarityString(cards.Key), cards.Sum(static share => share.Chance)));

    private string NameOf(UnitMaster card) => $"{card.UnitName}（{tables.Girls.Search(card.GirlId)?.GirlName}）";

    /// <summary>
    /// A chance is a fraction of 1: 0.0125 becomes 1.25%. At most three decimals are shown, with a
    /// point in any culture.
    /// </summary>
    private static string Line(string name, double chance) => string.Create(CultureInfo.InvariantCulture, $"{name}　{100 * chance:0.###}%");

    /// <summary>
    /// Title and lines must come in unencoded, since they are encoded here; encoding them earlier
    /// would show the entities as text.
    /// </summary>
    private static void List(StringBuilder page, string title, IEnumerable<string> lines)
    {
        page.Append(CultureInfo.InvariantCulture, $"<h2>{Encode(title)}</h2><ul>");
        foreach (var line in lines) page.Append(CultureInfo.InvariantCulture, $"<li>{Encode(line)}</li>");
        page.Append("</ul>");
    }

    private static string Encode(string text) => WebUtility.HtmlEncode(text);
}
