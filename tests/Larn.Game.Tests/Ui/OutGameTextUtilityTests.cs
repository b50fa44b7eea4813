/*
 * Checks the texts for time left and for rewards. Both tests first set the shared state behind the
 * texts, the game clock or the tables of the one LarnGameDataManager instance.
 */
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Ui;

public class OutGameTextUtilityTests
{
    /// <summary>
    /// The largest whole unit is shown alone, rounded down: 86399 seconds are 23 hours. Zero or
    /// less gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(90, "1分")]
    [InlineData(59, "59秒")]
    [InlineData(86400, "1日")]
    [InlineData(86399, "23時間")]
    [InlineData(0, "")]
    [InlineData(-90000, "")]
    public void TimeLeft(int seconds, string expected)
    {
        GameClock.Set(1_800_000_000);
        Assert.Equal(expected, OutGameTextUtility.GetRemainTimeText(GameClock.Now + seconds));
    }

    /// <summary>
    /// What isn't found is left out and the count stays: there is no unit 2, no goods of type 50,
    /// and no girl for the tag in the real goods.
    /// </summary>
    [Theory]
    [InlineData(EDataType.Unit, 1, 1, false, "SSR ひな×1")]
    [InlineData(EDataType.Unit, 1, 1, true, "SSR ひな 夜明け×1")]
    [InlineData(EDataType.Unit, 2, 1, true, "×1")]
    [InlineData(EDataType.FreeDiamond, 0, 50, false, "ダイヤ×50")]
    [InlineData(EDataType.RealGoods, 1, 1, false, "のサイン×1")]
    [InlineData((EDataType)50, 0, 3, false, "×3")]
    public void NamesOfRewards(EDataType type, int id, int count, bool isDetail, string expected)
    {
        var data = LarnGameDataManager.Instance;
        data.GirlMaster.Set([new GirlMaster { Id = 7, GirlName = "ひな" }]);
        data.UnitMaster.Set([new UnitMaster { Id = 1, GirlId = 7, UnitName = "夜明け", Rarity = ERarity.Ssr }]);
        data.RealGoodsMaster.Set([new RealGoodsMaster { Id = 1, RealGoodsName = "<girl_name>のサイン" }]);
        data.Of<GoodsMaster>().Set([new GoodsMaster { DataType = EDataType.FreeDiamond, GoodsName = "ダイヤ" }]);
        try { Assert.Equal(expected, OutGameTextUtility.GetDataTypeItemName(type, id, count, isDetail)); }
        finally
        {
            // The instance is shared with other tests, so the tables are emptied even when the
            // comparison fails.
            data.GirlMaster.Clear();
            data.UnitMaster.Clear();
            data.RealGoodsMaster.Clear();
            data.Of<GoodsMaster>().Clear();
        }
    }
}
