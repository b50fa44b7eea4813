using R3;

namespace Larn.Platform.Streams;

public static class StreamExtensions
{
    /// <summary>Fails with a <see cref="TimeoutException"/> unless the stream ends in time. R3's own starts to count at the first value.</summary>
    public static Observable<T> EndWithin<T>(this Observable<T> source, TimeSpan limit) => Observable.Create<T>(observer =>
    {
        var alarm = new SingleAssignmentDisposable();
        var inner = new SingleAssignmentDisposable();
        alarm.Disposable = Observable.Timer(limit).Subscribe(_ =>
        {
            inner.Dispose();
            observer.OnCompleted(Result.Failure(new TimeoutException()));
        });
        inner.Disposable = source.Subscribe(observer.OnNext, observer.OnErrorResume, result =>
        {
            alarm.Dispose();
            observer.OnCompleted(result);
        });
        return Disposable.Combine(alarm, inner);
    });

    /// <summary>Ties a subscription to the life of a node.</summary>
    public static T AddTo<T>(this T subscription, Node node) where T : IDisposable => node.Own(subscription);
}
