using Larn.Protocol.Player;
using R3;

namespace Larn.Game.Data.Records;

/// <summary>The event items that the player owns, and the boost that one of them has set off.</summary>
public sealed class BoostData
{
    private int expire;

    public List<BoostItem> EventItems { get; } = [];

    /// <summary>The effect in force; -1 for none.</summary>
    public ReactiveProperty<int> BoostID { get; } = new(-1);
    /// <summary>Seconds left.</summary>
    public ReactiveProperty<int> BoostTime { get; } = new();
    /// <summary>Percent.</summary>
    public int BuffValue { get; private set; }
    /// <summary>The kind of item that came in last and was not owned before; -1 for none.</summary>
    public ReactiveProperty<int> AddEventItemId { get; } = new(-1);

    /// <param name="effectValue">In units of 1/100 percent.</param>
    public void SetEventItemStatus(int expire, int effectId, int effectValue)
    {
        this.expire = expire;
        BuffValue = effectValue / 100;
        BoostID.Value = effectId;
    }

    public void AddEventItem(BoostItem item)
    {
        EventItems.Add(item);
        AddEventItemId.Value = item.EventItemStructure.event_item_id;
    }

    /// <summary>Takes over the server's list.</summary>
    public void SetEventItems(IEnumerable<EventItemStructure> items)
    {
        EventItems.Clear();
        EventItems.AddRange(items.Select(item => new BoostItem(item)));
        AddEventItemId.Value = -1;
    }

    /// <summary>Counts down; to be called every frame while the boost is on show.</summary>
    public void Calc()
    {
        if (BoostID.Value < 1) return;
        BoostTime.Value = Math.Max(0, expire - Clock.Now);
        if (BoostTime.Value > 0) return;
        BoostID.Value = -1;
        BuffValue = 0;
    }

    public static string GetBoostTime(int seconds)
    {
        seconds = Math.Min(seconds, 100 * 3600 - 1);
        return $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}

public sealed class BoostItem(EventItemStructure item)
{
    public EventItemStructure EventItemStructure { get; } = item;
    public ReactiveProperty<int> NumIntReactiveProperty { get; } = new(item.num);

    /// <summary>Adds more of the same, or takes away what was used.</summary>
    public void Add(int count) => NumIntReactiveProperty.Value = EventItemStructure.num += count;
}
