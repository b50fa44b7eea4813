/*
 * Joins a TextEdit, which holds text, caret and mark, to touches, the stage's text input and two
 * labels. Presses and drags come in through Touch and Place, typing through Insert, Compose and
 * Press; the changes they make end in Show, which sets the label and the measures that Draw and
 * Caret read. Whether the field has focus is asked of Stage.TextInput, not stored here. Changed is
 * raised in Apply alone, so setting Text from code stays silent.
 */
using System.Numerics;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using SkiaSharp;

namespace Larn.Platform.Views;

/// <summary>
/// A line that the player can write in. The edit ends on Enter, and when a finger comes down elsewhere, before that finger does anything.
/// </summary>
public sealed class TextField : Node, ITextTarget
{
    private const float BlinkSeconds = 0.53f;

    private readonly TextEdit edit;
    private readonly TextStyle style;
    private readonly Label label, hint;
    /// <summary>
    /// What the input method has not settled yet is shown at the caret but is no part of Text. The
    /// former text is kept from Focus for Escape.
    /// </summary>
    private string composed = "", former = "";
    /// <summary>
    /// Caret and mark are measured from the start of the text; shift is how far the text is slid
    /// left, so their place in the field is the difference.
    /// </summary>
    private float caretX, markX, shift;
    private double shownSince;

    /// <param name="accepts">Other characters can't be written.</param>
    public TextField(TextStyle style, int limit = 0, bool isInteger = false, Func<char, bool>? accepts = null)
    {
        this.style = style;
        edit = new TextEdit { Limit = limit, IsInteger = isInteger, Accepts = accepts ?? (static _ => true) };
        Clip = true;
        hint = Add(new Label("", style));
        hint.Fill();
        label = Add(new Label("", style) { AnchorMin = Anchors.BottomLeft, AnchorMax = Anchors.TopLeft, Pivot = Anchors.Left });
        On(TouchKind.Press, Touch).On(TouchKind.Drag, touch => Place(touch, selects: true));
    }

    public SKColor CaretColor { get; init; } = SKColors.Black;
    public SKColor SelectionColor { get; init; } = SKColors.LightGray;

    /// <summary>The tap that begins the edit selects the whole text, which is then written anew.</summary>
    public bool IsRewritten { get; set; }

    /// <summary>Shown while there is no text.</summary>
    public string Hint
    {
        get => hint.Text;
        set => hint.Text = value;
    }

    public TextStyle HintStyle
    {
        init => hint.Style = value;
    }

    public string Text
    {
        get => edit.Text;
        set
        {
            edit.Set(value);
            Show();
        }
    }

    public bool IsFocused => Stage.TextInput.Target == this;

    /// <summary>After each change by the player.</summary>
    public event Action<string>? Changed;
    public event Action<string>? EditEnded;
    public event Action<bool>? FocusChanged;

    // ---- focus

    public void Focus()
    {
        // A second run would add the press handler twice and overwrite the text that Escape brings
        // back.
        if (IsFocused) return;
        former = Text;
        Stage.Touches.AnyPress += LeaveFor;
        Stage.TextInput.Focus(this);
        FocusChanged?.Invoke(true);
        if (IsRewritten) edit.SelectAll();
        Show();
    }

    private void LeaveFor(Touch touch)
    {
        if (touch.Pressed != this) Stage.TextInput.Focus(null);
    }

    public void LoseFocus()
    {
        Stage.Touches.AnyPress -= LeaveFor;
        // Whoever taps elsewhere leaves what they see there, settled or not.
        if (composed != "" && ActiveInTree) Insert(composed);
        // Insert has emptied this already if it ran; a field no longer active in the tree drops
        // its unsettled text here and raises no EditEnded below.
        composed = "";
        Show();
        FocusChanged?.Invoke(false);
        if (ActiveInTree) EditEnded?.Invoke(Text);
    }

    protected override void OnDisabled()
    {
        if (IsFocused) Stage.TextInput.Focus(null);
    }

    private void Touch(Touch touch)
    {
        // Asked before Focus, which changes the answer. On the first press of a rewritten field,
        // Place is left out because it would undo the selection of the whole text.
        var isFirst = !IsFocused;
        Focus();
        if (!isFirst || !IsRewritten) Place(touch, selects: false);
    }

    private void Place(Touch touch, bool selects)
    {
        // Local places count from the pivot, so this makes it a distance from the left edge and
        // then from the start of the text.
        var x = FromWorld(touch.Position).X + Pivot.X * Width + shift;
        // A letter is passed a little before its right end: at size 20, one that ends at 50 is
        // passed from 44 on.
        var place = 0;
        while (place < Text.Length && Measure((place + 1)) <= x + style.Size * 0.3f) place++;
        // Steps back so that the caret never splits a surrogate pair.
        if (place > 0 && char.IsHighSurrogate(Text[place - 1])) place--;
        edit.MoveTo(place, selects);
        Show();
    }

    // ---- typing

    public void Insert(string text)
    {
        // Emptied first, or Show would draw the unsettled text beside the settled one.
        composed = "";
        Apply(() => edit.Insert(text));
    }

    public void Compose(string text)
    {
        composed = text;
        Show();
    }

    public void Press(string key, bool shift)
    {
        // The input method has the keys until its text is settled.
        if (composed != "") return;
        if (Stage.Keys.IsHeld("Ctrl")) Command(key);
        else switch (key)
        {
            case "Left": edit.Step(-1, shift); break;
            case "Right": edit.Step(1, shift); break;
            case "Home": edit.MoveTo(0, shift); break;
            case "End": edit.MoveTo(Text.Length, shift); break;
            case "Backspace": Apply(() => edit.Delete(-1)); break;
            case "Delete": Apply(() => edit.Delete(1)); break;
            case "Return" or "Keypad Enter" or "Tab": Stage.TextInput.Focus(null); break;
            case "Escape":
                // Put back before the focus goes, so that whoever hears of the end reads the
                // former text. This bypasses Apply and raises no Changed.
                edit.Set(former);
                Stage.TextInput.Focus(null);
                break;
        }
        Show();
    }

    private void Command(string key)
    {
        if (key == "A") edit.SelectAll();
        if (key is "C" or "X" && edit.Selected != "") Stage.TextInput.WriteClipboard(edit.Selected);
        // Follows the copy above, which needs the selection still in place.
        if (key == "X") Apply(() => edit.Insert(""));
        if (key == "V") Apply(() => edit.Insert(Stage.TextInput.ReadClipboard()));
    }

    private void Apply(Action change)
    {
        // Comparing the texts keeps Changed quiet when an edit had no effect, such as a refused
        // character. Show comes first, so handlers find the picture up to date.
        var before = Text;
        change();
        Show();
        if (Text != before) Changed?.Invoke(Text);
    }

    // ---- picture

    private void Show()
    {
        var text = Text.Insert(edit.Caret, composed);
        // Has to be set before the measuring below, because Measure reads the label and not Text.
        label.Text = text;
        hint.Active = text == "";
        caretX = Measure(edit.Caret + composed.Length);
        // While composing, the mark stands where the unsettled text begins, so that Draw can
        // underline from there to the caret.
        markX = composed == "" ? Measure(edit.Mark) : Measure(edit.Caret);
        // Starts the blinking over, so the caret is lit right after a change.
        shownSince = Stage.Time.Now;
        var room = Math.Max(0, Width - 4);
        // Slides no further than needed to keep the caret in view and leave no gap at the end.
        // With room 100, caret at 150 and text 180 long, the shift stays within 50 and 80.
        shift = Math.Clamp(shift, Math.Max(0, caretX - room), Math.Max(0, Math.Min(caretX, Measure(text.Length) - room)));
        if (!IsFocused) shift = 0;
        label.X = -shift;
    }

    private float Measure(int letters)
    {
        using var font = Stage.Fonts.Make(style.Size, style.Bold);
        return font.MeasureText(label.Text.AsSpan(0, Math.Min(letters, label.Text.Length)));
    }

    /// <summary>
    /// The pivot's share is taken off because ToWorld counts from the pivot, while caretX counts
    /// from the left edge.
    /// </summary>
    public (Vector2 Place, Vector2 Size) Caret =>
        (ToWorld(new Vector2(caretX - shift, (Height + style.Size) / 2) - Pivot * Size), new(2, style.Size * 1.3f));

    protected override void Draw(Painter painter)
    {
        if (!IsFocused) return;
        var (top, foot) = (Height / 2 - style.Size * 0.65f, Height / 2 + style.Size * 0.65f);
        var (from, to) = (Math.Min(caretX, markX) - shift, Math.Max(caretX, markX) - shift);
        if (composed != "") painter.Fill(new(from, foot - 2, to, foot), CaretColor);
        else if (to > from) painter.Fill(new(from, top, to, foot), SelectionColor);
        var isLit = (Stage.Time.Now - shownSince) % (2 * BlinkSeconds) < BlinkSeconds;
        if (isLit) painter.Fill(SKRect.Create(caretX - shift, top, 2, foot - top), CaretColor);
    }
}
