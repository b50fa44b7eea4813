/*
 * Turns what is stored about a player into one number, which missions compare with the number they
 * need. There are two ways in: MainMissions asks by EMissionType with values and a period,
 * GeneralMissions by EMissionTerms. The answer is either a sum over the counts in DeedBook,
 * filtered by what was acted on and its grade, or a reading of the present state, such as level or
 * cards. Nothing is stored here, so a deed has to be counted before a mission that asks for it is
 * checked.
 */
using Larn.Protocol.Masters;
using Larn.Server.Players;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Missions;

/// <summary>How far a player is with what missions ask for.</summary>
internal static class MissionProgress
{
    /// <summary>
    /// The first value names a live, item, gacha type or event, and 0 stands for any. LiveClear
    /// also needs a second value, the lowest difficulty that counts: with values 0 and 3, two
    /// clears of grade 2, five of grade 3 and one of grade 4 give 6. Types that use values fail on
    /// an array that is too short. Level, album and highscore ignore the period, as they are not
    /// counted by day or week. Without any stage the highscore is 0, and so is the progress of a
    /// type not listed.
    /// </summary>
    public static int ProgressOf(this Player player, EMissionType type, int[] values, Period period) => type switch
    {
        EMissionType.LiveClear => player.Deeds.Sum(Deed.ClearLive, period, count => IsSong(player, count.Of, values[0]) && count.Grade >= values[1]),
        EMissionType.ItemCollect => player.Deeds.Sum(Deed.GetItem, period, count => IsMeant(count.Of, values[0])),
        EMissionType.MixUnit => player.Deeds.Sum(Deed.MixCard, period),
        EMissionType.EvoUnit => player.Deeds.Sum(Deed.EvolveCard, period),
        EMissionType.ExceedUnit => player.Deeds.Sum(Deed.ExceedCard, period),
        EMissionType.PlayerLevel => player.Profile.level,
        EMissionType.Gacha => player.Deeds.Sum(Deed.Draw, period, count => IsMeant(count.Of, values[0])),
        EMissionType.Album => player.State.Dictionary.Count,
        EMissionType.LoginCount => player.Deeds.Sum(Deed.LogIn, period),
        EMissionType.UpdateDeck => player.Deeds.Sum(Deed.SaveDecks, period),
        EMissionType.UpdateDeckName => player.Deeds.Sum(Deed.NameDeck, period),
        EMissionType.PushUnit => player.Deeds.Sum(Deed.PushCard, period),
        EMissionType.SupportUnit => player.Deeds.Sum(Deed.LendCard, period),
        EMissionType.Backup => player.Deeds.Sum(Deed.LinkAccount, period),
        EMissionType.LiveSetting => player.Deeds.Sum(Deed.SetUpLives, period),
        EMissionType.FollowCount => player.Deeds.Sum(Deed.Follow, period),
        EMissionType.Highscore => player.State.Stages.Select(static stage => stage.Highscore).DefaultIfEmpty().Max(),
        EMissionType.EventToken => player.Deeds.Sum(Deed.GetEventToken, period, count => IsMeant(count.Of, values[0])),
        EMissionType.EventItem => player.Deeds.Sum(Deed.GetEventItem, period, count => IsMeant(count.Of, values[0])),
        _ => 0,
    };

    /// <summary>
    /// Deeds are summed over all time here. The two ranges turn a distance between terms into a
    /// difficulty or a rarity: the term one after LiveEasySuccessCount asks for the grade one above
    /// Easy. Both enums must therefore keep their members in the same order without gaps. Unlike
    /// LiveClear above, a grade has to match exactly, so a harder clear does not count for an
    /// easier term. Progress can also fall: DaysInRow goes back to 1 after a missed day. Terms not
    /// listed give 0.
    /// </summary>
    public static int ProgressOf(this Player player, EMissionTerms terms) => terms switch
    {
        EMissionTerms.LoginCount => player.Deeds.Sum(Deed.LogIn),
        EMissionTerms.ContinuingLoginCount => player.Deeds.DaysInRow,
        EMissionTerms.LiveCount => player.Deeds.Sum(Deed.PlayLive),
        EMissionTerms.LiveSuccessCount => player.Deeds.Sum(Deed.ClearLive),
        EMissionTerms.LiveFullComboSuccessCount => player.Deeds.Sum(Deed.FullCombo),
        EMissionTerms.LiveFullExcellentSuccessCount => player.Deeds.Sum(Deed.FullExcellent),
        EMissionTerms.LiveNoContinueSuccessCount => player.Deeds.Sum(Deed.ClearWithoutContinue),
        >= EMissionTerms.LiveEasySuccessCount and <= EMissionTerms.LiveUltraSuccessCount =>
            player.Deeds.Sum(Deed.ClearLive, counts: count => count.Grade == (int)EDifficulty.Easy + (terms - EMissionTerms.LiveEasySuccessCount)),
        EMissionTerms.SunLiveSuccessCount => ClearsOf(player, EAttribute.Sun),
        EMissionTerms.StarLiveSuccessCount => ClearsOf(player, EAttribute.Star),
        EMissionTerms.MoonLiveSuccessCount => ClearsOf(player, EAttribute.Moon),
        EMissionTerms.SkillCount => player.Deeds.Sum(Deed.FireSkill),
        EMissionTerms.LevelMaxCount => GrownCards(player).Count(),
        >= EMissionTerms.NLevelMaxCount and <= EMissionTerms.SsrPlusLevelMaxCount =>
            GrownCards(player).Count(card => card.Rarity == ERarity.N + (terms - EMissionTerms.NLevelMaxCount)),
        EMissionTerms.MixCount => player.Deeds.Sum(Deed.MixCard),
        EMissionTerms.EvoCount => player.Deeds.Sum(Deed.EvolveCard),
        EMissionTerms.ExceedCount => player.Deeds.Sum(Deed.ExceedCard),
        EMissionTerms.SkillLvUpCount => player.Deeds.Sum(Deed.RaiseSkill),
        EMissionTerms.DeckCount => player.Deeds.Sum(Deed.SaveDecks),
        EMissionTerms.DeckNameCount => player.Deeds.Sum(Deed.NameDeck),
        EMissionTerms.PushUnitCount => player.Deeds.Sum(Deed.PushCard),
        EMissionTerms.SupportUnitCount => player.Deeds.Sum(Deed.LendCard),
        // Whatever is drawn for diamonds, also from the gacha that opens first.
        EMissionTerms.PremiumGachaCount => player.Deeds.Sum(Deed.Draw, counts: static count => count.Of != (int)EGachaType.Medal),
        EMissionTerms.MedalGachaCount => Draws(player, EGachaType.Medal),
        EMissionTerms.EventGachaCount => Draws(player, EGachaType.Event),
        EMissionTerms.LimitedGachaCount => Draws(player, EGachaType.Limited),
        EMissionTerms.PaidGachaCount => Draws(player, EGachaType.Paid10),
        EMissionTerms.BirthdayGachaCount => Draws(player, EGachaType.Birthday),
        EMissionTerms.ExchangeCount => player.Deeds.Sum(Deed.Exchange),
        EMissionTerms.FollowCount => player.Deeds.Sum(Deed.Follow),
        EMissionTerms.BackupCount => player.Deeds.Sum(Deed.LinkAccount),
        EMissionTerms.PlayerLevelCount => player.Profile.level,
        EMissionTerms.DictionaryCount => player.State.Dictionary.Count,
        _ => 0,
    };

    /// <summary>A mission that names none means all.</summary>
    private static bool IsMeant(int id, int named) => named == 0 || id == named;

    /// <summary>An event has lives of its own, with the same songs.</summary>
    private static bool IsSong(Player player, int liveId, int named) => IsMeant(liveId, named)
        || player.Tables.Lives.Search(liveId) is { } live && live.MusicId == player.Tables.Lives.Search(named)?.MusicId;

    /// <summary>
    /// For a draw, Of holds the number of the gacha type. A type never drawn from has no entry and
    /// gives 0.
    /// </summary>
    private static int Draws(Player player, EGachaType type) => player.Deeds.Sum(Deed.Draw, counts: count => count.Of == (int)type);

    /// <summary>
    /// A count keeps the id of the live but not its attribute, so that is looked up each time. A
    /// live that is no longer in the tables gives null, which equals no attribute, and its clears
    /// are left out.
    /// </summary>
    private static int ClearsOf(Player player, EAttribute attribute) =>
        player.Deeds.Sum(Deed.ClearLive, counts: count => player.Tables.Lives.Search(count.Of)?.Attribute == attribute);

    /// <summary>
    /// Gives one entry for each owned card at or above its highest level, so two grown copies of
    /// the same card count as 2. Owned cards missing from the tables are skipped. The card's master
    /// row is returned, not the owned card, because the caller filters by rarity.
    /// </summary>
    private static IEnumerable<UnitMaster> GrownCards(Player player) =>
        from owned in player.State.Cards
        let card = player.Tables.Cards.Search(owned.unit_id)
        where card != null && owned.level >= card.MaxLevel
        select card;
}
