using Larn.Platform;
using Microsoft.Extensions.Logging;

namespace Larn.App;

/// <summary>Lets the game's own log tell what the server beside it has to say.</summary>
internal sealed class ServerLog : ILoggerProvider, ILogger
{
    public ILogger CreateLogger(string categoryName) => this;

    public IDisposable? BeginScope<TState>(TState state) where TState : notnull => null;

    public bool IsEnabled(LogLevel logLevel) => true;

    /// <summary>Never as an error: what fails there is told to the player, or mended.</summary>
    public void Log<TState>(LogLevel logLevel, EventId eventId, TState state, Exception? exception, Func<TState, Exception?, string> formatter) =>
        Platform.Log.Warn($"server: {formatter(state, exception)}{(exception == null ? "" : $"\n{exception}")}");

    public void Dispose() { }
}
