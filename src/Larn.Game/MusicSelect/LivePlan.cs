using Larn.Game.Events;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Scoring;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What the player has chosen to play.</summary>
/// <param name="TokenRate">How many times over tokens are paid, in units of 1/10000.</param>
internal sealed record LivePlan(Song Song, SongStage Stage, int TokenRate = LivePrice.FullRate)
{
    /// <summary>How the player stands in the event that runs.</summary>
    public EventDataParameter? EventState { get; init; }

    /// <summary>The player's first live, which costs nothing.</summary>
    public bool IsTutorial { get; init; }

    public OtherUserStructure? Supporter { get; init; }

    /// <summary>As of this moment.</summary>
    public LivePrice Price => Song.Id == TutorialLiveId ? new(0, 0, LivePrice.FullRate) : LivePrice.Of(
        Song.Live, Stage.Master, CurrentEvent.GetNowEventMaster(), TokenRate,
        Memory.Of<MusicSelectMemory>().UsedLpFactor, Tables.LiveCampaignMaster, Clock.Now);

    /// <summary>The live with these cards; the supporter's stands right of the centre.</summary>
    public PlayContext ToPlay(DeckStructure deck)
    {
        var party = new UnitStructure?[PlayContext.Lanes];
        foreach (var member in deck.member_data)
            party[member.disp_order <= CenterEffectUtility.SupportIndex ? member.disp_order - 1 : member.disp_order] =
                Player.UnitStructure.GetValueOrDefault(member.user_unit_id);
        party[CenterEffectUtility.SupportIndex] = Supporter?.support_unit_structure;
        return new(
            "", "", Settings.IsMovieModeSaving, Song.Live, Tables.MusicMaster.Search(Song.Live.MusicId) ?? new(), Stage.Master.Difficulty.ToRhythm(),
            CenterEffectUtility.GetTotalHP(party), CenterEffectUtility.GetTotalGP(party, Song.Live.Attribute),
            party!, Supporter!, IsTutorial, EventBefore());
    }

    /// <summary>With the player's state in the event that runs now, should another have begun since the song was chosen.</summary>
    public async Task<LivePlan> Renew() => IsTutorial || CurrentEvent.GetNowEventMaster() is not { } running || running.Id == EventState?.EventId
        ? this : this with { EventState = await EventDataParameter.Ask(running.Id) };

    private EventResultParameter EventBefore() => new()
    {
        EventId = CurrentEvent.GetNowEventMaster()?.Id ?? 0,
        EventPoint = EventState?.EventPoint ?? 0,
        TokenCount = EventState?.Token ?? 0,
        SunCoin = EventState?.EventItem?.event_item1 ?? 0,
        StarCoin = EventState?.EventItem?.event_item2 ?? 0,
        MoonCoin = EventState?.EventItem?.event_item3 ?? 0,
        RequestTicket = EventState?.RequestTicket ?? 0,
    };
}
