/*
 * Asks the server for everything there is, then goes through the kinds of goods and checks that
 * the player owns each listed id and that its picture loads. Units are left out.
 */
using Larn.Game.Core;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App.Tests;

public sealed class GoodsTests : IDisposable
{
    private readonly PlayedGame game = new();

    public GoodsTests() => game.SignUp();

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhateverThereIsCanBeHadAndSeen()
    {
        game.Run(DebugStock.Ask(EDebug.Everything));
        Assert.All(Enum.GetValues<EDataType>().Where(static type => type != EDataType.Unit), type =>
        {
            // Most kinds list their ids under their own type, but request tickets borrow those of
            // the event medals, and exchange tickets are checked for id 1 only.
            var ids = type switch
            {
                EDataType.ExchangeTicket => [1],
                EDataType.RequestTicket => Tables.IdsOf(EDataType.EventMedal),
                // Those of past events have turned into something else.
                EDataType.EventItem => Tables.IdsOf(type).Where(static id =>
                    Tables.EventMaster.Search(Tables.EventItemMaster.Search(id)!.EventId)?.EndDate > Clock.Now),
                _ => Tables.IdsOf(type),
            };
            Assert.All(ids, id =>
            {
                // A count of 0 fails, so each id must really have been given.
                Assert.InRange(Player.Goods.Count(type, id), 1, int.MaxValue);
                Assert.NotNull(game.Run(Pictures.GetGoods(Tables.Describe(type, id).Icon)));
            });
        });
    }
}
