using System.Security.Cryptography;
using System.Text;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Content.Tables;

/// <summary>
/// One key for each request and each master table, known to client and server. They travel with the program and keep no secret:
/// whoever runs a public server protects its connections by HTTPS.
/// </summary>
public static class CipherKeys
{
    public static SortedDictionary<string, string> Make()
    {
        string[] names =
        [
            "GetDomainRequest",
            .. EndpointAttribute.All.Select(request => request.Request.Name),
            .. MasterCatalogue.Tables.Select(table => table.KeyName),
        ];
        return new(names.ToDictionary(name => name, KeyOf), StringComparer.Ordinal);
    }

    private static string KeyOf(string name) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"larn {name}")))[..32];
}
