using Larn.Game.Data;
using Larn.Game.Data.Player;
using Larn.Platform.Files;

namespace Larn.Game.Tests.Data.Player;

/// <summary>A data folder of the test's own, and a player of whom nothing is kept yet.</summary>
public sealed class PlayerFiles : IDisposable
{
    public PlayerFiles()
    {
        FileUtility.Data = new DataFolder(Directory.CreateTempSubdirectory("larn").FullName);
        LarnPlayData.Instance.UserData.Set(new SavingUserData());
    }

    public static string Path(string name) => FileUtility.DocumentFolder + name;

    public void Dispose() => Directory.Delete(FileUtility.Data.Root, true);
}
