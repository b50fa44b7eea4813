/*
 * Drives the real game against a server of its own and times the card list from the player's side.
 * Run starts server and stage, steps frames until the card scene stands, and hands the stage to
 * Measure, which opens the list, sorts it, filters it and scrolls it. The clock, surface and
 * painter are shared by all steps, and game time moves on only through Frame. The stage goes
 * first, then the server, then the folder that both were given.
 */
using System.Diagnostics;
using System.Numerics;
using Larn.Game;
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Protocol;
using Larn.Server;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Bench;

/// <summary>
/// A box of 2,000 cards: how long opening, ordering and narrowing it keep the player waiting for the next picture, and what a
/// scrolling frame costs against one with 50 cards.
/// </summary>
internal static class Cards
{
    private const int FewCards = 50, ScrollFrames = 200, Rounds = 8;
    private const float ScrollStep = 24;

    private static readonly HandClock Clock = new();
    private static readonly SKSurface Surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
    private static readonly Painter Painter = new();

    public static void Run(string[] args)
    {
        var folder = Directory.CreateTempSubdirectory("larn-cards").FullName;
        // Started on the thread pool and waited for here, because the frames must all be stepped
        // from this one thread.
        var server = Task.Run(() => GameServer.Start(new ServerOptions { DataFolder = Path.Combine(folder, "server"), IsGenerous = true })).Result;
        using (var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), Clock, isSilent: true))
        {
            GameStart.Begin(stage, new() { DataFolder = folder, Host = Task.FromResult(server.Address), Scene = "Card", Gifts = [EDebug.FullBox] });
            while (LarnGame.Scenes.CurrentScene == null || LarnGame.Scenes.IsChanging) Frame(stage);
            Measure(stage);
        }
        Task.Run(async () => await server.DisposeAsync()).Wait();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// The steps build on each other: the list opened first is the one that is sorted, filtered and
    /// scrolled later.
    /// </summary>
    private static void Measure(Stage stage)
    {
        CardList list = null!;
        CardListView view = null!;
        Console.WriteLine($"cards {LarnGame.Player.UnitStructure.Count}");
        Print("open_ms", Time(stage, () =>
        {
            list = new CardList(EScreenType.CardBox);
            view = stage.Root.Add(new Panel()).Add(new CardListView(list, 1232, 608, columns: 8));
            list.Load();
        }));
        Settle(stage);
        var (order, filter) = (list.Options.SortConfig, list.Options.FilterConfig);
        // Changes the list's own options in place and arranges it again. The slowest of all the
        // keys is printed, not their average.
        Print("sort_ms", Enum.GetValues<EUnitSortType>().Max(key => Time(stage, () =>
        {
            order.Type = key;
            list.Arrange();
        })));
        Print("filter_ms", Enum.GetValues<ELineage>().Max(lineage => Time(stage, () =>
        {
            filter.EnableLineages = [lineage];
            list.Arrange();
        })));
        // In turns, and the best of each, so that other programs on the machine don't decide.
        var (many, few) = (double.MaxValue, double.MaxValue);
        for (var round = 0; round < Rounds; round++)
        {
            // The long list and the short one go through the same grid, so the ratio shows what
            // the number of cards alone adds to a frame.
            many = Math.Min(many, Scroll(stage, view.Grid, list.All));
            few = Math.Min(few, Scroll(stage, view.Grid, [.. list.All.Take(FewCards)]));
        }
        Console.WriteLine($"scroll_ms {many:0.00}\nscroll_ratio {many / few:0.00}");
    }

    /// <summary>Until the next picture is drawn.</summary>
    private static double Time(Stage stage, Action act)
    {
        var begun = Stopwatch.GetTimestamp();
        act();
        Frame(stage);
        return Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
    }

    /// <summary>
    /// Lets 60 frames pass untimed, so that work left over from a change doesn't fall into the next
    /// measurement.
    /// </summary>
    private static void Settle(Stage stage)
    {
        for (var i = 0; i < 60; i++) Frame(stage);
    }

    /// <summary>Down and up again, so that both lists always move.</summary>
    private static double Scroll(Stage stage, CardGrid grid, IReadOnlyList<ListedCard> cards)
    {
        grid.Show(cards);
        Settle(stage);
        var step = ScrollStep;
        var begun = Stopwatch.GetTimestamp();
        for (var i = 0; i < ScrollFrames; i++)
        {
            // Turns round before a step would leave the range. With a furthest offset of 100 the
            // steps of 24 reach 96, where 120 would be too far, so the next one goes back to 72.
            if (grid.Area.Offset.Y + step < 0 || grid.Area.Offset.Y + step > grid.Area.Furthest.Y) step = -step;
            grid.Area.Offset += new Vector2(0, step);
            Frame(stage);
        }
        return Stopwatch.GetElapsedTime(begun).TotalMilliseconds / ScrollFrames;
    }

    /// <summary>
    /// Waits in real time while the stage is waiting, since the clock here stands still until it is
    /// advanced. That wait counts in whatever is being timed around the frame.
    /// </summary>
    private static void Frame(Stage stage)
    {
        while (stage.IsWaiting) Thread.Sleep(1);
        Clock.Advance(Stage.FrameSeconds);
        stage.Step();
        Painter.Begin(Surface.Canvas, (int)Stage.Width, (int)Stage.Height);
        stage.Draw(Painter);
        Painter.End();
    }

    private static void Print(string name, double milliseconds) => Console.WriteLine($"{name} {milliseconds:0.0}");
}
