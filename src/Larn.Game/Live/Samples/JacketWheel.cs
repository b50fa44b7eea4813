/*
 * Shows a row of song jackets that turns as an endless ring. Clicks, the end of a drag, Next and
 * Back all lead to Choose, which animates Turn towards the new place and raises Chosen. Turn works
 * out how far each jacket is from the front, and Jacket.Stand makes size, position, order and
 * shade from that distance alone. Place and chosen run on without bounds; only the index given to
 * listeners is wrapped into the list.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Live.Samples;

/// <summary>Jackets in a ring: the chosen one large in front, its neighbours smaller and darker behind it.</summary>
public sealed class JacketWheel : Node
{
    private const float FrontSize = 336, Pitch = 196;

    private readonly Jacket[] jackets;

    /// <summary>The jacket in front; between two while the wheel turns.</summary>
    private float place;
    /// <summary>
    /// Not wrapped, so it may pass the last index or fall below 0. With 8 jackets, Next from 7 goes
    /// to 8 and the wheel turns one step on, instead of seven back to 0.
    /// </summary>
    private int chosen;

    public JacketWheel(IReadOnlyList<(string Title, string Note)> songs)
    {
        Size = new(760, 360);
        jackets = [.. songs.Select(song => Add(new Jacket(song.Title, song.Note)))];
        On(TouchKind.Click, touch =>
        {
            // Half a pitch on either side of x = 0 belongs to the front jacket: x = 90 rounds to 0
            // and chooses it again, x = 150 goes one on. A click farther out still moves by a
            // single place.
            if (!touch.IsDragging) Choose(chosen + Math.Sign(MathF.Round(FromWorld(touch.Position).X / Pitch)));
        });
        // Dragging to the left brings later jackets forward, one for every 196 units.
        On(TouchKind.Drag, touch => Turn(place - touch.Delta.X / Pitch));
        On(TouchKind.DragEnd, _ => Choose((int)MathF.Round(place)));
        Turn(0);
    }

    /// <summary>Another jacket comes to the front.</summary>
    public event Action<int>? Chosen;

    public void SetPicture(int index, Picture picture) => jackets[index].Picture = picture;

    /// <summary>Beyond the last comes the first.</summary>
    public void Choose(int index)
    {
        // The turn starts from where the wheel stands now, which may be between two jackets after
        // a drag. Chosen is raised at once, without waiting for the turn to end.
        var from = place;
        this.Tween("turn", Skin.TurnSeconds, t => Turn(Ease.Mix(from, index, t)));
        chosen = index;
        Chosen?.Invoke(Wrap(index));
    }

    public void Next() => Choose(chosen + 1);
    public void Back() => Choose(chosen - 1);

    /// <summary>
    /// In C# the remainder of a negative number is negative, hence the second step: of 8, -1 gives
    /// -1, then 7. The ring must hold at least one jacket.
    /// </summary>
    private int Wrap(int index) => (index % jackets.Length + jackets.Length) % jackets.Length;

    private void Turn(float to)
    {
        place = to;
        for (var i = 0; i < jackets.Length; i++)
        {
            // Takes the shorter way round the ring. With 8 jackets and place 7, jacket 0 is -7
            // away, which is below -4 and becomes 1: the next one on the right.
            var away = (i - place) % jackets.Length;
            if (away > jackets.Length / 2f) away -= jackets.Length;
            if (away < -jackets.Length / 2f) away += jackets.Length;
            jackets[i].Stand(away);
        }
    }

    private sealed class Jacket : Node
    {
        private readonly Image image = new();
        private readonly Node shade = new Painted(new Plain(Skin.Night)), words = new();

        public Jacket(string title, string note)
        {
            // The picture's window is inset by 6 on each side, which leaves a white frame round
            // its 336 units.
            Size = new(FrontSize + 12);
            Touchable = false;
            var window = new Node { Clip = true, ClipRadius = 20 }.Fill(6, 6, 6, 6);
            window.Add(image).Fill();
            window.Add(words).Fill();
            words.Add(new Painted(new FootShade())).Fill();
            words.Add(new Label(title, Skin.OnPicture(28))).At(24, 250, 288, 40);
            words.Add(new Label(note, Skin.OnPicture(18))).At(24, 290, 288, 28);
            window.Add(shade).Fill();
            Add(new Painted(new FrameShape())).Fill();
            Add(window);
        }

        public Picture Picture
        {
            set => image.Picture = value;
        }

        /// <param name="away">Places from the front.</param>
        public void Stand(float away)
        {
            var distance = MathF.Abs(away);
            // From 1.6 places on a jacket fades, and at 2.6 it is gone, so switching it off there
            // causes no visible jump.
            Active = distance < 2.6f;
            if (!Active) return;
            // Two stretches that meet at distance 1: the width goes from 336 in front to 240 one
            // place away and 160 two away, while X goes from 0 to 196 and 296. Order falls with
            // distance, so nearer jackets cover those behind.
            var scale = distance < 1 ? Ease.Mix(1, 240 / FrontSize, distance) : Ease.Mix(240 / FrontSize, 160 / FrontSize, distance - 1);
            (Scale, X, Order) = (new(scale), MathF.Sign(away) * (distance < 1 ? distance * Pitch : Ease.Mix(Pitch, Pitch + 100, distance - 1)), -(int)MathF.Ceiling(distance * 10));
            // The shade also has two stretches that meet at 0.22, and reaches 0.42 two places
            // away.
            shade.Alpha = distance < 1 ? 0.22f * distance : 0.22f + 0.2f * (distance - 1);
            // The words are gone at half a place, so two neighbours never show theirs together.
            words.Alpha = 1 - Math.Min(1, distance * 2);
            Alpha = Math.Clamp(2.6f - distance, 0, 1);
        }
    }

    private sealed record FrameShape : Painting
    {
        public override float Bleed => 40;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Round(area.Inset(-2), 28, Brush.Soft(Skin.Rgb(0xFFB9DC).Fade(0.5f), 36));
            canvas.Shadow(area, 26, 8, 20, 0.4f);
            canvas.Round(area, 26, Brush.Fill(Skin.White));
        }
    }

    private sealed record FootShade : Painting
    {
        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Box(area, Brush.Along(new(0, area.Bottom - 130), new(0, area.Bottom), [Skin.Night.Fade(0), Skin.Night.Fade(0.8f)]));
    }
}
