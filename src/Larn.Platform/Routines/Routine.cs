/*
 * Runs nested iterators as one routine, from a stack whose top is the innermost. Advance moves the
 * top until it yields a wait other than Wait.Inner, and Step goes on once that is over. Normal
 * end, exception and Stop all meet in Finish.
 */
namespace Larn.Platform.Routines;

/// <summary>Steps spread over frames. Stopping runs the <c>finally</c> blocks of the steps; what stands at their end runs only at the end.</summary>
public sealed class Routine : IDisposable
{
    private readonly Stack<IEnumerator<Wait?>> steps = new();
    private readonly Node owner;
    private Wait? wait;
    private bool isMoving;

    internal Routine(Node owner, IEnumerable<Wait?> steps)
    {
        this.owner = owner;
        this.steps.Push(steps.GetEnumerator());
    }

    public bool IsOver { get; private set; }
    internal bool WaitsForDrawing => wait == Wait.EndOfFrame;

    internal void Step()
    {
        // A null wait does not match, so the routine goes on at the next call.
        if (IsOver || wait is { IsOver: false }) return;
        Advance();
    }

    /// <summary>Runs up to the next wait.</summary>
    internal void Advance()
    {
        wait = null;
        while (!IsOver)
        {
            var more = Move();
            if (IsOver) DisposeSteps();
            else if (!more)
            {
                // The outer steps go on within this call, without losing a frame.
                steps.Pop().Dispose();
                if (steps.Count == 0) Finish();
            }
            else if (steps.Peek().Current is Wait.Inner inner) steps.Push(inner.Steps);
            else
            {
                wait = steps.Peek().Current;
                return;
            }
        }
    }

    private bool Move()
    {
        isMoving = true;
        try { return steps.Peek().MoveNext(); }
        catch (Exception error)
        {
            // Ends the whole routine: outer steps cannot catch an inner error.
            Finish();
            Stage.Current.Report(error);
            return false;
        }
        finally { isMoving = false; }
    }

    public void Stop()
    {
        if (IsOver) return;
        Finish();
        // A step that stops its own routine is still inside MoveNext; Advance disposes the
        // iterators once that returns.
        if (!isMoving) DisposeSteps();
    }

    private void DisposeSteps()
    {
        while (steps.TryPop(out var inner)) inner.Dispose();
    }

    private void Finish()
    {
        IsOver = true;
        owner.Disown(this);
    }

    void IDisposable.Dispose() => Stop();
}
