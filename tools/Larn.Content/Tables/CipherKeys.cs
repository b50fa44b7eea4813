using System.Security.Cryptography;
using System.Text;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Content.Tables;

/// <summary>
/// One key for each request and each master table, known to client and server. They follow from the key of the local files, so a
/// release that sets its own has its own here too. They travel with the program and keep no secret: whoever runs a public server
/// protects its connections by HTTPS.
/// </summary>
public static class CipherKeys
{
    public static SortedDictionary<string, string> Make()
    {
        string[] names =
        [
            .. EndpointAttribute.All.Select(request => request.Request.Name),
            .. MasterCatalogue.Tables.Select(table => table.KeyName),
        ];
        return new(names.ToDictionary(name => name, name => KeyOf(name, 32)), StringComparer.Ordinal)
        {
            ["GetDomainRequest"] = KeyOf("GetDomainRequest", 24),
        };
    }

    private static string KeyOf(string name, int length) =>
        Convert.ToHexStringLower(SHA256.HashData(LocalCipher.Seal(Encoding.UTF8.GetBytes(name))))[..length];
}
