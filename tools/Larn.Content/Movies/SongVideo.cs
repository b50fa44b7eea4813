using Larn.Content.Art.Dance;
using Larn.Content.Music;

namespace Larn.Content.Movies;

/// <summary>
/// The video of a song. A shot lasts a bar or two and comes back wherever a part names it, so that a few of them fill the song.
/// </summary>
public static class SongVideo
{
    private static readonly double PictureSeconds = MovieWriter.TimeOf(Reel.FramesPerPicture);

    public static byte[] Make(Arrangement song, Script script, Troupe troupe)
    {
        var (movie, score) = (Reel.Long(), song.Score);
        var taken = new Dictionary<(Shot, bool), int[]>();
        foreach (var (section, first) in song.Sections)
        {
            var (shots, isSung) = (script.Of(section.Name), section.Lead.Any(part => part.Instrument == "voice"));
            for (var (start, number, last) = (first, 0, first + section.Chords.Count); start < last; number++)
            {
                // The song ends with the last shot of all, which stays until the music has faded.
                var shot = last == score.Bars && last - start <= shots[^1].Bars(score.BarSeconds) ? shots[^1] : shots[number % shots.Count];
                var end = Math.Min(start + shot.Bars(score.BarSeconds), last);
                var seconds = (end == score.Bars ? score.Seconds : end * score.BarSeconds) - start * score.BarSeconds;
                // From afar nobody sees whether they sing.
                var key = (shot, isSung || !shot.IsClose);
                if (!taken.TryGetValue(key, out var pictures) || pictures.Length < PicturesIn(seconds))
                    taken[key] = pictures = Take(shot, start, seconds, isSung);
                var until = MovieWriter.FramesIn(start * score.BarSeconds + seconds);
                for (var frame = MovieWriter.FramesIn(start * score.BarSeconds); frame < until; frame++)
                {
                    var into = MovieWriter.TimeOf(frame) - start * score.BarSeconds;
                    movie.AddFrame(pictures[Math.Min((int)(into / PictureSeconds + 1e-6), pictures.Length - 1)]);
                }
                start = end;
            }
        }
        return movie.ToBytes();

        int[] Take(Shot shot, int bar, double seconds, bool isSung)
        {
            var beat = 60 / score.Bpm;
            var draw = troupe.Film(shot, (float)(seconds / beat), (float)score.Bpm, at => isSung ? Mouth((bar * score.Beats + at) * beat) : null);
            return [.. Enumerable.Range(0, PicturesIn(seconds)).Select(i =>
                Reel.Add(movie, pen => draw(pen, (float)(i * PictureSeconds / beat))))];
        }

        // Wide open when a note begins, half closed towards its end.
        float? Mouth(double time) => song.Tune.Find(note => note.Time <= time && time < note.Time + note.Length) is { } note
            ? 0.3f + 0.7f * MathF.Exp(-4 * (float)(time - note.Time)) : 0;
    }

    private static int PicturesIn(double seconds) => (int)Math.Ceiling(seconds / PictureSeconds - 1e-6);
}
