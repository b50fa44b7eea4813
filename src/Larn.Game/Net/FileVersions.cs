/*
 * Keeps the resource entries of fetched files in a list, one for each pair of type and sub id as
 * long as changes go through Set. Changes reach the disk only when Save is called.
 */
using Larn.Game.Data.Records;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Net;

/// <summary>Which version of each downloaded file lies on this device, in the file "ResourceVersion".</summary>
public sealed class FileVersions
{
    private readonly SaveFile file = new("ResourceVersion", "ResourceVersionData");

    public List<ResourceMaster> CachedResourceVersions { get; set; } = [];

    public void Load()
    {
        // Without saved data the list stays as it is.
        if (file.Load<FileVersions>() is { } loaded) CachedResourceVersions = loaded.CachedResourceVersions;
    }

    public bool Save() => file.Save(this);

    public ResourceMaster? Find(EResourceType type, int subId) =>
        CachedResourceVersions.Find(entry => (entry.ResourceType, entry.SubId) == (type, subId));

    public void Set(ResourceMaster entry)
    {
        // Find takes the first match, so an older entry left in the list would hide the new one.
        Forget(entry);
        CachedResourceVersions.Add(entry);
    }

    public void Forget(ResourceMaster entry) =>
        CachedResourceVersions.RemoveAll(old => (old.ResourceType, old.SubId) == (entry.ResourceType, entry.SubId));
}
