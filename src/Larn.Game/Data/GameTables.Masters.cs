/*
 * Gives the master tables typed names, so that callers write a property instead of looking up a
 * record type. Each property passes its record type to Of, which finds the table object in the
 * masters dictionary that the other half of the class fills from MasterCatalogue.Tables during
 * construction. Nothing is loaded here: the constructor reads in only the system texts and the
 * cipher keys, so a master table has no rows until Load or LoadMasterData has read its file.
 * Loading changes the rows and not the object, so a caller may keep the table it got, but not
 * conclude from an empty one that the server has no such rows.
 */
using Larn.Protocol.Masters;

namespace Larn.Game.Data;

public sealed partial class GameTables
{
    public MasterData<UnitMaster> UnitMaster => Of<UnitMaster>();
    public MasterData<GirlMaster> GirlMaster => Of<GirlMaster>();
    public MasterData<CenterEffectMaster> CenterEffectMaster => Of<CenterEffectMaster>();
    public MasterData<ActiveSkillMaster> ActiveSkillMaster => Of<ActiveSkillMaster>();
    public MasterData<SynergyMaster> SynergyMaster => Of<SynergyMaster>();
    public MasterData<MixMaterialMaster> MixMaterialMaster => Of<MixMaterialMaster>();
    public MasterData<EvoMaterialMaster> EvoMaterialMaster => Of<EvoMaterialMaster>();
    /// <summary>
    /// The one property here whose name differs from its record type: the lookup goes by
    /// UnitEvoMaster, not by the name of the property.
    /// </summary>
    public MasterData<UnitEvoMaster> UnitEvolutionMaster => Of<UnitEvoMaster>();
    public MasterData<PlayerLevelMaster> PlayerLevelMaster => Of<PlayerLevelMaster>();
    public MasterData<UnitLevelMaster> UnitLevelMaster => Of<UnitLevelMaster>();
    public MasterData<ItemMaster> ItemMaster => Of<ItemMaster>();
    public MasterData<SerifMaster> SerifMaster => Of<SerifMaster>();
    public MasterData<LiveMaster> LiveMaster => Of<LiveMaster>();
    public MasterData<MusicMaster> MusicMaster => Of<MusicMaster>();
    public MasterData<AlbumMaster> AlbumMaster => Of<AlbumMaster>();
    public MasterData<JacketMaster> JacketMaster => Of<JacketMaster>();
    public MasterData<FocusMovieMaster> FocusMovieMaster => Of<FocusMovieMaster>();
    public MasterData<RewardMovieMaster> RewardMovieMaster => Of<RewardMovieMaster>();
    public MasterData<LiveBgMaster> LiveBgMaster => Of<LiveBgMaster>();
    public MasterData<ScheduleMaster> ScheduleMaster => Of<ScheduleMaster>();
    public MasterData<GachaMaster> GachaMaster => Of<GachaMaster>();
    public MasterData<GachaNewMaster> GachaNewMaster => Of<GachaNewMaster>();
    public MasterData<GachaRateMaster> GachaRateMaster => Of<GachaRateMaster>();
    public MasterData<TitleMaster> TitleMaster => Of<TitleMaster>();
    public MasterData<CampaignMaster> CampaignMaster => Of<CampaignMaster>();
    public MasterData<MainMissionMaster> MainMissionMaster => Of<MainMissionMaster>();
    public MasterData<GeneralMissionMaster> GeneralMissionMaster => Of<GeneralMissionMaster>();
    public MasterData<DailyMissionMaster> DailyMissionMaster => Of<DailyMissionMaster>();
    public MasterData<EventBannerMaster> EventBannerMaster => Of<EventBannerMaster>();
    public MasterData<HomeBannerMaster> HomeBannerMaster => Of<HomeBannerMaster>();
    public MasterData<ShopBannerMaster> ShopBannerMaster => Of<ShopBannerMaster>();
    public MasterData<GachaTopBannerMaster> GachaTopBannerMaster => Of<GachaTopBannerMaster>();
    public MasterData<DefineMaster> DefineMaster => Of<DefineMaster>();
    public MasterData<PathMaster> PathMaster => Of<PathMaster>();
    /// <summary>
    /// IndexResources goes through these rows to build ResourceMasterKeyDictionary, so new rows
    /// must come in by Load or SaveMaster with the key RESOURCE; changed directly, they would leave
    /// the index with the old ids. Of two rows with the same ResourceType and SubId the first
    /// counts: ids 7 and 9, in that order, give 7.
    /// </summary>
    public MasterData<ResourceMaster> ResourceMaster => Of<ResourceMaster>();
    public MasterData<CostumeMaster> CostumeMaster => Of<CostumeMaster>();
    public MasterData<ExchangeMaster> ExchangeMaster => Of<ExchangeMaster>();
    public MasterData<PopupMaster> PopupMaster => Of<PopupMaster>();
    public MasterData<WeeklyMissionMaster> WeeklyMissionMaster => Of<WeeklyMissionMaster>();
    public MasterData<RewardImageMaster> RewardImageMaster => Of<RewardImageMaster>();
    public MasterData<RankRewardMaster> RankRewardMaster => Of<RankRewardMaster>();
    public MasterData<SpecialMissionMaster> SpecialMissionMaster => Of<SpecialMissionMaster>();
    public MasterData<HomeBgMaster> HomeBgMaster => Of<HomeBgMaster>();
    public MasterData<EventMaster> EventMaster => Of<EventMaster>();
    public MasterData<EventSelectableGirlMaster> EventSelectableGirlMaster => Of<EventSelectableGirlMaster>();
    public MasterData<EventTopBannerMaster> EventTopBannerMaster => Of<EventTopBannerMaster>();
    public MasterData<RealGoodsMaster> RealGoodsMaster => Of<RealGoodsMaster>();
    public MasterData<LiveCampaignMaster> LiveCampaignMaster => Of<LiveCampaignMaster>();
    public MasterData<OtherMovieMaster> OtherMovieMaster => Of<OtherMovieMaster>();
    public MasterData<GachaBonusMaster> GachaBonusMaster => Of<GachaBonusMaster>();
    public MasterData<EventSectionMaster> EventSectionMaster => Of<EventSectionMaster>();
    public MasterData<EventExchangeMaster> EventExchangeMaster => Of<EventExchangeMaster>();
    public MasterData<EventEntryMaster> EventEntryMaster => Of<EventEntryMaster>();
    public MasterData<EventItemMaster> EventItemMaster => Of<EventItemMaster>();
    public MasterData<EventItemShopMaster> EventItemShopMaster => Of<EventItemShopMaster>();
    public MasterData<EventVoteMaster> EventVoteMaster => Of<EventVoteMaster>();

    /// <summary>
    /// The key is the exact record type, and the cast holds only if CreateData made a MasterData of
    /// that same type. The constraint admits any class that implements IMasterData, whether or not
    /// the catalogue lists it; one that isn't listed compiles and throws KeyNotFoundException when
    /// it is first asked for. A new table therefore needs its entry in the catalogue before it gets
    /// a property here.
    /// </summary>
    public MasterData<TMaster> Of<TMaster>() where TMaster : class, IMasterData => (MasterData<TMaster>)masters[typeof(TMaster)];
}
