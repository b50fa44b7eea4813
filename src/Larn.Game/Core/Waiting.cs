using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Routines;
using R3;

namespace Larn.Game.Core;

/// <summary>What the player sees and can do while something is awaited.</summary>
public static class Waiting
{
    /// <summary>The usual way to wait for the server: nothing can be touched, and a sign shows when it takes long.</summary>
    public static Task<T> Blocking<T>(this Task<T> work, double signAfter = 1) => work.ShowLoading(signAfter).GuardAllInput();
    public static Task Blocking(this Task work, double signAfter = 1) => work.AsResult().Blocking(signAfter);

    /// <summary>Until the work ends, however it ends, no part of the interface takes touches.</summary>
    public static async Task<T> GuardAllInput<T>(this Task<T> work)
    {
        using (Input.Guard(EInputGroup.All)) return await work;
    }

    public static Task GuardAllInput(this Task work) => work.AsResult().GuardAllInput();

    /// <summary>The sign of a busy line shows while the work runs longer than the delay.</summary>
    public static async Task<T> ShowLoading<T>(this Task<T> work, double delay = 1)
    {
        using (Loading.Show(delay)) return await work;
    }

    /// <summary>A download, with a bar that follows its progress from 0 to 1.</summary>
    public static async Task ShowProgress(Func<IProgress<float>, Task> download)
    {
        using (Loading.ShowBar()) await download(new Progress<float>(Loading.SetData));
    }

    /// <summary>Asks once a frame.</summary>
    public static Task Until(Func<bool> isSo)
    {
        var over = new TaskCompletionSource();
        Stage.Current.Root.Run(Steps());
        return over.Task;

        IEnumerable<Wait?> Steps()
        {
            yield return Wait.Until(isSo);
            over.SetResult();
        }
    }

    private static async Task<Unit> AsResult(this Task work)
    {
        await work;
        return Unit.Default;
    }
}
