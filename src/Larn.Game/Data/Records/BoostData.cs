using R3;

namespace Larn.Game.Data.Records;

/// <summary>The boost that an event item has set off.</summary>
public sealed class BoostData
{
    /// <summary>The effect in force; -1 for none.</summary>
    public ReactiveProperty<int> BoostID { get; } = new(-1);
    /// <summary>Seconds left.</summary>
    public ReactiveProperty<int> BoostTime { get; } = new();
    /// <summary>Game time at which it ends.</summary>
    public int Expire { get; private set; }
    /// <summary>Percent.</summary>
    public int BuffValue { get; private set; }

    /// <param name="effectValue">In units of 1/100 percent.</param>
    public void SetEventItemStatus(int expire, int effectId, int effectValue)
    {
        Expire = expire;
        BuffValue = effectValue / 100;
        BoostID.Value = effectId;
    }

    public void Clear()
    {
        SetEventItemStatus(0, -1, 0);
        BoostTime.Value = 0;
    }

    /// <summary>Counts down; to be called every frame while the boost is on show.</summary>
    public void Calc()
    {
        if (BoostID.Value < 1) return;
        BoostTime.Value = Math.Max(0, Expire - Clock.Now);
        if (BoostTime.Value > 0) return;
        Clear();
    }

    public static string GetBoostTime(int seconds)
    {
        seconds = Math.Min(seconds, 100 * 3600 - 1);
        return $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";
    }
}
