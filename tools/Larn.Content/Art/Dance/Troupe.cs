using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Films the dancers of a song on their stage.</summary>
public sealed class Troupe(Member[] members, Mood mood, Moves moves) : IDisposable
{
    private readonly Puppet[] puppets = [.. members.Select(member => new Puppet(member))];
    private readonly Hall hall = new(mood, members[0].Group);

    public void Dispose()
    {
        foreach (var puppet in puppets) puppet.Dispose();
        hall.Dispose();
    }

    /// <param name="beats">How long the shot is.</param>
    /// <param name="bpm">The song's tempo.</param>
    /// <param name="song">How far the singers' mouths are open at a beat of the shot.</param>
    /// <returns>Draws the shot at one of its beats.</returns>
    public Action<Pen, float> Film(Shot shot, float beats, float bpm, Func<float, float?> song)
    {
        var lighting = Lighting.Of(shot.Light);
        var routine = moves.Join(shot.Moves.Split(' '), beats);
        var isMirrored = shot.From is "wedge" or "pairs";
        return (pen, beat) =>
        {
            var t = beat / beats;
            var walk = Math.Clamp((t - 0.35f) / 0.3f, 0, 1);
            walk = walk * walk * (3 - 2 * walk);
            SKPoint[] places = [.. puppets.Select((_, i) => Formation.Place(shot.From, shot.To, walk, i, puppets.Length))];
            // A close camera goes along with the dancer, and every bar begins with a little push.
            var seen = places[shot.Who].X * Far(places[shot.Who].Y) + 0.7f * Pose(shot.Who, beat)[Joint.Hips];
            var camera = Camera.Of(shot.Camera, seen, t).Closer(1 + 0.025f * lighting.Beams * MathF.Exp(-3 * (beat % 4)));
            var seconds = beat * 60 / bpm;
            hall.DrawBehind(pen, camera, lighting, beat);
            pen.With(camera.View(), () =>
            {
                foreach (var place in places) pen.With(At(place), () => hall.DrawPool(pen, lighting));
                using var shade = new SKPaint
                {
                    ColorFilter = SKColorFilter.CreateBlendMode(Light.Rgb(mood.Top).Mix(Palette.White, lighting.Dancers), SKBlendMode.Modulate),
                };
                if (lighting.Dancers < 1) pen.Canvas.SaveLayer(shade);
                foreach (var i in Enumerable.Range(0, puppets.Length).OrderByDescending(i => places[i].Y))
                    pen.With(At(places[i]), () => puppets[i].Draw(pen, Pose(i, beat), Pose(i, beat - 0.3f), Blink(i, seconds), song(beat)));
                if (lighting.Dancers < 1) pen.Canvas.Restore();
            });
            hall.DrawBefore(pen, camera, lighting, beat, seconds);

            Stance Pose(int i, float at) => At(routine, i, at, isMirrored && places[i].X < -1);
        };
    }

    /// <summary>The dancers on both sides of a concert, where the notes leave them room; they come back to their start after eight beats.</summary>
    public Action<Pen, float> Accompany()
    {
        const int beats = 8;
        (float X, float Y, float Size)[] places = [(1000, 316, 0.185f), (280, 316, 0.185f), (1168, 424, 0.26f), (112, 424, 0.26f)];
        var routine = moves.Join(["wave", "step"], beats);
        var lighting = Lighting.Of("soft");
        return (pen, phase) =>
        {
            foreach (var (i, (x, y, size)) in places.Index().Take(puppets.Length))
            {
                pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
                {
                    hall.DrawPodium(pen);
                    hall.DrawPool(pen, lighting);
                    puppets[i].Draw(pen, Pose(phase * beats), Pose(phase * beats - 0.3f), Blink(i, phase * 2.9f), null);
                });

                Stance Pose(float at) => At(routine, i, at, x < 640);
            }
        };
    }

    /// <summary>Nobody is quite as quick as the others, nor do all wink at once; the knees mark every beat.</summary>
    private static Stance At(Routine routine, int dancer, float beat, bool isMirrored)
    {
        var stance = routine.At(beat - dancer * 0.03f);
        if (isMirrored) stance = stance.Mirrored();
        if (dancer % 2 == 1 && stance.Face == Expression.Wink) stance = stance with { Face = Expression.Smile };
        return stance.With(Joint.Sink, stance[Joint.Sink] + 7 + 7 * MathF.Cos(MathF.Tau * (beat - 0.05f)));
    }

    private static float Far(float depth) => 1 - 0.1f * depth;

    private static SKMatrix At(SKPoint place) =>
        SKMatrix.CreateTranslation(place.X * Far(place.Y), -60 * place.Y).PreConcat(SKMatrix.CreateScale(Far(place.Y), Far(place.Y)));

    private static float Blink(int i, float seconds) => MathF.Max(0, 1 - MathF.Abs((seconds + 1.1f * i) % 2.9f - 1.2f) / 0.13f);
}
