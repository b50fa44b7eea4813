/*
 * Writes the player's records from LarnPlayData to four files and reads them back. The load
 * methods only return what a file held; copying it into the shared objects is left to the caller,
 * as LarnPlayData.Load does. The suspended live can also be written in the background, so saving
 * or deleting it first waits for that write.
 */
using Larn.Platform;

namespace Larn.Game.Data.Player;

/// <summary>The file "Optional".</summary>
public sealed record OptionalData(SavingUserData SavingUserData, ConfigData ConfigData);

/// <summary>The player's files. Each holds one record and is written whole after every change.</summary>
public static class LarnSaveData
{
    /// <summary>
    /// The latest background write of the suspended live; completed from the start, so that the
    /// first wait returns at once.
    /// </summary>
    private static Task autosave = Task.CompletedTask;

    private static LarnPlayData Play => LarnPlayData.Instance;

    private static string NetworkDataPath => FileUtility.DocumentFolder + "Network";
    private static string OptionalDataPath => FileUtility.DocumentFolder + "Optional";
    private static string SuspendedDataPath => FileUtility.DocumentFolder + "Suspended";
    private static string ResourceVersionDataPath => FileUtility.DocumentFolder + "ResourceVersion";

    public static bool SaveNetworkData() => SaveData.Save(NetworkDataPath, Play.NetworkData, needCreateBackup: true);
    public static bool SaveOptionalData() => SaveData.Save(OptionalDataPath, new OptionalData(Play.UserData.SavingUserData, Play.ConfigData));
    public static bool SaveSuspendedData()
    {
        // Two writes to the same file must not overlap, and the older record must not land last.
        autosave.Wait();
        return SaveData.Save(SuspendedDataPath, Play.SuspendedData);
    }

    /// <summary>The record as it is now, written while the live goes on.</summary>
    public static void AutosaveSuspendedData()
    {
        // While a write is still running this call is skipped, not queued; a later autosave or
        // SaveSuspendedData brings the file up to date.
        if (autosave.IsCompleted) autosave = SaveData.SaveInBackground(SuspendedDataPath, Play.SuspendedData);
    }

    public static bool SaveResourceVersionData() => SaveData.Save(ResourceVersionDataPath, Play.ResourceVersionData);

    public static NetworkData? LoadNetworkData() => SaveData.Load<NetworkData>(NetworkDataPath, isExistBackup: true);
    public static OptionalData? LoadOptionalData() => SaveData.Load<OptionalData>(OptionalDataPath);
    public static SuspendedData? LoadSuspendedData() => SaveData.Load<SuspendedData>(SuspendedDataPath);
    public static ResourceVersionData? LoadResourceVersionData() => SaveData.Load<ResourceVersionData>(ResourceVersionDataPath);

    /// <summary>
    /// Looks at the main file only. After a load from the backup it is false, which makes
    /// NetworkData.Set write the main file again.
    /// </summary>
    public static bool ExistsNetworkSaveData() => File.Exists(NetworkDataPath);
    public static bool SuspendedDataExist() => File.Exists(SuspendedDataPath);

    public static void DeleteSuspendedData()
    {
        // A write still under way could otherwise put the file back after it was deleted.
        autosave.Wait();
        File.Delete(SuspendedDataPath);
        Play.SuspendedData.Clear();
    }

    /// <summary>Everything downloaded, masters included; the server hands it out again.</summary>
    public static void DeleteAllCache()
    {
        try
        {
            // EnumerateFiles doesn't go into subfolders, so the masters, which lie deeper inside
            // the contents folder, need their own entry.
            foreach (var folder in (string[])[FileUtility.ContentsFolder, FileUtility.MastersFolder])
                foreach (var file in Directory.EnumerateFiles(folder)) File.Delete(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Part of the cache stays: {error.Message}");
        }
    }
}
