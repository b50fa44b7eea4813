using Larn.Game.Cards;
using Larn.Game.Ui.Kit;

namespace Larn.Game.CardBox.Organize;

/// <summary>What the game shall look for when it fills a deck by itself. The answer is kept for the next time.</summary>
internal sealed class RandomOrganizeDialog : CardOptionsDialog
{
    private static readonly EUnitSortType[] Keys = [EUnitSortType.Hp, EUnitSortType.Gp, EUnitSortType.Level, EUnitSortType.Rarity];

    private readonly Toggle keepsLeader;

    public RandomOrganizeDialog(CardListOptions options, bool hasLeader)
        : this(options, new Toggle(hasLeader && Memory.Of<CardBoxMemory>().KeepsCentre) { Interactive = hasLeader, Alpha = hasLeader ? 1 : 0.4f }) { }

    private RandomOrganizeDialog(CardListOptions options, Toggle keepsLeader)
        : base("RandomOrganizeDialog", options, Keys, CardOptionsForm.Line("KeepLeader", keepsLeader)) => this.keepsLeader = keepsLeader;

    public bool KeepsLeader => keepsLeader.IsOn;

    protected override CardListOptions Usual => CardListOptions.For(EScreenType.RandomOrganize);

    protected override void Reset()
    {
        base.Reset();
        keepsLeader.IsOn = false;
    }

    protected override void Apply()
    {
        // Without a leader the question wasn't asked.
        if (keepsLeader.Interactive) Memory.Of<CardBoxMemory>().KeepsCentre = keepsLeader.IsOn;
        base.Apply();
    }
}
