using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Title;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class LoginBonusMemory : FeatureMemory
{
    /// <summary>Game time of the last login bonus.</summary>
    [Key("SavedTime")]
    public DateTime LastBonus { get; set; }

    /// <summary>A new day has begun in Japan since then.</summary>
    public bool IsNewDay() => LastBonus != default && Core.UnixTime.UnixTimeToDateTime(Clock.Now).Date != LastBonus.Date;
}
