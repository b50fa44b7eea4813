/*
 * Places a key cap at each lane and a plate with the flick hint, all in the constructor. From then
 * on Update asks KeyMemory each frame and destroys the whole node once the keys are learnt, so
 * nobody else has to take it down.
 */
using System.Numerics;
using Larn.Game.Rhythm.Notes;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Rhythm.Lanes;

/// <summary>The key of each lane under its member, and how to flick, until the player has hit some notes with them.</summary>
public sealed class KeyHints : Node
{
    private const float CapSize = 36;

    public KeyHints(IReadOnlyList<string> keys, LanePlaces places)
    {
        Fill();
        Touchable = false;
        for (var lane = 0; lane < keys.Count; lane++)
        {
            // The index in keys is the lane, so places must know a position for each key.
            var cap = Add(new Painted(new CapShape()) { Size = new(CapSize), Position = places.GetUnitPosition(lane) + new Vector2(0, -96) });
            cap.Add(new Label(keys[lane], Skin.Strong) { Align = TextAlign.Centre }).Fill();
        }
        var hint = new Label(Texts["FlickHint"], Skin.OnPicture(16)) { Align = TextAlign.Centre, Wraps = true };
        Add(new Glass { Content = [hint.Fill(8, 2, 8, 2)] }).At(16, 654, 288, 58);
    }

    protected override void Update()
    {
        if (Memory.Of<KeyMemory>().IsLearnt) Destroy();
    }

    private sealed record CapShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Round(area, 9, Brush.Fill(Skin.Rim));
            // The face ends 4 above the bottom, which leaves a strip of the rim visible as the
            // side of the key.
            canvas.Round(area with { Bottom = area.Bottom - 4 }, 9, Brush.Down(area, Skin.White, Skin.Cream));
        }
    }
}
