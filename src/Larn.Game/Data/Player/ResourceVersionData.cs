/*
 * Keeps a list of entries looked up by resource type and sub id, holding one per pair as long as
 * they come in through UpdateVersion.
 */
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Data.Player;

/// <summary>Which version of each downloaded file lies on this device.</summary>
public sealed class ResourceVersionData
{
    public List<ResourceMaster> CachedResourceVersions { get; set; } = [];

    public void Set(ResourceVersionData? loaded)
    {
        // Shares the loaded record's list instead of copying it, so later changes here show there
        // too; null keeps the current list.
        if (loaded != null) CachedResourceVersions = loaded.CachedResourceVersions;
    }

    public void Clear() => CachedResourceVersions.Clear();

    public ResourceMaster? Find(EResourceType type, int subId) =>
        CachedResourceVersions.Find(entry => (entry.ResourceType, entry.SubId) == (type, subId));

    public void UpdateVersion(ResourceMaster entry)
    {
        // Find returns the first match, so an older entry left in would hide the new one.
        RemoveVersion(entry.ResourceType, entry.SubId);
        CachedResourceVersions.Add(entry);
    }

    public void RemoveVersion(EResourceType type, int subId) =>
        CachedResourceVersions.RemoveAll(entry => (entry.ResourceType, entry.SubId) == (type, subId));
}
