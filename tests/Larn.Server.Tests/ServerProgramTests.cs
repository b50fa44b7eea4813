/*
 * Starts the server as a process of its own in a temporary folder and looks at it from outside,
 * over HTTP or through what it writes to its error stream. Each test has its own folder and
 * process, and both are gone after Dispose.
 */
using System.Diagnostics;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using Larn.Server.Transport;

namespace Larn.Server.Tests;

public sealed class ServerProgramTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-program").FullName;
    private Process? server;

    /// <summary>It is started in a folder that another program keeps its settings in.</summary>
    public ServerProgramTests()
    {
        TestContent.Write(Path.Combine(folder, "content"));
        // The server must start in spite of this broken file. It also serves as a --data value
        // that is a file and not a folder.
        File.WriteAllText(Path.Combine(folder, "appsettings.json"), "{ broken");
    }

    public void Dispose()
    {
        // The process has to be gone before its folder is deleted, since it works in there. It is
        // null if a test failed before the start.
        server?.Kill();
        server?.WaitForExit();
        server?.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public async Task BehindAProxyItNamesTheAddressThatPlayersSee()
    {
        server = ServerProgram.Start(folder, "--data", folder);
        // The server picks its own port, so its address is known only from its output.
        using var http = new HttpClient { BaseAddress = await ServerProgram.AddressOf(server) };
        http.DefaultRequestHeaders.Add("X-Forwarded-Proto", "https");
        http.DefaultRequestHeaders.Host = "larn.example";
        using var answer = await http.PostAsync("/get_domain.php", null);
        var key = CryptKeys.Read(Path.Combine(folder, "content"))["GetDomainRequest"];
        var hosts = ProtocolJson.Read<GetDomainResponse>(TextCipher.DecryptEcb(await answer.Content.ReadAsStringAsync(), key));
        Assert.Equal("https://larn.example", hosts.api_access_domain);
    }

    [Theory]
    [InlineData("--address", "rubbish")]
    [InlineData("--address", "https://127.0.0.1:0")]
    [InlineData("--data", "appsettings.json")]
    public async Task WhatIsInItsWayIsToldInOneLine(string option, string value)
    {
        // The option under test follows a good one of the same name, so the later one has to win.
        server = ServerProgram.Start(folder, "--data", folder, option, value);
        // Reading to the end waits until the server closes the stream, so it must give up by
        // itself.
        var lines = (await server.StandardError.ReadToEndAsync()).Split('\n', StringSplitOptions.RemoveEmptyEntries);
        Assert.Contains(value, Assert.Single(lines));
    }
}
