/*
 * Tests that what the game keeps on disk survives a restart, and what is left when a file is old,
 * damaged or gone. Memory, Settings, Account and OpenLive are shared state: a test changes them,
 * saves, and calls game.Begin, after which values must come from the files. Other tests write or
 * spoil the files themselves before Begin. The account lies in Network, with a backup in
 * Network.bck; memories and settings lie together in Optional, and an interrupted live in
 * Suspended.
 */
using Larn.Game.CardBox;
using Larn.Game.Data.Records;
using Larn.Game.Live;
using Larn.Game.Live.Timing;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Lanes;
using Larn.Game.Ui.Dialog;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using MessagePack;
using static Larn.Protocol.Definitions.LarnDefines;
using EDifficulty = Larn.Game.Rhythm.EDifficulty;

namespace Larn.Game.Tests.Data.Records;

public sealed class SaveTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void MemoriesAndSettingsComeBack()
    {
        Memory.Of<ProfileMemory>().Name = "花子";
        Memory.Of<HelpMemory>().Seen.Add(3);
        Memory.Of<CardBoxMemory>().Lists[EScreenType.Sell] = new() { FilterConfig = { EnableRarities = { ERarity.SsrP } } };
        var songs = Memory.Of<MusicSelectMemory>();
        songs.NewFocusMovies[3] = new() { [5] = true };
        songs.NewLives.Add(new(7, SongTab.Expert));
        Settings.NotesSpeed = 7.5f;
        // This writes the settings as well, so NotesSpeed needs no save of its own.
        Assert.True(Memory.Save());

        game.Begin();
        // Saved again before anybody has asked for the others.
        Assert.Equal("花子", Memory.Of<ProfileMemory>().Name);
        // A save that wrote only the memories in use would lose the help, card box and song
        // memories here, and the comparisons below would fail.
        Assert.True(Memory.Save());
        game.Begin();

        // Makes sure that Begin led to a new object; otherwise the next line would compare songs
        // with itself.
        Assert.NotSame(songs, Memory.Of<MusicSelectMemory>());
        Assert.Equivalent(songs, Memory.Of<MusicSelectMemory>(), strict: true);
        Assert.Equal([3], Memory.Of<HelpMemory>().Seen);
        Assert.Equal([ERarity.SsrP], Memory.Of<CardBoxMemory>().Lists[EScreenType.Sell].FilterConfig.EnableRarities);
        Assert.Equal(7.5f, Settings.NotesSpeed);
    }

    /// <summary>The names under which earlier versions of the game wrote them.</summary>
    [Fact]
    public void FilesOfEarlierVersionsAreRead()
    {
        // One flat object holds values that now belong to several memories: UserName to
        // ProfileMemory, TransFirstInfo to HelpMemory and LpConfigMag to MusicSelectMemory. These
        // key names must go on being understood, or existing saves lose their values.
        var old = new
        {
            SavingUserData = new { UserName = "花子", TransFirstInfo = new[] { 5 }, LpConfigMag = 3 },
            ConfigData = new { NotesSpeed = 7.5f, ConfigVersion = 10402 },
        };
        new SaveFile("Optional", "OptionalData").Save(old);
        var play = new { Score = 12m, RhythmGameOption = new { NoteSpeed = 4f } };
        // The play is stored as RhythmGameDataContext and its options as RhythmGameOption, and
        // they have to turn up as Play and Options.
        new SaveFile("Suspended", "SuspendedData").Save(new { DataType = 1, RhythmGameDataContext = play });
        game.Begin();
        Assert.Equal(("花子", 5, 3), (Memory.Of<ProfileMemory>().Name, Memory.Of<HelpMemory>().Seen.Single(), Memory.Of<MusicSelectMemory>().LpFactor));
        Assert.Equal(7.5f, Settings.NotesSpeed);
        Assert.True(OpenLive.Load());
        Assert.Equal((12m, 4f), (OpenLive.Play!.Score, OpenLive.Play.Options.NoteSpeed));
    }

    [Fact]
    public void AnotherPlayerBeginsAnew()
    {
        Memory.Of<HelpMemory>().Seen.Add(3);
        Memory.Of<MusicSelectMemory>().LpFactor = 3;
        Memory.Of<MusicSelectMemory>().LastPicks[ELiveCategory.Main] = 7;
        Memory.Save();
        // A single memory can hold both sorts of value: LastPicks goes with the player, while
        // LpFactor stays at 3. MusicSelectMemory can therefore not be thrown away whole.
        Memory.ForgetPlayer();
        Memory.Save();
        game.Begin();
        Assert.Empty(Memory.Of<HelpMemory>().Seen);
        Assert.Equal((3, 0), (Memory.Of<MusicSelectMemory>().LpFactor, Memory.Of<MusicSelectMemory>().LastPicks.Count));
    }

    [Fact]
    public void WhatBelongsToTheDeviceStaysThoughNobodyHasAskedForIt()
    {
        Memory.Of<LatencyMemory>().Seconds = 0.1f;
        Memory.Save();
        game.Begin();
        // Nobody has asked for LatencyMemory since Begin, so its value exists only as stored data.
        // Forgetting the player must still keep it, or the save that follows would write the file
        // without it.
        Memory.ForgetPlayer();
        Memory.Save();
        game.Begin();
        Assert.Equal(0.1f, Memory.Of<LatencyMemory>().Seconds);
    }

    /// <summary>
    /// Each entry spoils one value and leaves the name readable. Text in place of a number cannot
    /// be converted; 99 and 0.389 are proper numbers, but are expected to come back as the defaults
    /// Easy and 0.
    /// </summary>
    public static TheoryData<object> UnreadableMemories => new()
    {
        new { UserName = "花子", LpConfigMag = "three" },
        new { UserName = "花子", MusicSelectDifficulty = 99 },
        new { UserName = "花子", EstimatedLatencySec = 0.389f },
    };

    [Theory]
    [MemberData(nameof(UnreadableMemories))]
    public void AMemoryThatCannotBeReadBeginsAnewAlone(object memories)
    {
        // The settings are spoiled too, so NotesSpeed must fall back to 5 while the name from the
        // same file is still read.
        new SaveFile("Optional", "OptionalData").Save(new { SavingUserData = memories, ConfigData = new { NotesSpeed = "fast" } });
        game.Begin();
        Assert.Equal((0, SongTab.Easy, 0f), (Memory.Of<MusicSelectMemory>().LpFactor, Memory.Of<MusicSelectMemory>().Difficulty, Memory.Of<LatencyMemory>().Seconds));
        Assert.Equal(("花子", 5f), (Memory.Of<ProfileMemory>().Name, Settings.NotesSpeed));
    }

    [Fact]
    public void TwoMemoriesOfOneNameAreRefused()
    {
        // All memories share one set of keys in the file, so two values under KeyHits would
        // overwrite each other. The clash is refused as soon as the kinds are gathered, with the
        // key in the message.
        var clash = Assert.Throws<InvalidOperationException>(() => PlayerMemory.KindsOf([typeof(KeyMemory), typeof(OtherKeys)]));
        Assert.Contains(nameof(KeyMemory.KeyHits), clash.Message, StringComparison.Ordinal);
    }

    private sealed class OtherKeys : FeatureMemory
    {
        /// <summary>
        /// The stored name comes from this attribute, so the clash arises although the property is
        /// called Pressed.
        /// </summary>
        [Key("KeyHits")]
        public int Pressed { get; set; }
    }

    [Fact]
    public void AnInterruptedLiveComesBackWhole()
    {
        // The values here would show a loss on the way: the card id 1L << 40 does not fit an int,
        // and the score has four decimals.
        var live = new PlayContext(
            "chart", "pack", false, new LiveMaster { Id = 4 }, new MusicMaster { Id = 5 }, EDifficulty.Hard, 5000, 60000,
            [new UnitStructure { user_unit_id = 1L << 40 }], new OtherUserStructure { nickname = "友" }, false,
            new EventResultParameter { EventPoint = 9 })
        {
            GameState = EGameState.Playing,
            ElapsedGameTime = 12.25f,
            Score = 1234.5678m,
            Combo = 3,
            MaxCombo = 40,
            ActiveSkillDataDetailList = { new(1, 2, 3000) },
            BadMilliSecList = { 17 },
        };
        live.JudgeCount[4] = 2;
        var result = new ResultRequestParameter(0, 1, 2, 3, 4, 5, 6, 7, 8, 9, true, false, [1], [], [new(1, 2, 3)]);
        var saved = new SuspendedLive
        {
            DataType = ESuspendedDataType.Result,
            Play = live,
            Result = new(live.LiveMaster, live.MusicMaster, live.SupportMember, live.Difficulty, result, live.EventParameter),
        };
        OpenLive.Set(saved);
        Assert.True(OpenLive.Save());
        // Emptied so that whatever is compared below can only have come from the file.
        OpenLive.Clear();

        Assert.True(OpenLive.Load());
        Assert.NotSame(live, OpenLive.Play);
        // The strict comparison goes down into nested members, so a value that is not written to
        // the file shows up here.
        Assert.Equivalent(saved, OpenLive, strict: true);

        OpenLive.Delete();
        Assert.False(OpenLive.Load());
        Assert.Null(OpenLive.Play);
    }

    /// <summary>
    /// Each entry turns the bytes of a good file into damaged ones; they are functions because the
    /// files do not exist yet when this list is made. Some change the length, by cutting 5 or 32
    /// bytes from the end, keeping the first 32 or dropping the first 28. One flips a single bit
    /// and leaves the length alone, and the last puts in the well-formed file of another kind,
    /// which must be refused as well.
    /// </summary>
    public static TheoryData<string, Func<byte[], byte[]>> Damages => new()
    {
        { "empty", _ => [] },
        { "cut inside a block", file => file[..^5] },
        { "cut between blocks", file => file[..32] },
        { "without its last block", file => file[..^32] },
        { "one wrong bit", file => [.. file[..40], (byte)(file[40] ^ 1), .. file[41..]] },
        { "without its seal", file => file[28..] },
        { "not ours", _ => [.. Enumerable.Repeat((byte)0x91, 4096)] },
        { "another file of ours", _ => File.ReadAllBytes(TestGame.FileOf("Suspended")) },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void ADamagedFileLeavesItsBackupOrNothing(string how, Func<byte[], byte[]> damage)
    {
        // The file has to be longer than 41 bytes, since one of the damages changes the byte at
        // index 40.
        Account.UserToken = "a token that is long enough for more than one block of the cipher";
        Settings.NotesSpeed = 7.5f;
        // OpenLive is saved too because one of the damages reads its file.
        Assert.True(Account.Save() && Memory.Save() && OpenLive.Save());
        // Only the main files are damaged; Network.bck stays good.
        foreach (var name in (string[])["Network", "Optional"])
            File.WriteAllBytes(TestGame.FileOf(name), damage(File.ReadAllBytes(TestGame.FileOf(name))));
        var damaged = File.ReadAllBytes(TestGame.FileOf("Network"));

        game.Begin();
        Assert.True(Account.IsExistData, how);
        // The account came back from its backup, but the settings have none here and return to
        // their default of 5.
        Assert.Equal(5, Settings.NotesSpeed);
        // Reading the backup must not write over a damaged main file. A main file that is missing
        // altogether is written again, as another test here shows.
        Assert.Equal(damaged, File.ReadAllBytes(TestGame.FileOf("Network")));
    }

    [Fact]
    public void AnAccountThatCannotBeReadIsKeptBesideTheNextOne()
    {
        // With the backup unreadable as well there is no account to use. IsDamaged tells this case
        // from a device that never had one.
        foreach (var name in (string[])["Network", "Network.bck"]) File.WriteAllBytes(TestGame.FileOf(name), [1, 2, 3]);
        game.Begin();
        Assert.Equal((false, true), (Account.IsExistData, Account.IsDamaged));
        Assert.True(Account.Save());
        // The save must first put the unreadable bytes aside under this name, so that a new
        // account does not destroy what may be left of the former one.
        Assert.Equal([1, 2, 3], File.ReadAllBytes(TestGame.FileOf("Network.damaged")));
    }

    [Fact]
    public void ALostAccountFileIsWrittenAgainFromItsBackup()
    {
        Account.UserId = 5;
        Account.Save();
        // Only the main file goes; the backup made by the save is what Begin has to restore it
        // from.
        File.Delete(TestGame.FileOf("Network"));
        game.Begin();
        Assert.True(File.Exists(TestGame.FileOf("Network")));
    }

    [Fact]
    public void AFullDiskIsReported()
    {
        // A directory standing where the new file would first be written makes the write fail, as
        // a full disk would. Save must answer false and not throw.
        Directory.CreateDirectory(TestGame.FileOf("Suspended") + ".new");
        Assert.False(OpenLive.Save());
    }

    /// <summary>
    /// Version 10209 has its note size set to 100, while 10300 keeps its 80, so the border lies
    /// somewhere above the first and no higher than the second. Both end at version 10402.
    /// </summary>
    [Theory]
    [InlineData(10209, 100)]
    [InlineData(10300, 80)]
    public void SettingsOfOldClients(int version, int noteSize)
    {
        Settings.Set(new() { ConfigVersion = version, NoteSize = 80, IsMovieModeSaving = true });
        Assert.Equal((noteSize, 10402, true), (Settings.NoteSize, Settings.ConfigVersion, Settings.IsMovieModeSaving));
        // IsMovieModeSaving is left out of the reset, so it must still be true afterwards.
        Settings.ResetAllSettings();
        Assert.True(Settings.IsMovieModeSaving);
    }
}
