using System.Text;
using System.Text.Json;
using Larn.Content.Build;
using Larn.Content.Pictures;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;

namespace Larn.Content.Tables;

/// <summary>
/// The master tables as the resource server hands them out, the server's own, and the tables that ship with the client. They name the version of
/// every file that clients fetch, so they are made after all of them.
/// </summary>
public sealed class TableSteps(string root, Cast cast, IReadOnlyList<Download> downloads)
{
    private const string Code = "tools/Larn.Content/Tables", Records = "src/Larn.Protocol", Folder = "content/tables", Members = "content/members",
        Content = "artifacts/content";

    private readonly int turn = EventCalendar.TurnAt(DateTimeOffset.UtcNow.ToUnixTimeSeconds());

    /// <summary>Reads the tables now, so that their mistakes are told before anything is drawn.</summary>
    public Step Make()
    {
        var problems = new Problems();
        var files = DownloadRows.All(downloads);
        var begun = MemberRows.Begin(cast).Concat(files).ToDictionary();
        var tables = new TableSet(Path.Combine(root, Folder), problems, begun);
        var texts = TextRows.Write(Path.Combine(root, Folder, "system_text.csv"), problems);
        var serverTexts = TextRows.ReadServer(Path.Combine(root, Folder, "server_text.csv"), problems);
        problems.ThrowIfAny();
        string[] sources =
            [Code, Records + "/Masters", Records + "/Requests", Folder, Members, .. downloads.Select(download => $"{Content}/{download.File}")];
        return new("tables", sources, output =>
        {
            DownloadRows.Complete(files[EGameDataType.RESOURCE].Values, Path.Combine(root, Content), downloads);
            Write(output, tables, texts, serverTexts);
        }) { Data = string.Join(' ', [.. downloads, .. CipherKeys.Make().Values, turn]) };
    }

    private void Write(StepOutput output, TableSet tables, string texts, SortedDictionary<string, string> serverTexts)
    {
        var keys = CipherKeys.Make();
        foreach (var (table, json) in tables.Write(new(turn)))
        {
            if (MasterCatalogue.ServerTables.Contains(table))
            {
                output.Write($"host/tables/{table.FileName}", json);
                continue;
            }
            var file = TextCipher.EncryptEcb(Encoding.UTF8.GetString(json), keys[table.KeyName]);
            output.Write($"host/resource/mst/{table.FileName}", Encoding.UTF8.GetBytes(file));
        }
        output.Write("host/texts.json", JsonSerializer.SerializeToUtf8Bytes(serverTexts));
        output.Write("host/keys.json", JsonSerializer.SerializeToUtf8Bytes(keys));
        output.Write("app/Common/system_data", BuiltIn(string.Concat(keys.Select(key => $"\"{key.Key}\",\"{key.Value}\"\n"))));
        output.Write("app/Common/system_text", BuiltIn(texts));
    }

    private static byte[] BuiltIn(string table) => LocalCipher.Seal(Encoding.UTF8.GetBytes(table));
}
