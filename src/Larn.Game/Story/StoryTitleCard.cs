/*
 * Shows a title card for 3.2 seconds. Show sets the texts, plays the sound and runs one tween
 * whose progress Pose turns into positions and transparency. The card is active just for that
 * time, and StoryPlay hides its buttons as long as it is.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>The name of a story on a ribbon across the stage. It comes, stays long enough to be read, and goes.</summary>
public sealed class StoryTitleCard : Node
{
    private const float Seconds = 3.2f;

    private readonly Painted ribbon = new(new Ribbon());
    private readonly Label title = new("", Skin.OnPicture(56)) { Align = TextAlign.Centre };
    private readonly Label subTitle = new("", Skin.OnPicture(28).In(Skin.GoldLight)) { Align = TextAlign.Centre };

    public StoryTitleCard()
    {
        Fill();
        Active = false;
        Touchable = false;
        Content = [ribbon.At(0, 250, Stage.Width, 220), subTitle.At(140, 282, 1000, 44), title.At(140, 334, 1000, 88)];
    }

    public IEnumerable<Wait?> Show(StoryCommand.TitleCard card)
    {
        title.Text = card.Title;
        subTitle.Text = card.SubTitle;
        Sounds.PlaySe(SoundManager.ESeTable.se_menu_titlecall01);
        Active = true;
        // Linear, because Pose eases each phase itself and needs the plain share of the time.
        yield return Wait.For(this.Tween("card", Seconds, Pose, Ease.Linear));
        Active = false;
    }

    /// <summary>
    /// The phases overlap: the ribbon comes during the first 0.64 seconds, the texts between about
    /// 0.26 and 0.96, and all fade from about 2.82 on.
    /// </summary>
    private void Pose(float t)
    {
        var (come, speak, go) = (Ease.OutQuint(Ease.Part(t, 0, 0.2f)), Ease.OutQuint(Ease.Part(t, 0.08f, 0.3f)), Ease.Part(t, 0.88f, 1));
        // Slides in from one stage width to the left, and rests in the middle once come is 1.
        ribbon.X = Stage.Width / 2 - (1 - come) * Stage.Width;
        (title.X, subTitle.X) = (640 + (1 - speak) * 120 - 16 * t, 640 - (1 - speak) * 120 + 16 * t);
        // The texts multiply both phases, since they fade in as well as out, while the ribbon
        // slides in at full strength. Title and subtitle drift against each other: the title goes
        // from 760 to 624, the subtitle from 520 to 656.
        ribbon.Alpha = 1 - go;
        title.Alpha = speak * (1 - go);
        subTitle.Alpha = speak * (1 - go);
    }

    private sealed record Ribbon : Painting
    {
        private const float Lean = 72;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Starts one lean further left and is one lean wider, so that the slanted ends of the
            // shadow don't show within the stage.
            canvas.Slant(Brush.Soft(Skin.Night.Fade(0.5f), 24), -Lean, area.Right + Lean, area.Top + 14, area.Bottom - 4, Lean);
            var band = area with { Top = area.Top + 10, Bottom = area.Bottom - 10 };
            canvas.Box(band, Brush.Across(area, Skin.Plum.Fade(0.94f), Skin.Violet.Fade(0.94f), Skin.Plum.Fade(0.94f)));
            foreach (var (left, width) in ((float, float)[])[(90, 92), (204, 30), (1040, 30), (1092, 92)])
                canvas.Slant(Brush.Fill(Skin.White.Fade(0.1f)), left, width, band.Top, band.Bottom, Lean);
            canvas.Box(band with { Bottom = band.Top + 6 }, Brush.Across(area, Skin.Rose, Skin.Gold, Skin.Rose));
            canvas.Box(band with { Top = band.Bottom - 6 }, Brush.Across(area, Skin.Rose, Skin.Gold, Skin.Rose));
        }
    }
}
