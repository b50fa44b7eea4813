/*
 * Shows the supporter's name, level and lent card, which opens its details when clicked, beside a
 * button to follow them.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Follows;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Results;

/// <summary>Who came along, with the card that she or he lent; the player can follow them from here. 360 x 280.</summary>
internal sealed class SupporterBox : Panel
{
    private readonly OtherUserStructure supporter;
    private readonly Button follow;

    public SupporterBox(OtherUserStructure supporter)
    {
        this.supporter = supporter;
        // The caller must make sure that a card was lent; ScoreScreen checks this before it builds
        // the box.
        var lent = supporter.support_unit_structure!;
        // Offered only while establishment_date is 0.
        follow = new Button(Texts["ResultFollow"], ButtonKind.Secondary) { Clicked = Follow, Active = supporter.establishment_date == 0 };
        var card = new TallCard(132)
        {
            Card = Tables.UnitMaster.Search(lent.unit_id), Foot = $"Lv.{lent.level}", Clicked = () => _ = Dialogs.Show(new CardDetail(lent)),
        };
        Content =
        [
            new Heading(Texts["Supporter"]).At(32, 28),
            card.At(32, 64),
            new Label(supporter.nickname, Skin.Heading).At(184, 72, 148, 36),
            new Label(Texts.Filled("ResultLevel", ("Level", supporter.level)), Skin.Small.In(Skin.Mist)).At(184, 108, 148, 28),
            follow.At(180, 196, 152, 44),
        ];
    }

    private async void Follow()
    {
        // The button goes only once Begin reports success; otherwise it stays, and the player can
        // try again.
        if (await Following.Begin(supporter)) follow.Active = false;
    }
}
