/*
 * Names the settings tabs, with Max last as their count, 3.
 */
namespace Larn.Game.Data.Records;

/// <summary>Limits of the settings.</summary>
public static class SettingLimits
{
    public enum ESettingTabs { Live, Sound, System, Max }

    public const int MaxFilterStrength = 10;
}
