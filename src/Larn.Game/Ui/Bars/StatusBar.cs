using Larn.Game.Data;
using Larn.Game.Shop.Diamonds;
using Larn.Game.Shop.Recovery;
using Larn.Platform;
using R3;

namespace Larn.Game.Ui.Bars;

/// <summary>The strip at the top of the stage: the player's state, or the name of the place with the way back.
/// It follows the player's data by itself.</summary>
public sealed class StatusBar : Node
{
    public enum EStatusBarKind { StatusUI, CurrentPlace, CurrentPlaceDisableBack }

    private readonly Subject<Unit> backs = new();
    private readonly Node profile, lp, money, smallMoney;
    private readonly PlaceHeader place;
    private bool isServing;

    public StatusBar()
    {
        (AnchorMin, AnchorMax, Pivot, Height) = (Anchors.TopLeft, Anchors.TopRight, Anchors.Top, 88);
        Own(backs);
        Content =
        [
            place = new PlaceHeader(() => backs.OnNext(default)),
            profile = new ProfilePanel().At(Skin.Margin, 16),
            lp = new LpPanel(() => Serve(static () => LpRecovery.Offer())).At(376, 16),
            money = new MoneyPanel(isSmall: false, () => Serve(BuyDiamonds)),
            smallMoney = new MoneyPanel(isSmall: true, () => Serve(BuyDiamonds)),
        ];
        Hide();
    }

    public Observable<Unit> OnPressedBack => backs;

    /// <summary>What the plus beside the diamonds opens.</summary>
    public Func<Task> BuyDiamonds { get; set; } = DiamondShop.Open;

    /// <param name="isLive">Leaves room at the left for the screen's own header.</param>
    /// <param name="hasMoney">For a place where the player can spend it.</param>
    public void ShowUI(EStatusBarKind type, bool isLive = false, bool hasMoney = false)
    {
        var isStatus = type == EStatusBarKind.StatusUI;
        profile.Active = isStatus && !isLive;
        lp.Active = isStatus;
        money.Active = profile.Active;
        smallMoney.Active = isStatus ? isLive : hasMoney;
        place.Active = !isStatus;
        place.HasBack = type == EStatusBarKind.CurrentPlace;
    }

    /// <summary>Name and description from the text table.</summary>
    public void SetCurrentPlace(string textId) => place.Show(Texts[textId], Texts.Of(textId, TextTable.Body));

    public void Hide()
    {
        foreach (var part in Children) part.Active = false;
    }

    /// <summary>Opens a part of the shop, one at a time.</summary>
    public async void Serve(Func<Task> service)
    {
        if (isServing) return;
        isServing = true;
        try { await service(); }
        finally { isServing = false; }
    }
}
