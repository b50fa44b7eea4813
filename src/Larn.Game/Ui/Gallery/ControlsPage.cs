/*
 * Lays out one sample of the basic controls: buttons, tabs, toggles, a slider, input fields,
 * badges, a list row and progress bars. The constructor does it all with fixed positions and
 * sample values, and no handlers are attached here, so the controls show just their own behaviour.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Gallery;

internal sealed class ControlsPage : Panel
{
    public ControlsPage()
    {
        var (volume, story) = (new Slider { Value = 0.65f }, Progress.Green(16));
        // Set on its own, since the bar comes from a factory method and not from a constructor
        // with an initializer.
        story.Amount = 0.42f;
        // Positions are absolute within the panel. The list row covers 32 to 616 across and 532 to
        // 604 down; the progress bar and the small button after it lie inside that area, so the
        // three must be moved together.
        Content =
        [
            new Heading("ボタン").At(32, 25),
            new Button("決定").At(32, 60, 280, 64),
            new Button("キャンセル", ButtonKind.Secondary).At(336, 60, 280, 64),
            new Button("受け取り済み") { IsEnabled = false }.At(32, 140, 280, 64),
            new Button("小ボタン").At(336, 150, 132, 44),
            new Button("並べ替え", ButtonKind.Secondary).At(484, 150, 132, 44),
            new Heading("タブ・切りかえ").At(32, 225),
            new Tabs(["デイリー", "ウィークリー", "イベント", "達成済み"]).At(32, 260, 584, 48),
            new Label("振動", Skin.Strong with { Bold = false }).Around(32, 344),
            new Toggle(true).At(96, 324),
            new Toggle().At(188, 324),
            new Label("音量", Skin.Strong with { Bold = false }).Around(336, 344),
            volume.At(408, 326, 190, 36),
            new Heading("入力").At(32, 385),
            new Dropdown("レア度順", "レベル順", "総合力順", "入手順").At(32, 420, 280, 56),
            new Field("名前", limit: 10) { Text = "トワといっしょ" }.At(336, 420, 280, 56),
            new Heading("リスト・進みぐあい").At(32, 501),
            new Badge().Around(300, 512),
            new Badge("3").Around(348, 512),
            new ListRow(Icon.Mission, Skin.Sun, "ライブを3回クリア", "ごほうび ダイヤ50").At(32, 532, 584, 72),
            new Progress { Amount = 0.66f }.At(316, 560, 160, 16),
            new Button("受け取る").At(500, 546, 116, 44),
            new Label("ストーリー", Skin.Small).Around(32, 636),
            story.At(144, 628, 408, 16),
            new Label("42%", Skin.Strong.In(Skin.GoodInk)) { Align = TextAlign.Right }.At(552, 626, 64, 20),
        ];
    }
}
