/*
 * Places two chips, smaller ones on request, and keeps their amounts in step with the player's
 * gold and diamonds. Only the diamond chip gets the buy action.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Streams;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Ui.Bars;

/// <summary>Gold and diamonds, at the right end of the bar.</summary>
internal sealed class MoneyPanel : Node
{
    public MoneyPanel(bool isSmall, Action buy)
    {
        Fill();
        var gold = isSmall ? Add(new Chip(Mark.Gold, 212)).At(800, 22) : Add(new Chip(Mark.Gold, 264, 56)).At(720, 16);
        var diamonds = isSmall ? Add(new Chip(Mark.Diamond, 228, 44, buy)).At(1028, 22) : Add(new Chip(Mark.Diamond, 256, 56, buy)).At(1000, 16);
        var user = Player;
        user.Gold.Subscribe(amount => gold.Text = Shown(amount, Tables.DefineMaster.MaxGoldNum)).AddTo(this);
        // Both kinds are spent alike, so they show as one.
        user.PaidDiamond.CombineLatest(user.FreeDiamond, static (paid, free) => paid + free)
            .Subscribe(amount => diamonds.Text = Shown(amount, Tables.DefineMaster.MaxDiamondNum)).AddTo(this);
    }

    /// <summary>
    /// Limits what is shown, not what is owned: with a maximum of 999, an amount of 1200 reads 999
    /// and a negative one reads 0.
    /// </summary>
    internal static string Shown(int amount, int most) => Math.Clamp(amount, 0, most).ToString("N0");
}
