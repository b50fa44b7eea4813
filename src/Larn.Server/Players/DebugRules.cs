using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.ReceivePresentboxResponse;

namespace Larn.Server.Players;

/// <summary>Gives developers what they need to try something out; a server has it only when it is started so.</summary>
public sealed class DebugRules
{
    private const int Handful = 10, FullBox = 2000;

    public DebugResponse Debug(DebugRequest request, Player player)
    {
        var (profile, tables) = (player.Profile, player.Tables);
        var gains = (EDebug)request.type switch
        {
            EDebug.Diamond100 => Money(EDataType.FreeDiamond, 100),
            EDebug.Diamond1000 => Money(EDataType.FreeDiamond, 1000),
            EDebug.PaidDiamond100 => Money(EDataType.PaidDiamond, 100),
            EDebug.PaidDiamond1000 => Money(EDataType.PaidDiamond, 1000),
            EDebug.Gold100000 => Money(EDataType.Gold, 100000),
            EDebug.Medal100000 => Money(EDataType.Medal, 100000),
            EDebug.CraftPoint10000 => Money(EDataType.CraftPoint, 10000),
            EDebug.AllUnit => Each(tables.Cards, EDataType.Unit, 1),
            EDebug.FullBox => FillBox(),
            EDebug.AllItem => Each(tables.Of<ItemMaster>(), EDataType.Item, Handful),
            EDebug.AllMixMaterial => Each(tables.Of<MixMaterialMaster>(), EDataType.MixMaterial, Handful),
            EDebug.AllEvoMaterial => Each(tables.Of<EvoMaterialMaster>(), EDataType.EvoMaterial, Handful),
            EDebug.LpMax => Lp(profile.max_lp),
            EDebug.Lp0 => Lp(0),
            _ => throw new GameError("NotYet"),
        };
        var all = gains.OfType<PresentDataDetail>().ToArray();
        return new(
            profile.free_diamond, profile.gold, profile.medal,
            [.. all.SelectMany(gain => gain.unit_data).Select(card => new DebugResponse.UnitDataDetail(card.unit_structure, card.new_flag))],
            [.. all.SelectMany(gain => gain.item_data)],
            [.. all.SelectMany(gain => gain.mix_material_data)],
            [.. all.SelectMany(gain => gain.evo_material_data)],
            profile.now_lp, profile.lp_recover_date, profile.craft_point, [], profile.paid_diamond, [], [], []);

        PresentDataDetail?[] Money(EDataType type, int number) => [player.Goods.Take(new(type, 0, number))];

        PresentDataDetail?[] Each<T>(MasterData<T> things, EDataType type, int number) where T : class, IMasterData =>
            [.. things.Masters.Select(thing => player.Goods.Take(new(type, thing.Id, number)))];

        // Each card several times, grown to different levels.
        PresentDataDetail?[] FillBox()
        {
            profile.unit_max_num = Math.Max(profile.unit_max_num, FullBox);
            var cards = new List<CardRewardDetail>();
            for (var i = 0; player.Cards.Room > 0; i++)
            {
                var card = tables.Cards.Masters[i % tables.Cards.Count];
                cards.Add(player.Cards.Add(card, level: (i + i / tables.Cards.Count * 11) % (card.MaxLevel + 1)));
            }
            return [new() { unit_data = [.. cards] }];
        }

        PresentDataDetail?[] Lp(int lp)
        {
            (profile.now_lp, profile.lp_recover_date) = (lp, player.Now);
            return [];
        }
    }
}
