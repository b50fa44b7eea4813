/*
 * Lets the player set which rarities, training levels and items the automatic choice may take. It
 * opens with the settings kept in EnhanceMemory, and only Apply writes them back and saves. Each
 * change of rarities or items runs Permit, which decides whether the dialog can be confirmed.
 */
using Larn.Game.CardBox;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using static Larn.Game.Enhance.RandomPowerUpConfig;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>What the game may take when it chooses materials by itself. The answer is kept for the next time.</summary>
internal sealed class RandomPowerUpDialog : OptionsDialog
{
    private readonly ChoiceGrid<ERarity> rarities;
    private readonly ChoiceGrid<bool> untrained;
    private readonly ChoiceGrid<RandomItemType> items;

    /// <summary>
    /// Makes the grids here and passes them on, because the base constructor needs them as
    /// arguments and the fields must hold the same ones.
    /// </summary>
    public RandomPowerUpDialog() : this(
        new([ERarity.N, ERarity.R, ERarity.Sr, ERarity.Ssr], GetRarityString),
        new([false, true], static isSkill => Texts[isSkill ? "OnlySkillOne" : "OnlyLevelOne"]),
        new(Enum.GetValues<RandomItemType>(), static type => Texts[$"TakeItems{type}"], isSingle: true)) { }

    private RandomPowerUpDialog(ChoiceGrid<ERarity> rarities, ChoiceGrid<bool> untrained, ChoiceGrid<RandomItemType> items) : base(
        "RandomPowerUpDialog",
        CardOptionsForm.Line("MaterialCards", rarities), CardOptionsForm.Line("OnlyCards", untrained), CardOptionsForm.Line("MaterialItems", items))
    {
        (this.rarities, this.untrained, this.items) = (rarities, untrained, items);
        rarities.Changed += Permit;
        items.Changed += Permit;
        Show(Memory.Of<EnhanceMemory>().Choice);
    }

    /// <summary>
    /// Changes only what is shown; the kept settings stay until Apply.
    /// </summary>
    protected override void Reset() => Show(Usual);

    protected override void Apply()
    {
        ERarity[] taken = [.. rarities.Chosen];
        // In the untrained grid false stands for card level and true for skill level. With no item
        // type chosen, FirstOrDefault gives None, the enum's zero value.
        Memory.Of<EnhanceMemory>().Choice = new()
        {
            N = taken.Contains(ERarity.N),
            R = taken.Contains(ERarity.R),
            SR = taken.Contains(ERarity.Sr),
            SSR = taken.Contains(ERarity.Ssr),
            Level = untrained.Chosen.Contains(false),
            SkillLevel = untrained.Chosen.Contains(true),
            ItemType = items.Chosen.FirstOrDefault(),
        };
        Memory.Save();
    }

    /// <summary>Without any cards or items nothing could be chosen.</summary>
    private void Permit() => CanDecide = rarities.Chosen.Any() || items.Chosen.Any(static type => type != RandomItemType.None);

    private void Show(RandomPowerUpConfig wish)
    {
        // Keeps the rarities whose flag is set: the usual wish has only N, so only ERarity.N is
        // chosen.
        rarities.Chosen = new[] { (wish.N, ERarity.N), (wish.R, ERarity.R), (wish.SR, ERarity.Sr), (wish.SSR, ERarity.Ssr) }
            .Where(static pair => pair.Item1).Select(static pair => pair.Item2);
        untrained.Chosen = new[] { (wish.Level, false), (wish.SkillLevel, true) }.Where(static pair => pair.Item1).Select(static pair => pair.Item2);
        // A kept number that matches no item type is shown as None, since the grid offers only
        // defined values.
        items.Chosen = [Enum.IsDefined(wish.ItemType) ? wish.ItemType : RandomItemType.None];
        Permit();
    }
}
