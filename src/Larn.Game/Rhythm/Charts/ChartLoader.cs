/*
 * Turns a chart file into lanes of notes. Prepare runs Load, which reads the header, skips to the
 * block of the chosen difficulty and returns raw records; Convert then checks them and deals them
 * out to the lanes through GimmickOf and Add. Load sets TotalNoteCount and Add lowers it for each
 * note it leaves out. A bad value is raised as InvalidDataException deep inside and ends as text
 * in ErrorMsg, so read that after Prepare.
 */
using Larn.Platform;
using static Larn.Game.Rhythm.ENoteGimmickType;

namespace Larn.Game.Rhythm.Charts;

/// <summary>
/// Reads the notes of one difficulty. The file is little-endian: five header numbers, then a block for each difficulty,
/// a count and records of 16 bytes. What is wrong with it stands in <see cref="ErrorMsg"/>; nothing is thrown.
/// </summary>
public sealed class ChartLoader(PlayContext context)
{
    private const int RecordBytes = 16;

    public string ErrorMsg { get; private set; } = "";
    public ImportHeaderData? Header { get; private set; }
    public int TotalNoteCount { get; private set; }

    /// <summary>The notes of each lane; none for a movie, or when the chart is unusable.</summary>
    public NoteModel[][]? NoteModels { get; private set; }

    public void Prepare()
    {
        var records = Load();
        // A movie needs only the header, so NoteModels stays null though nothing has failed.
        if (context.LiveMode == ELiveMode.Mv) return;
        try
        {
            NoteModels = Convert(records);
        }
        catch (InvalidDataException error)
        {
            ErrorMsg = $"Convert Failed ChartLoader.Exception:[{error.Message}]";
        }
    }

    /// <summary>The records of the played block, in the order of the file; as many as could be read.</summary>
    public List<ImportNoteData> Load()
    {
        var records = new List<ImportNoteData>();
        try
        {
            using var reader = new BinaryReader(File.OpenRead(context.ChartFilePath));
            // Arguments are evaluated from left to right, so the order of the parameters is the
            // order in the file; the same holds for the records below.
            Header = new(reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32());
            if (context.LiveMode == ELiveMode.Mv) return records;

            // Each earlier block is passed by its own count: 100 notes mean a jump of 1600 bytes.
            // The cast to long keeps a huge count from overflowing. A jump past the end shows only
            // at the next read, as an EndOfStreamException, which is an IOException.
            for (var i = 0; i < (int)context.Difficulty; i++) reader.BaseStream.Seek((long)ReadCount(reader) * RecordBytes, SeekOrigin.Current);
            var count = ReadCount(reader);
            for (var i = 0; i < count; i++)
                records.Add(new(reader.ReadInt32(), reader.ReadInt32(), (ImportNoteType)reader.ReadInt32(), reader.ReadInt32()));
            TotalNoteCount = count;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            ErrorMsg = $"Read Failed ChartLoader.Exception:[{error.Message}]";
        }
        return records;
    }

    /// <summary>
    /// A negative count would send the seek backwards, so it is refused for skipped and played
    /// blocks alike.
    /// </summary>
    private static int ReadCount(BinaryReader reader)
    {
        var count = reader.ReadInt32();
        return count >= 0 ? count : throw new InvalidDataException($"A block of {count} notes");
    }

    private NoteModel[][] Convert(List<ImportNoteData> records)
    {
        var lanes = new List<NoteModel>[PlayRules.MaxLane];
        for (var i = 0; i < lanes.Length; i++) lanes[i] = [];
        for (var i = 0; i < records.Count; i++)
        {
            var record = records[i];
            if (record.Lane is < 0 or >= PlayRules.MaxLane) throw new InvalidDataException($"Lane Not Valid:{i}:{record.Lane}");
            // Compares direct neighbours in the file, whatever their lanes, so notes of one time
            // must stand together. With times 500, 500 and 700 the first two are chords and the
            // third is not.
            var isChord = i > 0 && records[i - 1].MilliSec == record.MilliSec || i + 1 < records.Count && records[i + 1].MilliSec == record.MilliSec;
            Add(lanes[record.Lane], new(GimmickOf(record, i), record.AdditionalData, record.MilliSec / 1000f, isChord), record, i);
        }
        // Add notices an open hold only when another note follows it; this catches one that ends
        // its lane.
        for (var i = 0; i < lanes.Length; i++)
            if (lanes[i] is [.., { GimmickType: Hold }]) throw new InvalidDataException($"Hold Without Release:Lane:{i}");
        return Array.ConvertAll(lanes, static lane => lane.ToArray());
    }

    /// <summary>A note before its forerunner in the lane could never be hit, so it is left out.</summary>
    private void Add(List<NoteModel> lane, NoteModel note, ImportNoteData record, int index)
    {
        // An equal time is kept. This test comes before the hold check, so a note that is left out
        // can't break a hold.
        if (lane.Count > 0 && note.JustTimeSec < lane[^1].JustTimeSec)
        {
            Log.Warn($"{context.ChartFilePath}: record {index} goes back in time ({record.MilliSec} ms in lane {record.Lane}) and is left out");
            TotalNoteCount--;
            return;
        }
        if (lane is [.., { GimmickType: Hold }] && !PlayHelpers.IsReleaseNote(note.GimmickType))
            throw new InvalidDataException($"Hold Without Release:Lane:{record.Lane}:{index}");
        lane.Add(note);
    }

    private static ENoteGimmickType GimmickOf(in ImportNoteData record, int index) => record.Type switch
    {
        ImportNoteType.Sudden => Sudden,
        ImportNoteType.SpeedUp => SpeedUp,
        ImportNoteType.SpeedDown => SpeedDown,
        ImportNoteType.Curve => CurveOf(record, index),
        ImportNoteType.Hold => Hold,
        ImportNoteType.Release => Release,
        ImportNoteType.Flick => FlickOf(record, index, FlickLeft, "Flick"),
        ImportNoteType.ReleaseFlick => FlickOf(record, index, ReleaseFlickLeft, "Release Flick"),
        _ => None,
    };

    /// <summary>
    /// The start must be another lane that exists. A curve from lane 2 into lane 1 has the greater
    /// start and becomes LeftCurve.
    /// </summary>
    private static ENoteGimmickType CurveOf(in ImportNoteData record, int index) => record.AdditionalData switch
    {
        var start when start == record.Lane || start is < 0 or >= PlayRules.MaxLane =>
            throw new InvalidDataException($"CurveNotesError:Index:{index}:Lane = {record.Lane}:FakeLane = {start}"),
        var start => start > record.Lane ? LeftCurve : RightCurve,
    };

    /// <summary>
    /// Relies on five successive members of ENoteGimmickType in steps of 45 degrees, beginning with
    /// left: 90 gives left + 2.
    /// </summary>
    private static ENoteGimmickType FlickOf(in ImportNoteData record, int index, ENoteGimmickType left, string name) =>
        record.AdditionalData is 0 or 45 or 90 or 135 or 180
            ? left + record.AdditionalData / 45
            : throw new InvalidDataException($"{name} Not Valid:Lane:{record.Lane}:{index}:{record.AdditionalData}");
}
