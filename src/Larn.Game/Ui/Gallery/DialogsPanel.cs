using Larn.Game.Core.Resources;
using Larn.Game.Events;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Protocol.Masters;
using R3;
using static Larn.Game.Ui.Dialogs.GlobalMenuController;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Gallery;

/// <summary>Opens a dialog of every kind.</summary>
internal sealed class DialogsPanel : Panel
{
    private const string LongText = "ライブの途中でゲームを閉じても、次に開いたときに同じところから続けられます。\n\n通信できない場所では、結果を送れないことがあります。そのときは「再送信」を選んでください。送れるまで、記録は端末に残ります。\n\nほかの端末で遊ぶときは、先にメニューから引きつぎの手つづきをしてください。";

    private const string TokenName = "星の小びん";

    private static readonly (string Name, Action Open)[] Kinds =
    [
        ("お知らせ", static () => Tell("EventNoOpen")),
        ("質問", static () => BrowseUtility.ShowCheckBrowserDialog(static () => { })),
        ("小見出しつき", static () => Write("ライブ", "もう一度？", "同じ曲に、もう一度いどみます。", EButtonSet.YesNo)),
        ("見出しなし", static () => Write("", "", "右上の×で閉じます。", EButtonSet.None)),
        ("長い文", static () => Write("遊びかた", "", LongText, EButtonSet.No)),
        ("内容つき", static () => Show(new RecoveryContent())),
        ("ステータス", static () => GlobalMenuController.Instance.Add(RichDialogBuilder.Create(LpXpDetailContent.Id))),
        ("Webページ", static () => WebViewUtility.ShowPage(WebViewPathNews, "お知らせ")),
        ("ヘルプ", static () => LarnResourceManager.Instance.LoadHowToPlayAssetBundle(eHowToPlayAssetBundle.OutGameHome, eResGroup.Common).Subscribe(static pages => HowToPlayDialogPresenter.Show(pages))),
        ("トークンをためる", static () => TokenGetDialogPresenter.Show(20, TokenName, 61).Subscribe()),
        ("トークンをつかう", static () => LarnResourceManager.Instance.LoadEventAssetBundle(eEventAssetBundle.Token, 1, eResGroup.Common).Subscribe(UseTokens)),
        ("順番に3つ", static () => Line("1つめ", "2つめ", "3つめ")),
        ("重なる", static () => Pile("下のダイアログ", "上のダイアログ")),
        ("いちばん手前", static () => OutGameDialogUtility.ShowChangedDateDialog()),
    ];

    public DialogsPanel()
    {
        Add(new Heading("ダイアログ")).At(32, 25);
        for (var i = 0; i < Kinds.Length; i++)
            Add(new Button(Kinds[i].Name, ButtonKind.Secondary) { Clicked = Kinds[i].Open }).At(32 + i % 2 * 260, 64 + i / 2 * 56, 244, 44);
    }

    private static void UseTokens(Atlas token)
    {
        var stage = new EventMaster.StageDataDetail { BaseToken = 5, PlayTokenData = [new() { Rate = 10000 }, new() { Rate = 20000 }, new() { Rate = 30000 }] };
        TokenUseDialogPresenter.Show(new() { TokenName = TokenName, LiveData = [new() { StageData = [stage] }] }, 0, 0, 128, token.SpriteList[0]).Subscribe();
    }

    private static void Tell(string id)
    {
        var dialog = TextDialogBuilder.Create(id);
        dialog.IsShowCloseButton = false;
        GlobalMenuController.Instance.Add(dialog);
    }

    private static void Write(string title, string subTitle, string body, EButtonSet buttons = EButtonSet.Yes, EPriority priority = EPriority.Immediately)
    {
        var dialog = TextDialogBuilder.Create("", priority, buttons);
        (dialog.TitleText, dialog.SubTitleText, dialog.BodyText) = (title, subTitle, body);
        GlobalMenuController.Instance.Add(dialog);
    }

    private static void Line(params string[] titles)
    {
        foreach (var title in titles) Write(title, "", "前のものが閉じると、次が開きます。", priority: EPriority.Last);
    }

    private static void Pile(params string[] titles)
    {
        foreach (var title in titles) Write(title, "", "上のものから答えます。", priority: EPriority.First);
    }

    private static void Show(RecoveryContent content)
    {
        var dialog = RichDialogBuilder.Create("", buttonSet: EButtonSet.YesNo);
        (dialog.TitleText, dialog.ContentObject, dialog.IsShowCloseButton) = ("LPの回復", content, false);
        GlobalMenuController.Instance.Add(dialog);
    }
}
