/*
 * Finds the Expert chart with the most notes and plays it on two fresh games. The first runs the
 * whole song offscreen and gives frame figures and judgements; the second goes to BareStrokes for
 * 2,400 frames. Open ties the play field's music time to the stage's clock, so no sound is needed
 * to keep it going.
 */
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Platform.Hosting;
using Larn.Protocol;

namespace Larn.Bench;

/// <summary>The song with the most notes plays itself. The ratio is that of its frames to the same strokes drawn without the game.</summary>
internal static class Notes
{
    private const double LeadIn = 3;

    public static void Run(string[] args)
    {
        var files = Directory.GetFiles(ContentFolder.Host, "notes.bin", SearchOption.AllDirectories);
        var chart = files.Select(Load).MaxBy(static chart => chart.TotalNoteCount)!;
        using (var game = Open(chart, out var played))
        {
            // GameLength is in milliseconds; the lead-in is added because the song starts that
            // much later than the stage.
            var stats = new Offscreen(game.Clock).Run(game.Stage, LeadIn + chart.Header!.GameLength / 1000.0);
            foreach (var figure in stats.Lines()) Console.WriteLine(figure);
            Console.WriteLine($"notes {played.TotalNoteCount}\nexcellent {played.JudgeCount[0]}");
        }
        using (var game = Open(chart, out _)) Console.WriteLine(BareStrokes.Compare(game.Stage, game.Clock, 2400));
    }

    private static ChartLoader Load(string file)
    {
        var loader = new ChartLoader(new() { ChartFilePath = file, Difficulty = EDifficulty.Expert });
        loader.Prepare();
        return loader;
    }

    private static BenchGame Open(ChartLoader chart, out PlayContext context)
    {
        var game = new BenchGame();
        var stage = game.Stage;
        context = new PlayContext { TotalNoteCount = chart.TotalNoteCount, GameState = EGameState.Playing };
        var layer = stage.Root.Add(new PlayField(chart.NoteModels!, context, null, enableUI: true) { IsAuto = true });
        layer.SkipEnter();
        // Music time is negative during the lead-in: at stage time 1 it is -2, and the song begins
        // at 3.
        stage.FrameBegan += () => layer.UpdateMusicTime((float)(stage.Time.Now - LeadIn));
        return game;
    }
}
