namespace Larn.Server.Missions;

/// <summary>The one place that counts what a player does, for missions of every kind.</summary>
public sealed class DeedBook(DeedRecord record)
{
    public int DaysInRow => record.DaysInRow;

    public void Count(Deed deed, int of = 0, int grade = 0, int times = 1)
    {
        if (times <= 0) return;
        var count = record.Counts.Find(count => count.Deed == deed && count.Of == of && count.Grade == grade);
        if (count == null) record.Counts.Add(count = new(deed, of, grade));
        count.Ever += times;
        count.Day += times;
        count.Week += times;
    }

    /// <summary>For what is no new deed when it is done again to the same.</summary>
    public void CountOnce(Deed deed, int of)
    {
        if (!record.Counts.Exists(count => count.Deed == deed && count.Of == of)) Count(deed, of);
    }

    /// <param name="counts">Which of those deeds count; all of them unless it says otherwise.</param>
    public int Sum(Deed deed, Period period = Period.Ever, Func<DeedCount, bool>? counts = null) =>
        record.Counts.Where(count => count.Deed == deed && counts?.Invoke(count) != false).Sum(count => count.In(period));

    /// <summary>Begins a new day and week when they have come. Being there on a day counts as logging in.</summary>
    public void Turn(int day, int week)
    {
        if (day == record.Day) return;
        foreach (var count in record.Counts)
        {
            count.Day = 0;
            if (week != record.Week) count.Week = 0;
        }
        record.DaysInRow = day == record.Day + 1 ? record.DaysInRow + 1 : 1;
        record.Day = day;
        record.Week = week;
        Count(Deed.LogIn);
    }
}
