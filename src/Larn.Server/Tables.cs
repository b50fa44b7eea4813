using System.Text;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server;

/// <summary>The master tables, read from the very files that clients download.</summary>
public sealed class Tables
{
    private readonly Dictionary<Type, IMasterData[]> rows = [];
    private readonly MasterData<DefineMaster> defines;

    public Tables(string contentFolder, CryptKeys keys)
    {
        Parallel.ForEach(MasterCatalogue.Tables, table =>
        {
            var text = File.ReadAllText(Path.Combine(contentFolder, "resource", "mst", table.FileName));
            var read = table.Read(Encoding.UTF8.GetBytes(TextCipher.DecryptEcb(text, keys[table.KeyName])));
            lock (rows) rows[table.RecordType] = read;
        });
        defines = Of<DefineMaster>();
        (Cards, Lives, Girls) = (Of<UnitMaster>(), Of<LiveMaster>(), Of<GirlMaster>());
        RankRewards = Of<RankRewardMaster>();
        Schedules = Of<ScheduleMaster>();
        Levels = Of<PlayerLevelMaster>();
    }

    public MasterData<UnitMaster> Cards { get; }
    public MasterData<LiveMaster> Lives { get; }
    public MasterData<GirlMaster> Girls { get; }
    public MasterData<RankRewardMaster> RankRewards { get; }
    public MasterData<ScheduleMaster> Schedules { get; }
    public MasterData<PlayerLevelMaster> Levels { get; }

    public MasterData<T> Of<T>() where T : class, IMasterData => new((T[])rows[typeof(T)]);

    public int Define(EDefine define, int fallback = 0) => defines.GetValue(define, fallback);

    public int LpRecoverySeconds(int now) => Of<CampaignMaster>().LpRecoverySeconds(defines, now);

    /// <summary>All the experience that a card of that level has at least.</summary>
    public int ExpOf(ERarity rarity, int level) =>
        Of<UnitLevelMaster>().Masters.FirstOrDefault(row => row.Rarity == rarity)?.LevelData.FirstOrDefault(row => row.Level == level)?.CumulativeExp ?? 0;
}
