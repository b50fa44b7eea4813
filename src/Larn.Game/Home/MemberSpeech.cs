using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Masters.SerifMaster;

namespace Larn.Game.Home;

/// <summary>What a member says, in a bubble beside her; her face goes with the words. A member without a line is silent.</summary>
public sealed class MemberSpeech : Node
{
    private readonly SpeechMemory memory = Memory.Of<SpeechMemory>();
    private readonly StandingMember member;
    private readonly SpeechLines lines;
    private readonly string name;
    private readonly Bubble bubble = new();

    /// <summary>Null for a player who has no push member.</summary>
    public static MemberSpeech? OfPushMember(StandingMember member) =>
        Player.GetPushUnit() is { } card && Tables.UnitMaster.Search(card.unit_id) is { } unit && Tables.GirlMaster.Search(unit.GirlId) is { } girl
            ? new(member, girl, card)
            : null;

    /// <param name="card">Some of her lines come with its level.</param>
    public MemberSpeech(StandingMember member, GirlMaster girl, UnitStructure card)
    {
        (this.member, name, member.GirlId) = (member, girl.GirlName, girl.Id);
        var (level, now) = (Player.Level.Value, Clock.Now);
        SerifDataDetail[] known = [.. Tables.SerifMaster.Search(girl.Id)?.SerifData.Where(line => line.IsAvailable(level, card.level, now)) ?? []];
        lines = new(known, memory.LastLine, !memory.HasGreeted, Random.Shared);
        Add(bubble).Fill();
        bubble.Active = false;
    }

    /// <summary>To a tap.</summary>
    public void Answer()
    {
        member.Jump();
        _ = SayNext();
    }

    /// <summary>Ends when her face has followed.</summary>
    public Task SayNext()
    {
        if (lines.Next() is not { } line) return bubble.Active ? Task.CompletedTask : member.Show(1);
        (memory.LastLine, memory.HasGreeted) = (line.Text, true);
        // What she says to taps is kept with whatever is saved next.
        if (!bubble.Active) Memory.Save();
        bubble.Active = true;
        bubble.Say(name, line.Text);
        return member.Show(line.ImageNumber);
    }
}
