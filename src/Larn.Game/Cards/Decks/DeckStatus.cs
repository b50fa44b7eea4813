/*
 * Builds two wells once, the totals on the left and the leader's effect on the right, and rewrites
 * their labels whenever Show is called. Show puts the supporter among the deck's cards before
 * CenterEffectUtility adds them up, and finds the leader's effect through the tables. Until the
 * first call the labels are empty.
 */
using Larn.Game.Rhythm.Scoring;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Decks;

/// <summary>What a deck is worth: its two totals, and what its leader does for all. 96 high.</summary>
public sealed class DeckStatus : Node
{
    private readonly Label hp = new("", Skin.Title) { Align = TextAlign.Right }, gp = new("", Skin.Title) { Align = TextAlign.Right };
    private readonly Label effect = new("", Skin.Heading), about = new("", Skin.Small with { Size = 20 });
    /// <summary>
    /// Kept because Show moves it, depending on whether a description stands below.
    /// </summary>
    private readonly Node heading;

    public DeckStatus(float width)
    {
        Size = new(width, 96);
        heading = new()
        {
            Content =
            [
                new IconDisc(Icon.Crown, Skin.Gold, 36).At(20, 0),
                new Label(Texts["CenterEffect"], Skin.Note with { Bold = true }).At(66, 2, 104, 32),
                effect.At(176, 1, width - 248 - 200, 32),
            ],
        };
        // The left well is 232 wide and a gap of 16 follows, hence the 248 taken off the width.
        Content =
        [
            new Well { Content = [.. Total(10, "HP", hp, Skin.GoodInk), .. Total(48, "GP", gp, Skin.RoseInk)] }.At(0, 0, 232, 96),
            new Well { Content = [heading, about.At(24, 52, width - 248 - 48, 32)] }.At(248, 0, width - 248, 96),
        ];
    }

    /// <param name="supporter">Another player's card that comes along.</param>
    /// <param name="song">Cards of its attribute are worth more.</param>
    public void Show(Deck deck, UnitStructure? supporter = null, EAttribute song = EAttribute.None)
    {
        var before = CenterEffectUtility.SupportIndex;
        // Were the index 2, cards a to e would become a, b, supporter, c, d, e. Without a
        // supporter a null takes that place, so the later cards keep their positions.
        UnitStructure?[] party = [.. deck.Cards.Take(before), supporter, .. deck.Cards.Skip(before)];
        hp.Text = $"{CenterEffectUtility.GetTotalHP(party):N0}";
        gp.Text = $"{CenterEffectUtility.GetTotalGP(party, song):N0}";
        var leader = deck.Leader == null ? null : Tables.UnitMaster.Search(deck.Leader.unit_id);
        // No leader, an unknown card, an effect id of 0 and an id without a row end alike, as
        // null.
        var known = leader is { CenterEffectId: not 0 } ? Tables.CenterEffectMaster.Search(leader.CenterEffectId) : null;
        effect.Text = known != null ? leader!.CenterEffectName : Texts["Nothing"];
        about.Text = known?.Description ?? "";
        heading.At(0, known != null ? 12 : 30, Width - 248, 36);
    }

    private static Node[] Total(float top, string name, Label amount, SKColor color) =>
        [new Label(name, Skin.Strong.In(color)).At(24, top, 40, 38), amount.At(72, top, 136, 38)];
}
