using System.Globalization;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;
using Larn.Server.Cards;
using Larn.Server.Lives;
using Larn.Server.Missions;
using Larn.Server.Offers;
using Larn.Server.Pages;
using Larn.Server.Players;
using Larn.Server.Presents;
using Larn.Server.Social;
using Larn.Server.Storage;
using Larn.Server.Transport;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.Extensions.FileProviders;

namespace Larn.Server;

/// <summary>The game server: host list, game API, files and pages.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private const int LongestBody = 1 << 20;

    private readonly WebApplication web;
    private readonly PlayerStore store;

    private GameServer(WebApplication web, PlayerStore store) => (this.web, this.store) = (web, store);

    /// <summary>Where the host list is asked for.</summary>
    public Uri Address { get; private set; } = null!;
    public FaultSwitch Faults { get; } = new();

    public static async Task<GameServer> Start(ServerOptions options)
    {
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.WebHost.UseUrls(options.Address).ConfigureKestrel(static kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
        });
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        var web = builder.Build();
        var keys = CryptKeys.Read(options.ContentFolder);
        var store = new PlayerStore(options.DataFolder);
        var server = new GameServer(web, store);
        server.Map(options, keys, new Tables(options.ContentFolder, keys));
        await web.StartAsync();
        server.Address = new Uri(web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First());
        return server;
    }

    private void Map(ServerOptions options, CryptKeys keys, Tables tables)
    {
        var list = new MasterList(options.ContentFolder);
        var companions = new Companions(store, tables, options.Time);
        var links = new LinkRules(store, options.Time);
        object[] rules =
        [
            list, new AccountRules(store, tables, options.Time), links, new TutorialRules(companions), new ProfileRules(store), new DailyRules(),
            companions, new FollowRules(store), new DeckRules(), new StockRules(), new PresentRules(), new LiveRules(store),
            new MissionRules(), new EventRules(), new OfferRules(),
        ];
        var dispatcher = new Dispatcher(options.IsGenerous ? [.. rules, new DebugRules()] : rules);
        var api = new GameApi(dispatcher, store, tables, keys, Faults, options.Time, list.Version, web.Logger);

        // The clock of the whole game is this header.
        web.Use((http, next) =>
        {
            http.Response.Headers.Date = options.Time.GetUtcNow().ToString("R", CultureInfo.InvariantCulture);
            http.Response.Headers.XFrameOptions = "DENY";
            if (!ForeignPages.Sent(http.Request)) return next(http);
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
            return Task.CompletedTask;
        });
        web.UseStaticFiles(new StaticFileOptions
        {
            FileProvider = new PhysicalFileProvider(Path.Combine(options.ContentFolder, "resource")),
            RequestPath = "/resource",
            ServeUnknownFileTypes = true,
        });
        web.MapPost("/get_domain.php", (HttpContext http) => TextCipher.EncryptEcb(ProtocolJson.Write(Hosts(http.Request)), keys["GetDomainRequest"]));
        web.MapPost("/1.0/{endpoint}", (HttpContext http, string endpoint) => api.Handle(http, endpoint));
        web.MapGet("/1.0/warning.php", () => Results.Ok());
        web.MapGet("/1.0/warning_hash.php", () => Results.Ok());
        WebPages.Map(web);
        new LinkPage(links).Map(web);
    }

    private static GetDomainResponse Hosts(HttpRequest request)
    {
        var host = $"{request.Scheme}://{request.Host}";
        return new(false, null, null, host, host, host) { success = true };
    }

    public async ValueTask DisposeAsync()
    {
        await web.DisposeAsync();
        store.Dispose();
    }
}
