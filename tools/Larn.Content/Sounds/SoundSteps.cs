/*
 * Lists the steps that render songs, charts, menu loops and effects. Songs and loops come from the
 * songbook, charts from the rows of live.csv, and effects from effects.txt. Mixer turns scores
 * into sound and OggFile encodes it, while ChartMaker works from the arrangement alone and needs
 * no rendered sound. Previews and charts name their downloads in Serves.
 */
using Larn.Content.Build;
using Larn.Content.Music;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Sounds;

/// <summary>Songs with their charts, menu music, effects and note sounds, all made from the scores.</summary>
public sealed class SoundSteps(string root, Songbook book)
{
    private const string Code = "tools/Larn.Content/Music";

    public IEnumerable<Step> All() => [.. Songs(), .. Charts(), .. Loops(), .. Effects()];

    /// <summary>
    /// The chorus is sought while the steps are listed, so a song without one stops the plan before
    /// any sound is rendered.
    /// </summary>
    private IEnumerable<Step> Songs() =>
        from id in book.Songs.Keys
        let song = book.Songs[id]
        let chorus = ChorusOf(id, song)
        select new Step($"song/{id}", [Code, Songbook.Patterns, Songbook.FileOf(id)], output =>
        {
            // Song and preview come from this one rendering, so the preview sounds just as the
            // song does.
            var sound = Mixer.Render(song, -14);
            output.Write($"parts/song{id}.ogg", OggFile.Encode(sound, song.Score.Title));
            // The preview lasts eight bars from the start of the chorus: with bars of 2 seconds,
            // that is 16 seconds.
            var preview = OggFile.Encode(Mixer.Excerpt(sound, chorus, 8 * song.Score.BarSeconds), song.Score.Title);
            output.Write($"parts/chorus{id}.ogg", preview);
            // The same bytes are written twice, once as a part by itself and once as music.ogg
            // within the download.
            output.Write(new Download(EResourceType.PreviewSound, id).File, ("music.ogg", preview));
        }) { Long = true, Serves = [new(EResourceType.PreviewSound, id)] };

    /// <summary>Seconds until that part of the song by which it is known.</summary>
    private double ChorusOf(int id, Arrangement song)
    {
        // Find gives an empty value, not an exception, when no section matches; its Section is
        // then null. Only the first chorus counts. If it begins at bar 16 and a bar lasts 2
        // seconds, the result is 32.
        var chorus = song.Sections.Find(section => section.Section.Name == "chorus");
        return chorus.Section != null
            ? chorus.FirstBar * song.Score.BarSeconds
            : throw new ContentException(Path.Combine(root, Songbook.FileOf(id)), 1, "order", "a song needs a chorus for its preview");
    }

    /// <summary>Every live has a chart of its own file, though several may share a song.</summary>
    private IEnumerable<Step> Charts() =>
        from row in Rows.Read(Path.Combine(root, "content/tables/live.csv"))
        let song = row["music_id"].In(book.Songs)
        let download = new Download(EResourceType.LiveData, row.Id)
        select new Step($"chart/{row.Id}", [Code, Songbook.Patterns, Songbook.FileOf(row["music_id"].Whole)], output =>
            output.Write(download.File, new ChartMaker(song).Make().ToBytes())) { Serves = [download] };

    private IEnumerable<Step> Loops() =>
        from cue in book.Loops.Keys
        let loop = book.Loops[cue]
        select new Step($"loop/{cue}", [Code, Songbook.Patterns, $"{Songbook.Scores}/loops/{cue}.txt"], output =>
        {
            // The cue "Music" alone has its own folder; the other loops share MenuBgm.
            var sheet = cue == "Music" ? "TimingAdjustMusic" : "MenuBgm";
            output.Write($"app/Sounds/{sheet}/{cue}.ogg", OggFile.Encode(Mixer.Render(loop, -16), loop.Score.Title, loop: true));
        }) { Long = true };

    /// <summary>
    /// Effects share one file, so Data holds the notes and settings of this effect alone. The notes
    /// are joined one by one because a collection's own text usually gives just its type.
    /// </summary>
    private IEnumerable<Step> Effects() =>
        from effect in Effect.ReadAll(Path.Combine(root, Songbook.Scores, "effects.txt"))
        select new Step($"effect/{effect.Name}", [Code], output =>
        {
            var sound = Mixer.Render(effect.Notes, effect.Loudness, effect.Room, effect.Loop);
            // An effect's name may hold a folder, which belongs in the path but not in the title.
            // A Loop above zero marks the sound as one that repeats.
            output.Write($"app/Sounds/{effect.Name}.ogg", OggFile.Encode(sound, Path.GetFileName(effect.Name), effect.Loop > 0));
        }) { Data = string.Join(';', effect.Notes) + effect };
}
