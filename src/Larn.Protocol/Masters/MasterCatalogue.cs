/*
 * Lists the master tables, each as a pair of the record that its rows are read into and the
 * EGameDataType value that names it. There are two lists: Tables holds what is handed out to
 * clients, ServerTables what stays with the server, and no table stands in both. The list a table
 * is put in thus decides whether players can get at its contents. Both lists are built once, when
 * the class is first used, and share the base type MasterTable, so that tables of different
 * records can stand side by side.
 */
using static Larn.Protocol.Masters.EGameDataType;

namespace Larn.Protocol.Masters;

/// <summary>The master tables that the server hands out.</summary>
public static class MasterCatalogue
{
    /// <summary>
    /// A new table needs its record and its EGameDataType value together in one entry. The compiler
    /// checks only that each exists, not that they belong together: GachaMaster with GACHA_NEW
    /// would compile and pair the wrong rows with the name. Data that players must not see, such as
    /// LoginBonusMaster or PaymentMaster, belongs in ServerTables instead. The names in capitals
    /// stand without their enum because of the static using above, and the interface type offers
    /// callers no way to add or remove entries.
    /// </summary>
    public static readonly IReadOnlyList<MasterTable> Tables =
    [
        new MasterTable<UnitMaster>(UNIT),
        new MasterTable<GirlMaster>(GIRL),
        new MasterTable<CenterEffectMaster>(CENTER_EFFECT),
        new MasterTable<ActiveSkillMaster>(ACTIVE_SKILL),
        new MasterTable<SynergyMaster>(SYNERGY),
        new MasterTable<MixMaterialMaster>(MIX_MATERIAL),
        new MasterTable<EvoMaterialMaster>(EVO_MATERIAL),
        new MasterTable<UnitEvoMaster>(UNIT_EVO),
        new MasterTable<PlayerLevelMaster>(PLAYER_LEVEL),
        new MasterTable<UnitLevelMaster>(UNIT_LEVEL),
        new MasterTable<ItemMaster>(ITEM),
        new MasterTable<SerifMaster>(SERIF),
        new MasterTable<LiveMaster>(LIVE),
        new MasterTable<MusicMaster>(MUSIC),
        new MasterTable<AlbumMaster>(ALBUM),
        new MasterTable<JacketMaster>(JACKET),
        new MasterTable<FocusMovieMaster>(FOCUS_MOVIE),
        new MasterTable<RewardMovieMaster>(REWARD_MOVIE),
        new MasterTable<LiveBgMaster>(LIVE_BG),
        new MasterTable<ScheduleMaster>(SCHEDULE),
        new MasterTable<GachaMaster>(GACHA),
        new MasterTable<GachaNewMaster>(GACHA_NEW),
        new MasterTable<GachaRateMaster>(GACHA_RATE),
        new MasterTable<TitleMaster>(TITLE),
        new MasterTable<CampaignMaster>(CAMPAIGN),
        new MasterTable<MainMissionMaster>(MAIN_MISSION),
        new MasterTable<GeneralMissionMaster>(GENERAL_MISSION),
        new MasterTable<DailyMissionMaster>(DAILY_MISSION),
        new MasterTable<EventBannerMaster>(EVENT_BANNER),
        new MasterTable<HomeBannerMaster>(HOME_BANNER),
        new MasterTable<ShopBannerMaster>(SHOP_BANNER),
        new MasterTable<GachaTopBannerMaster>(GACHA_TOP_BANNER),
        new MasterTable<DefineMaster>(DEFINE),
        new MasterTable<PathMaster>(PATH),
        new MasterTable<ResourceMaster>(RESOURCE),
        new MasterTable<CostumeMaster>(COSTUME),
        new MasterTable<ExchangeMaster>(EXCHANGE),
        new MasterTable<PopupMaster>(POPUP),
        new MasterTable<WeeklyMissionMaster>(WEEKLY_MISSION),
        new MasterTable<RewardImageMaster>(REWARD_IMAGE),
        new MasterTable<RankRewardMaster>(RANK_REWARD),
        new MasterTable<SpecialMissionMaster>(SPECIAL_MISSION),
        new MasterTable<HomeBgMaster>(HOME_BG),
        new MasterTable<EventMaster>(EVENT),
        new MasterTable<EventSelectableGirlMaster>(EVENT_SELECTABLE_GIRL),
        new MasterTable<EventTopBannerMaster>(EVENT_TOP_BANNER),
        new MasterTable<RealGoodsMaster>(REAL_GOODS),
        new MasterTable<LiveCampaignMaster>(LIVE_CAMPAIGN),
        new MasterTable<OtherMovieMaster>(OTHER_MOVIE),
        new MasterTable<GachaBonusMaster>(GACHA_BONUS),
        new MasterTable<EventSectionMaster>(EVENT_SECTION),
        new MasterTable<EventExchangeMaster>(EVENT_EXCHANGE),
        new MasterTable<EventEntryMaster>(EVENT_ENTRY),
        new MasterTable<EventItemMaster>(EVENT_ITEM),
        new MasterTable<EventItemShopMaster>(EVENT_ITEM_SHOP),
        new MasterTable<EventVoteMaster>(EVENT_VOTE),
        new MasterTable<GoodsMaster>(GOODS),
    ];

    /// <summary>Those that the server keeps to itself.</summary>
    public static readonly IReadOnlyList<MasterTable> ServerTables =
    [
        new MasterTable<LoginBonusMaster>(LOGIN_BONUS),
        new MasterTable<CompanionMaster>(COMPANION),
        new MasterTable<PaymentMaster>(PAYMENT),
        new MasterTable<StartMaster>(START),
    ];
}
