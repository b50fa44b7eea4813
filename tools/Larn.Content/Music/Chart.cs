/*
 * Holds a chart, converts it to and from its binary form, and checks whether it can be played.
 * ToBytes and Read mirror each other field by field, so a change to one needs the same change in
 * the other. Faults reads a block in two passes, first by moment and then note by note, and
 * reports what it finds as text without changing anything.
 */
namespace Larn.Content.Music;

/// <summary>
/// The numeric values go into the file, so a new kind belongs at the end; inserted earlier, it
/// would shift the meaning of existing charts.
/// </summary>
public enum NoteType { Normal, Sudden, SpeedUp, SpeedDown, Curve, Hold, Release, Flick, ReleaseFlick }

/// <summary>One record of a chart. Data is the direction of a flick in degrees: 0 left, 90 up, 180 right.</summary>
public sealed record ChartNote(int MilliSec, int Lane, NoteType Type, int Data = 0);

/// <summary>A chart file: five header numbers, then a block of notes for each difficulty; all 32-bit little-endian.</summary>
public sealed record Chart(int GameStartOffset, int BeginFadeOffset, int EndFadeOffset, int GameLength, int GameEndWait, List<List<ChartNote>> Blocks)
{
    public const int Lanes = 6;

    /// <summary>
    /// The header takes 20 bytes, a block 4 for its count and 16 for each note. The number of
    /// blocks isn't stored.
    /// </summary>
    public byte[] ToBytes()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        foreach (var value in new[] { GameStartOffset, BeginFadeOffset, EndFadeOffset, GameLength, GameEndWait }) writer.Write(value);
        foreach (var block in Blocks)
        {
            writer.Write(block.Count);
            foreach (var note in block)
            {
                writer.Write(note.MilliSec);
                writer.Write(note.Lane);
                writer.Write((int)note.Type);
                writer.Write(note.Data);
            }
        }
        return stream.ToArray();
    }

    /// <summary>
    /// Needs a stream that knows its length, as blocks are read until the end is reached. The
    /// stream is closed afterwards, and one that breaks off inside a block throws.
    /// </summary>
    public static Chart Read(Stream stream)
    {
        using var reader = new BinaryReader(stream);
        // ToArray makes the five reads happen now, before the blocks are read.
        var header = Enumerable.Range(0, 5).Select(_ => reader.ReadInt32()).ToArray();
        var blocks = new List<List<ChartNote>>();
        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            var block = new List<ChartNote>();
            for (var count = reader.ReadInt32(); count > 0; count--)
            {
                var (time, lane, type, data) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
                block.Add(new ChartNote(time, lane, (NoteType)type, data));
            }
            blocks.Add(block);
        }
        return new Chart(header[0], header[1], header[2], header[3], header[4], blocks);
    }

    /// <summary>Everything in a block that the game could not play, or two hands could not.</summary>
    public static IEnumerable<string> Faults(List<ChartNote> block, int length)
    {
        // The latest note in each lane, filled by the second pass.
        var last = new ChartNote?[Lanes];
        var previous = 0;
        foreach (var moment in block.GroupBy(note => note.MilliSec))
        {
            var held = last.Count(note => note?.Type == NoteType.Hold);
            var released = moment.Count(IsRelease);
            if (moment.Count() > 2) yield return $"{moment.Key}: {moment.Count()} notes at once";
            if (held + moment.Count() - released > 2) yield return $"{moment.Key}: needs a third hand";
            if (moment.Key > length) yield return $"{moment.Key}: after the end of the music";
        }
        foreach (var note in block)
        {
            // Equal times are in order, since chords share one. As previous starts at 0, a
            // negative time is reported too.
            if (note.MilliSec < previous) yield return $"{note.MilliSec}: out of order";
            previous = note.MilliSec;
            // A lane outside the field is skipped after the report, as it can't index last.
            if (note.Lane is < 0 or >= Lanes) { yield return $"{note.MilliSec}: lane {note.Lane}"; continue; }
            if (note.Type is NoteType.Flick or NoteType.ReleaseFlick && note.Data is not (0 or 45 or 90 or 135 or 180))
                yield return $"{note.MilliSec}: flick direction {note.Data}";
            if (note.Type == NoteType.Curve && note.Data == note.Lane) yield return $"{note.MilliSec}: curve from its own lane";
            var before = last[note.Lane];
            // Releases count as well: notes at 1000 and 1099 in one lane are reported, 1000 and
            // 1100 are not.
            if (before != null && note.MilliSec - before.MilliSec < 100)
                yield return $"{note.MilliSec}: less than 100 ms after the note before it in lane {note.Lane}";
            // Catches both cases: a release without a hold before it, and a hold followed in its
            // lane by anything but a release.
            if (IsRelease(note) != (before?.Type == NoteType.Hold))
                yield return $"{note.MilliSec}: hold and release do not match in lane {note.Lane}";
            last[note.Lane] = note;
        }
        if (last.Any(note => note?.Type == NoteType.Hold)) yield return "a hold without an end";
    }

    /// <summary>
    /// A release ends a hold and is no new hit, which ChartLevel and ChartMaker count on too.
    /// </summary>
    public static bool IsRelease(ChartNote note) => note.Type is NoteType.Release or NoteType.ReleaseFlick;
}
