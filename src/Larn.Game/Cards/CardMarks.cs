/*
 * Works out the state word, the signs and the new mark of a ListedCard for CardCell, which asks
 * again at each redraw. A mark appears only if the card's Marks ask for it and the player's data,
 * the event or the master data bear it out. Nothing is stored here.
 */
using Larn.Game.Data.Records;
using Larn.Game.Events;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>What is true of a card right now, as far as its list wants it marked.</summary>
internal static class CardMarks
{
    /// <summary>What the card does at present, in a word.</summary>
    public static (string Word, SKColor Color) StateOf(ListedCard card)
    {
        // There is room for one word, and the deck comes first: a push card that is also in the
        // deck reads as in the deck if both marks are asked for.
        if (card.Marks.HasFlag(ECardMarks.Deck) && Player.IsInDeck(card.Unit.user_unit_id, card.DeckId)) return (Texts["CardInDeck"], Skin.Violet);
        if (card.Marks.HasFlag(ECardMarks.Push) && card.Unit.push == 1) return (Texts["CardPushed"], Skin.Rose);
        return ("", default);
    }

    public static ECardSigns SignsOf(ListedCard card)
    {
        var signs = ECardSigns.None;
        if (card.Marks.HasFlag(ECardMarks.Favorite) && card.Unit.favorite != 0) signs |= ECardSigns.Favorite;
        if (card.Marks.HasFlag(ECardMarks.EventBonus) && CurrentEvent.Favours(card.Unit.unit_id)) signs |= ECardSigns.EventBonus;
        // A card without master data gets no reward signs, but keeps those found above.
        if (card.Marks.HasFlag(ECardMarks.Rewards) && card.Master is { } master)
        {
            signs |= MovieSign(master.RewardMovie);
            if (master.RewardImage != 0) signs |= ECardSigns.Photo;
        }
        return signs;
    }

    public static bool IsNew(ListedCard card)
    {
        var news = Memory.Of<NewGoodsMemory>();
        // Either reason is enough: the card itself is new, or one of its rewards is. The first
        // goes by the player's own copy, the second by the master.
        return card.Marks.HasFlag(ECardMarks.New) && news.Cards.Contains(card.Unit.user_unit_id)
            || card.Marks.HasFlag(ECardMarks.NewReward) && card.Master is { } master && news.HasRewardOf(master);
    }

    /// <summary>
    /// An id that isn't in the table gives null, which falls to the last case and adds no sign.
    /// </summary>
    private static ECardSigns MovieSign(int movieId) => Tables.RewardMovieMaster.Search(movieId)?.MovieType switch
    {
        ERewardMovieType.Special => ECardSigns.Movie,
        ERewardMovieType.Live => ECardSigns.LiveMovie,
        ERewardMovieType.Focus => ECardSigns.FocusMovie,
        _ => ECardSigns.None,
    };
}
