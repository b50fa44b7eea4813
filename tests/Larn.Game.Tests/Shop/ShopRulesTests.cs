/*
 * Checks two rules of the shop: which offers BoostOffer.List makes out of an event's items and
 * products, and how AgeDialog counts a player's age. The first reads its items and products from
 * the game's Tables, so it needs a TestGame and fills them before it asks; the second is plain
 * arithmetic on dates.
 */
using Larn.Game.Shop.Boosts;
using Larn.Game.Shop.Diamonds;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetItemShopResponse;

namespace Larn.Game.Tests.Shop;

public sealed class ShopRulesTests
{
    /// <summary>Item 1 is sold by itself, 2 and 3 in a bundle, 4 not at all. What is for sale, and what the player owns.</summary>
    [Theory]
    [InlineData("", "", "")]
    [InlineData("single", "", "single+1")]
    [InlineData("bundle", "", "2 3 bundle")]
    [InlineData("bundle single", "4", "single+1 2 3 4 bundle")]
    [InlineData("over soon", "1", "1")]
    public void TheEventsShopShowsWhatCanBeBoughtOrUsed(string sold, string owned, string expected)
    {
        using var game = new TestGame();
        // Item 9 belongs to event 2 and must not turn up, as the list is asked for event 1.
        Tables.EventItemMaster.Set(
            [.. new[] { 1, 2, 3, 4, 9 }.Select(static id => new EventItemMaster { Id = id, EventId = id == 9 ? 2 : 1, DispOrder = id })]);
        // At time 100, which the test passes in, "over" has ended at 99 and "soon" starts at 101,
        // so neither is offered even when the server's list names it.
        var products = new Dictionary<string, EventItemShopMaster.EventItemShopDataDetail>
        {
            ["single"] = new() { ProductId = 11, ProductName = "single", ProductData = [new(EDataType.EventItem, 1, 1)] },
            ["bundle"] = new()
            {
                ProductId = 12, ProductName = "bundle", ProductData = [new(EDataType.EventItem, 2, 1), new(EDataType.EventItem, 3, 1)],
            },
            ["over"] = new() { ProductId = 13, EndDate = 99, ProductData = [new(EDataType.EventItem, 2, 1)] },
            ["soon"] = new() { ProductId = 14, StartDate = 101, ProductData = [new(EDataType.EventItem, 2, 1)] },
        };
        Tables.EventItemShopMaster.Set([new EventItemShopMaster { Id = 1, EventItemShopData = [.. products.Values] }]);
        var names = sold.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        // The last argument tells how many of an item the player has: one of the item named in
        // owned, none of the others.
        var offers = BoostOffer.List(
            1, Array.ConvertAll(names, name => new ProductDataDetail(products[name].ProductId, 0, 0)), Tables, 100, item => owned == $"{item}" ? 1 : 0);
        // An offer with both parts reads "single+1". A bundle has no item of its own and reads
        // "bundle"; an item without a product of its own reads as its id alone, like 4, which
        // shows only because it is owned.
        Assert.Equal(expected, string.Join(' ', offers.Select(static offer => string.Join('+',
            new[] { offer.Product?.ProductName, offer.Item == null ? null : $"{offer.Item.Id}" }.Where(static part => part != null)))));
    }

    /// <summary>
    /// The birthday itself counts. 20 May is before 15 June though its day is the greater number,
    /// so the month has to be compared first.
    /// </summary>
    [Theory]
    [InlineData("2000-06-15", "2020-06-15", 20)]
    [InlineData("2000-06-15", "2020-06-14", 19)]
    [InlineData("2000-06-15", "2020-05-20", 19)]
    [InlineData("2004-02-29", "2020-02-28", 15)]
    public void AgeIsCountedInWholeYears(string birthday, string today, int age) =>
        Assert.Equal(age, AgeDialog.AgeOf(DateOnly.Parse(birthday), DateOnly.Parse(today)));
}
