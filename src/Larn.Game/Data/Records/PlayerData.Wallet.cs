/*
 * Holds the player's name, level and currencies as reactive properties and carries their changes
 * into the profile. The constructor subscribes the writers, so setting Gold to 150, say, also puts
 * 150 into the profile's gold. A profile from the server goes the other way: the setter swaps the
 * object, then feeds its values into the properties.
 */
using Larn.Protocol.Player;
using R3;

namespace Larn.Game.Data.Records;

/// <summary>The numbers that displays follow. The profile always agrees with them.</summary>
public sealed partial class PlayerData
{
    private UserGameStructure profile = new();

    public PlayerData()
    {
        Goods = new(this);
        // The name is kept in ProfileMemory as well and reaches the disk with the next
        // Memory.Save.
        Mirror(Name, value => profile.nickname = Memory.Of<ProfileMemory>().Name = value);
        Mirror(MaxLp, value => profile.max_lp = value);
        Mirror(NowLp, SetNowLp);
        Mirror(Level, value => profile.level = value);
        Mirror(Exp, value => profile.exp = value);
        Mirror(Gold, value => profile.gold = value);
        Mirror(Medal, value => profile.medal = value);
        Mirror(PaidDiamond, value => profile.paid_diamond = value);
        Mirror(FreeDiamond, value => profile.free_diamond = value);
        Mirror(CraftPoint, value => profile.craft_point = value);
        Mirror(LpRecoverDate, RestartRecovery);
    }

    public ReactiveProperty<string> Name { get; } = new("");
    public ReactiveProperty<int> MaxLp { get; } = new();
    /// <summary>More than the maximum after an item.</summary>
    public ReactiveProperty<int> NowLp { get; } = new();
    public ReactiveProperty<int> Level { get; } = new();
    public ReactiveProperty<int> Exp { get; } = new();
    public ReactiveProperty<int> Gold { get; } = new();
    public ReactiveProperty<int> Medal { get; } = new();
    public ReactiveProperty<int> PaidDiamond { get; } = new();
    public ReactiveProperty<int> FreeDiamond { get; } = new();
    public ReactiveProperty<int> CraftPoint { get; } = new();

    public UserGameStructure UserGameStructure
    {
        get => profile;
        set
        {
            if (value == profile) return;
            // Has to come before the properties are set: their writers use whatever this field
            // holds, and would otherwise put the new values into the former profile.
            profile = value;
            Name.OnNext(value.nickname);
            // Setting Value tells nobody when the number is unchanged; OnNext publishes an equal
            // one too.
            Level.Value = value.level;
            // Gauges run again even when a live brought nothing.
            Exp.OnNext(value.exp);
            Gold.Value = value.gold;
            Medal.Value = value.medal;
            PaidDiamond.Value = value.paid_diamond;
            FreeDiamond.Value = value.free_diamond;
            CraftPoint.Value = value.craft_point;
            SetLp(value.now_lp, value.max_lp, value.lp_recover_date);
            SetPushGirl(value.push_user_unit_id, value.push_unit_id);
        }
    }

    /// <summary>
    /// A ReactiveProperty hands its current value to a new subscriber at once. Without Skip(1) the
    /// constructor would overwrite the remembered name with the starting one.
    /// </summary>
    private static void Mirror<T>(ReactiveProperty<T> value, Action<T> write) => value.Skip(1).Subscribe(write);
}
