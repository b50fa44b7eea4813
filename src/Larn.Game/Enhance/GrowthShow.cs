/*
 * Plays the moment in which materials are used up for a card. Begin waits with Until from one
 * sound to the next, and during each wait Performance calls Pose with the time reached, which
 * places the materials and the card. Sounds and movement meet only through the shared time
 * constants, so a change to one of these moves both.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Protocol.Player;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>How well it went, by the id of the word for it.</summary>
internal enum EOutcome { NoSuccess, Success, GreatSuccess }

/// <summary>The materials fan out at the foot of the stage and fly into the card from the outside in, and it shines.</summary>
internal sealed class GrowthShow : Performance
{
    // In seconds.
    private const float FanAt = 0.3f, FanStep = 0.1f, LandSeconds = 0.25f, FlyAt = 1.6f, FlyStep = 0.08f, FlySeconds = 0.35f, BurstAt = 2.5f;
    /// <summary>
    /// LastInAt is fixed and not worked out from the number of materials. Up to eleven lie in place
    /// before the flight begins: the eleventh lands at 0.3 + 10 * 0.1 + 0.25 = 1.55.
    /// </summary>
    private const float FirstInAt = FlyAt + FlySeconds, LastInAt = 2.25f;
    private const float Reach = 432, MaterialWidth = 112;

    private readonly TallCard card = new(CardWidth, hasMarks: false);
    private readonly MaterialSlot[] materials;

    /// <param name="isHigher">The card or its skill has reached another level.</param>
    /// <param name="levelUp">Heard in that case.</param>
    public GrowthShow(
        UnitStructure card, IEnumerable<Material> materials, EOutcome outcome, bool isHigher, ESeTable levelUp = ESeTable.se_menu_levelup01)
        : base(BurstAt, (EAttribute)card.attribute, (EAttribute)card.attribute, WordOf(outcome), isHigher ? Texts["LevelUp"] : "")
    {
        Shines = outcome != EOutcome.NoSuccess;
        this.card.Card = Tables.UnitMaster.Search(card.unit_id);
        this.materials = [.. materials.Select(static material => new MaterialSlot(MaterialWidth, hasMarks: false) { Material = material })];
        foreach (var material in this.materials) Actors.Add(material);
        Actors.Add(this.card).Around(CardX, CardY);
        // Without success Cheers stays empty, so levelUp isn't heard either, whatever isHigher
        // says.
        if (!Shines) return;
        var cheer = outcome == EOutcome.GreatSuccess ? ESeTable.se_menu_card_success02 : ESeTable.se_menu_card_success01;
        Cheers = isHigher ? [cheer, levelUp] : [cheer];
    }

    protected override ESeTable[] Cheers { get; } = [];

    protected override async Task Begin()
    {
        for (var i = 0; i < materials.Length; i++)
        {
            await Until(FanAt + i * FanStep);
            Hear(ESeTable.se_menu_card_enhance01_fall01);
        }
        await Until(FlyAt);
        Gather();
        Hear(ESeTable.se_menu_card_enhance01_1);
        await Until(FirstInAt);
        Hear(ESeTable.se_menu_card_enhance01_2);
        await Until(LastInAt);
        Hear(ESeTable.se_menu_card_enhance01_3);
        await Until(BurstAt);
        if (Shines) Hear(ESeTable.se_menu_card_enhance01_4);
    }

    /// <summary>
    /// Works from the time alone and keeps nothing between calls, so a jump in time gives the same
    /// picture as playing up to it.
    /// </summary>
    protected override void Pose(float seconds)
    {
        var swelling = 0f;
        for (var i = 0; i < materials.Length; i++) swelling += Pose(materials[i], i, seconds);
        var burst = Ease.OutCubic(Ease.Part(seconds, BurstAt, BurstAt + 0.25f));
        // Grows from 0.8 to 0.88 with the average share of the materials that is in the card; Max
        // keeps an empty list from dividing by zero. From the burst on it settles at 1 within 0.25
        // seconds, from 1.25 after a success, otherwise from 0.88.
        card.Scale = new(seconds < BurstAt ? 0.8f + 0.08f * swelling / Math.Max(1, materials.Length) : Ease.Mix(Shines ? 1.25f : 0.88f, 1, burst));
        card.Around(CardX + (seconds < BurstAt ? 3 * Ease.Part(seconds, FlyAt, BurstAt) * MathF.Sin(seconds * 60) : 0), CardY);
    }

    private static LogoText WordOf(EOutcome outcome) => outcome switch
    {
        EOutcome.GreatSuccess => new(Texts[$"{outcome}"], 140, lean: 4),
        EOutcome.Success => new(Texts[$"{outcome}"], 112),
        _ => new(Texts[$"{outcome}"], 80),
    };

    /// <summary>On a shallow arc, the middle lowest; from there into the card, the outermost first.</summary>
    /// <returns>How much of it is in the card.</returns>
    private float Pose(MaterialSlot material, int place, float seconds)
    {
        // From -1 at the left to 1 at the right: five materials get -1, -0.5, 0, 0.5 and 1. A
        // single one stands in the middle, where the formula would divide by zero.
        var side = materials.Length < 2 ? 0 : 2 * place / (materials.Length - 1f) - 1;
        // Counted from the nearer end: five materials wait 0, 1, 2, 1 and 0 steps.
        var wait = Math.Min(place, materials.Length - 1 - place) * FlyStep;
        var landed = Ease.OutQuint(Ease.Part(seconds, FanAt + place * FanStep, FanAt + place * FanStep + LandSeconds));
        var flown = Ease.InCubic(Ease.Part(seconds, FlyAt + wait, FlyAt + wait + FlySeconds));
        material.Around(
            Ease.Mix(CardX + side * Reach, CardX, flown), Ease.Mix(Ease.Mix(860, 600 - 40 * side * side, landed), CardY, flown));
        (material.Rotation, material.Scale, material.Alpha) = (-8 * side, new(1 - 0.7f * flown), flown < 1 ? landed : 0);
        return flown;
    }
}
