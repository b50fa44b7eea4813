using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Larn.Platform;
using Larn.Platform.Files;
using Larn.Platform.Hosting;

namespace Larn.App;

/// <summary>
/// The data folder, held against other programs as long as this one runs: two would overwrite each other's progress. Who comes
/// second asks the first to show itself.
/// </summary>
internal sealed class ClaimedFolder : IDisposable
{
    private const string ClaimFile = "in-use";
    private const int Patience = 10_000, PatienceAtTheDoor = 500, Pause = 50;

    private readonly FileStream claim;
    private readonly CancellationTokenSource end = new();

    private ClaimedFolder(string path, FileStream claim)
    {
        (Path, this.claim) = (path, claim);
    }

    public string Path { get; }

    /// <summary>Null when another program has the folder and has come to the front instead.</summary>
    /// <param name="givesWay">False for one that nobody looks at: it has work of its own.</param>
    /// <exception cref="CannotStartException">The folder can't be used.</exception>
    public static ClaimedFolder? Claim(string path, bool givesWay = true)
    {
        for (var begun = Environment.TickCount64; ;)
        {
            try
            {
                Directory.CreateDirectory(path);
                return new(path, new(System.IO.Path.Combine(path, ClaimFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException error) when (DiskFault.IsInUse(error))
            {
                // The other may be about to open its window, or to end.
                if (givesWay && Knock(path)) return null;
                if (!givesWay || Environment.TickCount64 - begun > Patience)
                    throw new CannotStartException($"Larn is already running on the data in {path}.");
                Thread.Sleep(Pause);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                throw new CannotStartException($"The data folder can't be used: {error.Message}\n--data FOLDER names another.");
            }
        }
    }

    /// <summary>Brings the game to the front whenever somebody starts it once more.</summary>
    public async void ShowWhenAsked(Stage stage)
    {
        try
        {
            while (true)
            {
                const PipeOptions Private = PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly;
                await using var door = new NamedPipeServerStream(DoorOf(Path), PipeDirection.Out, 1, PipeTransmissionMode.Byte, Private);
                await door.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                var shown = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
                stage.Post(() =>
                {
                    stage.Attention.Raise();
                    shown.SetResult();
                });
                await shown.Task.WaitAsync(end.Token).ConfigureAwait(false);
                Answer(door);
            }
        }
        catch (OperationCanceledException) { }
        // The game can do without.
        catch (Exception error) { Log.Info($"A second start will not bring the game to the front: {error.Message}"); }
    }

    private static void Answer(NamedPipeServerStream door)
    {
        try { door.WriteByte(1); }
        catch (IOException) { } // Who knocked has given up.
    }

    /// <summary>Whether the game that runs there has shown itself.</summary>
    private static bool Knock(string path)
    {
        Window.GiveWay();
        using var patience = new CancellationTokenSource(PatienceAtTheDoor);
        try
        {
            using var door = new NamedPipeClientStream(".", DoorOf(path), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            door.Connect(PatienceAtTheDoor);
            return door.ReadAsync(new byte[1], patience.Token).AsTask().GetAwaiter().GetResult() == 1;
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException or OperationCanceledException)
        {
            return false;
        }
    }

    private static string DoorOf(string path)
    {
        var name = Encoding.UTF8.GetBytes(System.IO.Path.TrimEndingDirectorySeparator(path));
        return $"larn-{Convert.ToHexStringLower(SHA256.HashData(name))[..16]}";
    }

    public void Dispose()
    {
        end.Cancel();
        claim.Dispose();
    }
}
