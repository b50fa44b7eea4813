/*
 * Lays out the form for a new player's name, with a toggle for the terms and a button to read
 * them. Register looks at the toggle first and then lets the checker judge the name. Only when
 * both pass does the name go out through OnClickedRegistButton; the form itself doesn't send it to
 * the server.
 */
using Larn.Game.Core;
using Larn.Game.Menu;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Asks a new player's name and agreement to the terms.</summary>
public sealed class UserNameRegistContent : RichDialogContent
{
    /// <summary>
    /// Keeps nothing for late subscribers, so subscribe before the button can be pressed. Each
    /// valid press emits the name again.
    /// </summary>
    private readonly Subject<string> registered = new();
    private readonly Field name = new("名前", NicknameMaxLength);
    private readonly Toggle agreement = new();
    private readonly ChangeUserNameChecker checker;

    public UserNameRegistContent()
    {
        Size = new(480, 272);
        Add(new Label(CoreEnvironment.SearchSystemText("NameRegistDialog", 1), Skin.Body) { Align = TextAlign.Centre }).At(0, 0, 480, 32);
        Add(name).At(60, 48, 360, 56);
        Add(new Label($"{NicknameMaxLength}文字まで。あとから変えられます。", Skin.Note) { Align = TextAlign.Centre }).At(0, 108, 480, 24);
        Add(agreement).At(0, 148);
        Add(new Label("利用規約に同意する", Skin.Small)).At(88, 148, 180, 40);
        Add(new Button("規約を読む", ButtonKind.Secondary) { Clicked = ShowTerms }).At(336, 146, 144, 44);
        Add(new Button("はじめる") { Clicked = Register }).At(100, 208, 280, 64);
        checker = new ChangeUserNameChecker(name.Input);
    }

    /// <summary>A name that can be sent.</summary>
    public Observable<string> OnClickedRegistButton => registered;

    private static void ShowTerms() => WebViewUtility.ShowPage(WebViewPathLegal, CoreEnvironment.SearchSystemText("LegalDialog", 0));

    private void Register()
    {
        // Without agreement the name isn't checked, so one press brings up just the notice about
        // the terms.
        if (!agreement.IsOn) OutGameDialogUtility.ShowYesOnlyDialog("NotAgreeTermsOfService");
        else if (checker.CheckInputCorrectUserName()) registered.OnNext(name.Text);
    }
}
