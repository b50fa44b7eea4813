/*
 * Gathers cards and items to feed to one card, has the player agree to the price, sends the
 * request and hands the result to the grown callback. Prepare names the card first; when the
 * screen shows, Refresh reads that card again from Player and strips the feed of what can no
 * longer be used. The feed field holds the accepted materials, while a choice still being made
 * lives in the choice node. Only Decide carries that choice over into the feed, so going back
 * drops it.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Net;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Platform;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>A card to power up. Beside it stand its materials, or all there is to choose them from.</summary>
internal sealed class PowerUpScreen : TurningScreen
{
    private readonly GrowthPanel growth;
    private readonly MaterialSlots slots;
    private readonly MaterialChoice choice = new();
    private readonly Action<Performance, GrowthResult> grown;
    private UnitStructure card = new();
    private Feed feed = Feed.None;

    /// <param name="leave">Back to the choice of the card.</param>
    /// <param name="grown">Shows the player what has come of it.</param>
    public PowerUpScreen(Action leave, Action<Performance, GrowthResult> grown)
    {
        this.grown = grown;
        growth = new GrowthPanel(Decide, leave, () => ShowDetails(card));
        slots = new MaterialSlots(Turn, ShowDetails, Clear, Fill);
        Side = new TurningSide(slots, choice);
        Content = [growth.At(24, 88), Side.At(464, 88)];
        // While the player is choosing, the growth panel previews the draft, and the feed field
        // stays as it was.
        choice.Changed += () => growth.Show(Effect(choice.Chosen));
    }

    protected override TurningSide Side { get; }

    /// <summary>Before the screen opens. A card that was left keeps its materials.</summary>
    public void Prepare(UnitStructure next)
    {
        // Compares the owned card, not its kind, so a second copy of the same unit starts without
        // materials.
        if (next.user_unit_id != card.user_unit_id) feed = Feed.None;
        card = next;
    }

    public void Clear() => Take(Feed.None);

    protected override void Refresh()
    {
        card = Player.UnitStructure[card.user_unit_id];
        feed = Usable(feed);
        growth.Show(card, Effect(feed));
        slots.Show(feed);
    }

    /// <summary>Without what has been used up or protected since it was chosen.</summary>
    private Feed Usable(Feed chosen) => new(
        [.. chosen.Cards.Where(other => Player.UnitStructure.ContainsKey(other.user_unit_id) && other.CanFeed(card, Tables, Player.DeckStructure.Values))],
        [
            .. chosen.Items.Select(static part => (part.Item, Math.Min(part.Count, Player.Goods.Count(EDataType.MixMaterial, part.Item.Id))))
                .Where(static part => part.Item2 > 0),
        ]);

    private PowerUp Effect(Feed chosen) => chosen.EffectOn(card, Tables, Clock.Now);

    private void Take(Feed next)
    {
        // Filters first, so that the slots and the growth panel both show only what can really be
        // given.
        feed = Usable(next);
        slots.Show(feed);
        growth.Show(Effect(feed));
    }

    protected override void ShowPlace()
    {
        TopBar.SetCurrentPlace(Side.IsChoosing ? "PowerUpItemSelectPresenter" : "PowerUpPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace, hasMoney: true);
        growth.Decision = Texts[Side.IsChoosing ? "Decide" : "PowerUp"];
    }

    protected override void Turn()
    {
        // Must come first: it flips IsChoosing, which ShowPlace and the branch below read. On the
        // way back Take also replaces the draft's preview with the effect of the accepted feed.
        Side.Turn();
        ShowPlace();
        if (Side.IsChoosing) choice.Show(card, feed);
        else Take(feed);
    }

    private async void Fill()
    {
        if (await Dialogs.Show(new RandomPowerUpDialog()) != EAnswer.Yes) return;
        var spare = Player.UnitStructure.Values.Where(other => other.CanFeed(card, Tables, Player.DeckStructure.Values)).OrderBy(static other => other.unit_id);
        var items = Player.Goods.List(EDataType.MixMaterial).Select(static owned => (Tables.MixMaterialMaster.Search(owned.DataId)!, owned.DataNum));
        Take(Feed.Choose(card, spare, items, Memory.Of<EnhanceMemory>().Choice, Tables));
        // Asked after Take, because its filter has the last word on what is left in the feed.
        if (feed.Count == 0) await Dialogs.Tell("NothingToFeed");
    }

    private async void ShowDetails(UnitStructure shown)
    {
        // While choosing, the feed is left alone, since Take would overwrite the preview of the
        // draft with the effect of the old feed.
        await Dialogs.Show(new CardDetail(shown) { ShowsGrowth = true, CanFavorite = true });
        // A material may have become a favourite.
        if (!Side.IsChoosing) Take(feed);
    }

    private async void Decide()
    {
        if (Side.IsChoosing)
        {
            // In the choice this button only accepts the draft and turns back; a second press, on
            // the slots, starts the power-up itself.
            feed = choice.Chosen;
            Turn();
            return;
        }
        // Worked out once, so that the dialog and the request carry the same price even if the
        // clock changes the effect meanwhile.
        var price = Effect(feed).Price;
        Run(Performance.DrawAhead(this, (EAttribute)card.attribute, (EAttribute)card.attribute));
        // A no to the rarity question leads back to the list of materials, and only a no there
        // leaves. A feed without cards above R skips the second question.
        do
        {
            if (await Dialogs.Show(new MaterialsDialog("CardPowerUPDialog", [.. feed.Materials], price)) != EAnswer.Yes) return;
        }
        while (feed.Cards.Any(static other => other.rarity > (int)ERarity.R) && !await Dialogs.Ask("RarityCheck", spends: true));
        long[] cards = [.. feed.Cards.Select(static other => other.user_unit_id)];
        try { Celebrate(await Network.Change(new MixUnitRequest(price, card.user_unit_id, cards, [.. feed.Units]))); }
        catch (RequestException error)
        {
            // They may be gone.
            if (error.MayBeDone) feed = Feed.None;
            // If the request was surely not done, the feed is kept apart from what has become
            // unusable, and the player can try again.
            Refresh();
        }
    }

    private void Celebrate(MixUnitResponse answer)
    {
        var (before, after) = (card, answer.unit_structure);
        var outcome = answer.result > (int)EMixResult.Success ? EOutcome.GreatSuccess : EOutcome.Success;
        // Takes the materials and the old card before the lines below change the player's goods
        // and empty the feed.
        var show = new GrowthShow(before, feed.Materials, outcome, isHigher: after.level > before.level);
        Player.Remove(feed.Cards);
        foreach (var (item, count) in feed.Items) Player.Goods.Pay(EDataType.MixMaterial, count, item.Id);
        Player.Gold.Value = answer.gold;
        Player.Replace(after);
        feed = Feed.None;
        grown(show, new GrowthResult(before, after, answer.total_get_exp));
    }
}
