/*
 * Checks the sums of HP and GP over a party with centre effects, and which synergies a deck earns.
 * Party writes the cards, effects and support rates into the global tables and returns the units,
 * which CenterEffectUtility then adds up by means of those tables. Each call of Party replaces the
 * tables, so a total has to be worked out before the next party is made.
 */
using Larn.Game.Rhythm.Scoring;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Rhythm;

public sealed class PartyTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    /// <summary>One card for each letter: Sun, Star, Moon or none; the centre and the supporter carry effects 1 and 2.</summary>
    private static UnitStructure?[] Party(string attributes, CenterEffectMaster? centre = null, CenterEffectMaster? support = null, int rate = 5000)
    {
        EDefine[] rates = [EDefine.SupportHpAddRate, EDefine.SupportGpAddRate];
        Tables.DefineMaster.Set([.. rates.Select(id => new DefineMaster { Id = (int)id, DefineValue = $"{rate}" })]);
        Tables.CenterEffectMaster.Set([.. new[] { centre, support }.OfType<CenterEffectMaster>()]);
        Tables.UnitMaster.Set([.. attributes.Select(static (letter, i) => new UnitMaster
        {
            Id = i + 1,
            Attribute = letter switch { 'S' => EAttribute.Sun, 'T' => EAttribute.Star, _ => EAttribute.Moon },
            Lineage = ELineage.Beat,
            CenterEffectId = i - 1 is 1 or 2 ? i - 1 : 0,
        })]);
        return [.. attributes.Select(static (letter, i) => letter == ' ' ? null : new UnitStructure { unit_id = i + 1, hp = 1234, gp = 987 })];
    }

    private static CenterEffectMaster Effect(int id, ECenterEffectWorkTerms terms = ECenterEffectWorkTerms.None, int value = 0) => new()
    {
        Id = id,
        WorkTerms = terms,
        WorkValue = value,
        Hp = 1000,
        Gp = 2000,
        TargetAttributeData = [new() { Attribute = EAttribute.Sun, Enable = 1 }, new() { Attribute = EAttribute.Moon }],
    };

    [Fact]
    public void RoundsEveryCardUp()
    {
        // Five cards count in full and the supporter by half. An effect of 1000 is 10%: 1234
        // becomes 1357.4, rounded up to 1358, and half of it 679. For GP a Sun card gets 15% when
        // Sun is asked for; the 20% of the effect is added to it, not multiplied, so 987 × 1.35 =
        // 1332.45 becomes 1333.
        Assert.Equal(1234 * 5 + 617, CenterEffectUtility.GetTotalHP(Party("SSSSSS")));
        Assert.Equal(1358 * 5 + 679, CenterEffectUtility.GetTotalHP(Party("SSSSSS", Effect(1))));
        Assert.Equal(1333 * 5 + 667, CenterEffectUtility.GetTotalGP(Party("SSSSSS", Effect(1)), EAttribute.Sun));
        Assert.Equal(1136 * 5 + 568, CenterEffectUtility.GetTotalGP(Party("SSSSSS"), EAttribute.Sun));
    }

    [Fact]
    public void EffectsOfCentreAndSupporterAddUp() =>
        Assert.Equal(1481 * 3 + 1234 * 2, CenterEffectUtility.GetTotalHP(Party("SSSSMM", Effect(1), Effect(2), rate: 0)));

    /// <summary>
    /// Gaps do not break OnlyAttribute. MultipleAttribute wants the exact number: three kinds meet
    /// 3 but not 2. An unknown term switches the effect off.
    /// </summary>
    [Theory]
    [InlineData(ECenterEffectWorkTerms.OnlyAttribute, 1, "SSSSSS", true)]
    [InlineData(ECenterEffectWorkTerms.OnlyAttribute, 1, "SSS S ", true)]
    [InlineData(ECenterEffectWorkTerms.OnlyAttribute, 1, "SSSTSS", false)]
    [InlineData(ECenterEffectWorkTerms.MultipleAttribute, 3, "SSSTMS", true)]
    [InlineData(ECenterEffectWorkTerms.MultipleAttribute, 2, "SSSTMS", false)]
    [InlineData(ECenterEffectWorkTerms.OnlyLineage, 5, "SSSTMS", true)]
    [InlineData(ECenterEffectWorkTerms.MultipleLineage, 2, "SSSTMS", false)]
    [InlineData((ECenterEffectWorkTerms)9, 0, "SSSTMS", false)]
    public void EffectsAskForACertainParty(ECenterEffectWorkTerms terms, int value, string party, bool works)
    {
        // Must come first, since the party on the next line overwrites the effect table.
        var plain = CenterEffectUtility.GetTotalHP(Party(party));
        Assert.Equal(works, CenterEffectUtility.GetTotalHP(Party(party, Effect(1, terms, value))) > plain);
    }

    [Theory]
    [InlineData("1 2 3 4 5", "full free")]
    [InlineData("1 1 2 3 4", "twice free")]
    [InlineData("3 4 5 6 7", "")]
    [InlineData("1 2 8 6 7", "free all")]
    public void DecksEarnSynergies(string girls, string earned)
    {
        // Girls 1 to 5 belong to TeamCedar, the first three by their main team and 4 and 5 by
        // their second; 6 and 7 do not. Girl 8 has no row, yet counts for the synergies that name
        // her.
        Tables.GirlMaster.Set([.. Enumerable.Range(1, 7).Select(static id => new GirlMaster
        {
            Id = id, TeamMain = id < 4 ? ETeam.TeamCedar : ETeam.TeamIvy, TeamSub = id < 6 ? ETeam.TeamCedar + (id < 4 ? 1 : 0) : 0,
        })]);
        // Free asks for at least that many of the listed girls, Member for the same girl that
        // often, and a team for different girls: 1 1 2 3 4 has five Cedar cards but only four
        // girls, so "full" is not earned. Free ones come last in the result, although "free" has
        // the lowest id.
        Tables.SynergyMaster.Set(
        [
            Synergy(1, "free", ESynergyWorkTerms.Free, 2, 1, 2, 8),
            Synergy(2, "full", ESynergyWorkTerms.TeamCedar, 5),
            Synergy(3, "twice", ESynergyWorkTerms.Member, 2),
            Synergy(4, "all", ESynergyWorkTerms.Free, 3, 1, 2, 8),
        ]);
        var synergies = Tables.SynergyMaster.EarnedBy([.. girls.Split(' ').Select(int.Parse)], Tables.GirlMaster);
        Assert.Equal(earned, string.Join(' ', synergies.Select(static synergy => synergy.SynergyName)));
    }

    private static SynergyMaster Synergy(int id, string name, ESynergyWorkTerms terms, int value, params int[] girls) => new()
    {
        Id = id,
        SynergyName = name,
        WorkTerms = terms,
        WorkValue = value,
        GirlData = [.. girls.Select(static girl => new GirlDataDetail { GirlId = girl })],
    };
}
