using Larn.Protocol.Goods;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Lives;

/// <summary>Materials found in a live: of its own attribute, more of them the harder it was, the better ones seldom.</summary>
internal static class LiveDrops
{
    private const int OnePieceOfClothingIn = 4;

    /// <param name="times">How many times the price of the live was paid.</param>
    public static StockRewardDetail[] Find(Player player, LiveMaster live, LiveMaster.StageDataDetail stage, int times)
    {
        var lessons = Sorted(player.Tables.Of<MixMaterialMaster>(), static row => (row.Attribute, row.Price));
        var clothes = Sorted(player.Tables.Of<EvoMaterialMaster>(), static row => (row.Attribute, row.Price));
        return [.. Enumerable.Range(0, (int)stage.Difficulty)
            .Select(_ => player.Chance.Next(OnePieceOfClothingIn) > 0 ? Pick(EDataType.MixMaterial, lessons) : Pick(EDataType.EvoMaterial, clothes))
            .Where(static found => found.DataId > 0)
            .CountBy(static found => found)
            .Select(found => player.Goods.TakeOrKeep(found.Key with { DataNum = found.Value * times }, "FoundInLive"))];

        int[] Sorted<T>(MasterData<T> materials, Func<T, (EAttribute Attribute, int Price)> of) where T : class, IMasterData =>
        [
            .. from row in materials.Masters
               where live.Attribute == EAttribute.None || of(row).Attribute == live.Attribute
               orderby of(row).Price
               select row.Id,
        ];

        // The cheaper of two, which makes the best the rarest.
        Parcel Pick(EDataType type, int[] ids) =>
            new(type, ids.Length == 0 ? 0 : ids[Math.Min(player.Chance.Next(ids.Length), player.Chance.Next(ids.Length))], 0);
    }
}
