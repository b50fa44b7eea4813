using System.Text.Json.Nodes;
using Larn.Content.Build;
using Larn.Protocol.Masters;

namespace Larn.Content.Tables;

/// <summary>The tables of all files that clients fetch one by one, and of their folders: whatever the build makes is listed.</summary>
public static class DownloadRows
{
    public static Dictionary<EGameDataType, Dictionary<string, JsonObject>> All(IReadOnlyList<Download> downloads)
    {
        var folders = downloads.Select(download => download.Folder).Distinct().ToList();
        return new()
        {
            [EGameDataType.PATH] = Number(folders.Select(folder => new JsonObject { ["path_value"] = folder }), "path_id"),
            [EGameDataType.RESOURCE] = Number(downloads.Select(download => new JsonObject
            {
                ["resource_data_type"] = (int)download.DataType,
                ["resource_type"] = (int)download.Type,
                ["path_id"] = folders.IndexOf(download.Folder) + 1,
                ["sub_id"] = download.Id,
                ["filename"] = download.FileName,
            }), "resource_id"),
        };
    }

    /// <summary>Adds what is only known of finished files.</summary>
    /// <param name="content">The folder that holds them.</param>
    /// <param name="rows">Those of the files, in their order.</param>
    public static void Complete(IEnumerable<JsonObject> rows, string content, IReadOnlyList<Download> downloads) =>
        Parallel.ForEach(rows.Zip(downloads), file =>
        {
            var path = Path.Combine(content, file.Second.File);
            (file.First["version"], file.First["size"]) = (FileVersion.Of(path), new FileInfo(path).Length);
        });

    private static Dictionary<string, JsonObject> Number(IEnumerable<JsonObject> rows, string key) => rows.Select((row, i) =>
    {
        row.Insert(0, key, i + 1);
        return row;
    }).ToDictionary(row => $"{row[key]}");
}
