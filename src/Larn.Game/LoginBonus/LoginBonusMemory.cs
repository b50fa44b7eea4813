using Larn.Game.Data.Records;
using Larn.Protocol;
using MessagePack;

namespace Larn.Game.LoginBonus;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class LoginBonusMemory : FeatureMemory
{
    /// <summary>Game time of the last login bonus.</summary>
    [Key("SavedTime")]
    public DateTime LastBonus { get; set; }

    private static DateTime Now => JapanTime.At(Clock.Now);

    /// <summary>There is one to be had today, by Japan's calendar.</summary>
    public bool IsDue => Now.Date != LastBonus.Date;

    /// <summary>The day has changed since the player came into the game.</summary>
    public bool IsNewDay() => IsDue && LastBonus != default;

    /// <summary>Today's has been given.</summary>
    public void TakeNote()
    {
        LastBonus = Now;
        Memory.Save();
    }
}
