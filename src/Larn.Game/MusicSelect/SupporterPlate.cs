/*
 * A row of the supporter list that can be used again for another player. The constructor only lays
 * out empty parts; Show fills every one of them and remembers the supporter, whom the list's
 * handlers ask for later.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.MusicSelect;

/// <summary>A player with the card that they lend, and what its centre effect does.</summary>
public sealed class SupporterPlate : Pressable
{
    public const float PlateHeight = 128;

    /// <summary>
    /// The cell takes no touches of its own, which leaves pressing to the plate around it.
    /// </summary>
    private readonly CardCell card = new(104) { Touchable = false };
    private readonly Label name = new("", Skin.Title), level = new("", Skin.Strong.In(Skin.Mist));
    private readonly Label effect = new("", Skin.Heading), description = new("", Skin.Small) { Wraps = true };
    private readonly Badge follow = new(Texts["SupporterFollowed"], Skin.Violet);

    public SupporterPlate()
    {
        Content =
        [
            new Painted(new Plain(Skin.Well, Skin.TileRadius)).Fill(), card.At(12, 12), name.At(140, 20, 280, 44),
            level.At(140, 68, 80, 32), follow.At(230, 70),
            new IconDisc(Icon.Crown, Skin.Gold, 32).At(448, 18), effect.At(492, 16, 480, 36), description.At(448, 56, 690, 60),
        ];
    }

    /// <summary>
    /// An empty one until the first Show. Handlers should read it at the moment of the press, since
    /// the plate may have changed hands since it was made.
    /// </summary>
    public OtherUserStructure Supporter { get; private set; } = new();

    /// <param name="order">What the list is ordered by; the card shows it.</param>
    public void Show(OtherUserStructure supporter, SupporterOrder order)
    {
        Supporter = supporter;
        // The lent card must not be null here; the list passes only supporters who have one.
        var lent = supporter.support_unit_structure!;
        var words = new EffectWords(Tables.UnitMaster.Search(lent.unit_id));
        (name.Text, level.Text, effect.Text, description.Text) = (supporter.nickname, $"Lv.{supporter.level}", words.Name, words.About);
        follow.Active = supporter.establishment_date != 0;
        var listed = ListedCard.Of(lent, ECardMarks.Lineage);
        // Hp and Gp match their orders and the rest falls to the level, just as in
        // SupporterOptions.ValueOf, so the card shows the number it was sorted by.
        listed.Value = order switch { SupporterOrder.Hp => ECardValue.Hp, SupporterOrder.Gp => ECardValue.Gp, _ => ECardValue.Level };
        // Comes after Value is set, so that the cell receives the finished card.
        card.Card = listed;
    }
}
