/*
 * Shows widgets meant to lie over a scene, a speech bubble and a glass plate with a score, and a
 * button that leads on.
 */
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Gallery;

/// <summary>What stands over a scene; the bars themselves belong to the whole game.</summary>
internal sealed class BarsPage : Node
{
    /// <summary>
    /// The page doesn't navigate itself: the button runs the given action, so the caller decides
    /// what opens.
    /// </summary>
    public BarsPage(Action goDeeper)
    {
        var bubble = new Bubble().At(64, 104, 240, 152);
        bubble.Say("千鞠", "おかえりなさい！\n次のライブの曲、\nいっしょに選ぼう？");
        var glass = new Glass().At(64, 288, 416, 80);
        glass.Add(new Label("SCORE", new TextStyle(20, Skin.Rgb(0xC9BEEA)))).At(24, 8, 100, 32);
        glass.Add(new Label($"{418_250:N0}", new TextStyle(36, Skin.White)) { Align = TextAlign.Right }).At(140, 4, 252, 36);
        glass.Add(new ScoreBar(isDark: true, medalSize: 30) { Amount = 0.6f }).At(24, 44, 368, 30);
        Content = [bubble, glass, new Button("次の画面へ") { Clicked = goDeeper }.At(64, 400, 240, 64)];
    }
}
