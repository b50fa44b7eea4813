using Larn.Game.Ui.Brushes;
using Larn.Platform.Views;

namespace Larn.Game.Events;

/// <summary>Before any other live: how much LP to spend, for more tokens. Answers 0 for the plain price, 1 for twice as much and so on.</summary>
public sealed class TokenGetDialog(int lp, string tokenName, int playerLp) : TokenDialogContent(
    "TokenGetDialog", (Texts["OwnLp"], playerLp), Texts.Filled("Gain", ("Name", tokenName)),
    static () => new Painted(Mark.Lp), [(1, lp), (2, 2 * lp), (3, 3 * lp)]);
