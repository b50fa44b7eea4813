using Larn.Game.Cards.Decks;
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Cards.Push;

/// <summary>A player's push card, large. A tap on one's own changes it and a longer one shows its details; for others both do that.</summary>
public sealed class PushCardPanel : Node
{
    private readonly TallCard view;
    private readonly Painted vacant = new(new VacantShape());
    private readonly Action? change;
    private UnitStructure? card;

    /// <param name="change">Opens the choice of another card; null for the cards of others.</param>
    public PushCardPanel(float width, Action? change)
    {
        this.change = change;
        view = new TallCard(width);
        Size = view.Size;
        Content = [vacant.Fill(), view, new Tag(Texts["CardPushed"], Skin.Rose, Icon.Heart) { Pivot = Anchors.Centre }.Around(width / 2, Height - 2)];
        view.On(TouchKind.Click, _ => (change ?? ShowDetails)());
        view.Held += ShowDetails;
        if (change != null) Add(new RoundButton(Icon.Pen, radius: 28) { Clicked = change }).Around(width - 24, Height - 56);
    }

    public UnitStructure? Card
    {
        set
        {
            card = value;
            vacant.Active = value == null;
            view.Show(value, hasLevel: false);
            // What others have gains the player nothing.
            if (change == null) view.HasEventBonus = false;
        }
    }

    private async void ShowDetails()
    {
        if (card == null) return;
        var isOwn = change != null;
        await Dialogs.Show(new CardDetail(card)
        {
            ShowsGrowth = isOwn, CanFavorite = isOwn, CanEnlarge = isOwn, Rewards = isOwn ? ERewards.NotHere : ERewards.Hidden,
        });
    }
}
