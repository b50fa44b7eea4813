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

    /// <summary>The variations of a standing picture, from 1 on. Lines and scenes name them by number: 5 is her happiest.</summary>
    private static readonly Expression[] Variations =
        [Expression.Smile, Expression.Normal, Expression.Wink, Expression.Surprised, Expression.Laugh, Expression.Sad];

    public IEnumerable<Step> All() => [.. cast.Members.Values.Select(Standing), .. cast.Members.Values.Select(Portrait),
        .. cast.Cards.Values.Select(card => Draw(cast.Members[card.Member], card))];

    private static Step Standing(Member member) => new($"member/{member.Id}", [Code], output =>
    {
        const int costume = 1;
        var name = $"girl/{costume:D5}/{member.Id:D4}/standing_{costume:D5}_{member.Id:D4}";
        output.Write($"{Bundles}/{name}", Variations.Select((face, i) => ($"standing_{i + 1:D4}.png", Pack.Png(Studio.Standing(member, face)))));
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
        using var whole = Studio.Card(member, card);
        var folder = $"{Bundles}/card/{card.Id:D7}";
        output.Write($"{folder}/card_l_{card.Id:D7}", ("card_l.png", Pack.Png(whole)));
        output.Write($"{folder}/card_{card.Id:D7}",
            ("card_m.png", Pack.Png(Studio.Part(whole, new SKRect(0, 0, 640, 900), 320))),
            ("card_s.png", Pack.Png(Studio.Part(whole, new SKRect(80, 40, 560, 520), 256))),
            ("icon.png", Pack.Png(Studio.Part(whole, new SKRect(130, 90, 510, 470), 160))));
    }) { Data = (member, card) };
}
