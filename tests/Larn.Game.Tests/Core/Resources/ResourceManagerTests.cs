using Larn.Game.Core.Resources;

namespace Larn.Game.Tests.Core.Resources;

public class ResourceManagerTests
{
    /// <summary>
    /// l loads, c loads in the scene's group, u lets go, n lets go of nothing, x ends the group, + and - are the good and the bad
    /// end of the loading. References of -1 mean that the resource is forgotten.
    /// </summary>
    [Theory]
    [InlineData("l+", 1, 1)]
    [InlineData("ll+", 2, 1)]
    [InlineData("ll+u", 1, 1)]
    [InlineData("ll+uu", -1, 1)]
    [InlineData("l+uuul+", 1, 2)]
    [InlineData("lu", 0, 1)]
    [InlineData("lu+", -1, 1)]
    [InlineData("luuul+", 1, 1)]
    [InlineData("ln+", 1, 1)]
    [InlineData("ccc+x", -1, 1)]
    [InlineData("l+x", 1, 1)]
    [InlineData("lc+xu", -1, 1)]
    [InlineData("lc+xl+u", -1, 2)]
    [InlineData("cx", 0, 1)]
    [InlineData("cxl+", 1, 1)]
    [InlineData("cxl+x", 1, 1)]
    [InlineData("l-", -1, 1)]
    [InlineData("ll-l+", 1, 2)]
    public void WhatIsHeldStays(string steps, int references, int loads)
    {
        // What waits for the loading goes on within its end.
        SynchronizationContext.SetSynchronizationContext(null);
        var manager = new TestManager();
        foreach (var step in steps) manager.Do(step);
        Assert.Equal((references, loads), (manager.LoadedResources.SingleOrDefault()?.ReferenceCount ?? -1, manager.Loads));
    }

    private sealed class TestManager : ResourceManager
    {
        private TaskCompletionSource<object> loading = new();

        public int Loads { get; private set; }

        public void Do(char step)
        {
            switch (step)
            {
                case 'l': _ = Load<string>("a", EResourceGroup.None, Start); break;
                case 'c': _ = Load<string>("a", EResourceGroup.Common, Start); break;
                case 'u': Unload("a"); break;
                case 'n': Unload((object?)null); break;
                case 'x': UnloadGroup(EResourceGroup.Common); break;
                case '+': loading.SetResult("asset"); break;
                case '-': loading.SetException(new IOException()); break;
            }
        }

        private Task<object> Start()
        {
            Loads++;
            return (loading = new()).Task;
        }
    }
}
