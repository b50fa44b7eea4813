using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Presents;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>Materials found in a live: of its own attribute, more of them the harder it was, the better ones seldom.</summary>
internal static class LiveDrops
{
    private const int OnePieceOfClothingIn = 4;
    private const string NoRoom = "ライブで見つけた素材です";

    /// <param name="times">How many times the price of the live was paid.</param>
    public static StockRewardDetail[] Find(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, int times)
    {
        var lessons = Sorted(player.Tables.Of<MixMaterialMaster>(), static row => (row.Attribute, row.Price));
        var clothes = Sorted(player.Tables.Of<EvoMaterialMaster>(), static row => (row.Attribute, row.Price));
        return [.. Enumerable.Range(0, (int)stage.Difficulty)
            .Select(_ => Random.Shared.Next(OnePieceOfClothingIn) > 0 ? (EDataType.MixMaterial, Id: Pick(lessons)) : (EDataType.EvoMaterial, Id: Pick(clothes)))
            .Where(found => found.Id > 0)
            .CountBy(found => found)
            .Select(found => Hand(player, found.Key.Item1, found.Key.Id, found.Value * times))];

        int[] Sorted<T>(MasterData<T> materials, Func<T, (EAttribute Attribute, int Price)> of) where T : class, IMasterData =>
            [.. materials.Masters.Where(row => live.Attribute == EAttribute.None || of(row).Attribute == live.Attribute).OrderBy(row => of(row).Price).Select(row => row.Id)];
    }

    /// <summary>The cheaper of two, which makes the best the rarest.</summary>
    private static int Pick(int[] ids) => ids.Length == 0 ? 0 : ids[Math.Min(Random.Shared.Next(ids.Length), Random.Shared.Next(ids.Length))];

    private static StockRewardDetail Hand(Player player, EDataType type, int id, int num)
    {
        var isFull = player.Take(type, id, num) == null;
        if (isFull) player.Give(NoRoom, type, id, num);
        return new((int)type, id, num, isFull);
    }
}
