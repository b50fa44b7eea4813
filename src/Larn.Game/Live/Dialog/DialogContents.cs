/*
 * Turns a dialog kind into a title, a content node and answers for LiveDialogs to frame. Of picks
 * the texts and click kinds, Made builds the answers, and the other methods build the content for
 * one kind or wrap it with a note about the event. The diamond counts and the movie filter are set
 * from outside and read while content is built, so they must be set before the dialog opens.
 */
using Larn.Game.Data;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Live.Dialog;

/// <summary>What the dialogs of a live say and which answers they take.</summary>
public sealed class DialogContents(PlayContext context)
{
    private const float Width = 480;

    private int have, left;

    /// <summary>
    /// When set, the pause takes its movie title and offers filter arrows in place of difficulty,
    /// attribute and settings button.
    /// </summary>
    public MovieFilter? Filter { get; set; }

    /// <summary>In a pause.</summary>
    public required Action SettingsAsked { private get; init; }

    public sealed record Answer(string Text, EDialogClickKind Click, ButtonKind Kind = ButtonKind.Secondary);

    /// <summary>When the places of the event that the live was begun for are final.</summary>
    public long CountsUntil => Event?.SummedAt(Tables.DefineMaster) ?? long.MaxValue;

    /// <summary>
    /// Null when no event matches the id. CountsUntil is then long.MaxValue, and WithEvent adds no
    /// note.
    /// </summary>
    private EventMaster? Event => Tables.EventMaster.Search(context.EventParameter.EventId);

    /// <summary>
    /// Both numbers are held between 0 and the maximum, so a balance too small to pay shows 0 left,
    /// not a negative number. A dialog already open keeps its old numbers.
    /// </summary>
    public void SetDiamondNum(int haveDiamondNum, int leftDiamondNum) =>
        (have, left) = (Math.Clamp(haveDiamondNum, 0, Tables.DefineMaster.MaxDiamondNum), Math.Clamp(leftDiamondNum, 0, Tables.DefineMaster.MaxDiamondNum));

    /// <summary>
    /// Builds new nodes on each call, as LiveDialogs destroys the previous frame with its content.
    /// EDialogKind.None has no dialog and throws.
    /// </summary>
    public (string Title, Node Content, Answer[] Answers) Of(EDialogKind kind) => kind switch
    {
        EDialogKind.Pause => Made(
            Filter == null ? "LivePause" : "LivePauseMovie", WithEvent(Song()), EDialogClickKind.PauseContinue, EDialogClickKind.PauseRetire),
        EDialogKind.LiveRetire => Made("LiveRetire", Text("LiveRetire"), EDialogClickKind.LiveRetireContinue, EDialogClickKind.LiveRetireRetire),
        EDialogKind.LiveFailure => Made(
            "LiveFailure", WithEvent(Text(context.IsTrial ? "LiveFailureTrial" : "LiveFailure")),
            EDialogClickKind.LiveFailureContinue, EDialogClickKind.LiveFailureRetire),
        EDialogKind.Continue => Made("LiveContinue", Price(), EDialogClickKind.ContinueOk, EDialogClickKind.ContinueCancel),
        EDialogKind.Purchase => Made("LiveNoDiamonds", Text("LiveNoDiamonds"), EDialogClickKind.PurchaseOk, EDialogClickKind.PurchaseNo),
        EDialogKind.LoadingError => Made("LiveLoadingError", Text("LiveLoadingError"), EDialogClickKind.LoadingBackToTitle),
        EDialogKind.PlayingError => Made("LivePlayingError", Text("LivePlayingError"), EDialogClickKind.PlayingBackToTitle),
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>
    /// The texts of title and answers hang on the same id. The yes answer is the primary button and
    /// comes last; without a no it stands alone, as in the error dialogs.
    /// </summary>
    private static (string, Node, Answer[]) Made(string textId, Node content, EDialogClickKind yes, EDialogClickKind no = EDialogClickKind.None)
    {
        var first = new Answer(Texts.Of(textId, TextTable.Yes), yes, ButtonKind.Primary);
        return (Texts[textId], content, no == EDialogClickKind.None ? [first] : [new(Texts.Of(textId, TextTable.No), no), first]);
    }

    /// <summary>A question with a note below it.</summary>
    private Node Text(string textId)
    {
        // The same replacements serve both lines, so either text may name the price, the diamonds
        // held or what was paid to play.
        var words = new TextReplacer().Add("Price", Tables.DefineMaster.ContinueDiamondNum).Add("Have", $"{have:N0}")
            .Add("Paid", LivePrice.UnitOf(context.LiveMaster.Id, Event));
        return new Node
        {
            Size = new(Width, 104),
            Content =
            [
                Line(words.Replace(Texts.Of(textId, TextTable.SubTitle)), Skin.Heading with { Size = 24 }).At(0, 8, Width, 40),
                Line(words.Replace(Texts.Of(textId, TextTable.Body)), Skin.Small.In(Skin.Mist)).At(0, 60, Width, 28),
            ],
        };
    }

    /// <summary>Whoever goes on, or pays for it, knows that the live no longer counts for its event.</summary>
    private Node WithEvent(Node content)
    {
        // Decided once, while building. LiveDialogs sets an alarm for this moment and reopens a
        // pause or failure dialog, so that the note appears in one already open.
        if (Clock.Now < CountsUntil) return content;
        // Event can't be null here, as without one CountsUntil lies beyond any clock time and the
        // method has returned.
        var news = new TextReplacer().Add("Event", Event!.EventName).Replace(Texts.Of("EventLiveLate", TextTable.Body));
        // The note begins 16 below the content and is 64 high, hence the 80 added. A song of
        // height 104 becomes 184, with the note at 120.
        var height = content.Height;
        return new Node
        {
            Size = new(Width, height + 80),
            Content =
            [
                content.At(0, 0),
                new Label(news, Skin.Small.In(Skin.RoseInk)) { Align = TextAlign.Centre, Wraps = true }.At(0, height + 16, Width, 64),
            ],
        };
    }

    private Node Price() => new()
    {
        Size = new(Width, 128),
        Content =
        [
            Line(Texts.Of("LiveContinue", TextTable.SubTitle), Skin.Heading with { Size = 24 }).At(0, 8, Width, 40),
            new Well().At(0, 64, Width, 64),
            new ChangeRow(Texts["Diamond"], Mark.Diamond, have, left).At(24, 68),
        ],
    };

    private Node Song()
    {
        var music = context.MusicMaster;
        // The subtitle's line ends at 128, so the node is 136 high with one and 104 without.
        var content = new Node
        {
            Size = new(Width, music.MusicSubName == "" ? 104 : 136),
            Content =
            [
                Scrolling(music.MusicName, Skin.Title).At(0, 56, Width, 40),
                Scrolling(music.MusicSubName, Skin.Small.In(Skin.Mist)).At(0, 100, Width, 28),
            ],
        };
        // Returns early, as viewers of the movie have no notes to play and so no difficulty to
        // show.
        if (Filter != null)
        {
            AddFilter(content, Filter);
            return content;
        }
        var pill = new DifficultyPill(context.Difficulty.ToGame(), 32);
        // Centres mark and pill as one row: 44 is the mark's 36 and a gap of 8. A pill 100 wide
        // gives a start of 168 and puts the pill at 212.
        var start = (Width - pill.Width - 44) / 2;
        content.Add(new Painted(Mark.Of(context.LiveMaster.Attribute))).At(start, 8, 36, 36);
        content.Add(pill).At(start + 44, 10);
        content.Add(new RoundButton(Icon.Gear, radius: 24) { Clicked = SettingsAsked }).At(Width - 48, 0);
        return content;
    }

    private static void AddFilter(Node content, MovieFilter filter)
    {
        // Kept for Step to rewrite, since the dialog isn't rebuilt when the filter changes.
        var name = content.Add(Line(filter.Title, Skin.Small)).At(120, 4, 240, 44);
        content.Add(new RoundButton(Icon.Back, radius: 22) { Clicked = () => Step(-1) }).At(72, 4);
        content.Add(new RoundButton(Icon.Next, radius: 22) { Clicked = () => Step(1) }).At(364, 4);

        void Step(int steps)
        {
            // The filter must change first, as its title is read right after.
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
