using Larn.Protocol;
using Larn.Protocol.Player;
using Larn.Server.Cards;
using Larn.Server.Events;
using Larn.Server.Goods;
using Larn.Server.Missions;

namespace Larn.Server.Players;

/// <summary>A logged-in player during one request: the state, and the parts that rules change it through.</summary>
public sealed class Player
{
    /// <param name="now">Unix seconds.</param>
    public Player(PlayerState state, Tables tables, int now, Random chance)
    {
        State = state;
        Tables = tables;
        Now = now;
        Chance = chance;
        Lp = new(state.Profile, tables, now);
        Goods = new(this);
        Cards = new(this);
        Deeds = new(state.Deeds);
    }

    public PlayerState State { get; }
    public UserGameStructure Profile => State.Profile;
    public Tables Tables { get; }
    public int Now { get; }
    public Random Chance { get; }

    public LpMeter Lp { get; }
    public Belongings Goods { get; }
    public CardBox Cards { get; }
    public DeedBook Deeds { get; }

    public int Today => JapanTime.DayOf(Now);
    public int Week => JapanTime.WeekOf(Now);

    /// <summary>Brings up to the present what goes on by itself.</summary>
    public void Arrive()
    {
        UnusedBoosts.Exchange(this);
        Lp.Settle();
        MissionSheet.Begin(this);
        MissionSheet.End(this);
        Deeds.Turn(Today, Week);
    }

    /// <summary>Another player, as this one sees them.</summary>
    public OtherUserStructure Meet(OtherUserStructure other)
    {
        other.establishment_date = State.Follows.GetValueOrDefault(other.user_id);
        return other;
    }
}
