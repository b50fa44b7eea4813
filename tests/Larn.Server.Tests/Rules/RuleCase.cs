using Larn.Protocol.Requests;
using Larn.Server.Players;
using Larn.Server.Storage;
using Larn.Server.Transport;
using Microsoft.Extensions.DependencyInjection;

namespace Larn.Server.Tests.Rules;

/// <summary>
/// A player before, a request, and everything that it changes: <c>now_lp 20>12, +OpenLive, did PlayLive</c>. What a rule does
/// besides shows as well. A refusal is the id of its text: <c>refused ShortOfLp</c>.
/// </summary>
public sealed record RuleCase(string Name, Func<PlayerBuilder, PlayerBuilder> Before, RequestBase Request, string After)
{
    /// <summary>Another player.</summary>
    public const int Neighbour = 100000002;

    private static readonly Lazy<RuleBook> Rules = new(static () =>
    {
        var tables = new Tables(TestContent.Rows);
        var store = PlayerStore.InMemory();
        store.Show(new() { user_id = Neighbour, friend_id = "2" });
        var services = GameServer.AddRules(new ServiceCollection(), store, tables, TimeProvider.System, new Rolls());
        return new RuleBook(services.AddSingleton(new Texts([])).AddSingleton(new Server.Accounts.MasterList([])).BuildServiceProvider());
    });

    public void Check()
    {
        var player = Before(new()).Build();
        var before = Changes.Of(player.State);
        string after;
        try
        {
            Ask(player, Request);
            after = before.To(player.State);
        }
        catch (GameError error) { after = $"refused {error.Text}".TrimEnd(); }
        Assert.True(After == after, $"{Name}\nexpected: {After}\nactual:   {after}");
    }

    public static ResponseBase Ask(Player player, RequestBase request) => Rules.Value.Find(request.Endpoint.Name)!.Handle!(request, player);

    public override string ToString() => Name;
}
