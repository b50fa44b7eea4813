/*
 * Writes a content folder for a test server: the keys, the texts, the encrypted tables that
 * clients fetch and the plain ones for the server alone. Write goes through the table catalogue
 * and takes each table's records from Rows by record type, so a table without rows is still
 * written, only empty. The small helpers below build the repetitive rows.
 */
using System.Text;
using System.Text.Json;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Goods;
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
        // One key for each table and each request, made from its name by padding and cutting to 32
        // characters. A name that occurred twice would make ToDictionary throw.
        var keys = MasterCatalogue.Tables.Select(table => table.KeyName)
            .Concat(EndpointAttribute.All.Select(entry => entry.Request.Name))
            .ToDictionary(name => name, name => name.PadRight(32, '-')[..32]);
        // This one key has 24 characters, 16 of the name and 8 dashes, instead of 32.
        keys["GetDomainRequest"] = "GetDomainRequest--------";
        Directory.CreateDirectory(Path.Combine(folder, "resource", "mst"));
        File.WriteAllText(Path.Combine(folder, "keys.json"), JsonSerializer.Serialize(keys));
        Directory.CreateDirectory(Path.Combine(folder, "tables"));
        File.WriteAllText(Path.Combine(folder, "texts.json"), """{ "LinkChange": "「<Name>」" }""");
        foreach (var table in MasterCatalogue.Tables)
        {
            // Encrypted under the table's own key from the dictionary above, so the keys must be
            // complete before this loop.
            var text = TextCipher.EncryptEcb(Encoding.UTF8.GetString(Json(table)), keys[table.KeyName]);
            File.WriteAllText(Path.Combine(folder, "resource", "mst", table.FileName), text);
        }
        foreach (var table in MasterCatalogue.ServerTables) File.WriteAllBytes(Path.Combine(folder, "tables", table.FileName), Json(table));
    }

    /// <summary>
    /// A record type missing from Rows yields an empty array, and the table is written without
    /// records.
    /// </summary>
    private static byte[] Json(MasterTable table) => table.Write(Rows.GetValueOrDefault(table.RecordType, []));

    /// <summary>
    /// Keyed by the type of each array's first row, so an array must not be empty or mix types, and
    /// no type may have two arrays. The dictionary is static and can be changed: a row that a test
    /// alters stays altered for each later Write in the same run. Ids hang together: girl 2 has
    /// unit 102, and level 3 starts at 50 * 2 = 100 experience with 23 LP.
    /// </summary>
    public static Dictionary<Type, IMasterData[]> Rows { get; } = new IMasterData[][]
    {
        [.. Enumerable.Range(1, 5).Select(static id => new GirlMaster { Id = id, BelongingMain = EBelonging.Larn })],
        [.. Enumerable.Range(1, 5).Select(static id => new UnitMaster
        {
            Id = 100 + id, GirlId = id, InitialSelect = 1, Rarity = ERarity.Sr, InitialLevel = 1, MaxLevel = 60,
            InitialHp = 100, MaxHp = 500, InitialGp = 200, MaxGp = 900,
        })],
        [.. Enumerable.Range(1, 9).Select(static level => new PlayerLevelMaster
        {
            Id = level, Level = level, Exp = 50, CumulativeExp = 50 * (level - 1), Lp = 20 + level, Follow = 30,
        })],
        [new ItemMaster { Id = 1, ItemName = "キャラメル", MaxPossession = 99 }],
        [.. Enumerable.Range(1, 3).Select(static id => new MixMaterialMaster { Id = id, Price = id, MaxPossession = 999 })],
        [new EvoMaterialMaster { Id = 1, MaxPossession = 999 }],
        [new StartMaster { Id = 1, GoodsData = [new(EDataType.Gold, 0, 10_000), new(EDataType.Medal, 0, 1_000), new(EDataType.FreeDiamond, 0, 250)] }],
        [
            new GoodsMaster { DataType = EDataType.Gold, Limit = EDefine.MaxGold },
            new GoodsMaster { DataType = EDataType.FreeDiamond, Limit = EDefine.MaxDiamond },
            new GoodsMaster { DataType = EDataType.PaidDiamond, Limit = EDefine.MaxDiamond },
            .. Money(EDataType.Medal, EDataType.CraftPoint),
        ],
        [
            new SynergyMaster
            {
                // Girl 2 is one of the five above; an id without a GirlMaster row would point at
                // nobody.
                Id = 9, WorkTerms = ESynergyWorkTerms.Free, WorkValue = 1, GirlData = [new() { GirlId = 2 }],
                ProcData = [new() { ProcType = EProcType.GoldIncrease, ProcParam = "1000" }],
            },
        ],
        [Define(EDefine.LpRecoverTime, 300), Define(EDefine.DiamondContinue, 50), Define(EDefine.MaxGold, 1_000_000), Define(EDefine.MaxDiamond, 100_000)],
        [
            new LiveMaster
            {
                Id = LiveId,
                StageData =
                [
                    new()
                    {
                        // The 60 experience exceed the 50 that a level takes, so one clear is
                        // enough to pass from level 1 to 2 with 10 left over. The 8 LP fit twice
                        // into the 21 of level 1.
                        StageId = StageId, Difficulty = EDifficulty.Hard, DecLp = 8, PlayerExp = 60, Gold = 100, Medal = 10,
                        ScoreRank = Ranks(1000), ComboRank = Ranks(10), ClearRank = Ranks(1),
                    },
                ],
            },
        ],
        [
            new RankRewardMaster
            {
                // Must name the same difficulty as the stage above for the two to belong together.
                Id = 1, Difficulty = EDifficulty.Hard,
                RankTypeData =
                [
                    new() { RankType = ERankType.Score, RankData = [new() { RankId = ELiveRank.C, DataType = EDataType.FreeDiamond, DataNum = 5 }] },
                ],
            },
        ],
        [Sheet(1, ELoginBonusType.Normal, new(EDataType.Gold, 0, 3000), new(EDataType.Item, 1, 1)),
            Sheet(2, ELoginBonusType.Sequential, new(EDataType.FreeDiamond, 0, 50), new(EDataType.Medal, 0, 300))],
    }.ToDictionary(static rows => rows[0].GetType());

    /// <summary>
    /// The largest int as end date keeps a sheet from running out, wherever a test moves the clock.
    /// </summary>
    private static LoginBonusMaster Sheet(int id, ELoginBonusType type, params Parcel[] days) =>
        new() { Id = id, LoginBonusType = type, EndDate = int.MaxValue, RewardData = days };

    /// <summary>
    /// Leaves Limit at its default, unlike the gold and diamond rows, which name the define that
    /// holds their maximum.
    /// </summary>
    private static IEnumerable<GoodsMaster> Money(params EDataType[] types) => types.Select(type => new GoodsMaster { DataType = type });

    /// <summary>
    /// The number of the enum value serves as the id, and the value is stored as text.
    /// </summary>
    private static DefineMaster Define(EDefine define, int value) => new() { Id = (int)define, DefineValue = $"{value}" };

    /// <summary>
    /// Four thresholds in even steps: Ranks(1000) gives 1000, 2000, 3000 and 4000 for the ranks
    /// numbered 1 to 4.
    /// </summary>
    private static LiveMaster.RankDetail[] Ranks(int step) =>
        [.. Enumerable.Range(1, 4).Select(rank => new LiveMaster.RankDetail { RankId = (ELiveRank)rank, RankValue = rank * step })];
}
