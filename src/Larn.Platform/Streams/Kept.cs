using R3;

namespace Larn.Platform.Streams;

/// <summary>One result, kept: whoever subscribes, early or late, gets the value and the end. Without a value only the end comes.</summary>
public sealed class Kept<T> : Observable<T>, IDisposable
{
    private readonly ReplaySubject<T> subject = new(1);

    public bool IsEnded { get; private set; }

    /// <summary>Delivers the result and ends; anything after the first end is ignored.</summary>
    public void Set(T value)
    {
        if (IsEnded) return;
        IsEnded = true;
        subject.OnNext(value);
        subject.OnCompleted();
    }

    public void End()
    {
        if (IsEnded) return;
        IsEnded = true;
        subject.OnCompleted();
    }

    public void Fail(Exception error)
    {
        if (IsEnded) return;
        IsEnded = true;
        subject.OnCompleted(Result.Failure(error));
    }

    /// <summary>Drops the subscribers without telling them of an end.</summary>
    public void Dispose() => subject.Dispose(false);

    // Not the observer itself: it takes one subscription, and that is the one to this stream.
    protected override IDisposable SubscribeCore(Observer<T> observer) =>
        subject.Subscribe(observer.OnNext, observer.OnErrorResume, observer.OnCompleted);
}

public static class Kept
{
    /// <summary>Starts the work at once and keeps what it yields, or its failure.</summary>
    public static Kept<T> Of<T>(Func<Task<T>> work)
    {
        var result = new Kept<T>();
        _ = Deliver();
        return result;

        async Task Deliver()
        {
            try { result.Set(await work()); }
            catch (Exception error) { result.Fail(error); }
        }
    }
}
