using Larn.Platform;

namespace Larn.Game.Net;

/// <summary>
/// Fetches files from the resource server once and finds them on this machine afterwards. Whoever asks for one that is on its way
/// waits for that. All of it is called on the game's thread.
/// </summary>
/// <param name="tellOfDisk">Runs on the game's thread when a file can't be written.</param>
public sealed class Downloader(Caches cache, Action<Exception> tellOfDisk)
{
    private static readonly TimeSpan Lifetime = TimeSpan.FromDays(1);

    private readonly Dictionary<string, Transfer> underway = [];

    public string? GetCachePath(string fileName) => cache.GetPath(fileName, ignoreExpire: true);

    /// <summary>Bytes of all files.</summary>
    public long Measure() => cache.Measure();

    /// <summary>The path of the local file, at once if it is there already.</summary>
    /// <param name="domain">What stands before the file's name in the address. The cache goes by the name alone.</param>
    /// <param name="ver">Null leaves the version out of the address.</param>
    /// <param name="progress">Goes from 0 to 1.</param>
    public async Task<string> Fetch(
        string domain,
        string fileName,
        int? ver,
        TimeSpan timeout,
        bool ignoreCache = false,
        IProgress<float>? progress = null,
        bool ignoreExpire = true)
    {
        ArgumentException.ThrowIfNullOrEmpty(fileName);
        if (!ignoreCache && cache.GetPath(fileName, ignoreExpire) is { } path)
        {
            progress?.Report(1);
            return path;
        }
        var address = domain + fileName + (ver == null ? "" : $"?ver={ver}");
        while (underway.GetValueOrDefault(fileName) is { } other)
        {
            if (other.Address == address) return await other.Join(progress);
            // Another version takes the same place on the disk.
            await other.End;
        }
        var transfer = underway[fileName] = new(address);
        transfer.Begin(Run(transfer, fileName, timeout));
        return await transfer.Join(progress);
    }

    private async Task<string> Run(Transfer transfer, string fileName, TimeSpan timeout)
    {
        try
        {
            return await Stage.Current.InBackground(() => Download(transfer.Address, fileName, timeout, transfer));
        }
        catch (DiskException error)
        {
            tellOfDisk(error.InnerException!);
            throw;
        }
        finally
        {
            underway.Remove(fileName);
        }
    }

    private async Task<string> Download(string address, string fileName, TimeSpan timeout, IProgress<float> progress)
    {
        using var limit = new CancellationTokenSource(timeout);
        try
        {
            using var answer = await Http.Client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            answer.EnsureSuccessStatusCode();
            return await cache.Add(fileName, Lifetime, file => Copy(answer.Content, file, progress, limit.Token));
        }
        catch (OperationCanceledException error)
        {
            throw new TimeoutException($"{fileName} did not arrive within {timeout.TotalSeconds} s.", error);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new DiskException(error.Message, error);
        }
    }

    private static async Task Copy(HttpContent content, Stream file, IProgress<float> progress, CancellationToken limit)
    {
        var length = content.Headers.ContentLength ?? 0;
        var buffer = new byte[1 << 16];
        var done = 0L;
        await using var source = await content.ReadAsStreamAsync(limit);
        while (await Read(source, buffer, limit) is > 0 and var count)
        {
            await file.WriteAsync(buffer.AsMemory(0, count), limit);
            done += count;
            if (length > 0) progress.Report((float)done / length);
        }
    }

    /// <summary>A broken connection must not look like a broken disk.</summary>
    private static async Task<int> Read(Stream source, byte[] buffer, CancellationToken limit)
    {
        try { return await source.ReadAsync(buffer, limit); }
        catch (IOException error) { throw new HttpRequestException("The connection broke in the middle of a file.", error); }
    }

    /// <summary>A file on its way, and all who follow it. One who no longer waits takes nothing from the others.</summary>
    private sealed class Transfer(string address) : IProgress<float>
    {
        private IProgress<float>[] watchers = [];
        private Task<string> file = null!;

        public string Address => address;

        /// <summary>However it ends.</summary>
        public Task End => file.ContinueWith(static _ => { }, TaskScheduler.Default);

        public void Begin(Task<string> arriving) => file = arriving;

        public Task<string> Join(IProgress<float>? progress)
        {
            if (progress != null) watchers = [.. watchers, progress];
            return file;
        }

        /// <summary>From a worker.</summary>
        public void Report(float value)
        {
            foreach (var watcher in watchers) watcher.Report(value);
        }
    }
}
