/*
 * Wraps a row of tabs so that callers deal in deck ids, and lays a star over the main deck's tab.
 * Ids start at 1 and tab indexes at 0, so Show and the Chosen event convert between them. The star
 * doesn't follow by itself: MoveStar has to be called after the main deck changes.
 */
using Larn.Game.Cards.Decks;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.CardBox.Organize;

/// <summary>A tab for each deck; a star stands on that of the main one. 480 x 48.</summary>
internal sealed class DeckTabs : Node
{
    private const float Width1 = 480, Edge = 4;

    private readonly Tabs tabs = new(Enumerable.Range(1, DeckCount).Select(static id => $"{id}"));
    private readonly Painted star = new(new StarShape()) { Touchable = false };

    public DeckTabs()
    {
        Size = new(Width1, 48);
        Content = [tabs.At(0, 0, Width1, 48), star.Around(PlaceOf(PlayerDecks.MainId), -6)];
        tabs.Chosen += index => Chosen?.Invoke(index + 1);
    }

    /// <summary>A deck's id, also when code chose it.</summary>
    public event Action<int>? Chosen;

    public void Show(int deckId) => tabs.Selected = deckId - 1;

    public void MoveStar() => star.MoveTo(star.Position with { X = PlaceOf(PlayerDecks.MainId) }, Skin.SlideSeconds);

    /// <summary>
    /// The middle of a deck's tab. With seven decks each tab is 472 / 7, about 67.4 wide, so deck 1
    /// gives 37.7 and deck 7 gives 442.3.
    /// </summary>
    private static float PlaceOf(int deckId) => Edge + (deckId - 0.5f) * (Width1 - 2 * Edge) / DeckCount;

    private sealed record StarShape : Painting
    {
        /// <summary>
        /// Draws around the origin and ignores the area, so the node's position is the star's
        /// centre.
        /// </summary>
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Disc(0, 2, 15, Brush.Soft(Skin.Ink.Fade(0.3f), 6));
            canvas.Disc(0, 0, 15, Brush.Fill(Skin.White));
            canvas.Star(0, 0.5f, 11, Brush.Fill(Skin.Gold));
        }
    }
}
