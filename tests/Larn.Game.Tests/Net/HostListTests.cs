using System.Text;
using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Json;
using Larn.Protocol.Requests;
using R3;

namespace Larn.Game.Tests.Net;

public sealed class HostListTests : IDisposable
{
    private const string Key = "GetDomainRequest--------";

    private readonly GameLoop loop = new();
    private readonly TestServer server;
    private string path = "";
    private GetDomainResponse hosts = new(false, null, null, "https://api.example.org/", "http://localhost:1", "http://127.0.0.1:2");

    public HostListTests()
    {
        server = new()
        {
            Answer = (asked, _, _) =>
            {
                path = asked;
                return Task.FromResult<byte[]?>(TestServer.Reply(Encoding.UTF8.GetBytes(TextCipher.EncryptEcb(ProtocolJson.Write(hosts), Key))));
            },
        };
        NetworkConfiguration.DomainServerHost = server.Address;
        var keys = new CSVReader($"\"GetDomainRequest\",\"{Key}\"\n");
        Tables.CryptKey.SetRecord(keys.ReadLine()!);
    }

    public void Dispose()
    {
        NetworkConfiguration.DomainResponse = null;
        Tables.CryptKey.Clear();
        server.Dispose();
        loop.Dispose();
    }

    [Fact]
    public void ItsHostsReplaceTheFirstOne()
    {
        Assert.Equal(server.Address, NetworkConfiguration.ApiServerHost);
        NetworkConfiguration.DomainResponse = Ask();

        Assert.Equal("/get_domain.php?application_version=10402&store_id=0", path);
        Assert.Equal("https://api.example.org", NetworkConfiguration.ApiServerHost);
        Assert.Equal("http://localhost:1", NetworkConfiguration.ResourceServerHost);
        Assert.Equal(server.Address, NetworkConfiguration.DomainServerHost);
    }

    [Fact]
    public void ItMayRefuseTheClient()
    {
        hosts = hosts with { error = true, error_user_msg = "いまは入れません" };
        Assert.Equal("いまは入れません", Assert.Throws<DomainException>(Ask).Message);
    }

    [Theory]
    [InlineData("http://example.org")]
    [InlineData("ftp://127.0.0.1")]
    [InlineData("example.org")]
    public void OnlyThisMachineIsSpokenToInPlainText(string host)
    {
        Assert.Throws<ArgumentException>(() => NetworkConfiguration.DomainServerHost = host);
        Assert.Throws<ArgumentException>(() => NetworkConfiguration.DomainResponse = hosts with { api_access_domain = host });
    }

    private GetDomainResponse Ask() => loop.Run(SimpleApiUtility.GetDomain().FirstAsync());
}
