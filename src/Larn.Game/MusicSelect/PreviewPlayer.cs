/*
 * Plays the preview of one song at a time, in a loop, once the player has rested on it. Play notes
 * the wanted id and starts a short pause; Start then fetches the sound and plays it if that id is
 * still wanted.
 */
using Larn.Platform;
using Larn.Platform.Routines;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>Lets the song sound at which the player stops. Songs that only pass by don't begin.</summary>
internal sealed class PreviewPlayer : Node
{
    private const double PauseSeconds = 0.1;

    /// <summary>
    /// -1 while nothing is wanted. Start compares with it after its download.
    /// </summary>
    private int wanted = -1;
    private Routine? pause;

    /// <summary>The same song again goes on.</summary>
    public void Play(int previewId)
    {
        if (previewId == wanted) return;
        wanted = previewId;
        // Three songs passed within 0.1 seconds start three pauses, of which only the last runs
        // out.
        pause?.Stop();
        pause = Run(AfterPause());

        IEnumerable<Wait?> AfterPause()
        {
            yield return Wait.Seconds(PauseSeconds);
            Start(previewId);
        }
    }

    public void Stop()
    {
        wanted = -1;
        pause?.Stop();
        Previews.Stop();
    }

    private async void Start(int previewId)
    {
        try
        {
            var path = await Downloads.Get(EResourceType.PreviewSound, previewId);
            // The download may outlast the player's interest or this node, so both are checked
            // again before anything sounds.
            if (previewId == wanted && !IsDestroyed) Previews.Play(path, previewId, isLoop: true);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Info($"There is no preview {previewId}: {error.Message}");
            // Stop also resets the wanted id, so the same song can be tried again. A failure for a
            // song already left must not silence the present one.
            if (previewId == wanted) Stop();
        }
    }

    protected override void OnDestroyed()
    {
        Stop();
        Previews.AllRemoveCueSheet();
    }
}
