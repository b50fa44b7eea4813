using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Streams;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.Cards.Details;

/// <summary>
/// Everything about one card. As it stands it is about another player's: what one can do with one's own has to be allowed.
/// </summary>
public sealed class CardDetail : DialogContent
{
    private const float FactsLeft = 368, PictureWidth = 330;

    private readonly UnitStructure card;
    private readonly TallCard picture = new(PictureWidth, hasMarks: false);
    private readonly Node facts = new();
    private readonly Button favorite = new(Texts["Favorite"], icon: Icon.Heart);

    public CardDetail(UnitStructure card) : base("CardDetailDialog")
    {
        this.card = card;
        Size = new(FactsLeft + CardFacts.UsualWidth, 536);
        Content = [picture.At(0, 0), facts.At(FactsLeft, 0, CardFacts.UsualWidth, CardFacts.UsualHeight)];
    }

    /// <summary>Of a card that the player could get, and of what it becomes.</summary>
    public static CardDetail OfNew(UnitMaster card)
    {
        var shown = card.Make(Tables);
        return new(shown) { Evolved = shown.Evolved(Tables), Rewards = ERewards.NotOwned, Priority = EPriority.First };
    }

    /// <summary>What the card becomes, on a tab of its own.</summary>
    public UnitStructure? Evolved { get; init; }

    /// <summary>How far the card is on its way to the next level.</summary>
    public bool ShowsGrowth { get; init; }
    public bool CanFavorite { get; init; }

    /// <summary>The picture opens in its full size, and the member speaks.</summary>
    public bool CanEnlarge { get; init; }
    public ERewards Rewards { get; init; }

    protected override void OnStarted()
    {
        Show(card);
        picture.Interactive = CanEnlarge;
        if (CanEnlarge) OfferLargePicture();
        if (CanFavorite) OfferFavorite();
        if (Evolved != null) OfferEvolved(Evolved);
        if (Rewards != ERewards.Hidden && picture.Card is { } master) Add(new RewardButtons(master, Rewards)).At(0, 484, PictureWidth, 44);
    }

    private void OfferLargePicture()
    {
        picture.On(TouchKind.Click, _ => LargePicture.Open(picture.Card!));
        picture.Add(new IconDisc(Icon.Zoom, Skin.Plum, 48, hasRim: true)).At(270, 402);
    }

    private void OfferFavorite()
    {
        favorite.On(TouchKind.Click, _ => SwitchFavorite());
        Add(favorite).At(Width - 184, 0, 184, 44);
        ShowFavorite();
        Player.Renewed.Subscribe(_ => ShowFavorite()).AddTo(this);
    }

    /// <summary>The tabs take the title's place in the band above.</summary>
    private void OfferEvolved(UnitStructure evolved)
    {
        Title = " ";
        var tabs = Add(new Tabs([Texts["BeforeEvolution"], Texts["AfterEvolution"]])).At((Width - 360) / 2, -80, 360, 48);
        tabs.Chosen += tab => Show(tab == 0 ? card : evolved);
    }

    private void Show(UnitStructure shown)
    {
        picture.Card = Tables.UnitMaster.Search(shown.unit_id);
        facts.DestroyChildren();
        facts.Add(new CardFacts(shown, ShowsGrowth ? card.exp : null)).At(0, 0);
    }

    private async void SwitchFavorite()
    {
        await Favorites.Set(card, card.favorite == 0);
        ShowFavorite();
    }

    private void ShowFavorite() => favorite.Kind = card.favorite != 0 ? ButtonKind.Primary : ButtonKind.Secondary;
}
