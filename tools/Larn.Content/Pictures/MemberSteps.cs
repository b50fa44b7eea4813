/*
 * Lists the steps that draw each member in three costumes, her portrait, and each card in four
 * sizes. The steps are made from the cast that was read beforehand, and each carries the member or
 * card it draws as Data. Standing pictures and cards get paths put together here, while a portrait
 * is written where its Download says and names that download in Serves.
 */
using Larn.Content.Art;
using Larn.Content.Build;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Pictures;

/// <summary>Standing pictures, cards and icons of the members, each in the bundle that the game asks for.</summary>
public sealed class MemberSteps(Cast cast)
{
    private const string Code = "tools/Larn.Content/Art";
    private const string Bundles = "host/resource";

    public IEnumerable<Step> All() => [.. cast.Members.Values.SelectMany(Standing), .. cast.Members.Values.Select(Portrait),
        .. cast.Cards.Values.Select(card => Draw(cast.Members[card.Member], card))];

    /// <summary>Her stage costume has number 1, what she wears at home number 0, and for summer nights there is number 2.</summary>
    private static Step[] Standing(Member member) =>
    [
        Standing(member, 1),
        Standing(member with { Outfit = Outfit.Casual }, 0),
        Standing(member with { Outfit = Outfit.Yukata }, 2),
    ];

    /// <summary>
    /// The member arrives with her outfit already changed, so Data differs between the three
    /// costumes.
    /// </summary>
    private static Step Standing(Member member, int costume) => new($"member/{member.Id}/{costume}", [Code], output =>
    {
        // Costume comes before member, both padded: costume 2 of member 7 gives
        // girl/00002/0007/standing_00002_0007.
        var name = $"girl/{costume:D5}/{member.Id:D4}/standing_{costume:D5}_{member.Id:D4}";
        // The number of a picture is its place in Variation.All plus one. StoryScript counts faces
        // in the same way, so the two have to stay in step.
        output.Write($"{Bundles}/{name}", Variation.All.Select((variation, i) => ($"standing_{i + 1:D4}.webp", Pack.Webp(variation.Draw(member)))));
    }) { Data = member };

    /// <summary>Her picture on the ballot.</summary>
    private static Step Portrait(Member member)
    {
        var download = new Download(EResourceType.RequestGirl, member.Id);
        return new($"portrait/{member.Id}", [Code], output => output.Write(download.File, Studio.Portrait(member))) { Serves = [download],
            Data = member };
    }

    private static Step Draw(Member member, Card card) => new($"card/{card.Id}", [Code], output =>
    {
        // The card is drawn once and the smaller pictures are cut from it, so it has to live until
        // the last of them is packed.
        using var whole = new CardPicture(member, card).Draw();
        var folder = $"{Bundles}/card/{card.Id:D7}";
        output.Write($"{folder}/card_l_{card.Id:D7}", ("card_l.webp", Pack.Webp(whole)));
        // The head is cut twice, with a side of 376 for card_s and more closely with 300 for the
        // icon.
        output.Write($"{folder}/card_{card.Id:D7}",
            ("card_m.webp", Pack.Webp(Studio.Part(whole, new SKRect(0, 0, 640, 900), 320))),
            ("card_s.webp", Pack.Webp(Studio.Part(whole, card.Frame.Head(side: 376, low: -42), 256))),
            ("icon.webp", Pack.Webp(Studio.Part(whole, card.Frame.Head(side: 300, low: 0), 160))));
    }) { Data = (member, card) };
}
