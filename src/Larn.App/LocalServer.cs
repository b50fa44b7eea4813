/*
 * Starts the game server on a background task, so that the window needn't wait for it, and gives
 * out its address as a task that completes once the server runs. A failed start is logged and
 * passed on to whoever awaits Address.
 */
using Larn.Platform;
using Larn.Server;
using Larn.Server.Transport;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.App;

/// <summary>The game server of a player who names no other. It starts beside the window and ends with the program.</summary>
internal sealed class LocalServer : IAsyncDisposable
{
    private readonly Task<GameServer> starting;

    public LocalServer(string folder, (Fault Fault, string Endpoint) trouble, bool isGenerous, (EEventType Type, int Day)? during)
    {
        starting = Task.Run(async () =>
        {
            var server = await GameServer.Start(new ServerOptions
            {
                DataFolder = folder, IsGenerous = isGenerous, Log = new ServerLog(),
                Time = during is var (type, day) ? EventTime.Of(type, day) : TimeProvider.System,
            });
            (server.Faults.Fault, server.Faults.Endpoint) = trouble;
            // Returned only after the faults are set, so nobody learns the address before they
            // apply.
            return server;
        });
        // Find awaits the task in starting, so that has to be assigned first.
        Address = Find();
    }

    public Task<Uri> Address { get; }

    private async Task<Uri> Find()
    {
        try { return (await starting).Address; }
        catch (Exception error)
        {
            Log.Error($"The local server does not start: {error.GetBaseException().Message}");
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        // Waits even for a server still starting, so that it is closed too. The cast is needed:
        // SuppressThrowing isn't allowed on a Task with a result.
        await ((Task)starting).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (starting.IsCompletedSuccessfully) await starting.Result.DisposeAsync();
    }
}
