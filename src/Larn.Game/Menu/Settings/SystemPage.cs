using Larn.Game.Data.Records;
using Larn.Game.Ui.Kit;

namespace Larn.Game.Menu.Settings;

/// <summary>What concerns the device.</summary>
internal sealed class SystemPage : SettingsPage
{
    public SystemPage()
    {
        var rotation = new Tabs(Enum.GetValues<EScreenRotation>().Select(static way => Texts[$"Rotation{way}"])) { Size = new(480, 48) };
        Add("SettingRotation", rotation,
            settings => rotation.Selected = (int)settings.ScreenRotationType,
            settings => settings.ScreenRotationType = (EScreenRotation)rotation.Selected);
        AddSwitch("SettingNotices", static settings => settings.IsEnablePushNotificationRecoveredLp,
            static (settings, isOn) => settings.IsEnablePushNotificationRecoveredLp = isOn);
    }

    protected override int Columns => 1;
}
