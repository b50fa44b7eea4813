using MessagePack;

namespace Larn.Game.Data.Records;

/// <summary>Who plays here, for a title that has not asked the server yet.</summary>
[MessagePackObject(keyAsPropertyName: true)]
public sealed class ProfileMemory : FeatureMemory
{
    [Key("UserName")]
    public string Name { get; set; } = "";
}
