/*
 * Turns the words the program was started with into one record of settings, which Program and Run
 * read. Parse walks the words once; a case that needs a value takes it through the local function
 * Value, and where text won't do, a small reader such as Shot or EventDay checks it and gives it
 * its type. What can't be read throws a FormatException whose message is meant for the player, as
 * Program prints it and ends with exit code 2. Gifts and shots gather; for other options the last
 * one given counts.
 */
using System.Globalization;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App;

/// <summary>The program's options; <see cref="Help"/> names them.</summary>
internal sealed record CommandLine
{
    /// <summary>
    /// Program prints this as it stands. Nothing ties it to the switch in Parse, so a new option
    /// needs a line in both.
    /// </summary>
    public const string Help = """
        Larn, a rhythm game. Without options it opens its window and plays.

          --data FOLDER          keep the player's data and the local server's here
          --host ADDRESS         play on this server instead of the local one
          --scene NAME           open this scene first; Gallery shows the widgets
          --live ID:DIFFICULTY   play this live at once
          --auto                 lives play themselves; none of them counts or costs anything

        For developers:
          --give NAME            begin with Everything, FullPresentBox or another gift of the local server; may be repeated
          --full-box             the same as --give FullBox: 2,000 cards
          --event KIND[:DAY]     on this day of the next Token, Marathon, RealToken, ItemExchange, EntryToken or Vote event, usually the
                                 eighth, with points and goods of it; the 13th comes after its end. The local server's clock runs ahead
          --fault KIND[:FILE]    let the local server fail, at one endpoint only if named: TimeOut, Maintenance,
                                 VersionMismatch, MasterList, Error, SilentError, Rubbish or LostAnswer
          --until SECONDS        end by itself
          --offscreen            no window: run as fast as the machine can
          --input FILE           events, one a line: SECONDS tap X Y, press, move, release, wheel, key NAME, text …
          --shot SECONDS=FILE    save a picture (offscreen; may be repeated)
          --stats                print what the frames cost
          F3 in the game         shows frames a second, memory and the log
        """;

    /// <summary>Null for the usual one.</summary>
    public string? DataFolder { get; private set; }

    public Uri? Host { get; private set; }
    public string? Scene { get; private set; }
    public string? Live { get; private set; }
    public bool Auto { get; private set; }
    /// <summary>
    /// An empty endpoint means that the fault is not bound to a single one.
    /// </summary>
    public (Fault Kind, string Endpoint) Fault { get; private set; } = (Server.Transport.Fault.None, "");
    /// <summary>
    /// Null leaves the local server on the real time; otherwise EventTime sets its clock ahead to
    /// that day.
    /// </summary>
    public (EEventType Type, int Day)? Event { get; private set; }
    /// <summary>
    /// A single entry is enough for Run to start the local server as a generous one.
    /// </summary>
    public List<EDebug> Gifts { get; } = [];
    /// <summary>
    /// When null, Run plays without end in a window, but passes 0 seconds offscreen.
    /// </summary>
    public double? Until { get; private set; }
    public bool Offscreen { get; private set; }
    public string? Input { get; private set; }
    public List<(double Second, string File)> Shots { get; } = [];
    public bool Stats { get; private set; }
    public bool WantsHelp { get; private init; }

    /// <summary>Somebody sits before it, perhaps without a terminal.</summary>
    public bool IsPlayed => !Offscreen && !Stats && !WantsHelp && Until == null;

    public static CommandLine Parse(IReadOnlyList<string> words)
    {
        // Looked for before anything else, so that help is shown even beside an option that would
        // throw.
        var line = new CommandLine { WantsHelp = words.Any(static word => word is "--help" or "-h") };
        if (line.WantsHelp) return line;
        for (var i = 0; i < words.Count; i++)
        {
            var option = words[i];
            switch (option)
            {
                // Made absolute because ClaimedFolder derives its pipe's name from this text: the
                // same folder named from two working directories must give the same name.
                case "--data": line.DataFolder = Path.GetFullPath(Value()); break;
                case "--host": line.Host = Address(Value()); break;
                case "--scene": line.Scene = Value(); break;
                case "--live": line.Live = Value(); break;
                case "--auto": line.Auto = true; break;
                case "--fault": line.Fault = Trouble(Value()); break;
                case "--event":
                    line.Event = EventDay(Value());
                    line.Gifts.Add(EDebug.EventStanding);
                    break;
                case "--full-box": line.Gifts.Add(EDebug.FullBox); break;
                case "--give": line.Gifts.Add(Gift(Value())); break;
                case "--until": line.Until = Seconds(Value()); break;
                case "--offscreen": line.Offscreen = true; break;
                case "--input": line.Input = Value(); break;
                case "--shot": line.Shots.Add(Shot(Value())); break;
                case "--stats": line.Stats = true; break;
                default: throw new FormatException($"There is no option {option}; --help names them.");
            }

            // Moves the loop's own index, so the value isn't read again as an option: for "--until
            // 5 --stats", i goes from 0 to 1 here and the loop goes on at 2.
            string Value() => ++i < words.Count ? words[i] : throw new FormatException($"{option} needs a value.");
        }
        return line;
    }

    private static Uri Address(string value) =>
        Uri.TryCreate(value, UriKind.Absolute, out var host) ? host : throw new FormatException("--host takes an address: http://127.0.0.1:5080");

    /// <summary>
    /// Split at the first = only, so a file name may hold more of them: "2.5=a=b.png" gives 2.5 and
    /// "a=b.png". "2=" is refused for its empty name.
    /// </summary>
    private static (double, string) Shot(string value) =>
        value.Split('=', 2) is [var second, { Length: > 0 } file]
            ? (Seconds(second), file)
            : throw new FormatException("--shot takes SECONDS=FILE");

    private static (Fault, string) Trouble(string value)
    {
        var parts = value.Split(':', 2);
        if (!Enum.TryParse<Fault>(parts[0], ignoreCase: true, out var kind)) throw new FormatException($"There is no fault {parts[0]}.");
        if (parts is not [_, var file]) return (kind, "");
        // The kind is read in any case, but the endpoint must match exactly.
        return EndpointAttribute.All.Any(entry => entry.Endpoint.Name == file)
            ? (kind, file)
            : throw new FormatException($"The server has no endpoint {file}; one is called get_user.php.");
    }

    private static (EEventType, int) EventDay(string value)
    {
        var parts = value.Split(':', 2);
        // TryParse also takes bare numbers, even those without a name; IsDefined turns these away.
        if (!Enum.TryParse<EEventType>(parts[0], ignoreCase: true, out var type) || !Enum.IsDefined(type))
            throw new FormatException($"There is no event {parts[0]}, only {string.Join(", ", Enum.GetNames<EEventType>())}.");
        // Without a day it is the eighth. A fraction is cut off: "Token:2.7" gives day 2.
        return (type, parts is [_, var day] ? (int)Seconds(day) : 8);
    }

    private static EDebug Gift(string name) => Enum.TryParse<EDebug>(name, ignoreCase: true, out var gift) && Enum.IsDefined(gift)
        ? gift
        : throw new FormatException($"There is no gift {name}, only {string.Join(", ", Enum.GetNames<EDebug>())}.");

    /// <summary>
    /// The invariant culture keeps the point as decimal sign whatever the machine's language. NaN
    /// fails the comparison with 0 and is refused like a negative number.
    /// </summary>
    private static double Seconds(string value) =>
        double.TryParse(value, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0
            ? seconds
            : throw new FormatException($"“{value}” is no number of seconds.");
}
