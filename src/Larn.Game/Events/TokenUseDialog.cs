using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Events;

/// <summary>Before a live of the event itself: how many tokens to spend, for more points.</summary>
public sealed class TokenUseDialog : TokenDialogContent
{
    public TokenUseDialog(EventMaster master, EventMaster.StageDataDetail stage, int playerToken, Picture? token) : base(
        "TokenUseDialog", (Texts.Filled("OwnTokens", ("Name", master.TokenName)), playerToken), Texts["Points"], () => new Image { Picture = token },
        [.. stage.PlayTokenData.Take(3).Select(use => (use.Rate / 10000, stage.TokensFor(use.Rate)))])
    {
        Title = Texts.Filled("TokenUseDialog", ("Name", master.TokenName));
    }
}
