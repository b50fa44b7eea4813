using Larn.Game.Data.Records;
using MessagePack;

namespace Larn.Game.Ui.Dialog;

[MessagePackObject(keyAsPropertyName: true)]
public sealed class HelpMemory : FeatureMemory
{
    /// <summary>Help pages that have shown themselves once.</summary>
    [Key("TransFirstInfo")]
    public List<int> Seen { get; set; } = [];
}
