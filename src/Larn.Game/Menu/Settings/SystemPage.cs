/*
 * Offers a single switch, bound to the push notification setting through the base class, in one
 * column across the page.
 */
namespace Larn.Game.Menu.Settings;

/// <summary>What concerns the device.</summary>
internal sealed class SystemPage : SettingsPage
{
    public SystemPage()
    {
        AddSwitch("SettingNotices", static settings => settings.IsEnablePushNotificationRecoveredLp,
            static (settings, isOn) => settings.IsEnablePushNotificationRecoveredLp = isOn);
    }

    protected override int Columns => 1;
}
