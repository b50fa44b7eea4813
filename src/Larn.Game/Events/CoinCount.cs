/*
 * Shows a count of one event coin beside its sign and can run up or down to a new count. CountTo
 * animates by calling Show again and again, and Show keeps the number last drawn.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Events;

/// <summary>How many of one of an event's coins the player has. 128 x 44.</summary>
internal sealed class CoinCount : Node
{
    public const float UsualWidth = 128;

    private const float CountSeconds = 0.4f;

    private readonly Label number = new("", Skin.Heading) { Align = TextAlign.Right };
    private int shown;

    public CoinCount(EAttribute attribute, int owned)
    {
        Size = new(UsualWidth, 44);
        var sign = new Image();
        sign.Show(Pictures.GetSign(SignOf(attribute)));
        Content = [new Painted(new ChipShape()).Fill(), sign.At(2, 2, 40, 40), number.At(44, 0, 68, 44)];
        Show(owned);
    }

    /// <summary>
    /// Writes the attribute's number with two digits, so a value of 3 ends in _03.
    /// </summary>
    public static string SignOf(EAttribute attribute) => $"other_icon_event_coin_{(int)attribute:00}";

    /// <summary>One for each kind.</summary>
    public static CoinCount[] Row(GetEventDataResponse.EventItemDetail? owned) =>
    [
        new(EAttribute.Sun, owned?.event_item1 ?? 0), new(EAttribute.Star, owned?.event_item2 ?? 0), new(EAttribute.Moon, owned?.event_item3 ?? 0),
    ];

    public void CountTo(int owned)
    {
        // Read once, because each step of the tween changes shown. Halfway from 10 to 20, a part
        // of 0.5 gives 15.
        var from = shown;
        this.Tween("count", CountSeconds, part => Show((int)MathF.Round(Ease.Mix(from, owned, part))), Ease.OutCubic);
    }

    private void Show(int owned)
    {
        // Keeps the full count; only the text is capped at ViewEventCoin, so the next run starts
        // from the uncapped number.
        shown = owned;
        number.Text = $"{Math.Min(owned, ViewEventCoin):N0}";
    }
}
