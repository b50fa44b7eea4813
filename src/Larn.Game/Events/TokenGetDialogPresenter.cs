using Larn.Game.Ui.Brushes;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Events;

/// <summary>Before any other live: how much LP to spend, for more tokens.</summary>
public sealed class TokenGetDialogPresenter : TokenDialogContent
{
    private TokenGetDialogPresenter(int lp, string tokenName, int playerLp)
        : base(("現在のLP", playerLp), $"獲得　{tokenName}", static () => new Painted(Mark.Lp), [(1, lp), (2, 2 * lp), (3, 3 * lp)]) { }

    /// <summary>Delivers 0 for the plain price, 1 for twice as much and so on, or ends without a choice.</summary>
    public static Observable<int> Show(int lp, string tokenName, int playerLp) => new TokenGetDialogPresenter(lp, tokenName, playerLp).Ask("TokenGetDialog");
}
