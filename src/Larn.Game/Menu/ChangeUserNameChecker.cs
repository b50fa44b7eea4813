using Larn.Game.Core;
using Larn.Game.Data.Player;
using Larn.Game.Ui.Dialogs;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Menu;

/// <summary>Keeps the field to names that every player can read; it starts with the player's own.</summary>
public sealed class ChangeUserNameChecker
{
    private readonly TextField input;
    private readonly string before = LarnPlayData.Instance.UserData.UserGameStructure.nickname;

    public ChangeUserNameChecker(TextField input)
    {
        this.input = input;
        input.Text = before;
        input.EditEnded += Check;
    }

    /// <summary>Tells the player when the name can't be used.</summary>
    public bool CheckInputCorrectUserName()
    {
        if (StringChecker.IsExistSurrogateChar(input.Text)) return false;
        if (!string.IsNullOrWhiteSpace(input.Text)) return true;
        var notice = TextDialogBuilder.Create("MenuProfileEmptyNickname");
        notice.IsShowCloseButton = false;
        GlobalMenuController.Instance.Add(notice);
        return false;
    }

    private void Check(string name)
    {
        if (StringChecker.IsExistSurrogateChar(name)) StringChecker.ShowExixtUnusableCharDialog().Subscribe(_ => input.Text = before);
    }
}
