/*
 * Checks how the list of hosts is loaded and which addresses are accepted. A local server encrypts
 * the hosts field as the answer, and HostList.Load decrypts it and fills Servers. The field is
 * read for each request, so a test can change it before loading.
 */
using System.Text;
using Larn.Game.Net;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;

namespace Larn.Game.Tests.Net;

public sealed class HostListTests : IDisposable
{
    private readonly TestGame loop = new();
    private readonly TestServer server;
    private string path = "";
    /// <summary>
    /// The slash at the end of the first address must be gone once it is in Servers.Api.
    /// </summary>
    private GetDomainResponse hosts = new(false, null, null, "https://api.example.org/", "http://localhost:1", "http://127.0.0.1:2");

    public HostListTests()
    {
        // The key belongs to the name of the request, so server and client must look up the same
        // one.
        var key = Tables.CryptKey.Search("GetDomainRequest")!;
        server = new()
        {
            Answer = (asked, _, _) =>
            {
                path = asked;
                return Task.FromResult<byte[]?>(TestServer.Reply(Encoding.UTF8.GetBytes(TextCipher.EncryptEcb(ProtocolJson.Write(hosts), key))));
            },
        };
        Servers.Domain = server.Address;
    }

    public void Dispose()
    {
        server.Dispose();
        loop.Dispose();
    }

    [Fact]
    public void ItsHostsReplaceTheFirstOne()
    {
        // Until the list is loaded, the first host serves for the API as well.
        Assert.Equal(server.Address, Servers.Api);
        loop.Run(HostList.Load());

        Assert.Equal("/get_domain.php?application_version=10402&store_id=0", path);
        Assert.Equal("https://api.example.org", Servers.Api);
        Assert.Equal("http://localhost:1", Servers.Resources);
        Assert.Equal(server.Address, Servers.Domain);
    }

    [Fact]
    public void ItMayRefuseTheClient()
    {
        // The server's message for the player becomes the message of the exception.
        hosts = hosts with { error = true, error_user_msg = "いまは入れません" };
        Assert.Equal("いまは入れません", Assert.Throws<DomainException>(() => loop.Run(HostList.Load())).Message);
    }

    [Theory]
    [InlineData("http://example.org")]
    [InlineData("ftp://127.0.0.1")]
    [InlineData("example.org")]
    public void OnlyThisMachineIsSpokenToInPlainText(string host)
    {
        Assert.Throws<ArgumentException>(() => Servers.Domain = host);
        Assert.Throws<ArgumentException>(() => Servers.Hosts = hosts with { api_access_domain = host });
    }
}
