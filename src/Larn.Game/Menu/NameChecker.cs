using Larn.Game.Core;
using Larn.Platform.Views;

namespace Larn.Game.Menu;

/// <summary>Keeps the field to names that every player can read; it starts with the player's own.</summary>
public sealed class NameChecker
{
    private readonly TextField input;
    private readonly string before = Player.UserGameStructure.nickname;

    public NameChecker(TextField input)
    {
        this.input = input;
        input.Text = before;
        input.EditEnded += Check;
    }

    /// <summary>Tells the player when the name can't be used.</summary>
    public bool IsUsable()
    {
        if (StringChecker.IsExistSurrogateChar(input.Text)) return false;
        if (!string.IsNullOrWhiteSpace(input.Text)) return true;
        _ = Dialogs.Tell("MenuProfileEmptyNickname");
        return false;
    }

    private async void Check(string name)
    {
        if (!StringChecker.IsExistSurrogateChar(name)) return;
        await Dialogs.TellOnce("UnusableChar");
        input.Text = before;
    }
}
