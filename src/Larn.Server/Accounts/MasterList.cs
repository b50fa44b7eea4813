using System.Security.Cryptography;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;
using Larn.Server.Players;

namespace Larn.Server.Accounts;

/// <summary>The tables on offer. A version is the time when the file was made: clients fetch what is later than what they have.</summary>
public sealed class MasterList(MstlistDetail[] files)
{
    private static readonly DateTime Start = new(2025, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Goes with every answer; another than the client's sends it to fetch the list.</summary>
    public int Version { get; } = files.Select(static file => file.version).DefaultIfEmpty().Max();

    public static MasterList Read(string contentFolder) => new([.. MasterCatalogue.Tables.Select(table =>
    {
        var path = Path.Combine(contentFolder, "resource", "mst", table.FileName);
        var version = Math.Max(1, (int)(File.GetLastWriteTimeUtc(path) - Start).TotalSeconds);
        return new MstlistDetail(table.Type.ToString(), table.FileName, version, Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(path))));
    })]);

    public GetMstlistResponse GetMstlist(GetMstlistRequest request, Player player) => new(files);
}
