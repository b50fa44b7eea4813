/*
 * Presents one supporter with the lent card and its effect. All of it is built in the constructor
 * and nothing updates it later, so another supporter needs another panel.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Whose card comes along to the live. 312 x 488.</summary>
internal sealed class SupporterPanel : Panel
{
    /// <param name="song">Its attribute: a card of the same gains by it.</param>
    public SupporterPanel(OtherUserStructure supporter, EAttribute song)
    {
        // The supporter must have a card, as its unit_id is read at once; SupporterOptions.Arrange
        // drops those without one.
        var lent = supporter.support_unit_structure!;
        var card = Tables.UnitMaster.Search(lent.unit_id);
        var effect = new EffectWords(card);
        // A click and a long press both open the same details.
        var view = new TallCard(184) { Card = card, Foot = $"Lv.{lent.level}", Song = song, Clicked = ShowDetails };
        view.Held += ShowDetails;
        Content =
        [
            new Heading(Texts["Supporter"]).At(32, 28),
            new Label(supporter.nickname, Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(24, 58, 264, 28), view.At(64, 88),
            new IconDisc(Icon.Crown, Skin.Gold, 32).At(32, 370), new Label(effect.Name, Skin.Heading).At(74, 370, 214, 32),
            new Label(effect.About, Skin.Small) { Align = TextAlign.Centre, Wraps = true, Pitch = 1.4f }.At(24, 408, 264, 64),
        ];
        // A date of 0 means that the player doesn't follow them. The card begins at 88, so 96 plus
        // its height centres the tag 8 below its lower edge.
        if (supporter.establishment_date != 0)
            Add(new Tag(Texts["SupporterFollowed"], Skin.Violet, Icon.Heart) { Pivot = Anchors.Centre }).Around(156, 96 + view.Height);

        // The dialog's task is discarded: nothing waits for it to close.
        void ShowDetails() => _ = Dialogs.Show(new CardDetail(lent));
    }
}
