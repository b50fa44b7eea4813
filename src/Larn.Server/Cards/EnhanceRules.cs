/*
 * Carries out the ways in which a card grows: feeding, evolving, training its skill, and lifting
 * the skill by copies or keys. Each method finds the card, checks that it can still grow, takes
 * the materials, and puts the changed card in its place with CardBox.Replace. Where gold is
 * involved, Pay first compares the price worked out here with the one in the request. Feeding and
 * training depend on the player's Chance; the other two have a sure result.
 */
using Larn.Protocol.Cards;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using Larn.Server.Missions;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Cards;

/// <summary>Cards grow by others and by items. Nobody pays another price than the one that the client showed.</summary>
public sealed class EnhanceRules
{
    /// <summary>
    /// Rates are in ten-thousandths: 10000 is certainty for a chance and once the experience for a
    /// gain, 15000 one and a half times.
    /// </summary>
    private const int Whole = 10000;

    public MixUnitResponse MixUnit(MixUnitRequest request, Player player)
    {
        var (tables, card) = (player.Tables, player.Cards.Find(request.base_user_unit_id));
        // Cards and items share one limit, and at least one of either is needed.
        if (request.unit_data.Length + request.mix_material_data.Length is < 1 or > PowerUp.MostMaterials) throw new GameError();
        // Checked before anything is taken, since a full-grown card would gain nothing.
        if (PowerUp.MissingExp(card, 0, tables) == 0) throw new GameError("CardFullyGrown");
        // Use takes the cards out of the box and returns them, as their worth is still needed for
        // the gain.
        var materials = player.Cards.Use(request.unit_data, spare => spare.CanFeed(card, tables, player.State.Decks));
        // The request repeats an id for each piece: 7, 7, 9 becomes two of 7 and one of 9, each
        // paid in one go.
        var items = request.mix_material_data.CountBy(static id => id).ToArray();
        foreach (var (id, count) in items) player.Goods.Pay(EDataType.MixMaterial, count, id);
        var gain = PowerUp.Of(card, materials, items.Select(item => (tables.Of<MixMaterialMaster>().Search(item.Key)!, item.Value)), tables, player.Now);
        Pay(player, gain.Price, request.mix_price);

        var (result, rate) = Succeed(player);
        // The product is taken as long because it can pass the range of int: 300000 times 15000 is
        // 4.5 billion. The division drops fractions, so 333 at 15000 gives 499.
        var exp = (int)((long)gain.Exp * rate / Whole);
        var grown = card.Grown(exp, tables);
        player.Cards.Replace(grown);
        player.Deeds.Count(Deed.MixCard);
        return new((int)result, player.Profile.gold, exp, LevelsBetween(card, grown, tables), grown);
    }

    public EvoUnitResponse EvoUnit(EvoUnitRequest request, Player player)
    {
        var (tables, card) = (player.Tables, player.Cards.Find(request.base_user_unit_id));
        if (card.Evolved(tables) is not { } evolved) throw new GameError("CannotEvolve");
        // A card evolves only from its highest level.
        if (card.level < tables.Cards.Search(card.unit_id)!.MaxLevel) throw new GameError("CannotEvolve");
        // Checked ahead of payment, because the evolved card takes the old one's place in the
        // decks, where its like may already stand.
        if (!Evolution.FitsDecks(evolved, player.State.Decks)) throw new GameError("SameCardTwice");
        var step = tables.Of<UnitEvoMaster>().Search(card.unit_id)!;
        foreach (var material in step.EvoMaterialData) player.Goods.Pay(EDataType.EvoMaterial, material.EvoMaterialNum, material.EvoMaterialId);
        var price = Evolution.PriceOf(step, tables, player.Now);
        Pay(player, price, request.evo_price);

        player.Cards.Replace(evolved);
        // Replace does not touch the album, so the evolved card is entered here. The films and
        // picture this brings are not part of the answer.
        player.Cards.Discover(evolved, tables.Cards.Search(evolved.unit_id)!);
        player.Deeds.Count(Deed.EvolveCard);
        return new(player.Profile.gold, price, evolved);
    }

    /// <summary>The items are spent whether they help or not.</summary>
    public LevelupSkillResponse LevelupSkill(LevelupSkillRequest request, Player player)
    {
        var (tables, card) = (player.Tables, player.Cards.Find(request.user_unit_id));
        if (request.item_data.Length is < 1 or > SkillTraining.MostItems) throw new GameError();
        var last = card.LastSkillLevel(tables);
        if (card.skill_level >= last) throw new GameError("SkillFullyGrown");
        var trained = card.Copy();
        foreach (var id in request.item_data)
        {
            // An unknown item, or one without a chance for skills, refuses the whole request.
            var chance = tables.Of<ItemMaster>().Search(id) is { } item ? SkillTraining.ChanceOf(item) : 0;
            if (chance == 0) throw new GameError();
            player.Goods.Pay(EDataType.Item, 1, id);
            // Each item has its own roll and lifts one level at most. Once the last level is
            // reached, the remaining items are still paid for but change nothing.
            if (player.Chance.Next(SkillTraining.Sure) < chance && trained.skill_level < last) trained.skill_level++;
        }
        player.Cards.Replace(trained);
        // Counts levels gained, not items spent, so an attempt without luck counts 0 times.
        player.Deeds.Count(Deed.RaiseSkill, times: trained.skill_level - card.skill_level);
        return new(card.skill_level, trained.skill_level, trained);
    }

    /// <summary>Each copy of the card, and each key, lifts its skill by a level, without luck and without gold.</summary>
    public ExceedUnitResponse ExceedUnit(ExceedUnitRequest request, Player player)
    {
        var (tables, card) = (player.Tables, player.Cards.Find(request.base_user_unit_id));
        // Either list may be missing, but not both empty.
        var (copies, keys) = (request.unit_data ?? [], request.exceed_material_data ?? []);
        if (copies.Length + keys.Length < 1) throw new GameError();
        // Since each piece gives a sure level, more than can be used are refused: at level 7 of
        // 10, copies and keys together may be 3.
        if (card.skill_level + copies.Length + keys.Length > card.LastSkillLevel(tables)) throw new GameError("SkillFullyGrown");
        player.Cards.Use(copies, spare => spare.unit_id == card.unit_id && spare.CanFeed(card, tables, player.State.Decks));
        foreach (var id in keys) player.Goods.Pay(EDataType.ExceedMaterial, 1, (int)id);
        // The price is 0, and a request that shows another is refused like any wrong price.
        Pay(player, 0, request.exceed_price);

        var lifted = card.Copy();
        lifted.skill_level += copies.Length + keys.Length;
        player.Cards.Replace(lifted);
        player.Deeds.Count(Deed.ExceedCard);
        return new(player.Profile.gold, 0, lifted);
    }

    /// <summary>
    /// The prices must be equal; a shown price that is too high is refused as well.
    /// </summary>
    private static void Pay(Player player, int price, int shown)
    {
        if (shown != price) throw new GameError("PriceChanged");
        player.Goods.Pay(EDataType.Gold, price);
    }

    /// <summary>Now and then a power-up brings more than it should; a campaign makes that likelier.</summary>
    private static (EMixResult Result, int Rate) Succeed(Player player)
    {
        var tables = player.Tables;
        // Without a campaign the rates stay as they are, times 1.
        var luck = tables.Of<CampaignMaster>().GetCampaign(ECampaignType.MixSuperSuccess, player.Now)?.CampaignValue ?? 1;
        var hyper = tables.Define(EDefine.MixHyperSuccessRate) * luck;
        // One roll serves both chances, in adjoining bands. With rates of 200 and 1000 and a luck
        // of 2, a roll below 400 is hyper, from 400 to 2399 super, and above that a plain success.
        var roll = player.Chance.Next(Whole);
        if (roll < hyper) return (EMixResult.Hyper, tables.Define(EDefine.MixHyperSuccessExp, Whole));
        return roll < hyper + tables.Define(EDefine.MixSuperSuccessRate) * luck
            ? (EMixResult.Super, tables.Define(EDefine.MixSuperSuccessExp, Whole))
            : (EMixResult.Success, Whole);
    }

    /// <summary>The card at each level that it has reached, with the experience that begins it.</summary>
    private static UnitLevelupStructure[] LevelsBetween(UnitStructure card, UnitStructure grown, Tables tables)
    {
        // From level 5 to 8 this gives 6, 7 and 8; without a new level the list is empty.
        var master = tables.Cards.Search(card.unit_id)!;
        var curve = tables.Of<UnitLevelMaster>().CurveOf(master.Rarity)!;
        return [.. Enumerable.Range(card.level + 1, grown.level - card.level).Select(level =>
        {
            var (hp, gp) = master.StatusAt(level);
            return new UnitLevelupStructure { level = level, exp = curve.ExpAt(level), hp = hp, gp = gp };
        })];
    }
}
