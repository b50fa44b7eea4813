/*
 * Scrolls the same cards built in two ways and prints what each costs to make, update and draw.
 * List has rows that are bound to an index when shown, while Everything creates a tile for each
 * card up front. Measure gives each its own clock, stage and surface and moves it at the same
 * speed, so the figures can be set side by side. Tile and TileRow.Show derive a card's looks from
 * its number by the same formulas, which keeps the pictures alike.
 */
using System.Diagnostics;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Hosting;
using Larn.Platform.Views;
using Larn.Protocol;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Bench;

/// <summary>Scrolls through 2,000 cards: as a list with as many rows as can be seen, and all of them made at once in a grid.</summary>
internal static class Tiles
{
    /// <summary>
    /// Cards divides evenly by Columns, into 250 rows; a remainder would be dropped from the list
    /// but not from the grid.
    /// </summary>
    private const int Cards = 2000, Columns = 8, Frames = 600, WarmUp = 60;
    private const float Speed = 50, ViewHeight = 560;

    public static void Run(string[] args)
    {
        using var picture = Portrait();
        Measure("list", () => List(new(picture)));
        Measure("grid", () => Everything(new(picture)));
    }

    /// <summary>
    /// The group calls the first function to create a row and the bound one to fill it with the
    /// index it stands for.
    /// </summary>
    private static ScrollArea List(Picture picture)
    {
        var list = new ItemListGroup(() => new TileRow(picture))
        {
            CellSize = new(0, CardTile.Pitch),
            Size = new(Columns * CardTile.Pitch, ViewHeight),
        };
        list.Bind<TileRow>(static (row, index) => row.Show(index));
        list.Show(Cards / Columns);
        return list;
    }

    /// <summary>
    /// The spacing is the pitch less the tile's size, so tiles lie as far apart here as in the
    /// list's rows.
    /// </summary>
    private static ScrollArea Everything(Picture picture) => new()
    {
        Size = new(Columns * CardTile.Pitch, ViewHeight),
        Sheet = new Grid(Columns)
        {
            Spacing = CardTile.Pitch - CardTile.UsualSize,
            Content = Enumerable.Range(0, Cards).Select(card => Tile(picture, card)),
        },
    };

    /// <summary>
    /// Looks vary with the number: card 9 gets rarity 4, attribute 1, the foot Lv.9 and the mark
    /// for new.
    /// </summary>
    private static CardTile Tile(Picture picture, int card) => new()
    {
        Picture = picture, Rarity = (ERarity)(1 + card % 6), Attribute = (EAttribute)(1 + card % 3), Foot = $"Lv.{card % 80}", IsNew = card % 9 == 0,
    };

    /// <summary>
    /// Takes a function, not a finished area, so that building the nodes falls inside the first
    /// timing.
    /// </summary>
    private static void Measure(string name, Func<ScrollArea> make)
    {
        var clock = new HandClock();
        using var stage = new Stage(Fonts.Load(Path.Combine(ContentFolder.App, "fonts")), clock);
        using var surface = SKSurface.Create(new SKImageInfo((int)Stage.Width, (int)Stage.Height));
        using var painter = new Painter();
        var begun = Stopwatch.GetTimestamp();
        var area = stage.Root.Add(make());
        Console.WriteLine($"{name}_make_ms {Stopwatch.GetElapsedTime(begun).TotalMilliseconds:0.0}");
        var stats = new RunStats();
        // Counts up from -60; the frames below zero run in full but are not recorded, which keeps
        // first-time work out of the worst frame.
        for (var i = -WarmUp; i < Frames; i++)
        {
            var allocated = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            clock.Advance(Stage.FrameSeconds);
            // Moved after the start timestamp, so the work that scrolling causes is part of the
            // update time.
            area.Offset += new System.Numerics.Vector2(0, Speed);
            stage.Step();
            var updated = Stopwatch.GetTimestamp();
            painter.Begin(surface.Canvas, (int)Stage.Width, (int)Stage.Height);
            stage.Draw(painter);
            painter.End();
            if (i >= 0) stats.Add(start, updated, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread() - allocated);
        }
        Console.WriteLine($"{name}_update_ms {stats.Update(0.5):0.000} worst {stats.Update(1):0.000}");
        Console.WriteLine($"{name}_draw_ms {stats.Draw(0.5):0.000} worst {stats.Draw(1):0.000}");
        Console.WriteLine($"{name}_alloc_bytes {stats.Allocated(0.5):0}");
    }

    /// <summary>
    /// A gradient over the whole square, so that every tile has a real image to scale. The snapshot
    /// stays valid after the surface is gone; the caller disposes it.
    /// </summary>
    private static SKImage Portrait()
    {
        using var surface = SKSurface.Create(new SKImageInfo(256, 256));
        using var colours = SKShader.CreateLinearGradient(new(0, 0), new(256, 256), [SKColors.Pink, SKColors.Purple], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = colours };
        surface.Canvas.DrawPaint(paint);
        return surface.Snapshot();
    }

    private sealed class TileRow : Node
    {
        private readonly CardTile[] tiles;

        /// <summary>
        /// The tiles are made once and placed side by side. The looks they get here are those of
        /// the first eight cards and last until Show is called.
        /// </summary>
        public TileRow(Picture picture)
        {
            tiles = [.. Enumerable.Range(0, Columns).Select(i => Add(Tile(picture, i)).At(i * CardTile.Pitch, 0))];
        }

        /// <summary>
        /// Row 3 stands for cards 24 to 31. Whatever depends on the card must be set here, as a row
        /// shown again for another index would otherwise keep the old card's value; the picture is
        /// the same for all.
        /// </summary>
        public void Show(int row)
        {
            for (var i = 0; i < tiles.Length; i++)
            {
                var card = row * Columns + i;
                (tiles[i].Rarity, tiles[i].Attribute) = ((ERarity)(1 + card % 6), (EAttribute)(1 + card % 3));
                (tiles[i].Foot, tiles[i].IsNew) = ($"Lv.{card % 80}", card % 9 == 0);
            }
        }
    }
}
