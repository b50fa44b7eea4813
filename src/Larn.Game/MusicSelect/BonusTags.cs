/*
 * Builds the row of badges for one live from three sources: the campaigns that run now, the event
 * that can be played and the event's current section. Show starts the row anew on each call, so it
 * can be called again for another song or stage.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>What a live brings more of, or costs less of, at this time.</summary>
internal sealed class BonusTags : Row
{
    public BonusTags()
    {
        Spacing = 8;
        Align = Anchors.Centre;
    }

    /// <param name="running">The event that can be played now.</param>
    public void Show(LiveMaster live, int stageId, EventMaster? running)
    {
        DestroyChildren();
        foreach (var child in Children) child.Active = false;
        var isInTokens = running?.TakesTokensFor(live.Id) == true;
        // Distinct works on the words, so two campaigns that share a word give one badge.
        var words = Tables.LiveCampaignMaster.For(live, stageId, Clock.Now).Select(static campaign => WordOf(campaign.CampaignType)).Distinct();
        // When the running event takes tokens for this live, a campaign on LP gets no badge.
        foreach (var word in words.Where(word => word != "BonusLp" || !isInTokens))
            Add(new Badge(Texts[word], word == "BonusLp" ? Skin.Good : Skin.Sun));
        if (running?.EventType == EEventType.ItemExchange && SectionOf(running)?.Attribute == live.Attribute)
            Add(new Badge(Texts["AttributeBonus"], Skin.ColorOf(live.Attribute)));
    }

    private static string WordOf(ELiveCampaignType type) => type switch
    {
        ELiveCampaignType.LpDec => "BonusLp",
        ELiveCampaignType.ExpUp => "BonusExp",
        ELiveCampaignType.GoldUp => "BonusGold",
        ELiveCampaignType.MedalUp => "BonusMedal",
        _ => "BonusMaterial",
    };

    /// <summary>
    /// Null when the event has no sections or none is current, and then no attribute badge appears.
    /// </summary>
    private static EventSectionMaster.EventDataDetail? SectionOf(EventMaster running) =>
        Tables.EventSectionMaster.Search(running.Id)?.EventData.FirstOrDefault(static section => section.IsCurrent(Clock.Now));
}
