using Larn.Game.CardBox;
using Larn.Game.Data.Records;
using Larn.Game.Live;
using Larn.Game.MusicSelect;
using Larn.Game.Results;
using Larn.Game.Rhythm;
using Larn.Protocol.Ciphers;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;
using EDifficulty = Larn.Game.Rhythm.EDifficulty;

namespace Larn.Game.Tests.Data.Records;

public sealed class SaveTests : IDisposable
{
    private readonly PlayerFiles files = new();
    private readonly LarnPlayData play = LarnPlayData.Instance;

    public void Dispose()
    {
        play.AccountRecord.Clear();
        play.GameSettings.Clear();
        play.SuspendedLive.Clear();
        play.FileVersions.Clear();
        play.PlayerData.Set(new SavingUserData());
        files.Dispose();
    }

    [Fact]
    public void PreferencesAndSettingsComeBack()
    {
        var saving = play.PlayerData.SavingUserData;
        saving.UserName = "花子";
        saving.EstimatedLatencySec = 0.1f;
        saving.SavedTime = new(2024, 2, 29, 23, 59, 59);
        saving.NewUnitIds.Add(1L << 40);
        saving.CardSortDatas[EScreenType.Sell] = new() { FilterConfig = { EnableRarities = { ERarity.SsrP } } };
        saving.FocusNewIconInfo[3] = new() { [5] = true };
        saving.MusicSelectOpenNewLiveInfo.Add(new(7, MusicSelectTabType.Expert));
        saving.MasterVersion = [new("unit", "unit_3", 3, "abc")];
        play.GameSettings.NotesSpeed = 7.5f;
        play.FileVersions.UpdateVersion(new() { ResourceType = EResourceType.Card, SubId = 5, Version = 2 });
        Assert.True(Memory.Save() && LarnSaveData.SaveResourceVersionData());

        play.PlayerData.Set(new SavingUserData());
        play.GameSettings.Clear();
        play.FileVersions.Clear();
        play.Load();

        var loaded = play.PlayerData.SavingUserData;
        Assert.NotSame(saving, loaded);
        Assert.Equivalent(saving, loaded, strict: true);
        Assert.Equal(7.5f, play.GameSettings.NotesSpeed);
        Assert.Equal(2, play.FileVersions.Find(EResourceType.Card, 5)?.Version);
    }

    [Fact]
    public void AnInterruptedLiveComesBackWhole()
    {
        var live = new PlayContext(
            "chart", "pack", false, new LiveMaster { Id = 4 }, new MusicMaster { Id = 5 }, EDifficulty.Hard, 5000, 60000,
            [new UnitStructure { user_unit_id = 1L << 40 }], new OtherUserStructure { nickname = "友" }, false, new EventResultParameter { EventPoint = 9 })
        {
            GameState = EGameState.Playing, ElapsedGameTime = 12.25f, Score = 1234.5678m, Combo = 3, MaxCombo = 40,
            ActiveSkillDataDetailList = { new(1, 2, 3000) }, BadMilliSecList = { 17 },
        };
        live.JudgeCount[4] = 2;
        var play = new ResultRequestParameter(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, true, false, [1], [], [new(1, 2, 3)]);
        this.play.SuspendedLive.Set(new()
        {
            DataType = ESuspendedDataType.Result,
            PlayContext = live,
            FinishedLive = new(live.LiveMaster, live.MusicMaster, live.SupportMember, live.Difficulty, play, live.EventParameter),
        });
        Assert.True(OpenLive.Save());

        Assert.Equivalent(this.play.SuspendedLive, LarnSaveData.LoadSuspendedData(), strict: true);

        OpenLive.Delete();
        Assert.Null(LarnSaveData.LoadSuspendedData());
        Assert.Null(this.play.SuspendedLive.PlayContext);
    }

    public static TheoryData<string, Func<byte[], byte[]>> Damages => new()
    {
        { "empty", _ => [] },
        { "cut inside a block", file => file[..^5] },
        { "cut between blocks", file => file[..32] },
        { "without its last block", file => file[..^32] },
        { "one wrong bit", file => [.. file[..40], (byte)(file[40] ^ 1), .. file[41..]] },
        { "not enciphered", file => LocalCipherCore.Decrypt(file) },
        { "not ours", _ => [.. Enumerable.Repeat((byte)0x91, 4096)] },
        { "another file of ours", _ => File.ReadAllBytes(PlayerFiles.Path("ResourceVersion")) },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void ADamagedFileLeavesItsBackupOrNothing(string how, Func<byte[], byte[]> damage)
    {
        play.AccountRecord.UserToken = "a token that is long enough for more than one block of the cipher";
        Assert.True(Account.Save() && Memory.Save() && LarnSaveData.SaveResourceVersionData());
        foreach (var name in (string[])["Network", "Optional"])
            File.WriteAllBytes(PlayerFiles.Path(name), damage(File.ReadAllBytes(PlayerFiles.Path(name))));
        var damaged = File.ReadAllBytes(PlayerFiles.Path("Network"));

        play.AccountRecord.Clear();
        play.Load();

        Assert.True(play.AccountRecord.IsExistData, how);
        Assert.Null(LarnSaveData.LoadOptionalData());
        Assert.Equal(damaged, File.ReadAllBytes(PlayerFiles.Path("Network")));
    }

    [Fact]
    public void ALostAccountFileIsWrittenAgainFromItsBackup()
    {
        play.AccountRecord.UserId = 5;
        Account.Save();
        File.Delete(PlayerFiles.Path("Network"));
        play.Load();
        Assert.True(File.Exists(PlayerFiles.Path("Network")));
    }

    [Fact]
    public void AFullDiskIsReported()
    {
        Directory.CreateDirectory(PlayerFiles.Path("Suspended") + ".new");
        Assert.False(OpenLive.Save());
    }

    [Theory]
    [InlineData(10209, 100)]
    [InlineData(10300, 80)]
    public void SettingsOfOldClients(int version, int noteSize)
    {
        play.GameSettings.Set(new() { ConfigVersion = version, NoteSize = 80, IsAutoMode = true });
        Assert.Equal((noteSize, 10402, true), (play.GameSettings.NoteSize, play.GameSettings.ConfigVersion, play.GameSettings.IsAutoMode));
        play.GameSettings.ResetAllSettings();
        Assert.True(play.GameSettings.IsAutoMode);
    }
}
