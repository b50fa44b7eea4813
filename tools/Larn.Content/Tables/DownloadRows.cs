using System.Text.Json.Nodes;
using Larn.Content.Build;
using Larn.Protocol.Masters;

namespace Larn.Content.Tables;

/// <summary>The tables of all files that clients fetch one by one, and of their folders: whatever the build makes is listed.</summary>
public static class DownloadRows
{
    /// <param name="content">The content folder with the finished files.</param>
    public static Dictionary<EGameDataType, Dictionary<string, JsonObject>> All(string content, IReadOnlyList<Download> downloads)
    {
        var versions = new int[downloads.Count];
        Parallel.For(0, downloads.Count, i => versions[i] = FileVersion.Of(Path.Combine(content, downloads[i].File)));
        var folders = downloads.Select(download => download.Folder).Distinct().ToList();
        return new()
        {
            [EGameDataType.PATH] = Number(folders.Select(folder => new JsonObject { ["path_value"] = folder }), "path_id"),
            [EGameDataType.RESOURCE] = Number(downloads.Select((download, i) => new JsonObject
            {
                ["resource_data_type"] = (int)download.DataType,
                ["resource_type"] = (int)download.Type,
                ["path_id"] = folders.IndexOf(download.Folder) + 1,
                ["sub_id"] = download.Id,
                ["filename"] = download.FileName,
                ["version"] = versions[i],
                ["size"] = new FileInfo(Path.Combine(content, download.File)).Length,
            }), "resource_id"),
        };
    }

    private static Dictionary<string, JsonObject> Number(IEnumerable<JsonObject> rows, string key) => rows.Select((row, i) =>
    {
        row.Insert(0, key, i + 1);
        return row;
    }).ToDictionary(row => $"{row[key]}");
}
