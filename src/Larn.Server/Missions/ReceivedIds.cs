namespace Larn.Server.Missions;

/// <summary>Missions whose rewards were received in one day, week or other span of time. Another span begins with none.</summary>
public sealed class ReceivedIds
{
    public int Span { get; set; }
    public SortedSet<int> Ids { get; set; } = [];

    public bool Contains(int span, int id) => Span == span && Ids.Contains(id);

    public void Add(int span, int id)
    {
        if (Span != span) Ids.Clear();
        Span = span;
        Ids.Add(id);
    }
}
