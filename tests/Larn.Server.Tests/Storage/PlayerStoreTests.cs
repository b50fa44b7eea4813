using Larn.Server.Players;
using Larn.Server.Storage;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Server.Tests.Storage;

public sealed class PlayerStoreTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("larn-store").FullName;

    private string File => Path.Combine(folder, "server.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("gone")]
    [InlineData("empty")]
    [InlineData("rubbish")]
    [InlineData("torn")]
    public void TheCopyTakesThePlaceOfAStoreThatIsLost(string fault)
    {
        using (var store = PlayerStore.Open(folder))
        {
            store.Add(new PlayerState { Profile = { user_id = 7, friend_id = "7", nickname = new string('あ', 5000) } }, null);
            store.Copy();
        }
        var content = System.IO.File.ReadAllBytes(File);
        System.IO.File.Delete(File);
        if (fault != "gone") System.IO.File.WriteAllBytes(File, fault switch
        {
            "empty" => [],
            "rubbish" => [.. Enumerable.Repeat((byte)'x', 5000)],
            _ => [.. content[..(content.Length / 2)], .. new byte[content.Length / 2]],
        });
        using var later = PlayerStore.Open(folder);
        Assert.Equal(5000, later.Find(7)?.Profile.nickname.Length);
        Assert.Equal(fault != "gone", Directory.GetFiles(folder, "server-damaged-*").Length > 0);
    }

    [Fact]
    public void AnOlderStoreIsBroughtUpToDateAndANewerOneLeftAlone()
    {
        using (PlayerStore.Open(folder)) { }
        using (var database = new Database(File))
        {
            database.Execute("""
                PRAGMA user_version = 0;
                INSERT INTO player VALUES (7, '7', NULL, '{"Profile":{"user_id":7},"Items":{"3":2},"Titles":[4],"LoginBonuses":9,
                    "OpenLive":{"Start":{"live_id":1},"Answer":{"hp":5}}}');
                """);
        }
        using (var store = PlayerStore.Open(folder))
        {
            var player = store.Find(7)!;
            Assert.Equal((2, 4), (player.Stock[EDataType.Item][3], player.Collections[EDataType.Title].Single()));
            Assert.Equal((9, 7), (player.LoginBonuses[1], player.LoginBonuses[2]));
            Assert.Empty(player.OpenLive!.Answer.synergy_data);
        }
        using (var database = new Database(File)) database.Execute("PRAGMA user_version = 99");
        Assert.Throws<NewerStoreException>(() => PlayerStore.Open(folder));
        using (var database = new Database(File)) Assert.Equal(99, database.Scalar<long>("PRAGMA user_version"));
    }
}
