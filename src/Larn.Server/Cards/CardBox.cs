using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>The player's cards and what is marked among them.</summary>
public sealed class CardBox(Player player)
{
    private PlayerState State => player.State;

    public int Room => player.Profile.unit_max_num - State.Cards.Count;

    public UnitStructure Find(long userUnitId) => State.Cards.Find(card => card.user_unit_id == userUnitId) ?? throw new GameError("NoSuchCard");

    /// <summary>A new copy, with the films and the picture that belong to it.</summary>
    public CardRewardDetail Add(UnitMaster card, int level = 0, int skillLevel = 0)
    {
        var owned = card.Make(player.Tables, level, skillLevel);
        owned.user_unit_id = ++State.LastCardId;
        State.Cards.Add(owned);
        return Discover(owned, card);
    }

    /// <summary>Enters the card in the album; its films and its picture become the player's.</summary>
    public CardRewardDetail Discover(UnitStructure owned, UnitMaster card) => new(
        owned, State.Dictionary.Add(card.Id), false, Bring(EDataType.FocusMovie, card.FocusMovie), Bring(EDataType.RewardMovie, card.RewardMovie),
        Bring(EDataType.RewardImage, card.RewardImage), card.OtherMovie > 0 && State.OtherMovies.Add(card.OtherMovie) ? [card.OtherMovie] : []);

    private int[] Bring(EDataType type, int id) => id > 0 && player.Goods.Collect(type, id) ? [id] : [];

    /// <summary>Puts a card that has changed in the place of what it was.</summary>
    public void Replace(UnitStructure card)
    {
        var place = State.Cards.FindIndex(owned => owned.user_unit_id == card.user_unit_id);
        card.Follow(State.Cards[place], player.Profile, State.Decks);
        State.Cards[place] = card;
    }

    /// <summary>Makes sure that the cards can be used up, and that none is named twice.</summary>
    /// <param name="isSpare">What this use asks of a card besides.</param>
    public UnitStructure[] Use(long[] userUnitIds, Func<UnitStructure, bool> isSpare)
    {
        if (userUnitIds.Distinct().Count() < userUnitIds.Length) throw new GameError();
        var cards = Array.ConvertAll(userUnitIds, Find);
        if (!Array.TrueForAll(cards, card => isSpare(card))) throw new GameError("CardNeeded");
        State.Cards.RemoveAll(card => cards.Contains(card));
        return cards;
    }

    /// <summary>The one card that other players may take along.</summary>
    public void Lend(UnitStructure card)
    {
        foreach (var owned in State.Cards) owned.supporter = owned == card ? 1 : 0;
        (player.Profile.support_user_unit_id, player.Profile.support_unit_id) = (card.user_unit_id, card.unit_id);
    }

    /// <summary>The member who greets the player.</summary>
    public void Push(UnitStructure card)
    {
        foreach (var owned in State.Cards) owned.push = owned == card ? 1 : 0;
        (player.Profile.push_user_unit_id, player.Profile.push_unit_id) = (card.user_unit_id, card.unit_id);
    }
}
