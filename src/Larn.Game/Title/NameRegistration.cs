/*
 * Builds the form where a new player types a name and agrees to the terms. Field and toggle both
 * report to Refresh, which alone decides whether the start button works. A click then hands the
 * typed text to Registered, and what becomes of it is up to whoever opened the form.
 */
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Title;

/// <summary>Asks a new player's name and agreement to the terms.</summary>
public sealed class NameRegistration : DialogContent
{
    private readonly Field name = new(Texts["NameRegistName"], NicknameMaxLength);
    private readonly Toggle agreement = new();
    private readonly Button start;

    public NameRegistration() : base("NameRegistDialog")
    {
        Size = new(480, 272);
        start = new Button(Texts["NameRegistStart"]) { Clicked = Register };
        Content =
        [
            new Label(Texts.Of("NameRegistDialog", TextTable.Body), Skin.Body) { Align = TextAlign.Centre }.At(0, 0, 480, 32),
            name.At(60, 48, 360, 56),
            new Label(Texts.Filled("NameRegistLimit", ("Count", NicknameMaxLength)), Skin.Note) { Align = TextAlign.Centre }.At(0, 108, 480, 24),
            agreement.At(0, 148),
            new Label(Texts["NameRegistAgree"], Skin.Small).At(88, 148, 180, 40),
            new Button(Texts["NameRegistTerms"], ButtonKind.Secondary) { Clicked = ShowTerms }.At(336, 146, 144, 44),
            start.At(100, 208, 280, 64),
        ];
        // Filled in before the handlers are attached, so the Refresh at the end of the constructor
        // is what judges this first value.
        name.Text = Player.Name.Value;
        name.Input.Changed += _ => Refresh();
        agreement.OnSwitchAsObservable().Subscribe(_ => Refresh()).AddTo(this);
        Refresh();
    }

    /// <summary>Takes a name that can be sent.</summary>
    public required Action<string> Registered { private get; init; }

    private static void ShowTerms() => _ = WebPage.Open(WebViewPathLegal, Texts["LegalDialog"]);

    private void Register() => Registered(name.Text);

    /// <summary>
    /// Register checks nothing itself and relies on this: a name of three spaces keeps the button
    /// off even with the toggle on.
    /// </summary>
    private void Refresh() => start.IsEnabled = agreement.IsOn && !string.IsNullOrWhiteSpace(name.Text);

    protected internal override void OnShow() => name.Input.Focus();
}
