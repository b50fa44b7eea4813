using System.Globalization;
using System.Net.Sockets;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Accounts;
using Larn.Server.Events;
using Larn.Server.Pages;
using Larn.Server.Players;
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

    private static readonly TimeSpan BetweenCopies = TimeSpan.FromMinutes(5);

    private readonly WebApplication web;
    private readonly PlayerStore store;
    private readonly Timer copying;

    private GameServer(WebApplication web, PlayerStore store)
    {
        this.web = web;
        this.store = store;
        copying = new Timer(_ => Copy(), null, BetweenCopies, BetweenCopies);
    }

    /// <summary>Where the host list is asked for.</summary>
    public Uri Address { get; private set; } = null!;
    public FaultSwitch Faults { get; } = new();

    /// <exception cref="IOException">It can't listen on its address, or not keep the players' data.</exception>
    public static async Task<GameServer> Start(ServerOptions options)
    {
        var keys = CryptKeys.Read(options.ContentFolder);
        var tables = Tables.Read(options.ContentFolder, keys);
        var (store, closed) = OpenStore(options);
        // Settings are read from the program's own folder: the one it was started in belongs to others, and may be gone or too big to watch.
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions
        {
            ContentRootPath = AppContext.BaseDirectory, Args = ["--hostBuilder:reloadConfigOnChange=false"],
        });
        // A start that fails is told by whoever asked for it.
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        if (options.Log != null) builder.Logging.ClearProviders().AddProvider(options.Log);
        builder.WebHost.UseUrls(options.Address).ConfigureKestrel(static kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LongestBody;
        });
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        AddRules(builder.Services, store, tables, options.Time, options.Chance)
            .AddSingleton(Texts.Read(options.ContentFolder)).AddSingleton(MasterList.Read(options.ContentFolder)).AddSingleton<CodeTries>();
        var server = new GameServer(builder.Build(), store);
        server.TellNews();
        server.Map(options, keys, closed);
        try { await server.web.StartAsync(); }
        catch (Exception error) when (error is FormatException or ArgumentException or InvalidOperationException or SocketException)
        {
            throw new IOException($"The server can't listen on “{options.Address}”; an address looks like http://127.0.0.1:5080", error);
        }
        server.Address = new Uri(server.web.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses.First());
        return server;
    }

    /// <summary>What the classes of rules may ask for in their constructors.</summary>
    public static IServiceCollection AddRules(IServiceCollection services, PlayerStore store, Tables tables, TimeProvider time, Random chance) =>
        services.AddSingleton(store).AddSingleton(tables).AddSingleton(time).AddSingleton(chance)
        .AddSingleton<Companions>().AddSingleton<EventRanking>().AddSingleton<EventResults>().AddSingleton<PrizeDraw>().AddSingleton<LinkRules>().AddSingleton<Session>();

    /// <summary>
    /// A player whose store this server can't read is told so by every answer; nothing in it is touched. A common server has somebody
    /// who reads why it doesn't start.
    /// </summary>
    private static (PlayerStore Store, string? Closed) OpenStore(ServerOptions options)
    {
        try { return (PlayerStore.Open(options.DataFolder), null); }
        catch (Exception error) when (options.IsCommon)
        {
            throw new IOException($"The data folder “{options.DataFolder}” can't be used: {error.Message}", error);
        }
        catch (NewerStoreException) { return (PlayerStore.InMemory(), "NewerStore"); }
        catch (Exception error) when (DiskTrouble.NameOf(error) != null) { return (PlayerStore.InMemory(), DiskTrouble.NameOf(error)); }
    }

    private void Map(ServerOptions options, CryptKeys keys, string? closed)
    {
        var services = web.Services;
        var rules = new RuleBook(services, options.IsGenerous ? [] : [typeof(DebugRules)]);
        var texts = services.GetRequiredService<Texts>();
        var api = new GameApi(rules, services.GetRequiredService<Session>(), keys, Faults, texts, web.Logger)
        {
            ListVersion = services.GetRequiredService<MasterList>().Version, Closed = closed,
        };

        // The clock of the whole game is this header.
        web.Use((http, next) =>
        {
            http.Response.Headers.Date = options.Time.GetUtcNow().ToString("R", CultureInfo.InvariantCulture);
            http.Response.Headers.XFrameOptions = "DENY";
            if (!ForeignPages.Sent(http.Request, options.IsCommon)) return next(http);
            http.Response.StatusCode = StatusCodes.Status403Forbidden;
            return Task.CompletedTask;
        });
        web.Use(RefuseUnreadable);
        web.UseStaticFiles(new StaticFileOptions
        {
            FileProvider = new PhysicalFileProvider(Path.Combine(options.ContentFolder, "resource")),
            RequestPath = "/resource",
            ServeUnknownFileTypes = true,
        });
        web.MapPost("/get_domain.php", (HttpContext http) =>
            TextCipher.EncryptEcb(ProtocolJson.Write(Hosts(http.Request)), keys["GetDomainRequest"]));
        web.MapPost("/1.0/{endpoint}", (HttpContext http, string endpoint) => api.Handle(http, endpoint));
        web.MapGet("/1.0/warning.php", () => Results.Ok());
        web.MapGet("/1.0/warning_hash.php", () => Results.Ok());
        // The one switch of the client: without it nothing there offers or asks for an account link.
        web.MapGet("/resource/Config/remote_app_config.dat", () => $$"""{"enable_orvik_ui":{{(options.IsCommon ? 1 : 0)}}}""");
        WebPages.Map(web, options.IsCommon);
        new GachaPage(services.GetRequiredService<Tables>(), texts).Map(web);
        if (options.IsCommon) new LinkPage(services.GetRequiredService<LinkRules>(), services.GetRequiredService<CodeTries>(), texts).Map(web);
    }

    /// <summary>Anybody can send too much or rubbish; that is no failure of this server.</summary>
    private async Task RefuseUnreadable(HttpContext http, RequestDelegate next)
    {
        try { await next(http); }
        catch (BadHttpRequestException error)
        {
            web.Logger.LogWarning("A request was refused: {Reason}", error.Message);
            http.Response.StatusCode = error.StatusCode;
        }
    }

    private static GetDomainResponse Hosts(HttpRequest request)
    {
        var host = $"{request.Scheme}://{request.Host}";
        return new(false, null, null, host, host, host) { success = true };
    }

    private void Copy()
    {
        try { store.Copy(); }
        // On the timer's thread anything else would end the game.
        catch (Exception error) { web.Logger.LogWarning(error, "The players could not be copied"); }
        TellNews();
    }

    private void TellNews()
    {
        foreach (var line in store.TakeNews()) web.Logger.LogWarning("{News}", line);
    }

    public async ValueTask DisposeAsync()
    {
        await copying.DisposeAsync();
        await web.DisposeAsync();
        Copy();
        store.Dispose();
    }
}
