/*
 * Gathers items for training one card's skill, asks for consent, sends the request and hands the
 * outcome to the grown callback. Prepare sets the card before the screen opens, and Refresh then
 * reads it again from Player and cuts the items down to what is owned. The items field holds one
 * id per unit and is what both sides start from: SkillSlots draws it, and SkillItems begins its
 * choice with it.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Net;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>A card whose skill is to become better. Beside it stand the items for that, or all there is to choose them from.</summary>
internal sealed class SkillUpScreen : TurningScreen
{
    private readonly TallCard picture = new(400);
    private readonly SkillSlots slots;
    private readonly SkillItems choice;
    private readonly Action<Performance, GrowthResult> grown;
    private UnitStructure card = new();
    private IReadOnlyList<int> items = [];

    /// <param name="leave">Back to the choice of the card.</param>
    /// <param name="grown">Shows the player what has come of it.</param>
    public SkillUpScreen(Action leave, Action<Performance, GrowthResult> grown)
    {
        this.grown = grown;
        slots = new SkillSlots(Turn, Clear, Decide);
        choice = new SkillItems(TakeChosen);
        Side = new TurningSide(slots, choice);
        Content = [picture.At(36, 113), Side.At(464, 88)];
        picture.On(TouchKind.Click, _ => leave());
        picture.Held += () => _ = Dialogs.Show(new CardDetail(card) { ShowsGrowth = true, CanFavorite = true });
    }

    protected override TurningSide Side { get; }

    /// <summary>Before the screen opens. A card that was left keeps its items.</summary>
    public void Prepare(UnitStructure next)
    {
        // Another owned card starts without items; for the same one they stay until Refresh checks
        // them against the stock.
        if (next.user_unit_id != card.user_unit_id) items = [];
        card = next;
    }

    public void Clear() => Take([]);

    protected override void Refresh()
    {
        card = Player.UnitStructure[card.user_unit_id];
        picture.Show(card);
        // Caps each id at the number owned: [7, 7, 9] with one unit of 7 and one of 9 left becomes
        // [7, 9].
        Take([.. items.GroupBy(static id => id).SelectMany(static units => units.Take(Player.Goods.Count(EDataType.Item, units.Key)))]);
    }

    protected override void ShowPlace()
    {
        TopBar.SetCurrentPlace(Side.IsChoosing ? "SkillUpItemSelectPresenter" : "SkillUpPresenter");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
    }

    private void Take(IReadOnlyList<int> next)
    {
        items = next;
        // Clear may run before any card is prepared; the blank card has unit_id 0 and no master
        // for the slots to show.
        if (card.unit_id != 0) slots.Show(card, items);
    }

    private void TakeChosen()
    {
        // Taken before turning, so that the slots already show the new items as they slide in.
        // Going back calls Turn alone and so leaves the earlier items in place.
        Take(choice.Chosen);
        Turn();
    }

    protected override void Turn()
    {
        Side.Turn();
        ShowPlace();
        if (Side.IsChoosing) choice.Show(card, items);
    }

    private async void Decide()
    {
        // A copy with one entry per unit, which the show still needs after the items field has
        // been emptied.
        Material[] materials = [.. items.Select(static id => new Material(EDataType.Item, id))];
        Run(Performance.DrawAhead(this, (EAttribute)card.attribute, (EAttribute)card.attribute));
        if (await Dialogs.Show(new MaterialsDialog("CardSkillUpDialog", materials)) != EAnswer.Yes) return;
        try { Celebrate(await Network.Change(new LevelupSkillRequest(card.user_unit_id, [.. items])), materials); }
        catch (RequestException error)
        {
            // They may be gone.
            if (error.MayBeDone) items = [];
            // Reads the card and the stock again; items still owned stay in the slots unless the
            // request may have been done.
            Refresh();
        }
    }

    private void Celebrate(LevelupSkillResponse answer, Material[] materials)
    {
        var (before, after) = (card, answer.unit_structure);
        // Pays one unit per entry, so an id that stands twice is paid twice. This has to happen
        // before the list is emptied.
        foreach (var id in items) Player.Goods.Pay(EDataType.Item, 1, id);
        Player.Replace(after);
        items = [];
        // Success is read from the levels alone: 3 before and 3 after means NoSuccess, though the
        // items are spent.
        var isBetter = after.skill_level > before.skill_level;
        // Reaching the last skill level has a sound of its own; any lower level gets the first
        // one.
        var sound = after.skill_level < after.LastSkillLevel(Tables) ? ESeTable.se_menu_card_skilllevelup01 : ESeTable.se_menu_card_skilllevelup02;
        var show = new GrowthShow(before, materials, isBetter ? EOutcome.Success : EOutcome.NoSuccess, isBetter, sound);
        grown(show, new GrowthResult(before, after));
    }
}
