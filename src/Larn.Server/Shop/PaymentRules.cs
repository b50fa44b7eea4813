/*
 * Sells diamonds in two steps, tied together by promises in the player's purchase record.
 * CheckPayment tests the limits before the player pays and notes the product as promised;
 * DoPayment then reads the receipt, lets FaultOf judge it and has Credit book it. A promise counts
 * against the article's limit and the month's until it is credited or dropped by a later check, so
 * what was agreed to can be honoured when its receipt comes.
 */
using Larn.Protocol;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Shop;

/// <summary>Diamonds from the store.</summary>
public sealed class PaymentRules
{
    /// <summary>Paid diamonds a calendar month. The store takes no money, so somebody has to say when it is enough.</summary>
    private const int MostOfMonth = 300;

    /// <summary>
    /// The count shows credited purchases only, while purchasable also heeds promises, so an
    /// article can be closed before its count reaches the limit. The month's limit shows only in
    /// CheckPayment.
    /// </summary>
    public GetPaymentResponse GetPayment(GetPaymentRequest request, Player player) => new(
    [
        .. from article in player.Tables.Of<PaymentMaster>().Masters
           where article.IsOffered(player.Now)
           select new GetPaymentResponse.PaymentDataDetail
           {
               article_id = article.Id,
               article_name = article.ArticleName,
               category = (int)article.Category,
               price = article.Price,
               paid_num = article.PaidNum,
               free_num = article.FreeNum,
               product_id = article.ProductId,
               restriction_count = article.RestrictionCount,
               user_count = player.State.Purchases.Counts.GetValueOrDefault(article.Id),
               purchasable = !IsSoldOut(article, player),
               start_date = article.StartDate,
               end_date = article.EndDate,
               resource_sub_id = article.ResourceSubId,
               description = article.Description,
           },
    ]);

    /// <summary>Before the player pays: whether the server will take the purchase, whenever it comes.</summary>
    public CheckPaymentResponse CheckPayment(CheckPaymentRequest request, Player player)
    {
        // The copy is used up as promises are matched, one entry for each. With A, A, B promised
        // and one A unconfirmed, one A stays and the other promises go. This must come first, as
        // the limits below count promises.
        var (promised, paid) = (player.State.Purchases.Promised, request.unconfirmed.ToList());
        // What isn't among the paid ones, the player has thought better of.
        promised.RemoveAll(product => !paid.Remove(product));
        // What is left in the copy was paid without a known promise. It is adopted only on the
        // first check; from then on the record's own promises decide.
        if (!player.State.Purchases.KnowsPromises) promised.AddRange(paid);
        player.State.Purchases.KnowsPromises = true;
        var article = Find(request.product_id, player);
        if (article == null) return No(EPaymentErrorCode.InvalidPrdocutId);
        if (!article.IsOffered(player.Now) || IsSoldOut(article, player)) return No(EPaymentErrorCode.NotBuyable);
        // With 120 paid diamonds this month and 100 promised, 80 are left, so an article of 100 is
        // refused and the error carries the 80.
        if (LeftOfMonth(player) is var left && article.PaidNum > left) throw new GameError("StoreLimit") { Value = left };
        var most = player.Tables.Define(EDefine.MaxDiamond, int.MaxValue);
        var has = player.Profile.paid_diamond + player.Profile.free_diamond;
        if (has + article.PaidNum + article.FreeNum > most) return No(EPaymentErrorCode.Over);
        // Reached only when every check has passed; from here the purchase takes up its share of
        // the limits.
        promised.Add(article.ProductId);
        return new(true, 0);

        static CheckPaymentResponse No(EPaymentErrorCode code) => new(false, (int)code);
    }

    /// <summary>After it. One that comes late, after the end of its offer, still counts.</summary>
    public DoPaymentResponse DoPayment(DoPaymentRequest request, Player player)
    {
        // A receipt that can't be read fails the whole request, since there is no transaction to
        // report on. Later faults are answered by transaction id.
        var receipt = StoreReceipt.Read(request) ?? throw new GameError("BadReceipt");
        var article = Find(receipt.ProductID, player);
        var fault = FaultOf(receipt, article, player);
        // The article can't be null here, as FaultOf reports an unknown product as a fault.
        if (fault == null) Credit(receipt, article!, player);
        return new(
            player.Profile.paid_diamond, player.Profile.free_diamond,
            fault == null ? [new(receipt.TransactionID, receipt.ProductID)] : [],
            fault == null ? [] : [new(receipt.TransactionID, (int)fault)]);
    }

    /// <summary>
    /// The order matters: a transaction seen before is called processed even if its product has
    /// since left the tables.
    /// </summary>
    private static EPaymentErrorCode? FaultOf(StoreReceipt receipt, PaymentMaster? article, Player player)
    {
        if (!receipt.IsOf(player.Profile.user_id)) return EPaymentErrorCode.InvalidDeveloperPayload;
        var record = player.State.Purchases;
        if (record.Transactions.Contains(receipt.TransactionID)) return EPaymentErrorCode.AlreadyProcessed;
        if (article == null) return EPaymentErrorCode.InvalidPrdocutId;
        // A promised purchase passes without another look at the limits, and so does any before
        // the first check. Only an unpromised one must still find room.
        if (!record.KnowsPromises || record.Promised.Contains(article.ProductId)) return null;
        return IsSoldOut(article, player) || article.PaidNum > LeftOfMonth(player) ? EPaymentErrorCode.NotBuyable : null;
    }

    /// <summary>What finds no room waits in the present box.</summary>
    private static void Credit(StoreReceipt receipt, PaymentMaster article, Player player)
    {
        var record = player.State.Purchases;
        // Remembered so that the same receipt, sent again, is not credited twice.
        record.Transactions.Add(receipt.TransactionID);
        record.Counts[article.Id] = record.Counts.GetValueOrDefault(article.Id) + 1;
        // Removes a single promise. Together with the count raised above, the sum in IsSoldOut
        // stays the same.
        record.Promised.Remove(article.ProductId);
        (record.PaidOfMonth, record.Month) = (PaidOfMonth(player) + article.PaidNum, MonthOf(player));
        if (article.PaidNum > 0) player.Goods.TakeOrKeep(new(EDataType.PaidDiamond, 0, article.PaidNum), "Bought");
        if (article.FreeNum > 0) player.Goods.TakeOrKeep(new(EDataType.FreeDiamond, 0, article.FreeNum), "Bought");
    }

    private static PaymentMaster? Find(string? productId, Player player) =>
        player.Tables.Of<PaymentMaster>().Masters.FirstOrDefault(article => article.ProductId == productId);

    /// <summary>
    /// Purchases are counted by article id, promises by product id. A restriction of 0 means no
    /// limit; with 1, a single open promise already closes the article.
    /// </summary>
    private static bool IsSoldOut(PaymentMaster article, Player player)
    {
        var record = player.State.Purchases;
        var count = record.Counts.GetValueOrDefault(article.Id) + record.Promised.Count(product => product == article.ProductId);
        return article.RestrictionCount > 0 && count >= article.RestrictionCount;
    }

    /// <summary>What an earlier version promised can exceed it.</summary>
    private static int LeftOfMonth(Player player) => Math.Max(
        0, MostOfMonth - PaidOfMonth(player) - player.State.Purchases.Promised.Sum(product => Find(product, player)?.PaidNum ?? 0));

    /// <summary>
    /// The stored sum is valid only for its stored month and reads as 0 in any other. Credit relies
    /// on the tuple's right side being worked out before the new month is written.
    /// </summary>
    private static int PaidOfMonth(Player player) =>
        player.State.Purchases.Month == MonthOf(player) ? player.State.Purchases.PaidOfMonth : 0;

    /// <summary>
    /// Year and month in one number, such as 202405, so the same month of another year differs.
    /// Months turn by Japanese time.
    /// </summary>
    private static int MonthOf(Player player)
    {
        var today = JapanTime.At(player.Now);
        return today.Year * 100 + today.Month;
    }
}
