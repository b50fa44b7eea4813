using Larn.Content.Art.Dance;
using Larn.Content.Music;

namespace Larn.Content.Movies;

/// <summary>
/// A video in time with a song: so many pictures a beat, as many as drawn films have, and cut on its bars. A shot that is named
/// again is shown again, and made only once. The last one stays until the music has faded.
/// </summary>
/// <param name="bars">How many bars it has.</param>
/// <param name="seconds">How long it is altogether.</param>
public sealed class SongVideo(Score score, int bars, double seconds, Troupe troupe)
{
    private const int Quality = 40;
    private const double PicturesPerSecond = 12;

    private readonly int perBeat = PicturesPerBeat(score);
    private readonly MovieWriter movie = new(Reel.Width, Reel.Height, Quality, ((int)(PicturesPerBeat(score) * score.Bpm * 100), 6000));
    private readonly Dictionary<Shot, (int First, int Count)> taken = [];

    private static int PicturesPerBeat(Score score) => (int)Math.Round(PicturesPerSecond * 60 / score.Bpm);

    /// <summary>The shots of each section.</summary>
    public static IReadOnlyList<Shot>[] Cut(Arrangement song, Script script, int dancers) =>
        [.. song.Score.Sections.Select(section => script.Of(section.Name, dancers))];

    /// <summary>The dancers sing where a voice has the tune.</summary>
    public static byte[] Make(Arrangement song, IReadOnlyList<Shot>[] shots, Troupe troupe)
    {
        var video = new SongVideo(song.Score, song.Score.Bars, song.Score.Seconds, troupe);
        foreach (var ((section, first), own) in song.Sections.Zip(shots))
        {
            var isSung = section.Lead.Any(part => part.Instrument == "voice");
            video.Add(own, first, section.Chords.Count, isSung ? Mouth : null);
        }
        return video.ToBytes();

        // Wide open when a note begins, half closed towards its end.
        float? Mouth(double time) => song.Tune.Find(note => note.Time <= time && time < note.Time + note.Length) is { } note
            ? 0.3f + 0.7f * MathF.Exp(-4 * (float)(time - note.Time)) : 0;
    }

    public byte[] ToBytes(byte[]? sound = null) => movie.ToBytes(sound);

    /// <summary>Fills some bars with the shots, one after the other.</summary>
    public void Add(IReadOnlyList<Shot> shots, int first, int count, Func<double, float?>? mouth = null)
    {
        for (var (start, number, last) = (first, 0, first + count); start < last; number++)
        {
            var shot = last == bars && last - start <= shots[^1].Bars(score.BarSeconds) ? shots[^1] : shots[number % shots.Count];
            var end = Math.Min(start + shot.Bars(score.BarSeconds), last);
            Add(shot, start, end == bars ? (int)Math.Ceiling(seconds * score.Bpm / 60 * perBeat) - start * PerBar : (end - start) * PerBar, mouth);
            start = end;
        }
    }

    private int PerBar => score.Beats * perBeat;

    private void Add(Shot shot, int bar, int count, Func<double, float?>? mouth)
    {
        if (!taken.TryGetValue(shot, out var pictures) || pictures.Count < count)
        {
            var draw = troupe.Film(shot, count / (float)perBeat, (float)score.Bpm,
                beat => mouth?.Invoke(bar * score.BarSeconds + beat * 60 / score.Bpm));
            taken[shot] = pictures = (Reel.Take(movie, count, (pen, i) => draw(pen, i / (float)perBeat)), count);
        }
        for (var i = 0; i < count; i++) movie.AddFrame(pictures.First + i);
    }
}
