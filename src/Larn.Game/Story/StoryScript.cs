/*
 * Turns the text of a story into the list of commands that StoryPlay carries out. Read cuts the
 * text into parts, follows the running block number and passes the lines of the wanted block to
 * ReadCommand. That matches the command's number and its fields against the known forms, with
 * ReadWords for spoken lines, and gives null for what doesn't fit. An unknown block gives an empty
 * list.
 */
using System.Globalization;
using Larn.Game.Core.Audio;
using Larn.Platform;
using Larn.Protocol.Masters;

namespace Larn.Game.Story;

/// <summary>
/// Reads a story's text. <c>&lt;scene&gt;</c> parts its blocks, <c>@EventNo=1</c> numbers them, and each other line is a command: its
/// number, then what it needs, between commas. A line that can't be read is left out, so that the story goes on.
/// </summary>
public static class StoryScript
{
    private const string AnyFavourite = "推しメン";
    private const int FavouriteId = -1;

    /// <param name="favourite">The player's own; the stories leave places for her.</param>
    public static IReadOnlyList<StoryCommand> Read(string text, int block, GirlMaster? favourite)
    {
        var blocks = new Dictionary<int, List<StoryCommand>>();
        var number = 0;
        foreach (var part in text.Replace("\r", "").Split("<scene>"))
        {
            var commands = new List<StoryCommand>();
            // A line with "//" anywhere in it is dropped whole, not just from the slashes on.
            foreach (var line in part.Split('\n').Where(static line => !line.Contains("//")))
            {
                if (line.Contains("@EventNo")) number = line.Split('=') is [_, var value, ..] && ReadNumber(value) is { } next ? next : number;
                else if (number == block && ReadCommand(line.Split(','), favourite) is { } command) commands.Add(command);
            }
            // The first part with commands under a number wins; a later one with the same number
            // is ignored.
            if (commands.Count > 0) blocks.TryAdd(number, commands);
        }
        return blocks.GetValueOrDefault(block) ?? [];
    }

    private static StoryCommand? ReadCommand(string[] fields, GirlMaster? favourite)
    {
        // Blank lines end here, without the warning below.
        if (ReadNumber(fields[0]) is not { } id) return null;
        string[] texts = [.. fields.Skip(1).Select(static field => field.Replace("<br>", "\n"))];
        // Fields that aren't numbers drop out and the rest close up: "5,x,1" gives [5, 1]. The
        // patterns below count positions in what remains.
        int[] numbers = [.. fields.Skip(1).Select(ReadNumber).OfType<int>()];
        // For example, "3,2,1,0" becomes a Leave from place 2 that fades and isn't waited for.
        StoryCommand? command = (id, numbers) switch
        {
            (1, _) => ReadWords(texts, favourite),
            (2, [var girl, var costume, var variation, var place, var fade, ..]) when IsPlace(place) =>
                new StoryCommand.Enter(GirlOf(girl), costume, variation, (EStoryPlace)place, fade == 1),
            (3, [var place, var fade, var wait, ..]) when IsPlace(place) => new StoryCommand.Leave((EStoryPlace)place, fade == 1, wait != 0),
            (4 or 5, [var way, _, var color, ..]) => new StoryCommand.Curtain(id == 4, (ECurtainWay)way, (ECurtainColor)color),
            (6, [var girl, var line, ..]) => new StoryCommand.Voice(GirlOf(girl), line),
            (9 or 10, _) => new StoryCommand.TitleCard(texts.ElementAtOrDefault(0) ?? "", texts.ElementAtOrDefault(1) ?? ""),
            (11, [var scenery, var fade, ..]) => new StoryCommand.Scenery(scenery, fade == 1),
            (12, [var music, ..]) => new StoryCommand.Music(music == 2),
            (13, _) when Enum.TryParse<SoundManager.ESeTable>(texts.ElementAtOrDefault(0), out var sound) => new StoryCommand.Effect(sound),
            _ => null,
        };
        // 7 and 8 are words of older stories that mean nothing any more.
        if (command == null && id is not (7 or 8)) Log.Warn($"A story has a line that can't be read: {string.Join(',', fields)}");
        return command;

        int GirlOf(int girl) => girl == FavouriteId ? favourite?.Id ?? 0 : girl;
    }

    /// <summary>
    /// Works on the texts, since words and numbers are mixed here and positions must hold. Shake is
    /// on for anything but 0, waiting for 1 alone. The speaker isn't held to IsPlace, as it may
    /// also mean that all are lit.
    /// </summary>
    private static StoryCommand.Say? ReadWords(string[] fields, GirlMaster? favourite) =>
        fields is [var window, var text, var speaker, var name, var wait, ..]
        && (ReadNumber(window), ReadNumber(speaker), ReadNumber(wait)) is ({ } shake, { } place, { } waits)
            ? new(text, name == AnyFavourite ? favourite?.GirlName ?? "" : name, (EStoryPlace)place, shake != 0, waits == 1)
            : null;

    /// <summary>
    /// StoryStage uses the place of Enter and Leave as an index, so one out of range must not get
    /// through.
    /// </summary>
    private static bool IsPlace(int number) => (EStoryPlace)number is >= EStoryPlace.Left and <= EStoryPlace.Centre;

    private static int? ReadNumber(string field) =>
        int.TryParse(field, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;
}
