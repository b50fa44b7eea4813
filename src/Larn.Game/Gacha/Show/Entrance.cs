/*
 * Shows the member of one card across the whole screen for a short while. The constructor builds
 * the layers and asks for the large picture, but leaves the node inactive. Play activates it,
 * starts the voice and lets the telling drive Pose with a part from 0 to 1, then hides it again.
 * Pose turns that part back into seconds, so the layers enter at the same pace whether the
 * entrance is short or long.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>The member of a rare card in person: large, in her light, with her name and her voice, before the card takes its frame.</summary>
internal sealed class Entrance : Node
{
    /// <summary>
    /// The art moves up from -40 to -150 in Pose. Its lower edge then lies at 947, still below the
    /// 720 of the panel, so Drift can't grow freely.
    /// </summary>
    private const float ArtLeft = 500, ArtWidth = 780, ArtHeight = 1097, Drift = 110;
    private const int Greeting = 1;

    private readonly Painted art = new(), panel, light, flash = new(new Plain(Skin.White));
    private readonly Label title, name;
    private readonly float seconds;

    public Entrance(UnitMaster card)
    {
        Fill();
        Active = false;
        seconds = card.Rarity >= ERarity.Ssr ? 2.2f : 1.5f;
        var color = Skin.ColorOf(card.Attribute);
        title = new Label(card.UnitName, Skin.OnPicture(28));
        // A member that isn't found leaves the name empty and gives the panel the sign of Larn.
        var girl = Tables.GirlMaster.Search(card.GirlId);
        name = new Label(girl?.GirlName ?? "", new TextStyle(64, Skin.White) { Outline = Skin.Ink.Fade(0.55f), OutlineWidth = 5 });
        panel = new Painted(new PanelShape(color, card.Rarity >= ERarity.Ssr));
        light = new Painted(new LightShape(card.Rarity >= ERarity.Ssr ? Skin.Rainbow : [Skin.White, Skin.GoldLight, Skin.Gold]));
        panel.Add(new IconView(GroupMark.SignOf(girl?.BelongingMain ?? EBelonging.Larn), 440) { Alpha = 0.16f }).Around(290, 360);
        panel.Add(new Painted(Mark.Of(card.Attribute))).At(64, 236, 56, 56);
        Content =
        [
            art, panel.At(0, 0, 640, 720), light.At(0, 0, 640, 720),
            title.At(64, 300, 440, 40), name.At(60, 344, 440, 84), flash.Fill(),
        ];
        // Pose places the art only later, so it gets its size here, before MakeReady is called for
        // it.
        art.Size = new(ArtWidth, ArtHeight);
        // Play doesn't wait for this; a late picture joins an entrance that is already running.
        this.WhenLoaded(Pictures.GetLargeCard(card.Id), picture =>
        {
            art.Look = new ScaledPicture(picture);
            _ = Stage.Paintings.MakeReady(art);
        });
    }

    public async Task Play(Telling telling, UnitMaster card)
    {
        // Returns before anything is shown or spoken.
        if (telling.IsHurried) return;
        Active = true;
        Voices.Stop();
        Voices.Play(card.GirlId, Greeting);
        await telling.Step(seconds, Pose);
        // Otherwise the greeting may go on after the picture has gone.
        if (telling.IsFinished) Voices.Stop();
        Active = false;
    }

    private void Pose(float part)
    {
        // Seconds since the start, for the fixed time windows below. The flash is gone after 0.3
        // s; at 0.15 s its alpha is 0.5.
        var time = part * seconds;
        var enter = Ease.OutQuint(Ease.Part(time, 0, 0.45f));
        art.At(ArtLeft + 90 * (1 - enter), -40 - Drift * part, ArtWidth, ArtHeight);
        (panel.X, light.X) = (320 - 700 * (1 - enter), 320 - 700 * (1 - Ease.OutQuint(Ease.Part(time, 0.08f, 0.6f))));
        (flash.Alpha, flash.Active) = (1 - Ease.Part(time, 0, 0.3f), time < 0.3f);
        // X is the middle of a line: 64 + 440 / 2 = 284 for the title, 60 + 220 = 280 for the
        // name. The name starts 0.08 s later.
        Slide(title, 284, Ease.OutQuint(Ease.Part(time, 0.25f, 0.7f)));
        Slide(name, 280, Ease.OutQuint(Ease.Part(time, 0.33f, 0.8f)));
    }

    private static void Slide(Node line, float x, float part) => (line.X, line.Alpha) = (x - 160 * (1 - part), part);

    private sealed record PanelShape(SKColor Color, bool IsBest) : Painting
    {
        private const float Lean = 120;

        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            SKColor[] colors = [IsBest ? Skin.Night : Skin.Plum, Color.Mix(IsBest ? Skin.Violet : Skin.Rose, 0.6f), Color];
            canvas.Area(Brush.Diagonal(area, colors),
                new(0, 0), new(area.Right, 0), new(area.Right - Lean, area.Bottom), new(0, area.Bottom));
            // The fixed seed draws the same streaks at every paint; without it they would jump.
            // The order of the calls to dice is part of the pattern.
            var dice = new Random(2);
            for (var i = 0; i < 26; i++)
            {
                var (y, left, width) = (dice.NextSingle() * 720, dice.NextSingle() * 300, 60 + dice.NextSingle() * 240);
                canvas.Pill(SKRect.Create(left, y, width, 2 + dice.NextSingle() * 3), Brush.Fill(Skin.White.Fade(0.06f + dice.NextSingle() * 0.14f)));
            }
        }
    }

    /// <summary>The edge between her and her name.</summary>
    private sealed record LightShape(SKColor[] Colors) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Both stripes use the same 120 as Lean in PanelShape, so that they follow its slanted
            // edge; change them together.
            canvas.Slant(Brush.Down(area, Colors), area.Right - 136, 14, area.Top, area.Bottom, 120);
            canvas.Slant(Brush.Fill(Skin.White), area.Right - 150, 5, area.Top, area.Bottom, 120);
        }
    }
}
