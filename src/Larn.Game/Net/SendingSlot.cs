namespace Larn.Game.Net;

/// <summary>Lets one request out at a time, in the order in which they came. Each names itself, so none frees another's place.</summary>
internal sealed class SendingSlot
{
    private readonly LinkedList<(object Owner, bool IsFirst, TaskCompletionSource Turn)> queue = new();
    private readonly HashSet<object> aside = new(ReferenceEqualityComparer.Instance);
    private object? holder;

    /// <param name="first">Goes before all that wait.</param>
    public Task Take(object owner, bool first)
    {
        aside.Remove(owner);
        if (holder == null)
        {
            holder = owner;
            return Task.CompletedTask;
        }
        // The next request must not start inside the call that ends this one: its caller may still change the player's id.
        var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        if (first) queue.AddFirst((owner, true, turn));
        else queue.AddLast((owner, false, turn));
        return turn.Task;
    }

    /// <summary>Makes way for new requests, while those in the queue wait for the owner's return or end.</summary>
    public void StepAside(object owner)
    {
        aside.Add(owner);
        holder = null;
    }

    public void Leave(object owner)
    {
        aside.Remove(owner);
        if (ReferenceEquals(holder, owner)) holder = null;
        if (holder != null || queue.First is not { } next || aside.Count > 0 && !next.Value.IsFirst) return;
        queue.RemoveFirst();
        holder = next.Value.Owner;
        next.Value.Turn.SetResult();
    }
}
