using System.Collections.Concurrent;
using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;

namespace Larn.Content.Build;

/// <summary>Brings the content folder up to date: makes what changed, on all cores, and removes what no step makes any more.</summary>
public sealed class Builder(string root, string content)
{
    private readonly Manifest manifest = new(content);
    private readonly ConcurrentDictionary<string, string> hashes = new();

    /// <summary>The rounds are made one after the other; a later one may use the files of those before it as sources.</summary>
    /// <param name="only">Leaves out the steps whose names begin otherwise.</param>
    public void Run(IReadOnlyList<Step[]> rounds, string only = "")
    {
        using var guard = Lock();
        manifest.Prune(rounds.SelectMany(steps => steps).Select(step => step.Name));
        var (watch, made) = (Stopwatch.StartNew(), 0);
        var chosen = rounds.Select(steps => steps.Where(step => step.Name.StartsWith(only, StringComparison.Ordinal)).ToList()).ToList();
        using var progress = new Progress(chosen.SelectMany(steps => steps));
        foreach (var steps in chosen) made += Make(steps, progress);
        if (made == 0) return;
        Catalogue.Write(content);
        Console.WriteLine($"Content: {made} of {rounds.Sum(steps => steps.Length)} parts made in {watch.Elapsed.TotalSeconds:F0} s");
    }

    private int Make(IReadOnlyCollection<Step> steps, Progress progress)
    {
        var stale = steps.Select(step => (Step: step, Key: KeyOf(step))).Where(work => !manifest.IsCurrent(work.Step.Name, work.Key))
            .OrderByDescending(work => work.Step.Long).ToList();
        progress.Add(steps.Except(stale.Select(work => work.Step)));
        var allCores = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(Partitioner.Create(stale, EnumerablePartitionerOptions.NoBuffering), allCores, work =>
        {
            progress.Begin(work.Step);
            var output = new StepOutput(content);
            try { work.Step.Make(output); }
            catch (Exception reason) when (reason is not ContentException && ContentException.IsMistake(reason)) { throw new ContentException(work.Step.Name, reason); }
            manifest.Record(work.Step.Name, work.Key, output.Files);
            progress.Add([work.Step]);
        });
        return stale.Count;
    }

    /// <summary>Several builds may run at once; the second waits and then finds everything done.</summary>
    private FileStream Lock()
    {
        Directory.CreateDirectory(content);
        while (true)
        {
            try
            {
                return new FileStream(Path.Combine(content, ".lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(200);
            }
        }
    }

    private string KeyOf(Step step) =>
        Hash(Encoding.UTF8.GetBytes(string.Join('\n', step.Sources.Prepend(FileOf(step.Author)).Select(HashOf)) + '\n' + step.Data));

    /// <summary>Namespaces follow folders, and every type has its file.</summary>
    private static string FileOf(Type type) => "tools/Larn.Content" + type.FullName!.Replace("Larn.Content", "").Replace('.', '/') + ".cs";

    private string HashOf(string source) => hashes.GetOrAdd(source, _ =>
    {
        var path = Path.Combine(root, source);
        if (File.Exists(path)) return Hash(File.ReadAllBytes(path));
        if (!Directory.Exists(path)) return "";
        var files = Directory.GetFiles(path, "*", SearchOption.AllDirectories).Order(StringComparer.Ordinal);
        return Hash(Encoding.UTF8.GetBytes(string.Join('\n', files.Select(file => Path.GetFileName(file) + Hash(File.ReadAllBytes(file))))));
    });

    private static string Hash(byte[] data) => Convert.ToHexStringLower(SHA256.HashData(data));
}
