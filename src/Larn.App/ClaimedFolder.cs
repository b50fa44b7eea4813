using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Larn.Platform;
using Larn.Platform.Files;

namespace Larn.App;

/// <summary>
/// The data folder, held against other programs as long as this one runs: two would overwrite each other's progress. Who comes
/// second asks the first to show itself.
/// </summary>
internal sealed class ClaimedFolder : IDisposable
{
    private const string ClaimFile = "in-use";
    private const int Patience = 1000;

    private readonly FileStream claim;
    private readonly CancellationTokenSource end = new();

    private ClaimedFolder(string path, FileStream claim)
    {
        (Path, this.claim) = (path, claim);
    }

    public string Path { get; }

    /// <exception cref="CannotStartException">The folder can't be used.</exception>
    public static ClaimedFolder Claim(string path)
    {
        try
        {
            Directory.CreateDirectory(path);
            return new(path, new(System.IO.Path.Combine(path, ClaimFile), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException error) when (DiskFault.IsInUse(error))
        {
            Knock(path);
            throw new CannotStartException($"Larn is already running on the data in {path}.");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new CannotStartException($"The data folder can't be used: {error.Message}\n--data FOLDER names another.");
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
                await using var door = new NamedPipeServerStream(DoorOf(Path), PipeDirection.In, 1, PipeTransmissionMode.Byte, Private);
                await door.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                stage.Post(stage.Attention.Raise);
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A second start will not bring the game to the front: {error.Message}");
        }
    }

    private static void Knock(string path)
    {
        try
        {
            using var door = new NamedPipeClientStream(".", DoorOf(path), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            door.Connect(Patience);
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException) { }
    }

    private static string DoorOf(string path) => $"larn-{Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(path)))[..16]}";

    public void Dispose()
    {
        end.Cancel();
        claim.Dispose();
    }
}
