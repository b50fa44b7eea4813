using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;

namespace Larn.Game.Live.Dialog;

/// <summary>What the dialogs of a live say and which answers they take.</summary>
public sealed class DialogContents(PlayContext context)
{
    private const float Width = 480;

    private int have, left;

    public MovieFilter? Filter { get; set; }

    public sealed record Answer(string Text, EDialogClickKind Click, ButtonKind Kind = ButtonKind.Secondary);

    public void SetDiamondNum(int haveDiamondNum, int leftDiamondNum) =>
        (have, left) = (Math.Clamp(haveDiamondNum, 0, LarnDefines.MaxDiamondNum), Math.Clamp(leftDiamondNum, 0, LarnDefines.MaxDiamondNum));

    public (string Title, Node Content, Answer[] Answers) Of(EDialogKind kind) => kind switch
    {
        EDialogKind.Pause => ("ポーズ", Song(),
        [
            new(context.LiveMode == ELiveMode.Mv ? "やめる" : "リタイア", EDialogClickKind.PauseRetire),
            new("つづける", EDialogClickKind.PauseContinue, ButtonKind.Primary),
        ]),
        EDialogKind.LiveRetire => ("リタイア", Text("ライブをやめますか？", "使ったLPはもどりません。"),
        [
            new("リタイアする", EDialogClickKind.LiveRetireRetire),
            new("もどる", EDialogClickKind.LiveRetireContinue, ButtonKind.Primary),
        ]),
        EDialogKind.LiveFailure => ("ライブ失敗", Text("HPがなくなりました", (context.IsTrial ? "" : $"ダイヤ{LarnDefines.ContinueDiamondNum}個で、") + "ここからつづけられます。"),
        [
            new("あきらめる", EDialogClickKind.LiveFailureRetire),
            new("つづける", EDialogClickKind.LiveFailureContinue, ButtonKind.Primary),
        ]),
        EDialogKind.Continue => ("コンティニュー", Price(),
        [
            new("いいえ", EDialogClickKind.ContinueCancel),
            new("はい", EDialogClickKind.ContinueOk, ButtonKind.Primary),
        ]),
        EDialogKind.Purchase => ("ダイヤがたりません", Text($"コンティニューにはダイヤが{LarnDefines.ContinueDiamondNum}個いります", $"持っているダイヤ　{have:N0}個"),
            [new("もどる", EDialogClickKind.PurchaseNo, ButtonKind.Primary)]),
        EDialogKind.LoadingError => ("エラー", Text("ライブを読みこめませんでした", "タイトルにもどって、もう一度ためしてください。"),
            [new("タイトルへ", EDialogClickKind.LoadingBackToTitle, ButtonKind.Primary)]),
        EDialogKind.PlayingError => ("エラー", Text("曲を再生できなくなりました", "タイトルから、ライブのつづきを始められます。"),
            [new("タイトルへ", EDialogClickKind.PlayingBackToTitle, ButtonKind.Primary)]),
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    private static Node Text(string question, string note) => new()
    {
        Size = new(Width, 104),
        Content =
        [
            Line(question, Skin.Heading with { Size = 24 }).At(0, 8, Width, 40),
            Line(note, Skin.Small.In(Skin.Mist)).At(0, 60, Width, 28),
        ],
    };

    private Node Price() => new()
    {
        Size = new(Width, 128),
        Content =
        [
            Line("ダイヤを使って、ここからつづけますか？", Skin.Heading with { Size = 24 }).At(0, 8, Width, 40),
            new Well().At(0, 64, Width, 64),
            new ChangeRow("ダイヤ", Mark.Diamond, have, left).At(24, 68),
        ],
    };

    private Node Song()
    {
        var music = context.MusicMaster;
        var content = new Node
        {
            Size = new(Width, music.MusicSubName == "" ? 104 : 136),
            Content = [Scrolling(music.MusicName, Skin.Title).At(0, 56, Width, 40), Scrolling(music.MusicSubName, Skin.Small.In(Skin.Mist)).At(0, 100, Width, 28)],
        };
        if (Filter != null)
        {
            AddFilter(content, Filter);
            return content;
        }
        var pill = new DifficultyPill(context.Difficulty.ToGame(), 32);
        var start = (Width - pill.Width - 44) / 2;
        content.Add(new Painted(Mark.Of(context.LiveMaster.Attribute))).At(start, 8, 36, 36);
        content.Add(pill).At(start + 44, 10);
        return content;
    }

    private static void AddFilter(Node content, MovieFilter filter)
    {
        var name = content.Add(Line(filter.Title, Skin.Small)).At(120, 4, 240, 44);
        content.Add(new RoundButton(Icon.Back, radius: 22) { Clicked = () => Step(-1) }).At(72, 4);
        content.Add(new RoundButton(Icon.Next, radius: 22) { Clicked = () => Step(1) }).At(364, 4);

        void Step(int steps)
        {
            filter.ShowFilter(steps);
            name.Text = filter.Title;
        }
    }

    private static TextScroller Scrolling(string text, TextStyle style)
    {
        var line = new TextScroller(style, isCentred: true);
        line.SetText(text);
        return line;
    }

    private static Label Line(string text, TextStyle style) => new(text, style) { Align = TextAlign.Centre };
}
