using R3;

namespace Larn.Game.Core;

/// <summary>Streams that tell the player when they take long.</summary>
public static class LoadingExtensions
{
    /// <summary>The same stream; the sign of a busy line shows while it runs longer than the delay. Of several such streams the first to end hides it.</summary>
    public static Observable<T> ShowLoading<T>(this Observable<T> source, double delay = 1) => Shown(source, delay, static (view, isShown) => view.SetVisibleLoading(isShown));

    /// <summary>The same stream, with a download's bar that follows the progress from 0 to 1.</summary>
    public static Observable<T> ShowLoadingData<T>(this Observable<T> source, Observable<float> progress, double delay = 0) => Observable.Defer(() =>
    {
        var following = progress.Subscribe(static part => ConnectView.InstanceOrNull?.SetData(part));
        return Shown(source, delay, static (view, isShown) => view.SetVisibleData(isShown)).Do(onDispose: following.Dispose);
    });

    private static Observable<T> Shown<T>(Observable<T> source, double delay, Action<ConnectView, bool> show) => Observable.Defer(() =>
    {
        var timer = Observable.Timer(TimeSpan.FromSeconds(delay)).Subscribe(_ => Show(true));
        return source.Do(onDispose: () =>
        {
            timer.Dispose();
            Show(false);
        });

        void Show(bool isShown)
        {
            if (ConnectView.InstanceOrNull is { } view) show(view, isShown);
        }
    });
}
