using R3;

namespace Larn.Game.Ui;

public static class UIStateControllerExtensions
{
    /// <summary>The same stream; from its subscription to its end, however it ends, the group takes no touches.</summary>
    public static Observable<T> GuardInput<T>(this Observable<T> source, eUIGroup group) => Observable.Defer(() =>
    {
        var guard = UIStateController.InstanceOrNull?.Guard(group);
        return guard == null ? source : source.Do(onDispose: guard.Dispose);
    });

    public static Observable<T> GuardAllInput<T>(this Observable<T> source) => source.GuardInput(eUIGroup.All);
}
