using System.Numerics;

namespace Larn.Platform.Input;

/// <summary>What takes the player's typing, composed by the system's input method where there is one.</summary>
public interface ITextTarget
{
    void Insert(string text);

    /// <summary>Text that the input method still works on.</summary>
    void Compose(string text);
    void Press(string key, bool shift);

    /// <summary>Where the input method may put its list: place and size on the stage.</summary>
    (Vector2 Place, Vector2 Size) Caret { get; }
    void LoseFocus();
}

public sealed class TextInput
{
    public ITextTarget? Target { get; private set; }
    public Func<string> ReadClipboard { get; set; } = () => "";
    public Action<string> WriteClipboard { get; set; } = _ => { };

    public void Focus(ITextTarget? target)
    {
        if (Target == target) return;
        var former = Target;
        Target = target;
        former?.LoseFocus();
    }

    public void Insert(string text) => Target?.Insert(text);
    public void Compose(string text) => Target?.Compose(text);
}
