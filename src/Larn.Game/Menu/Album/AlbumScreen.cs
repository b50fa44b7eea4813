/*
 * Shows all cards of the master table, with those the player has met marked as obtained. Open
 * fetches the ids of the met cards and pushes a screen built around that set. ShowLogic loads the
 * list, whose Source makes an entry for each master card through Entry. The list's options,
 * changed through AlbumOptionsDialog, decide which entries are seen and in what order.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Menu.Album;

/// <summary>Every card there is. Those the player never had keep their picture to themselves.</summary>
internal sealed class AlbumScreen : Screen
{
    private readonly CardList list;

    /// <param name="met">The cards that the player has had at least once.</param>
    private AlbumScreen(IReadOnlySet<int> met)
    {
        EndsWhenLeft = true;
        // Source is a function, so the entries are made when the list asks for them. These cards
        // aren't the player's own units, so they get ids counting down from -1, each a different
        // one: the third card has -1 - 2 = -3.
        list = new CardList(EScreenType.MenuAlbum)
        {
            Source = () => Tables.UnitMaster.Masters.Select((card, i) => Entry(card, -1 - i, met.Contains(card.Id))),
            AskOptions = static options => new AlbumOptionsDialog(options),
        };
        // Comes before the first Load, so each new album opens with the usual options, whatever
        // was chosen on an earlier visit.
        AlbumOptionsDialog.ShowAllMet(list.Options);
        // Counts the ids from the server against the whole master table, so the numbers don't
        // change with the filter.
        var count = new Row
        {
            Spacing = 6,
            Content =
            [
                new Label(Texts["AlbumMet"], Skin.Small.In(Skin.Mist)), new Label($"{met.Count}", Skin.Title),
                new Label($"/ {Tables.UnitMaster.Masters.Count()}", Skin.Heading.In(Skin.Mist)),
            ],
        };
        var view = new CardListView(list, 1232, 608, columns: 8, count)
        {
            Details = static card => new CardDetail(card) { CanEnlarge = true, Rewards = ERewards.Playable },
        };
        Content = [new Panel { Content = [view.Fill()] }.At(24, 88, 1232, 608)];
    }

    public static async Task Open()
    {
        var met = await Network.Send(new GetUnitDictionaryRequest()).Blocking();
        // The set drops repeated ids, which keeps the count right and makes the lookup for each
        // card quick. Without a current scene nothing is pushed.
        Scenes.CurrentScene?.Push(new AlbumScreen(met.unit_data.ToHashSet()));
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace("MenuAlbumScreen");
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        list.Load();
    }

    /// <summary>The card as it is when one first gets it.</summary>
    private static ListedCard Entry(UnitMaster card, int id, bool isMet)
    {
        var unit = card.Make(Tables);
        unit.user_unit_id = id;
        // Only met cards carry marks for their rewards; an unmet one has none and is told apart by
        // IsObtained.
        var marks = isMet ? ECardMarks.Rewards | ECardMarks.NewReward : ECardMarks.None;
        return new ListedCard(unit, card, Tables.GirlMaster.Search(card.GirlId)) { IsObtained = isMet, Marks = marks };
    }
}
