using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;

namespace Larn.Game.Events;

/// <summary>Before a live of the event itself: how many tokens to spend, for more points.</summary>
public sealed class TokenUseDialogPresenter : TokenDialogContent
{
    private TokenUseDialogPresenter(EventMaster master, EventMaster.StageDataDetail stage, int playerToken, Picture? token)
        : base(($"所持　{master.TokenName}数", playerToken), "ポイント", () => new Image { Picture = token }, [.. stage.PlayTokenData.Take(3).Select(use => (use.Rate / 10000, stage.TokensFor(use.Rate)))]) { }

    /// <summary>Delivers the place of the choice among the stage's, or ends without one.</summary>
    public static Observable<int> Show(EventMaster master, int liveId, int stageId, int playerToken, Picture? token)
    {
        var stage = master.LiveData.Single(live => live.LiveId == liveId).StageData.Single(stage => stage.StageId == stageId);
        return new TokenUseDialogPresenter(master, stage, playerToken, token).Ask("TokenUseDialog", $"消費{master.TokenName}数選択");
    }
}
