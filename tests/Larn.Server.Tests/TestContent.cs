using System.Text;
using System.Text.Json;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests;

/// <summary>The smallest content that a server runs on: five members with a card each, one live.</summary>
internal static class TestContent
{
    public const int LiveId = 7, StageId = 3;

    public static void Write(string folder)
    {
        var keys = MasterCatalogue.Tables.Select(table => table.KeyName)
            .Concat(EndpointAttribute.All.Select(entry => entry.Request.Name))
            .ToDictionary(name => name, name => name.PadRight(32, '-')[..32]);
        keys["GetDomainRequest"] = "GetDomainRequest--------";
        Directory.CreateDirectory(Path.Combine(folder, "resource", "mst"));
        File.WriteAllText(Path.Combine(folder, "keys.json"), JsonSerializer.Serialize(keys));
        foreach (var table in MasterCatalogue.Tables)
        {
            var json = Rows.TryGetValue(table.Type, out var rows) ? table.Write(rows) : "[]"u8.ToArray();
            File.WriteAllText(Path.Combine(folder, "resource", "mst", table.FileName), TextCipher.EncryptEcb(Encoding.UTF8.GetString(json), keys[table.KeyName]));
        }
    }

    private static readonly Dictionary<EGameDataType, IMasterData[]> Rows = new()
    {
        [EGameDataType.GIRL] = Enumerable.Range(1, 5).Select(id => new GirlMaster { Id = id, BelongingMain = EBelonging.Larn }).ToArray(),
        [EGameDataType.UNIT] = Enumerable.Range(1, 5).Select(id => new UnitMaster
        {
            Id = 100 + id, GirlId = id, InitialSelect = 1, Rarity = ERarity.Sr, InitialLevel = 1, MaxLevel = 60, InitialHp = 100, MaxHp = 500, InitialGp = 200, MaxGp = 900,
        }).ToArray(),
        [EGameDataType.PLAYER_LEVEL] = Enumerable.Range(1, 9).Select(level => new PlayerLevelMaster { Id = level, Level = level, Exp = 50, CumulativeExp = 50 * (level - 1), Lp = 20 + level, Follow = 30 }).ToArray(),
        [EGameDataType.ITEM] = new[] { new ItemMaster { Id = 1, ItemName = "キャラメル", MaxPossession = 99 } },
        [EGameDataType.MIX_MATERIAL] = Enumerable.Range(1, 3).Select(id => new MixMaterialMaster { Id = id, Price = id, MaxPossession = 999 }).ToArray(),
        [EGameDataType.EVO_MATERIAL] = new[] { new EvoMaterialMaster { Id = 1, MaxPossession = 999 } },
        [EGameDataType.SYNERGY] = new[] { new SynergyMaster { Id = 9, WorkTerms = ESynergyWorkTerms.Free, WorkValue = 1, GirlData = [new() { GirlId = 2 }], ProcData = [new() { ProcType = EProcType.GoldIncrease, ProcParam = "1000" }] } },
        [EGameDataType.DEFINE] = new[] { new DefineMaster { Id = (int)EDefine.LpRecoverTime, DefineValue = "300" }, new DefineMaster { Id = (int)EDefine.DiamondContinue, DefineValue = "50" } },
        [EGameDataType.LIVE] = new[] { new LiveMaster { Id = LiveId, StageData = [new() { StageId = StageId, Difficulty = EDifficulty.Hard, DecLp = 8, PlayerExp = 60, Gold = 100, Medal = 10, ScoreRank = Ranks(1000), ComboRank = Ranks(10), ClearRank = Ranks(1) }] } },
        [EGameDataType.RANK_REWARD] = new[] { new RankRewardMaster { Id = 1, Difficulty = EDifficulty.Hard, RankTypeData = [new() { RankType = ERankType.Score, RankData = [new() { RankId = ELiveRank.C, DataType = EDataType.FreeDiamond, DataNum = 5 }] }] } },
    };

    private static LiveMaster.RankDetail[] Ranks(int step) =>
        [.. Enumerable.Range(1, 4).Select(rank => new LiveMaster.RankDetail { RankId = (ELiveRank)rank, RankValue = rank * step })];
}
