using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;

namespace Larn.Game.Ui;

/// <summary>Every widget at work, to look at and to try.</summary>
public sealed class Gallery : Node
{
    private const int Items = 10_000;

    public Gallery()
    {
        Fill();
        Add(new DuskScene());
        Add(new Header("ウィジェット"));
        var pages = new[] { Controls(), Lists(), Cards() };
        foreach (var page in pages) Add(page).At(608, 24, 648, 672);
        Add(new GUITriggerClickTabController(("部品", pages[0]), ("リスト", pages[1]), ("カード", pages[2]))).At(32, 600, 544, 48);
    }

    private static Panel Controls()
    {
        var (volume, story) = (new Slider { Value = 0.65f }, Progress.Green(16));
        story.Amount = 0.42f;
        return new Panel
        {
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
            ],
        };
    }

    private static Panel Lists()
    {
        var list = new ItemListGroup(() => new ListRow(Icon.Note, Skin.Violet)) { CellSize = new(0, ListRow.UsualHeight) }.At(32, 60, 552, 360);
        list.Bind<ListRow>((row, item) => (row.Title, row.Note) = ($"{item + 1}曲目", $"全{Items}曲"));
        list.Show(Items);
        var pager = new ItemListGroup(() => new PageCard()) { IsHorizontal = true, Ends = ScrollEnds.Open, CellSize = new(584, 0), PageControl = new() }.At(32, 472, 584, 168);
        pager.Bind<PageCard>((card, item) => card.Show(item));
        pager.Show(5);
        return new Panel
        {
            Content =
            [
                new Heading("長いリスト").At(32, 25),
                list,
                new ScrollBar(list).At(604, 60, 12, 360),
                new Heading("ページ").At(32, 437),
                pager,
                new RoundButton(Icon.Back) { Clicked = pager.PageControl!.GoToBackPage }.At(4, 524),
                new RoundButton(Icon.Next) { Clicked = pager.PageControl.GoToNextPage }.At(580, 524),
            ],
        };
    }

    private static Panel Cards()
    {
        var panel = new Panel { Content = [new Heading("カード").At(32, 25), new Heading("しるし").At(32, 361)] };
        foreach (var rarity in Enum.GetValues<LarnDefines.ERarity>())
        {
            var i = (int)rarity - 1;
            var tile = panel.Add(new CardTile { Rarity = rarity, Attribute = (LarnDefines.EAttribute)(i % 3 + 1), Foot = $"Lv.{80 - i * 9}", IsNew = i == 1 });
            tile.At(40 + i % 4 * CardTile.Pitch, 60 + i / 4 * CardTile.Pitch);
            tile.IsSelected = i == 4;
        }
        var x = 56;
        foreach (var mark in (Mark[])[Mark.Gold, Mark.Diamond, Mark.Lp, .. Enum.GetValues<LarnDefines.EAttribute>()[1..].Select(Mark.Of), .. Enum.GetValues<LarnDefines.EBelonging>().Select(Mark.Of)])
            panel.Add(new Painted(mark) { Size = new(44, 44) }).Around(x += 50, 420);
        return panel;
    }

    private sealed class PageCard : Node
    {
        private readonly Painted face;
        private readonly Label label;

        public PageCard()
        {
            face = Add(new Painted());
            face.Fill(4, 4, 4, 4);
            label = Add(new Label("", Skin.OnPicture(36)) { Align = TextAlign.Centre });
        }

        public void Show(int page)
        {
            face.Look = new Plain(Skin.ColorOf((LarnDefines.EBelonging)(page + 1)), Skin.TileRadius);
            label.Text = $"{page + 1} / 5";
        }
    }
}
