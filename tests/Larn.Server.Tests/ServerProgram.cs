using System.Diagnostics;

namespace Larn.Server.Tests;

/// <summary>A real server in a process of its own, with small content.</summary>
internal static class ServerProgram
{
    /// <param name="folder">Where it is started, and where its content lies.</param>
    public static Process Start(string folder, params string[] options) => Process.Start(new ProcessStartInfo("dotnet",
    [
        typeof(GameServer).Assembly.Location, "--content", Path.Combine(folder, "content"), "--address", "http://127.0.0.1:0", .. options,
    ])
    {
        WorkingDirectory = folder, RedirectStandardOutput = true, RedirectStandardError = true,
        Environment = { ["ASPNETCORE_FORWARDEDHEADERS_ENABLED"] = "true" },
    })!;

    public static async Task<Uri> AddressOf(Process server)
    {
        while (await server.StandardOutput.ReadLineAsync() is { } line)
        {
            if (line.Split(' ').FirstOrDefault(static word => word.StartsWith("http://")) is { } address) return new Uri(address.TrimEnd('.'));
        }
        throw new InvalidOperationException($"The server does not start: {await server.StandardError.ReadToEndAsync()}");
    }
}
