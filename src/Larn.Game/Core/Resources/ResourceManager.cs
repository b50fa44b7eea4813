namespace Larn.Game.Core.Resources;

/// <summary>
/// Loads everything once for all who ask for it, and forgets it when they have let go or its group ends. Whoever still shows
/// it then keeps it alive, so letting go too early never takes a picture off the screen.
/// </summary>
public class ResourceManager
{
    private readonly Dictionary<string, Resource> resources = [];

    public IReadOnlyCollection<Resource> LoadedResources => resources.Values;

    protected async Task<T> Load<T>(string name, EResourceGroup group, Func<Task<object>> load)
    {
        if (!resources.TryGetValue(name, out var resource)) resources[name] = resource = new(name, load());
        resource.ReferenceCount++;
        if (group != EResourceGroup.None) resource.Groups.Add(group);
        try { return (T)await resource.Loading; }
        finally { Sweep(resource); }
    }

    /// <summary>Lets go of something that was delivered, once.</summary>
    public void Unload(object? asset)
    {
        if (asset != null) Release(resources.Values.FirstOrDefault(resource => resource.Asset == asset));
    }

    public void UnloadGroup(EResourceGroup group)
    {
        foreach (var resource in resources.Values.Where(resource => resource.Groups.Remove(group)).ToList())
        {
            resource.ReferenceCount = 0;
            Sweep(resource);
        }
    }

    protected void Unload(string name) => Release(resources.GetValueOrDefault(name));

    private void Release(Resource? resource)
    {
        if (resource is not { ReferenceCount: > 0 }) return;
        resource.ReferenceCount--;
        Sweep(resource);
    }

    /// <summary>What is still loading stays for whoever asks again meanwhile; what failed may be tried again.</summary>
    private void Sweep(Resource resource)
    {
        var isWanted = resource.ReferenceCount > 0 ? !resource.Loading.IsFaulted : !resource.Loading.IsCompleted;
        if (!isWanted && resources.GetValueOrDefault(resource.Name) == resource) resources.Remove(resource.Name);
    }
}
