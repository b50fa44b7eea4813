/*
 * Reads short sounds from a text file, each line giving a loudness, options and notes. ReadAll
 * hands each line to Read, which splits it at the colon, takes the options from the head and sends
 * each piece between semicolons to ReadNote. Text of the wrong shape throws a mistake tied to its
 * line or word.
 */
using Larn.Content.Build;

namespace Larn.Content.Music;

/// <summary>A short sound of the interface or the play, read from one line of the effects file.</summary>
public sealed record Effect(string Name, double Loudness, double Room, double Loop, List<Note> Notes)
{
    public static List<Effect> ReadAll(string path)
    {
        var all = new Dictionary<string, Effect>();
        foreach (var line in Line.ReadAll(path)) all.Add(line.First.New(all.Keys), Read(line));
        return [.. all.Values];
    }

    private static Effect Read(Line line)
    {
        if (line.Rest.Split(':') is not [var head, var notes] || head.Split(' ') is not [var loudness, .. var options]) throw line.Mistake();
        var (room, loop) = (0.0, 0.0);
        // Options come as name and amount. An odd word out leaves a chunk of one, which fits
        // neither case and so ends in the default.
        foreach (var option in options.Chunk(2))
        {
            switch (option)
            {
                case [{ Text: "room" }, var amount]: room = amount.Number; break;
                case [{ Text: "loop" }, var seconds]: loop = seconds.Number; break;
                default: throw option[0].Mistake($"nobody knows \"{option[0].Text}\"");
            }
        }
        return new Effect(line.Name, loudness.Number, room, loop, [.. notes.Split(';').Select(ReadNote)]);
    }

    private static Note ReadNote(Word note)                      // INSTRUMENT PITCH[>PITCH] START LENGTH LEVEL
    {
        if (note.Split(' ') is not [var instrument, var pitch, var start, var length, var level])
            throw note.Mistake($"\"{note.Text}\" is not INSTRUMENT PITCH START LENGTH LEVEL");
        var pitches = pitch.Split('>').Select(one => one.To(Pitches.Parse)).ToArray();
        // Without a second pitch the last argument is 0; "A>B" gives A as the pitch and B as that
        // argument.
        var read = new Note(instrument.Text, start.Number, length.Number, pitches[0], level.Number, pitches.Length > 1 ? pitches[1] : 0);
        // Played into nothing, an instrument only shows that it is there.
        instrument.Checked(_ =>
        {
            Synth.Play(new Sound(0), read, 0);
            return read;
        });
        return read;
    }
}
