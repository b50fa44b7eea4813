/*
 * Builds a screen of working widgets with sample values: a question, and beside it five tabbed
 * pages in one shared rectangle. The constructor makes the pages with the static builders and
 * gives them to the tab controller. Its Chosen event leads to ShowBars, which exchanges the
 * screen's own header for the game's global bars on the fourth tab. The buttons of the question
 * open further dialogs through GlobalMenuController, by way of Ask and Answer.
 */
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;
using R3;

namespace Larn.Game.Ui;

/// <summary>Every widget at work, to look at and to try.</summary>
public sealed class Gallery : Node
{
    /// <summary>
    /// Shared by the list's item count and the note in its rows, so the two agree.
    /// </summary>
    private const int Items = 10_000;

    /// <summary>
    /// Kept in a field because ShowBars switches it off and on after construction.
    /// </summary>
    private readonly Header header = new("ウィジェット");

    public Gallery()
    {
        Fill();
        // The order matters: the tabs below name these pages by index, and index 3 must stay the
        // bars page, since the Chosen handler compares with it.
        Node[] pages = [Controls(), Lists(), Cards(), Bars(), new GalleryBanners()];
        Content = [new DuskScene(), header, Question(), .. pages.Select(static page => page.At(608, 24, 648, 672))];
        // The handler is attached after the controller has been constructed, so a choice raised
        // inside its constructor would not reach ShowBars.
        Add(new GUITriggerClickTabController(("部品", pages[0]), ("リスト", pages[1]), ("カード", pages[2]), ("バー", pages[3]), ("バナー", pages[4]))).At(32, 578, 528, 48)
            .Chosen += page => ShowBars(page == 3);
    }

    /// <summary>
    /// The header and the global bars take turns. The bars are singletons that outlive a tab
    /// change, so leaving the page has to hide them explicitly.
    /// </summary>
    private void ShowBars(bool areShown)
    {
        header.Active = !areShown;
        if (areShown) GlobalNavigationPresenter.Instance.Show(true);
        else GlobalNavigationPresenter.Instance.Hide();
        if (areShown) TopUIPresenter.Instance.ShowUI(TopUIPresenter.ETopUIType.StatusUI);
        else TopUIPresenter.Instance.Hide();
    }

    /// <summary>
    /// A dialog frame placed straight into the screen, without GlobalMenuController, so it takes no
    /// part in the order of real dialogs. The well is 112 high to hold two rows of 56, at 56 and
    /// 112. The sample rows show 50 diamonds spent (3250 to 3200) for 90 LP (68 to 158).
    /// </summary>
    private static Node Question()
    {
        var content = new Node
        {
            Size = new(480, 208),
            Content =
            [
                new Label("ダイヤを使ってLPを回復しますか？", new TextStyle(24, Skin.Ink)) { Align = TextAlign.Centre }.At(0, 8, 480, 32),
                new Well().At(0, 56, 480, 112),
                new Painted(new RowLine()).At(24, 56, 432, 56),
                new ChangeRow("ダイヤ", Mark.Diamond, 3250, 3200).At(24, 56),
                new ChangeRow("LP", Mark.Lp, 68, 158).At(24, 112),
                new Label("上限をこえた分も、そのまま使えます。", new TextStyle(18, Skin.Mist, Bold: false)) { Align = TextAlign.Centre }.At(0, 180, 480, 28),
            ],
        };
        return new DialogFrame("LPの回復", content, new Button("いいえ", ButtonKind.Secondary) { Clicked = Ask }, new Button("はい") { Clicked = Answer }).At(32, 152);
    }

    private static void Ask()
    {
        // The texts are assigned after Create, because its constructor fills subtitle and body by
        // lookup and would otherwise decide them.
        var dialog = TextDialogBuilder.Create("", buttonSet: EButtonSet.YesNo);
        (dialog.TitleText, dialog.SubTitleText, dialog.BodyText) = ("確認", "ほんとうに？", "LPがないと、次のライブに出られません。");
        // Only the yes button has a subscriber here; it goes on to the same dialog as the yes
        // button of the question.
        dialog.CreateEvent = static view => view.OnClickYesAsObservable.Subscribe(static _ => Answer());
        GlobalMenuController.Instance.Add(dialog);
    }

    /// <summary>
    /// No ContentObject is given, so the content is created from the template registered under this
    /// id.
    /// </summary>
    private static void Answer() => GlobalMenuController.Instance.Add(RichDialogBuilder.Create(LpXpDetailContent.Id));

    private static Panel Controls()
    {
        var (volume, story) = (new Slider { Value = 0.65f }, Progress.Green(16));
        // Green is a factory method, and an object initializer can't follow a method call, so the
        // amount is set in a separate step.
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
        var list = new ItemListGroup(static () => new ListRow(Icon.Note, Skin.Violet)) { CellSize = new(0, ListRow.UsualHeight) }.At(32, 60, 552, 360);
        // Items count from zero, so the title adds one: item 0 is song 1 and the last, 9,999, is
        // song 10,000.
        list.Bind<ListRow>(static (row, item) => (row.Title, row.Note) = ($"{item + 1:N0}曲目", $"全{Items:N0}曲"));
        list.Show(Items);
        var pages = new PageControl();
        // The pager and the two round buttons share one PageControl; that is how the buttons turn
        // its pages.
        var pager = new ItemListGroup(static () => new GroupPage()) { IsHorizontal = true, Ends = ScrollEnds.Open, CellSize = new(584, 0), PageControl = pages }.At(32, 472, 584, 168);
        // Turns the item into an enum value by adding one, which relies on the groups being
        // numbered from 1 without gaps. Item 0 shows value 1, and the count below ends the row at
        // the last value.
        pager.Bind<GroupPage>(static (page, item) => page.Show((LarnDefines.EBelonging)(item + 1)));
        pager.Show(Enum.GetValues<LarnDefines.EBelonging>().Length);
        return new Panel
        {
            Content =
            [
                new Heading("長いリスト").At(32, 25),
                list,
                new ScrollBar(list).At(604, 60, 12, 360),
                new Heading("ページ").At(32, 437),
                pager,
                new RoundButton(Icon.Back) { Clicked = pages.GoToBackPage }.At(0, 524),
                new RoundButton(Icon.Next) { Clicked = pages.GoToNextPage }.At(584, 524),
            ],
        };
    }

    private static Panel Cards()
    {
        var panel = new Panel { Content = [new Heading("カード").At(32, 25), new Heading("しるし").At(32, 369), new Heading("ランク").At(32, 481)] };
        foreach (var rarity in Enum.GetValues<LarnDefines.ERarity>())
        {
            // Rarities are taken to start at 1, which makes i a zero-based position. It drives the
            // sample values as well: i = 3 has attribute 3 % 3 + 1 = 1 and level 80 - 27 = 53.
            var i = (int)rarity - 1;
            var tile = panel.Add(new CardTile { Rarity = rarity, Attribute = (LarnDefines.EAttribute)(i % 3 + 1), Foot = $"Lv.{80 - i * 9}", IsNew = i == 1 });
            // Four tiles to a row: i = 5 lands in column 1 of row 1.
            tile.At(46 + i % 4 * CardTile.Pitch, 64 + i / 4 * CardTile.Pitch);
            tile.IsSelected = i == 4;
        }
        // The range skips the attribute with the lowest value, while the groups are taken whole.
        // Tiles above use attributes from 1 on in the same way.
        Mark[] marks = [Mark.Gold, Mark.Diamond, Mark.Lp, .. Enum.GetValues<LarnDefines.EAttribute>()[1..].Select(Mark.Of), .. Enum.GetValues<LarnDefines.EBelonging>().Select(Mark.Of)];
        // Marks 44 wide at steps of 54 leave 10 between neighbours; a longer list grows to the
        // right, without a second row.
        for (var i = 0; i < marks.Length; i++) panel.Add(new Painted(marks[i]) { Size = new(44, 44) }).Around(54 + i * 54, 432);
        panel.Add(new ScoreBar { Amount = 0.8f }).At(32, 520, 584, 40);
        return panel;
    }

    private static Node Bars()
    {
        var bubble = new Bubble().At(64, 144, 240, 152);
        // The line breaks are set by hand to suit the bubble's width of 240.
        bubble.Say("千鞠", "おかえりなさい！\n次のライブの曲、\nいっしょに選ぼう？");
        var glass = new Glass().At(64, 344, 416, 80);
        glass.Add(new Label("SCORE", new TextStyle(20, Skin.Rgb(0xC9BEEA)))).At(24, 8, 100, 32);
        glass.Add(new Label($"{418_250:N0}", new TextStyle(36, Skin.White)) { Align = TextAlign.Right }).At(140, 4, 252, 36);
        glass.Add(new ScoreBar(isDark: true, medalSize: 30) { Amount = 0.6f }).At(24, 44, 368, 30);
        return new Node { Content = [bubble, glass] };
    }

    /// <summary>
    /// A page of the pager. Its children are made once, and Show exchanges just their looks and
    /// text, so one page can be given another group later.
    /// </summary>
    private sealed class GroupPage : Node
    {
        private readonly Painted face, mark;
        private readonly Label label;

        public GroupPage()
        {
            face = Add(new Painted());
            face.Fill(4, 4, 4, 4);
            // Shifted left while the label is shifted right by 30, so that mark and name stand
            // side by side.
            mark = Add(new Painted { Size = new(72, 72), X = -100 });
            label = Add(new Label("", Skin.OnPicture(36)) { Align = TextAlign.Centre, X = 30 });
        }

        public void Show(LarnDefines.EBelonging group) =>
            (face.Look, mark.Look, label.Text) = (new Plain(Skin.ColorOf(group), Skin.TileRadius), Mark.Of(group), group.ToString());
    }
}
