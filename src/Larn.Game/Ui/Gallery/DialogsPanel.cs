/*
 * Offers a button for each kind of dialog. Kinds pairs a button's name with the function that
 * opens the dialog, and the constructor turns the table into a grid of two columns. Write, Line
 * and Pile make the plain text samples, while UseTokens has to load a picture first.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Live.Trial;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Masters;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>Opens a dialog of every kind.</summary>
internal sealed class DialogsPanel : Panel
{
    private const string LongText =
        "ライブの途中でゲームを閉じても、次に開いたときに同じところから続けられます。\n\n" +
        "通信できない場所では、結果を送れないことがあります。そのときは「再送信」を選んでください。送れるまで、記録は端末に残ります。\n\n" +
        "ほかの端末で遊ぶときは、先にメニューから引きつぎの手つづきをしてください。";

    private const string TokenName = "星の小びん";

    /// <summary>
    /// The functions run at the click, so texts and pictures are looked up then and not when this
    /// table is initialized. A new entry gets its button without further changes.
    /// </summary>
    private static readonly (string Name, Func<Task> Open)[] Kinds =
    [
        ("お知らせ", static () => Dialogs.Tell("EventNoOpen")),
        ("質問", static () => Dialogs.Ask("OutsideWarning")),
        ("小見出しつき", static () => Write("ライブ", "もう一度？", "同じ曲に、もう一度いどみます。", EButtonSet.YesNo)),
        ("見出しなし", static () => Write("", "", "右上の×で閉じます。", EButtonSet.None)),
        ("長い文", static () => Write("遊びかた", "", LongText, EButtonSet.No)),
        ("内容つき", static () => Dialogs.Show(new BillDialog(
            "ShopRecoveryLpUseDiamond", [new ChangeRow("LP", Mark.Lp, 68, 158), new ChangeRow(Texts["Diamond"], Mark.Diamond, 3250, 3200)]))),
        ("ステータス", static () => Dialogs.Show(new StatusDetails())),
        ("Webページ", static () => WebPage.Open(WebViewPathNews, Texts["News"])),
        ("ヘルプ", static async () => await Dialogs.Show(new HelpPages((await Pictures.GetHelp(EHelpPages.OutGameHome)).SpriteList))),
        ("トークンをためる", static () => new TokenGetDialog(20, TokenName, 61).Ask()),
        ("トークンをつかう", UseTokens),
        ("おためし", static () => new TrialDialog().Open()),
        ("順番に3つ", static () => Line("1つめ", "2つめ", "3つめ")),
        ("重なる", static () => Pile("下のダイアログ", "上のダイアログ")),
        ("いちばん手前", static () => Dialogs.Tell("ChangeInTheDate")),
    ];

    public DialogsPanel()
    {
        Add(new Heading("ダイアログ")).At(32, 25);
        for (var i = 0; i < Kinds.Length; i++)
            Add(new Button(Kinds[i].Name, ButtonKind.Secondary) { Clicked = Open(i) }).At(32 + i % 2 * 260, 64 + i / 2 * 50, 244, 44);
    }

    /// <summary>
    /// Takes the index as a parameter so that each button keeps its own; a lambda over the loop
    /// variable itself would see its final value. The task is discarded, so the click doesn't wait
    /// for the dialog.
    /// </summary>
    private static Action Open(int kind) => () => _ = Kinds[kind].Open();

    private static async Task UseTokens()
    {
        var token = await Pictures.GetOfEvent(EEventPicture.Token, 1);
        var stage = new EventMaster.StageDataDetail
        {
            BaseToken = 5, PlayTokenData = [new() { Rate = 10000 }, new() { Rate = 20000 }, new() { Rate = 30000 }],
        };
        await new TokenUseDialog(new() { TokenName = TokenName }, stage, 128, token.SpriteList[0]).Ask();
    }

    /// <summary>
    /// Sets the texts directly instead of naming a text id, and lets the player close the dialog
    /// even when it has no buttons.
    /// </summary>
    private static Task Write(
        string title, string subTitle, string body, EButtonSet buttons = EButtonSet.Yes, EPriority priority = EPriority.Immediately) =>
        Dialogs.Show(new TextContent("")
        {
            Title = title, SubTitle = subTitle, Body = body, Buttons = buttons, Priority = priority, CanClose = true,
        });

    /// <summary>
    /// WhenAll runs through the titles at once, so the dialogs are requested together and in order.
    /// Their priority Last makes them wait for one another.
    /// </summary>
    private static Task Line(params string[] titles) =>
        Task.WhenAll(titles.Select(static title => Write(title, "", "前のものが閉じると、次が開きます。", priority: EPriority.Last)));

    /// <summary>
    /// Differs from Line in the priority: First puts the later dialog over the earlier one.
    /// </summary>
    private static Task Pile(params string[] titles) =>
        Task.WhenAll(titles.Select(static title => Write(title, "", "上のものから答えます。", priority: EPriority.First)));
}
