/*
 * Checks what judging a note does to HP, combo, score and skills. Rules fills the global tables
 * with six cards and the given skills and builds JudgementRules over the shared PlayContext; Judge
 * then takes a note through Rate, which may fire skills and change the rating, and Apply, which
 * books the result. The tests read the outcome from the context. Values that a condition or a note
 * depends on must be set before Rate is called.
 */
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Skills;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Game.Rhythm.EJudgeRating;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Definitions.LarnDefines.EProcType;

namespace Larn.Game.Tests.Rhythm;

public sealed class JudgementTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    private const int Notes = 200;

    private readonly PlayContext context = new()
    {
        HP = 1000, MaxHP = 1000, GP = 10000, Difficulty = Game.Rhythm.EDifficulty.Expert, TotalNoteCount = Notes,
    };

    /// <summary>Cards 1 to 6 on the lanes, all Sun but the last; card n has skill n, one of the given, ready to fire.</summary>
    private JudgementRules Rules(params ActiveSkillMaster.LevelDataDetail[] skills)
    {
        var tables = Tables;
        tables.ActiveSkillMaster.Set([.. skills.Select(static (level, i) => new ActiveSkillMaster { Id = i + 1, LevelData = [level] })]);
        tables.UnitMaster.Set([.. Enumerable.Range(1, 6).Select(id => new UnitMaster
        {
            Id = id, Attribute = id < 6 ? EAttribute.Sun : EAttribute.Moon, Lineage = ELineage.Beat, ActiveSkillId = id <= skills.Length ? id : 0,
        })]);
        context.PartyUnits = [.. Enumerable.Range(1, 6).Select(static id => new UnitStructure
        {
            unit_id = id, skill_level = 1, user_unit_id = long.MaxValue - id,
        })];
        // As many points as the Gauge of each skill asks for, so that the first note already fires
        // them.
        Array.Fill(context.SkillPoints, 30);
        // All 200 notes are on lane 0, in line with TotalNoteCount; other lanes can still be
        // judged, but have no notes of their own.
        return new(context, new PartySkills(context), [.. Enumerable.Range(0, 6).Select(static lane => lane == 0 ? new NoteModel[Notes] : [])], 0);
    }

    /// <summary>
    /// Each skill lasts three notes and fires at most twice. Moon is listed without Enable, which
    /// leaves the Moon card on lane 5 out, while the unlisted Sun cards are targets.
    /// </summary>
    private static ActiveSkillMaster.LevelDataDetail Skill(params (EProcType Type, string Param)[] effects) => new()
    {
        Level = 1,
        Gauge = 30,
        ValidCount = 2,
        ProcCount = 3,
        TargetAttributeData = [new() { Attribute = EAttribute.Moon }],
        ProcData = [.. effects.Select(static effect => new ProcDataDetail { ProcType = effect.Type, ProcParam = effect.Param })],
    };

    private static ActiveSkillMaster.LevelDataDetail Skill(EProcType type, string param) => Skill((type, param));

    private EJudgeRating Judge(JudgementRules rules, EJudgeRating rating, int lane = 0)
    {
        rating = rules.Rate(rating, lane);
        // Counted between the two steps, and in the first slot whatever the rating: the count
        // tells how many notes were judged, not how well.
        context.NoteJudgeCounts[0]++;
        rules.Apply(rating, lane);
        return rating;
    }

    /// <summary>
    /// Rating, HP afterwards, combo afterwards (from 10), icons, and the effects of each card.
    /// Rates are in hundredths of a percent. A Miss costs 50: with 20% guard and 10% increase that
    /// is 50 × 0.8 × 1.1 = 44, and guards of two cards multiply to 50 × 0.8 × 0.7 = 28. A Bad costs
    /// 30, and 2.13% recovery gives back 21.3, which ends at 992 as fractions round up.
    /// ComboContinuation names the lowest rating that keeps the combo, 2 for Bad and 3 for Good; of
    /// two cards the more generous counts.
    /// </summary>
    public static TheoryData<EJudgeRating, int, int, SkillIcons, (EProcType, string)[][]> Outcomes => new()
    {
        { Perfect, 1000, 11, SkillIcons.None, [] },
        { Good, 1000, 0, SkillIcons.None, [] },
        { Bad, 970, 0, SkillIcons.None, [] },
        { Miss, 950, 0, SkillIcons.None, [] },
        { Miss, 956, 0, SkillIcons.DamageGuard, [[(DamageGuardRate, "2000"), (DamageIncreaseRate, "1000")]] },
        { Miss, 972, 0, SkillIcons.DamageGuard, [[(DamageGuardRate, "2000")], [(DamageGuardRate, "3000")]] },
        { Miss, 1000, 0, SkillIcons.DamageInvalid, [[(DamageGuardRate, "2000"), (DamageDisable, "")]] },
        { Good, 1000, 11, SkillIcons.ComboAssist, [[(ComboContinuation, "3")]] },
        { Bad, 970, 0, SkillIcons.None, [[(ComboContinuation, "3")]] },
        { Bad, 970, 11, SkillIcons.ComboAssist, [[(ComboContinuation, "3")], [(ComboContinuation, "2")]] },
        { Great, 1000, 0, SkillIcons.None, [[(ComboContinuation, "5")]] },
        { Bad, 992, 0, SkillIcons.Recovery, [[(HpRecoverJudgeRate, "0@213@0@0@0")]] },
        { Perfect, 975, 11, SkillIcons.None, [[(HpDecreaseAutoRate, "250")]] },
        { Perfect, 1000, 11, SkillIcons.Recovery | SkillIcons.ScoreBonus, [[(HpRecoverAutoRate, "250"), (ScoreUpRate, "0@0@1000@2000@3000")]] },
    };

    [Theory, MemberData(nameof(Outcomes))]
    public void ChangesHpAndCombo(EJudgeRating rating, int hp, int combo, SkillIcons icons, (EProcType, string)[][] skills)
    {
        var rules = Rules([.. skills.Select(static effects => Skill(effects))]);
        context.Combo = 10;
        Judge(rules, rating);
        Assert.Equal((hp, combo, icons), (context.HP, context.Combo, rules.Icons));
    }

    /// <summary>
    /// With 1000 HP a Miss takes 1% and a Bad 0.3%. The same shares of 20000 would be 200 and 60,
    /// but the damage stops at 49 and 29.
    /// </summary>
    [Theory]
    [InlineData(1000, 10, 3)]
    [InlineData(20000, 49, 29)]
    public void EasyNeverHurtsMoreThanNormal(int maxHp, int miss, int bad)
        => Assert.Equal((miss, bad), (PlayRules.GetDamage(Miss, Game.Rhythm.EDifficulty.Easy, maxHp), PlayRules.GetDamage(Bad, Game.Rhythm.EDifficulty.Easy, maxHp)));

    /// <summary>
    /// The five entries stand for Miss to Perfect; 0 changes nothing, and other values count from 1
    /// for Miss, so 4 makes a Great and 2 a Bad. In the second case the raised Bad is not lowered
    /// by its old entry; in the third the lowered Great is not raised again.
    /// </summary>
    [Theory]
    [InlineData("0@4@0@0@0", null, Bad, Great)]
    [InlineData("0@4@0@0@0", "0@1@0@0@0", Bad, Great)]
    [InlineData("0@4@0@0@0", "0@0@0@2@0", Great, Bad)]
    [InlineData("0@4@0@0@0", null, Good, Good)]
    public void SkillsChangeRatings(string better, string? worse, EJudgeRating rating, EJudgeRating becomes)
    {
        var rules = Rules([Skill(JudgeEnhanced, better), .. worse == null ? [] : new[] { Skill(JudgeStrict, worse) }]);
        Assert.Equal(becomes, Judge(rules, rating));
    }

    [Fact]
    public void OnlyNotesEndALive()
    {
        context.HP = 10;
        // A Perfect costs 2.5% of 1000, or 25 HP. That would take 10 below zero, but a skill's
        // cost stops at 1, while the damage of the Miss below does not.
        var rules = Rules(Skill(HpDecreaseJudgeRate, "0@0@0@0@250"));
        Judge(rules, Perfect);
        Assert.Equal(1, context.HP);
        Judge(rules, Miss);
        Assert.Equal(-49, context.HP);
        // While this time is above zero, a Miss leaves HP at 1, even from -49.
        context.LiveContinueDamageGuardTime = 3;
        Judge(rules, Miss);
        Assert.Equal(1, context.HP);
    }

    [Fact]
    public void SkillsFireLastAndRest()
    {
        context.ElapsedGameTime = 59.99f;
        var rules = Rules(Skill(ScoreUpRate, "0@0@0@0@3000"));
        var (scores, inForce) = (new List<decimal>(), new List<int>());
        for (var i = 0; i < 100; i++)
        {
            var before = context.Score;
            Judge(rules, Perfect, lane: i == 1 ? 5 : 0);
            scores.Add(context.Score - before);
            // Read after Apply, so the third note of a firing is no longer listed although it
            // still got the bonus.
            if (context.IsSkillActivate[0]) inForce.Add(i);
        }
        Assert.Equal([0, 1, 30, 31], inForce); // three notes each, the last of which ends it; the gauge fills meanwhile
        Assert.Equal(scores[0] - scores[1], scores[2] - scores[1]); // the second note's card is no target
        Assert.True(scores[0] > scores[1]);
        // Both firings are used up after note 32, and the gauge then stays at 0 instead of filling
        // for a third.
        Assert.Equal((2, 0), (context.SkillActivateCount[0], context.SkillPoints[0]));
        // The time of the firing is cut to whole seconds: 59.99 becomes 59000 milliseconds.
        Assert.Equal(new(1, long.MaxValue - 1, 59000), context.ActiveSkillDataDetailList[0]);
    }

    /// <summary>
    /// HP is compared in hundredths of a percent, so 500 of 1000 is 5000. The limits themselves
    /// count: HpLessThan 5000 and ComboMoreThan 50 both hold at exactly that value.
    /// </summary>
    [Theory]
    [InlineData(ESkillWorkTerms.None, 0, true)]
    [InlineData(ESkillWorkTerms.HpLessThan, 5000, true)]
    [InlineData(ESkillWorkTerms.HpMoreThan, 5001, false)]
    [InlineData(ESkillWorkTerms.RarityLessThan, 3, true)]
    [InlineData(ESkillWorkTerms.RarityMoreThan, 4, false)]
    [InlineData(ESkillWorkTerms.RarityEqual, 3, true)]
    [InlineData(ESkillWorkTerms.ComboMoreThan, 50, true)]
    [InlineData(ESkillWorkTerms.ComboLessThan, 49, false)]
    public void SkillsWaitForTheirConditions(ESkillWorkTerms terms, int value, bool fires)
    {
        var rules = Rules(Skill(JudgeEnhanced, "") with { WorkData = [new() { WorkTerms = terms, WorkValue = value }] });
        (context.HP, context.Combo) = (500, 50);
        // Rate alone decides about firing; Apply is not needed here.
        rules.Rate(Good, 0);
        Assert.Equal(fires, context.IsSkillActivate[0]);
    }

    [Fact]
    public void TheLastNoteEndsTheChart()
    {
        var rules = Rules();
        for (var i = 0; i < Notes; i++)
        {
            // Checked before every note, so the end may come neither early nor late: only after
            // the 200th.
            Assert.False(context.IsLastNoteJudged);
            Judge(rules, Perfect);
        }
        Assert.True(context.IsLastNoteJudged && context.IsFullExcellent());
    }
}
