/*
 * Chooses one of three shared marks for a stage and paints it as a round badge with a white rim.
 * SongTabs asks for one only when the stage is cleared; Of doesn't check that itself.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform.Drawing;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>A mark for a cleared stage; the fuller the clear, the more it shines.</summary>
internal sealed record Trophy(Icon Sign, SKColor Color) : Painting
{
    private static readonly Trophy Clear = new(Icon.Check, Skin.Good), FullCombo = new(Icon.Star, Skin.Gold),
        FullExcellent = new(Icon.Crown, Skin.Rose);

    public override float Bleed => 6;

    /// <summary>
    /// The highest honour is tested first: one full excellent gives the crown even if the combo
    /// rank is S as well.
    /// </summary>
    public static Trophy Of(SongStage stage) =>
        stage.Record.full_excellent_num > 0 ? FullExcellent : stage.RankOf(ERankType.Combo) == ELiveRank.S ? FullCombo : Clear;

    public override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Shadow(area, area.Width / 2, 2, 5, 0.3f);
        canvas.Pill(area, Brush.Fill(Skin.White));
        // The inset of 2.5 leaves the white pill beneath visible as the rim.
        canvas.Pill(area.Inset(2.5f), Brush.Down(area, Color.Mix(Skin.White, 0.15f), Color));
        Sign.Paint(canvas, area.MidX, area.MidY, area.Width * 0.56f, Brush.Fill(Skin.White));
    }
}
