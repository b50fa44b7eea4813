using Larn.Game.Data;
using Larn.Game.Data.Records;
using Larn.Platform.Files;

namespace Larn.Game.Tests.Data.Records;

/// <summary>A data folder of the test's own, and a player of whom nothing is kept yet.</summary>
public sealed class PlayerFiles : IDisposable
{
    public PlayerFiles()
    {
        FileUtility.Data = new DataFolder(Directory.CreateTempSubdirectory("larn").FullName);
        Player.Set(new SavingUserData());
    }

    public static string Path(string name) => FileUtility.DocumentFolder + name;

    public void Dispose() => Directory.Delete(FileUtility.Data.Root, true);
}
