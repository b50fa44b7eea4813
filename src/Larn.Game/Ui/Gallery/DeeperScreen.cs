using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Gallery;

/// <summary>Lies over the first screen; the way back and the lit entry of the navigation bar lead there again.</summary>
internal sealed class DeeperScreen : Screen
{
    public DeeperScreen()
    {
        var words = new Label("上の矢印か、下で光っているボタンで\n前の画面に戻ります。", Skin.Body) { Align = TextAlign.Centre };
        Content = [new Panel { Content = [words.Fill()] }.At(360, 232, 560, 176)];
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopUIPresenter.Instance.SetCurrentPlace("PickUpCard");
        TopUIPresenter.Instance.ShowUI(TopUIPresenter.ETopUIType.CurrentPlace);
    }
}
