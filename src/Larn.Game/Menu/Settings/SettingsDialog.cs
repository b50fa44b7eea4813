using Larn.Game.Core.Audio;
using Larn.Game.Data.Records;
using Larn.Game.Live;
using Larn.Game.Live.Timing;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Protocol.Requests;
using static Larn.Game.Data.Records.SettingLimits;

namespace Larn.Game.Menu.Settings;

/// <summary>
/// All settings, a tab for each kind. They count once the player decides; until then the pages keep them. Measuring the timing and
/// the trial live lead away with them, and back into the dialog.
/// </summary>
internal sealed class SettingsDialog : DialogContent
{
    public const float PageWidth = 1072, PageHeight = 400;

    private readonly GameSettings former;
    private readonly Action<GameSettings>? comeBack;
    private readonly TabPages tabs;
    private readonly SoundPage sound = new();
    private readonly SettingsPage[] pages;
    private bool isAway;

    private SettingsDialog(GameSettings former, Action<GameSettings>? comeBack) : base("MenuOptionDialog")
    {
        (this.former, this.comeBack) = (former, comeBack);
        (CanClose, CanRefuse) = (false, true);
        pages = [comeBack == null ? new LivePage(null, null) : new LivePage(Measure, TryOut), sound, new SystemPage()];
        foreach (var page in pages) page.Read(LarnGame.Settings);
        tabs = new TabPages((Texts["SettingsLive"], pages[0]), (Texts["SettingsSound"], pages[1]), (Texts["SettingsSystem"], pages[2]));
        tabs.Chosen += _ => sound.Rest();
        Size = new(PageWidth, 64 + PageHeight + 88);
        Content =
        [
            tabs.At((PageWidth - 600) / 2, 0, 600, 48),
            .. pages.Select(static page => page.At(0, 64, PageWidth, PageHeight)),
            new Button(Texts["SettingsReset"], ButtonKind.Secondary) { Clicked = Reset, Sound = SoundManager.ESeTable.se_menu_button_cancel01 }
                .At(0, Height - 54, 176, 44),
            new Button(Texts["SettingsCancel"], ButtonKind.Secondary)
            {
                Clicked = () => Answer(EAnswer.No), Sound = SoundManager.ESeTable.se_menu_button_cancel01,
            }.At(PageWidth - 584, Height - 64, 280, 64),
            new Button(Texts["SettingsApply"]) { Clicked = () => Answer(EAnswer.Yes) }.At(PageWidth - 280, Height - 64, 280, 64),
        ];
    }

    /// <summary>True when there are other settings now than before.</summary>
    /// <param name="comeBack">
    /// Opens the place that the player is in once more, and there this dialog with the settings that it is given. Null where one
    /// can't leave.
    /// </param>
    /// <param name="former">What counted when the player first came, before leaving and coming back.</param>
    public static async Task<bool> Open(Action<GameSettings>? comeBack, GameSettings? former = null)
    {
        var dialog = new SettingsDialog(former ?? LarnGame.Settings.Copy(), comeBack);
        var answer = await Dialogs.Show(dialog);
        if (dialog.isAway) return false;
        if (answer != EAnswer.Yes) LarnGame.Settings.Set(dialog.former);
        LarnGame.Settings.ApplyVolumes();
        Memory.Save();
        // Notices may be wanted now, or not any more.
        Player.SetLocalPush();
        var isChanged = !SaveFile.Pack(LarnGame.Settings).AsSpan().SequenceEqual(SaveFile.Pack(dialog.former));
        if (isChanged) _ = Network.Send(new SetLiveSettingRequest());
        return isChanged;
    }

    protected internal override void OnAgreed() => Write();

    private void Write()
    {
        foreach (var page in pages) page.Write(LarnGame.Settings);
    }

    /// <summary>Only what the open tab shows.</summary>
    private void Reset()
    {
        var usual = new GameSettings();
        usual.ResetSettings((ESettingTabs)tabs.Selected);
        pages[tabs.Selected].Read(usual);
        sound.Rest();
    }

    private void Measure() => Leave(back => TimingAdjustScene.Open(back));

    private async void TryOut()
    {
        Write();
        if (await TestLive.Prepare() is { } live) Leave(back => LiveScene.Open(live, back));
    }

    private void Leave(Action<Action> open)
    {
        Write();
        isAway = true;
        _ = Dialogs.CloseAll();
        open(() => comeBack!(former));
    }
}
