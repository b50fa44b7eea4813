using System.Text.Json;
using Larn.Protocol.Requests;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Goods;

/// <summary>The present box.</summary>
public sealed class PresentRules(Texts texts)
{
    public GetPresentboxResponse GetPresentbox(GetPresentboxRequest request, Player player) => new([.. Waiting(player).Select(present =>
        new GetPresentboxResponse.PresentDataDetail(
            present.Id, texts.Fill(present.Message, ("About", present.About)), present.DataType, present.DataId, present.DataNum, present.Expire, present.Date,
            present.Level == 0 ? null : JsonSerializer.Serialize(new { level = present.Level, skill_level = present.SkillLevel })))]);

    public CountPresentboxResponse CountPresentbox(CountPresentboxRequest request, Player player) => new(Waiting(player).Count());

    /// <summary>What finds no room stays in the box.</summary>
    public ReceivePresentboxResponse ReceivePresentbox(ReceivePresentboxRequest request, Player player)
    {
        var received = new List<ReceivePresentboxResponse.PresentDataDetail>();
        var refused = new List<long>();
        foreach (var id in request.present_data.Distinct())
        {
            var present = Waiting(player).FirstOrDefault(present => present.Id == id);
            var gain = present == null
                ? null
                : player.Goods.Take(new((EDataType)present.DataType, present.DataId, present.DataNum), present.Level, present.SkillLevel);
            if (gain == null) refused.Add(id);
            else
            {
                received.Add(gain with { present_id = id });
                player.State.Presents.Remove(present!);
            }
        }
        return new([.. received], [], [.. refused]);
    }

    public static IEnumerable<Present> Waiting(Player player) =>
        player.State.Presents.Where(present => present.Expire == 0 || player.Now < present.Expire);
}
