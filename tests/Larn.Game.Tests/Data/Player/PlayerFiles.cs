using Larn.Game.Data;
using Larn.Platform.Files;

namespace Larn.Game.Tests.Data.Player;

/// <summary>A data folder of the test's own.</summary>
public sealed class PlayerFiles : IDisposable
{
    public PlayerFiles() => FileUtility.Data = new DataFolder(Directory.CreateTempSubdirectory("larn").FullName);

    public static string Path(string name) => FileUtility.DocumentFolder + name;

    public void Dispose() => Directory.Delete(FileUtility.Data.Root, true);
}
