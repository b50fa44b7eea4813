/*
 * Puts goods of a given kind into the player's state, wholly or not at all. Take looks up the most
 * that may be owned, then picks one of four ways by the kind: cards, goods counted by id, sums in
 * the profile, or things that are owned or not. Counted goods and sums both end in the local Add,
 * which alone compares with the limit. Callers read null as "nothing changed" and an empty detail
 * as success.
 */
using Larn.Protocol.Masters;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.ReceivePresentboxResponse;

namespace Larn.Server.Presents;

/// <summary>Makes things the player's own.</summary>
internal static class Belongings
{
    /// <summary>What the player has now got; null, with nothing changed, when there is no room for all of it.</summary>
    public static PresentDataDetail? Take(this Player player, EDataType type, int id, int num)
    {
        // The limit is found before the switch, as the local functions below capture it together
        // with id and num.
        var (state, profile, most) = (player.State, player.Profile, MostOf(type, id, player.Tables));
        // Both kinds of diamonds are measured by their sum against one limit, but each grows only
        // its own field.
        return type switch
        {
            EDataType.Unit => TakeCards(player, id, num),
            EDataType.Item => Store(state.Items, new() { item_data = [new() { item_id = id, num = num }] }),
            EDataType.MixMaterial => Store(state.MixMaterials, new() { mix_material_data = [new() { mix_material_id = id, num = num }] }),
            EDataType.EvoMaterial => Store(state.EvoMaterials, new() { evo_material_data = [new() { evo_material_id = id, num = num }] }),
            EDataType.Gold => Add(profile.gold, () => profile.gold += num, new() { gold = num }),
            EDataType.Medal => Add(profile.medal, () => profile.medal += num, new() { medal = num }),
            EDataType.FreeDiamond => Add(profile.free_diamond + profile.paid_diamond, () => profile.free_diamond += num, new() { free_diamond = num }),
            EDataType.PaidDiamond => Add(profile.free_diamond + profile.paid_diamond, () => profile.paid_diamond += num, new() { paid_diamond = num }),
            EDataType.CraftPoint => Add(profile.craft_point, () => profile.craft_point += num, new() { craft_point = num }),
            EDataType.Title => Own(state.Titles),
            EDataType.FocusMovie => Own(state.FocusMovies),
            EDataType.RewardMovie => Own(state.RewardMovies),
            EDataType.RewardImage => Own(state.RewardImages),
            // Tickets and goods of events wait in the box for the day when they are of use.
            _ => null,
        };

        // The change comes in as a delegate so that it runs only after the limit has been tested;
        // until then nothing in the state is touched.
        PresentDataDetail? Add(int has, Action add, PresentDataDetail gain)
        {
            // Subtracting from the limit keeps the test from overflowing, which has + num could
            // do. With a limit of 99999 and 99900 owned, 99 fit (99900 > 99900 is false) and 100
            // don't.
            if (has > most - num) return null;
            add();
            return gain;
        }

        PresentDataDetail? Store(SortedDictionary<int, int> all, PresentDataDetail gain)
        {
            // An id that was never owned counts as 0 and gets its entry only when the goods fit.
            var has = all.GetValueOrDefault(id);
            return Add(has, () => all[id] = has + num, gain);
        }

        PresentDataDetail Own(SortedSet<int> all)
        {
            // Owning it already is no failure: the set stays as it is, and the caller still gets a
            // detail, not null.
            all.Add(id);
            return new();
        }
    }

    /// <summary>None of what the tables don't know.</summary>
    private static int MostOf(EDataType type, int id, Tables tables) => type switch
    {
        EDataType.Item => tables.Of<ItemMaster>().Search(id)?.MaxPossession ?? 0,
        EDataType.MixMaterial => tables.Of<MixMaterialMaster>().Search(id)?.MaxPossession ?? 0,
        EDataType.EvoMaterial => tables.Of<EvoMaterialMaster>().Search(id)?.MaxPossession ?? 0,
        EDataType.Gold => tables.Define(EDefine.MaxGold, 9999999),
        EDataType.Medal => tables.Define(EDefine.MaxMedal, 99999),
        EDataType.FreeDiamond or EDataType.PaidDiamond => tables.Define(EDefine.MaxDiamond, 999999),
        _ => int.MaxValue,
    };

    private static PresentDataDetail? TakeCards(Player player, int id, int num)
    {
        // An unknown card is refused like a full box. With room for 100 and 98 owned, 3 cards fail
        // as a whole, since 98 > 97.
        if (player.Tables.Cards.Search(id) is not { } card || player.State.Cards.Count > player.Profile.unit_max_num - num) return null;
        return new() { unit_data = [.. Enumerable.Range(0, num).Select(_ => player.AddCard(card))] };
    }
}
