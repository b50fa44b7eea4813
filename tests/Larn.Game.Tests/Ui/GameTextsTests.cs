/*
 * Checks the texts for time left and for reward names against a fixed clock and a few master rows.
 * The time test also asks when the text will change next and moves the clock to either side of
 * that moment.
 */
using Larn.Game.Ui;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Ui;

public sealed class GameTextsTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The largest unit that fits is shown, rounded down: 86399 seconds are one short of a day and
    /// read 23 hours. At or past the limit the text is empty.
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
        Clock.Set(1_800_000_000);
        var limit = Clock.Now + seconds;
        Assert.Equal(expected, GameTexts.GetRemainTimeText(limit));
        // int.MaxValue means that no change is to come, which leaves nothing more to check. With
        // 90 seconds left, "1分" holds down to 60, so the change falls 31 seconds from now, when 59
        // are left.
        if (GameTexts.GetRemainTimeChange(limit) is not (< int.MaxValue and var change)) return;
        Clock.Set((int)change - 1);
        Assert.Equal(expected, GameTexts.GetRemainTimeText(limit));
        Clock.Set((int)change);
        Assert.NotEqual(expected, GameTexts.GetRemainTimeText(limit));
    }

    /// <summary>
    /// A unit's name is put together from its rarity and its girl, with the unit's own name for
    /// details. Unit 2 and type 50 have no row and leave just the count.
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
        Tables.GirlMaster.Set([new GirlMaster { Id = 7, GirlName = "ひな" }]);
        Tables.UnitMaster.Set([new UnitMaster { Id = 1, GirlId = 7, UnitName = "夜明け", Rarity = ERarity.Ssr }]);
        // This row names no girl, so the placeholder is replaced by nothing and "のサイン" remains.
        Tables.RealGoodsMaster.Set([new RealGoodsMaster { Id = 1, RealGoodsName = "<girl_name>のサイン" }]);
        Tables.Of<GoodsMaster>().Set([new GoodsMaster { DataType = EDataType.FreeDiamond, GoodsName = "ダイヤ" }]);
        Assert.Equal(expected, GameTexts.GetDataTypeItemName(type, id, count, isDetail));
    }
}
