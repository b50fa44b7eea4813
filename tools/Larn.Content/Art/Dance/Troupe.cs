using System.Collections.Concurrent;
using Larn.Content.Art.Scenes;
using SkiaSharp;

namespace Larn.Content.Art.Dance;

/// <summary>Films the dancers of a song.</summary>
public sealed class Troupe(Member[] members, int song, Mood mood, Moves moves) : IDisposable
{
    /// <summary>Whether they wear something else where there is no stage.</summary>
    public bool ChangesClothes { get; init; } = true;

    private readonly ConcurrentDictionary<(int Number, Outfit Outfit), Lazy<Puppet>> puppets = new();
    private readonly Sceneries sceneries = new(song, mood, members[0].Group);

    public void Dispose()
    {
        foreach (var puppet in puppets.Values) puppet.Value.Dispose();
        sceneries.Dispose();
    }

    private Puppet PuppetOf(int number, Outfit outfit) =>
        puppets.GetOrAdd((number, outfit), _ => new(() => new(members[number] with { Outfit = outfit }))).Value;

    /// <param name="beats">How long the shot is.</param>
    /// <param name="bpm">The song's tempo.</param>
    /// <param name="mouth">How far the singers' mouths are open at a beat of the shot.</param>
    /// <param name="light">Draws what shines behind the dancers at a beat of the shot.</param>
    /// <returns>Draws the shot at one of its beats.</returns>
    public Action<Pen, float> Film(Shot shot, float beats, float bpm, Func<float, float?> mouth, Action<Pen, float>? light = null)
    {
        var (scenery, lighting) = (sceneries[shot.Place], Lighting.Of(shot.Light));
        var outfit = ChangesClothes ? Sceneries.OutfitIn(shot.Place) : null;
        Dancer[] dancers = [.. shot.Dancers(members.Length).Select((number, i) =>
            new Dancer(PuppetOf(number, outfit ?? members[number].Outfit), number, Dance(shot, i, beats)))];
        if (shot.Camera == "split")
        {
            var panels = new Panels(mood, members[0].Group);
            return (pen, beat) => panels.Draw(pen, dancers, beat, beat * 60 / bpm, mouth(beat));
        }
        var tint = sceneries.LightIn(shot.Place);
        return (pen, beat) =>
        {
            var (t, seconds) = (beat / beats, beat * 60 / bpm);
            var walk = Math.Clamp((t - 0.35f) / 0.3f, 0, 1);
            walk = walk * walk * (3 - 2 * walk);
            SKPoint[] places = [.. dancers.Select((_, i) => Formation.Place(shot.From, shot.To, walk, i, dancers.Length))];
            var (left, right) = (places.Min(place => place.X), places.Max(place => place.X));
            // A close camera goes along with a single dancer, and every bar begins with a little push.
            var follow = dancers.Length == 1 ? 0.7f * dancers[0].At(beat)[Joint.Hips] : 0;
            var camera = Camera.Of(shot.Camera, (left + right) / 2 + follow, right - left + 560, t)
                .Closer(1 + 0.025f * lighting.Beams * MathF.Exp(-3 * (beat % 4)));
            scenery.DrawBehind(pen, camera, lighting, beat);
            light?.Invoke(pen, beat);
            pen.With(camera.View(), () =>
            {
                foreach (var place in places) pen.With(Stand(place), () => scenery.DrawPool(pen, lighting));
            });
            using var shade = lighting.Behind ? Silhouette.Paint(mood, camera.Zoom)
                : tint != Palette.White ? new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(tint, SKBlendMode.Modulate) } : null;
            if (shade != null) pen.Canvas.SaveLayer(shade);
            pen.With(camera.View(), () =>
            {
                foreach (var i in Enumerable.Range(0, dancers.Length).OrderByDescending(i => places[i].Y))
                    pen.With(Stand(places[i]), () => dancers[i].Draw(pen, beat, seconds, mouth(beat)));
            });
            if (shade != null) pen.Canvas.Restore();
            scenery.DrawBefore(pen, camera, lighting, beat, seconds);
        };
    }

    /// <summary>The dance of one of them: "turn/clap" lets the centre turn while the others clap.</summary>
    private Routine Dance(Shot shot, int index, float beats)
    {
        var count = shot.Dancers(members.Length).Count();
        var names = shot.Moves.Split(' ').Select(move => move.Split('/')).Select(move => index == 0 ? move[0] : move[^1]);
        var dance = moves.Join([.. names], beats);
        SKPoint[][] places = [PlacesIn(shot.From), PlacesIn(shot.To)];
        if (shot.From is "wedge" or "pairs" && places[0][index].X < -1) dance = dance.With(stance => stance.Mirrored());
        var (right, left) = (Room(1), Room(-1));
        return dance.With(stance => stance.Within(right, left));

        SKPoint[] PlacesIn(string formation) => [.. Enumerable.Range(0, count).Select(i => Formation.Place(formation, i, count))];

        // Half of the way to the next dancer of the same row.
        float Room(int side) => places.Min(all => all.Where(other => (other.X - all[index].X) * side > 1 && MathF.Abs(other.Y - all[index].Y) < 0.8f)
            .Select(other => MathF.Abs(other.X - all[index].X) / 2 - 8).DefaultIfEmpty(1000).Min());
    }

    /// <summary>The dancers on both sides of a concert, where the notes leave them room.</summary>
    public Action<Pen, float> Accompany()
    {
        (float X, float Y, float Size)[] places = [(1000, 316, 0.185f), (280, 316, 0.185f), (1168, 424, 0.26f), (112, 424, 0.26f)];
        Dancer[] dancers = [.. Enumerable.Range(0, Math.Min(members.Length, places.Length)).Select(i => Beside(i, isMirrored: places[i].X < 640))];
        return (pen, phase) =>
        {
            foreach (var (dancer, (x, y, size)) in dancers.Zip(places)) OnPodium(pen, dancer, phase, x, y, size);
        };
    }

    /// <summary>The first dancer on one side of a concert, and on the other a screen that shows her large.</summary>
    public Action<Pen, float> Follow()
    {
        var dancer = Beside(0, isMirrored: true);
        var screen = SKRect.Create(1002, 118, 256, 188);
        return (pen, phase) =>
        {
            OnPodium(pen, dancer, phase, 132, 440, 0.29f);
            pen.Glow(screen.MidX, screen.MidY, 220, Light.Rgb(mood.Beams[0]).Fade(0.45f));
            using var edge = Pen.Rounded(screen, 12);
            pen.Inside(edge, () =>
            {
                pen.Fill(edge, Pen.Down(screen.Top, screen.Bottom, Light.Rgb(mood.Middle), Light.Rgb(mood.Haze), Light.Rgb(mood.Beams[0])));
                pen.With(SKMatrix.CreateTranslation(screen.MidX, screen.MidY).PreConcat(SKMatrix.CreateScale(0.37f, 0.37f))
                    .PreConcat(SKMatrix.CreateTranslation(0, 850)), () => dancer.Draw(pen, phase * Round, phase * 2.9f, null));
            });
            pen.Stroke(edge, Palette.White.Fade(0.85f), 4);
        };
    }

    /// <summary>So many beats, and a dance beside the notes comes back to its start.</summary>
    private const int Round = 8;

    private Dancer Beside(int number, bool isMirrored)
    {
        var dance = moves.Join(["wave", "step"], Round);
        return new(PuppetOf(number, members[number].Outfit), number, isMirrored ? dance.With(stance => stance.Mirrored()) : dance);
    }

    private void OnPodium(Pen pen, Dancer dancer, float phase, float x, float y, float size) =>
        pen.With(SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(size, size)), () =>
        {
            var hall = (Hall)sceneries["hall"];
            hall.DrawPodium(pen);
            hall.DrawPool(pen, Lighting.Of("soft"));
            dancer.Draw(pen, phase * Round, phase * 2.9f, null);
        });

    private static float Far(float depth) => 1 - 0.1f * depth;

    private static SKMatrix Stand(SKPoint place) =>
        SKMatrix.CreateTranslation(place.X * Far(place.Y), -60 * place.Y).PreConcat(SKMatrix.CreateScale(Far(place.Y), Far(place.Y)));
}
