/*
 * Draws one day of a login bonus as a tile of fixed size: a header strip with the day, the reward
 * with its amount, and a stamp. The constructor settles all that follows from the day, so an
 * earlier day that is done has its stamp from the start. Today's stamp stays hidden until Stamp is
 * called with a part above 0. ShakeAt moves nothing itself; it returns an offset for the caller to
 * apply.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.DailyResponse;

namespace Larn.Game.LoginBonus;

/// <summary>A day's reward. Those of earlier days are stamped and step back; today's stamp falls when it is told to.</summary>
internal sealed class BonusTile : Node
{
    public const float TileWidth = 144, TileHeight = 148;

    /// <summary>
    /// Shake bounds the swing of ShakeAt, which runs through two sine waves that die away: at part
    /// 0.125 it gives 4 × 0.875 × 1 = 3.5, and at part 1 it is back at rest.
    /// </summary>
    private const float Given = 0.55f, FallsFrom = 2, Shake = 4;

    private readonly Node stamp = new Painted(new StampShape()) { Rotation = 12 };
    private readonly bool isToday;

    public BonusTile(DayDataDetail day, bool isToday)
    {
        this.isToday = isToday;
        // Today's tile never counts as given here, even when its status is Done, so its reward
        // stays bright and its stamp hidden until the animation.
        var isGiven = !isToday && day.status == (int)ELoginBonusStatus.Done;
        Size = new(TileWidth, TileHeight);
        Content =
        [
            new Painted(new TileShape(isToday)).Fill(),
            new Label(Texts.Filled("BonusDay", ("Day", day.day)), new TextStyle(16, isToday ? Skin.White : Skin.Rgb(0x665C8C))).At(16, 2, 72, 28),
            new RewardIcon((EDataType)day.data_type, day.data_id, 76) { Alpha = isGiven ? Given : 1 }.At(34, 36),
            new Label(day.data_num > 0 ? $"×{day.data_num:N0}" : "", Skin.Strong) { Align = TextAlign.Centre }.At(8, 114, 128, 28),
            isToday ? stamp.At(80, -4, 80, 80) : stamp.At(90, 6, 52, 52),
        ];
        stamp.Active = isGiven;
        // The stamp reaches over the next day's tile.
        if (isToday) Order = 1;
    }

    /// <summary>From 0, out of sight, to 1, when it lies on the sheet.</summary>
    public void Stamp(float part)
    {
        // Meant for today's tile: on another one this hides the stamp, even that of a day already
        // given. The stamp is fully opaque from part 0.5 on, while its scale still changes until
        // part 1.
        stamp.Active = isToday && part > 0;
        (stamp.Alpha, stamp.Scale) = (Math.Min(1, part * 2), new(Ease.Mix(FallsFrom, 1, Ease.InCubic(part))));
    }

    /// <summary>How far the sheet gives way under the stamp, after the blow.</summary>
    public static float ShakeAt(float part) => Shake * (1 - part) * MathF.Sin(part * MathF.Tau * 2);

    private sealed record TileShape(bool IsToday) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            if (IsToday)
            {
                // The glow and rim go down before the face, which then covers their middle and
                // leaves only the edge in rose.
                canvas.Round(area.Inset(-4), 20, Brush.Soft(Skin.Rose.Fade(0.8f), 16));
                canvas.Round(area.Inset(-4), 20, Brush.Fill(Skin.Rose));
            }
            canvas.Round(area, Skin.TileRadius, Brush.Fill(IsToday ? Skin.White : Skin.Well));
            canvas.Save();
            // The clip cuts the square header strip to the tile's round corners; Restore ends it.
            using (var shape = new SKRoundRect(area, Skin.TileRadius)) canvas.ClipRoundRect(shape, antialias: true);
            canvas.Box(area with { Bottom = area.Top + 32 }, Brush.Fill(IsToday ? Skin.Rose : Skin.Line));
            canvas.Restore();
        }
    }
}
