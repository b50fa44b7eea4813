using System.IO.Compression;

namespace Larn.Platform.Sound;

/// <summary>A set of named sounds: a folder or zip archive of Ogg files named after their cues, or one Ogg file, whose cue is "music".</summary>
public sealed class CueSheet
{
    private const string Extension = ".ogg", OnlyCue = "music";
    private const long MostBytes = 256 << 20;

    private readonly Dictionary<string, Cue> cues = [];

    private CueSheet() { }

    /// <summary>The path names a folder or a file; a zip archive's extension may be left out.</summary>
    public static CueSheet Open(string path)
    {
        if (!Directory.Exists(path)) return Open(File.ReadAllBytes(File.Exists(path) ? path : path + ".zip"));

        var sheet = new CueSheet();
        foreach (var file in new DirectoryInfo(path).EnumerateFiles("*" + Extension))
            sheet.Add(file.Name, file.Length, () => File.ReadAllBytes(file.FullName));
        return sheet;
    }

    public static CueSheet Open(byte[] file)
    {
        var sheet = new CueSheet();
        if (file.AsSpan().StartsWith("OggS"u8))
        {
            sheet.Add(OnlyCue, file.Length, () => file);
            return sheet;
        }

        using var archive = new ZipArchive(new MemoryStream(file));
        if (archive.Entries.Sum(entry => entry.Length) > MostBytes) throw new InvalidDataException("The sheet is too large.");
        foreach (var entry in archive.Entries.Where(entry => entry.Name.EndsWith(Extension, StringComparison.Ordinal)))
        {
            var data = new byte[entry.Length];
            using var stream = entry.Open();
            stream.ReadExactly(data);
            sheet.Add(entry.Name, data.Length, () => data);
        }
        return sheet;
    }

    public bool Has(string cue) => cues.ContainsKey(cue);

    public Recording? Find(string cue) => cues.TryGetValue(cue, out var found) ? found.Open() : null;

    /// <summary>Decodes the short sounds ahead, as an effect must not wait when it is wanted.</summary>
    internal void Preload() => Task.Run(() =>
    {
        foreach (var cue in cues.Values)
        {
            if (cue.IsShort) cue.Open()?.Decode();
        }
    });

    private void Add(string fileName, long size, Func<byte[]> read)
    {
        var name = Path.GetFileNameWithoutExtension(fileName);
        cues[name] = new(name, size, read);
    }
}
