/*
 * Edits a text field through taps, keys and the stage's text input, and checks what it reports and
 * in which order. The constructor puts up a field that holds one letter and writes both of its
 * events to the log, which the tests then compare as a whole. A tap on the field has to come
 * first, as it makes the field the target of the input.
 */
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Platform.Tests.Views;

public sealed class TextFieldTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly TextField field;
    private readonly List<string> log = [];

    public TextFieldTests()
    {
        field = stage.Add(new TextField(new TextStyle(20, SKColors.Black), limit: 5) { Size = new(200, 40), Text = "あ" });
        field.Changed += text => log.Add($"changed {text}");
        field.EditEnded += text => log.Add($"ended {text}");
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheEditEndsBeforeTheTapThatEndsIt()
    {
        var button = stage.Add(new Node { Size = new(100, 40), Y = 100 });
        // Logs the focus at the moment of the press, which proves that the edit was already over
        // by then.
        button.On(TouchKind.Press, _ => log.Add($"press {field.IsFocused}"));
        stage.Tap(field);
        stage.Stage.TextInput.Insert("いう");
        stage.Tap(button);
        stage.Tap(button);
        Assert.Equal(["changed あいう", "ended あいう", "press False", "press False"], log);
    }

    [Theory]
    [InlineData("Return", "あいう")]
    [InlineData("Escape", "あ")]
    public void KeysEndTheEditWithOrWithoutIt(string key, string expected)
    {
        stage.Tap(field);
        stage.Stage.TextInput.Compose("いう");
        Press(key);
        // While a text is being composed the key belongs to the composition, so the field keeps
        // its focus. Only the second press, after the insertion, ends the edit.
        Assert.True(field.IsFocused);
        stage.Stage.TextInput.Insert("いう");
        Press(key);
        Assert.False(field.IsFocused);
        // Escape brings back the text from before the edit and tells so through EditEnded alone,
        // without another Changed.
        Assert.Equal(["changed あいう", $"ended {expected}"], log);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void ATapElsewhereKeepsWhatIsStillBeingComposed()
    {
        stage.Tap(field);
        stage.Stage.TextInput.Compose("いう");
        stage.Tap(stage.Add(new Node { Size = new(100, 40), Y = 100 }));
        Assert.Equal(["changed あいう", "ended あいう"], log);
    }

    [Fact]
    public void AHiddenFieldLetsGoOfTheKeys()
    {
        stage.Tap(field);
        field.Active = false;
        Assert.Null(stage.Stage.TextInput.Target);
        // Hiding drops the edit silently: not even EditEnded is raised.
        Assert.Empty(log);
    }

    private void Press(string key)
    {
        // Both halves of the key press are queued first; the frame then hands them on.
        stage.Stage.Keys.Push(key, true, 0);
        stage.Stage.Keys.Push(key, false, 0);
        stage.Frames(1);
    }
}
