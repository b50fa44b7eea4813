using System.Numerics;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Keyboard;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.MusicSelect.Tutorial;

/// <summary>
/// Leads a new player by the hand: all but one part of the screen lies in the dark, with words beside it. The player reads on
/// with a tap anywhere, or has to use the lit part, the only one that can be touched then.
/// </summary>
internal sealed class Guide : Node, IKeyControl
{
    private const float WordsWidth = 560, WordsHeight = 168, Edge = 12;

    private readonly Painted shade = new();
    private readonly Panel words = new();
    private readonly Label title = new("", Skin.Heading.In(Skin.RoseInk)), page = new("", Skin.Strong.In(Skin.Mist)) { Align = TextAlign.Right };
    private readonly Label text = new("", Skin.Body) { Wraps = true, FromTop = true, Pitch = 1.4f };
    private readonly Node pointer = new IconDisc(Icon.Arrow, Skin.Rose, 64, hasRim: true);
    private SKRect light;
    private TaskCompletionSource? read;

    public Guide()
    {
        Fill();
        (Active, Solid) = (false, true);
        Content =
        [
            shade.Fill(),
            words.At(0, 0, WordsWidth, WordsHeight), pointer,
        ];
        words.Add(title).At(32, 20, 376, 36);
        words.Add(page).At(448, 20, 80, 36);
        words.Add(text).At(32, 58, WordsWidth - 64, WordsHeight - 66);
        words.Add(new IconDisc(Icon.Down, Skin.Rose, 32)).At(504, 120, 32, 32);
        On(TouchKind.Click, _ => read?.TrySetResult());
    }

    public bool IsMain => true;
    public bool TakesKeys => words.Active;

    public bool TakeKey(string key)
    {
        if (key == "Return") read?.TrySetResult();
        return true;
    }

    /// <summary>Explains part after part; each has a page of the text. Ends when the last is read.</summary>
    public async Task Explain(string textId, params Node[] lights)
    {
        for (var i = 0; i < lights.Length; i++)
        {
            (title.Text, text.Text, page.Text) = (Texts[textId], Texts.Of(textId, TextTable.Body + i), $"{i + 1}/{lights.Length}");
            Show(lights[i], hasWords: true);
            read = new();
            await read.Task.WaitAsync(Life);
        }
        Rest();
    }

    /// <summary>Lets the player touch this part, and nothing else.</summary>
    public void Point(Node part)
    {
        read = null;
        Show(part, hasWords: false);
    }

    /// <summary>The screen is free again.</summary>
    public void Rest() => Active = false;

    public override bool Contains(Vector2 local) => words.Active || !light.Contains(local.X + Stage.Width / 2, Stage.Height / 2 - local.Y);

    private void Show(Node lit, bool hasWords)
    {
        var part = light = AreaOf(lit);
        shade.Look = new ShadeShape(part);
        (Active, words.Active, pointer.Active) = (true, hasWords, !hasWords);
        var place = PlaceBeside(part);
        words.At(place.X, place.Y, WordsWidth, WordsHeight);
        var isBelow = part.MidY < Stage.Height / 2;
        pointer.Around(part.MidX, isBelow ? part.Bottom + 52 : part.Top - 52);
        pointer.Rotation = isBelow ? 0 : 180;
        words.Tween("grow", Skin.InSeconds, t => words.Scale = new(Ease.Mix(Skin.GrowFrom, 1, t)));
    }

    /// <summary>Above or below the lit part, or at its side where it is too high for that.</summary>
    private static SKPoint PlaceBeside(SKRect part)
    {
        const float Gap = 32, Most = Stage.Height - Skin.Margin - WordsHeight;
        var left = Math.Clamp(part.MidX - WordsWidth / 2, Skin.Margin, Stage.Width - Skin.Margin - WordsWidth);
        if (part.Bottom + Edge <= Most) return new(left, Math.Min(part.Bottom + Gap, Most));
        if (part.Top - Edge - WordsHeight >= Skin.Margin) return new(left, Math.Max(part.Top - Gap - WordsHeight, Skin.Margin));
        var side = part.MidX > Stage.Width / 2 ? part.Left - Gap - WordsWidth : part.Right + Gap;
        return new(Math.Clamp(side, Skin.Margin, Stage.Width - Skin.Margin - WordsWidth), part.MidY - WordsHeight / 2);
    }

    /// <summary>From the top left of the stage.</summary>
    private static SKRect AreaOf(Node node)
    {
        var (low, high) = (node.ToWorld(-node.Pivot * node.Size), node.ToWorld((Vector2.One - node.Pivot) * node.Size));
        return new(low.X + Stage.Width / 2, Stage.Height / 2 - high.Y, high.X + Stage.Width / 2, Stage.Height / 2 - low.Y);
    }

    private sealed record ShadeShape(SKRect Light) : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var lit = SKRect.Inflate(Light, Edge, Edge);
            canvas.Save();
            using (var hole = new SKRoundRect(lit, Skin.PanelRadius)) canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
            canvas.Box(area, Brush.Fill(Skin.Veil));
            canvas.Restore();
            canvas.Round(lit, Skin.PanelRadius, Brush.Stroke(Skin.GoldLight, 4));
        }
    }
}
