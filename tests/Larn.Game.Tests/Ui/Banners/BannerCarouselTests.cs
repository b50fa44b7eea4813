/*
 * Drives a BannerCarousel by time, paging, swipes and taps, and checks which banner is in sight
 * and where a tap leads. Show sets the loader and the kind of ends, hands over the masters and
 * steps a frame. Paint names each picture after its kind and id, and Seen reads that name back
 * from the middle slot. Clock, Scenes, TopBar and Tables are shared by the whole game, so the
 * constructor and the tests set them up before a row is shown or tapped.
 */
using System.Numerics;
using Larn.Game.Core;
using Larn.Game.Ui.Banners;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Tests.Ui.Banners;

public sealed class BannerCarouselTests : IDisposable
{
    /// <summary>
    /// The clock stands here for each test, so dates can be set a second before or after it.
    /// </summary>
    private const int Now = 1_715_000_000;

    private readonly TestGame stage = new();

    public BannerCarouselTests()
    {
        Clock.Set(Now);
        // Each scene becomes an empty one, so the tests can follow a change of scene by its type
        // without building the real thing.
        Scenes.Maker = static (_, _) => new Place();
    }

    public void Dispose()
    {
        stage.Dispose();
    }

    /// <summary>Steps: t waits for a turn, &lt; and &gt; page, l and r swipe to the left and to the right.
    /// Expected: the banner in sight at first and after each.</summary>
    [Theory]
    [InlineData(3, ScrollEnds.Open, "tttt", "12312")]
    [InlineData(2, ScrollEnds.Open, "tt<<", "12121")]
    [InlineData(4, ScrollEnds.Open, "<<lr>", "143434")]
    [InlineData(3, ScrollEnds.Clamped, "tttt<t<t", "123332212")]
    [InlineData(3, ScrollEnds.Clamped, "rllltrrt", "112333212")]
    [InlineData(1, ScrollEnds.Open, "tlr>", "11111")]
    public void EverySlotShowsTheBannerOfItsPage(int count, ScrollEnds ends, string steps, string expected)
    {
        // Ids count anew in each table.
        IBannerMaster[] masters =
            [new EventBannerMaster { Id = 1 }, .. Enumerable.Range(1, count - 1).Select(static id => new HomeBannerMaster { Id = id })];
        // The event banner stands for 1 and the home banners for their id plus one. With four
        // banners and open ends, "<<lr>" goes from 1 back around to 4, then 3, and on to 4, 3 and
        // 4; with clamped ends a swipe past either end stays where it is.
        var row = Show(ends, masters);
        var seen = Seen(row);
        foreach (var step in steps)
        {
            switch (step)
            {
                case 't': stage.Seconds(3); break;
                case '<': row.GoToBackPage(); break;
                case '>': row.GoToNextPage(); break;
                default: Swipe(step == 'l' ? -200 : 200); break;
            }
            // Lets the movement come to rest, as Seen throws when no slot is in the middle.
            stage.Seconds(0.5);
            seen += Seen(row);
        }
        Assert.Equal(expected, seen.Replace("EventBanner1", "1").Replace("HomeBanner3", "4").Replace("HomeBanner2", "3").Replace("HomeBanner1", "2"));
    }

    [Fact]
    public void OnlyBannersOfTheDayShowInTheirOrder()
    {
        // A start equal to Now is in and an end equal to Now is out, so 4 shows and 5 doesn't. 3
        // shows in spite of its end at 1, as it has no start. The value "event" drops a home
        // banner but not an event banner. Event banners come first even with a high priority
        // number; the others go by priority, lowest first, then by id, which puts 3 before 4 and 9
        // last.
        var row = Show(ScrollEnds.Open,
            new HomeBannerMaster { Id = 9, Priority = 2 }, new HomeBannerMaster { Id = 4, Priority = 1, StartDate = Now, EndDate = Now + 1 },
            new HomeBannerMaster { Id = 5, StartDate = Now - 1, EndDate = Now },
            new HomeBannerMaster { Id = 6, StartDate = Now + 1, EndDate = Now + 2 }, new HomeBannerMaster { Id = 1, BannerValue = "event" },
            new HomeBannerMaster { Id = 3, Priority = 1, EndDate = 1 }, new EventBannerMaster { Id = 8, Priority = 7, BannerValue = "event" });
        var seen = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            seen.Add(Seen(row));
            row.GoToNextPage();
            stage.Seconds(0.5);
        }
        Assert.Equal(["EventBanner8", "HomeBanner3", "HomeBanner4", "HomeBanner9"], seen);
        // With nothing to show, the row hides itself.
        row.Initialize(Array.Empty<HomeBannerMaster>());
        Assert.False(row.Active);
    }

    /// <summary>A tap means the picture that it hits, also while that passes by.</summary>
    [Fact]
    public void ATapDuringATurn()
    {
        // Only banner 2 leads to MusicSelect, so the scene at the end tells which picture took the
        // tap.
        var row = Show(ScrollEnds.Open, [.. Enumerable.Range(1, 3).Select(static id =>
            new HomeBannerMaster { Id = id, BannerType = EBannerType.Internal, BannerValue = id == 2 ? "live" : "news" })]);
        row.GoToNextPage();
        stage.Frames(2);
        // Two frames into the turn the second banner is still on its way, so the place is worked
        // out from its slot, left of that slot's middle, and not from the row.
        var place = row.All<BannerSlot>().Single(static slot => slot.Find<Image>()!.Picture!.Name == "HomeBanner2").ToWorld(new(-200, 0));
        stage.Press(place);
        stage.Frames(1);
        stage.Release(place);
        stage.Seconds(1);
        Assert.Equal(ESceneType.MusicSelect, Scenes.CurrentSceneType);
    }

    /// <summary>
    /// The part before the first @ picks the place and the rest are its details. An unknown word
    /// like "moon" leaves the scene at Boot.
    /// </summary>
    [Theory]
    [InlineData("live", "MusicSelect")]
    [InlineData("news@2", "Home")]
    [InlineData("event", "dialog")]
    [InlineData("gacha@7@b", "Gacha")]
    [InlineData("moon", "Boot")]
    public void PlacesThatBannersLeadTo(string value, string expected)
    {
        Tap(value);
        // A dialog opens without a change of scene, so it has to be asked for first.
        Assert.Equal(expected, Dialogs.IsOpen ? "dialog" : $"{Scenes.CurrentSceneType}");
    }

    /// <summary>Only what is still open keeps the banner from opening it again.</summary>
    [Theory]
    [InlineData("open", 1)]
    [InlineData("ended", 2)]
    [InlineData("failed", 2)]
    public void ABannerHearsAgainWhenItsActionHasEnded(string state, int expected)
    {
        var (opened, errors) = (0, 0);
        stage.Stage.Failed += _ => errors++;
        // "open" returns a task that never completes, so the second tap is ignored and the count
        // stays 1. "ended" and "failed" leave the banner free again and reach 2; each throw also
        // arrives at Failed, which makes two errors.
        TopBar.BuyDiamonds = () =>
        {
            opened++;
            return state switch
            {
                "open" => new TaskCompletionSource().Task,
                "ended" => Task.CompletedTask,
                _ => throw new InvalidOperationException(),
            };
        };
        var row = Tap("shop");
        stage.Tap(row);
        Assert.Equal((expected, state == "failed" ? 2 : 0), (opened, errors));
    }

    /// <summary>
    /// At EndDate itself the event is already over and its results are announced, though
    /// DisplayEndDate is still ahead. The time is shown nine hours ahead of UTC, where Now is
    /// 12:53.
    /// </summary>
    [Theory]
    [InlineData(Now + 1, "5/6（月）21:53まで")]
    [InlineData(Now, "結果発表")]
    public void AnEventSaysHowFarItIs(int end, string expected)
    {
        Tables.EventMaster.Set([new EventMaster { Id = 1, EndDate = end, DisplayEndDate = Now + 9 }]);
        var row = Show(ScrollEnds.Open, new EventBannerMaster { Id = 1 });
        Assert.Equal(expected, row.Find<Label>()!.Text);
    }

    private BannerCarousel Show(ScrollEnds ends, params IBannerMaster[] masters)
    {
        // The loader is set before Initialize, which needs it for the pictures.
        var row = Planes.Scene.Add(new BannerCarousel { Load = Paint, MovementType = ends });
        row.Initialize(masters);
        stage.Frames(1);
        return row;
    }

    /// <summary>
    /// Hands back the row so that a test can tap the same banner again. The second afterwards
    /// leaves time for a scene or dialog to open.
    /// </summary>
    private BannerCarousel Tap(string value)
    {
        var row = Show(ScrollEnds.Open, new HomeBannerMaster { Id = 1, BannerType = EBannerType.Internal, BannerValue = value });
        stage.Tap(row);
        stage.Seconds(1);
        return row;
    }

    /// <summary>
    /// Five moves with a frame before each make a drag and not a jump: -200 goes by way of -40,
    /// -80, -120 and -160.
    /// </summary>
    private void Swipe(float way)
    {
        stage.Press(Vector2.Zero);
        for (var i = 1; i <= 5; i++)
        {
            stage.Frames(1);
            stage.Move(new(way * i / 5, 0));
        }
        stage.Release(new(way, 0));
    }

    /// <summary>
    /// Gives a finished task with a one-pixel picture, so nothing is loaded. The name, such as
    /// "HomeBanner2", is all by which the tests tell banners apart.
    /// </summary>
    private static Task<Picture> Paint(EResourceType kind, int id) =>
        Task.FromResult(new Picture(SKImage.Create(new SKImageInfo(1, 1)), $"{kind}{id}"));

    /// <summary>
    /// The slot in sight is the one within one unit of the row's own x. Single throws when there is
    /// none, as in the middle of a turn, or when two lie on each other.
    /// </summary>
    private static string Seen(BannerCarousel row) =>
        row.All<BannerSlot>().Single(slot => MathF.Abs(slot.WorldPosition.X - row.WorldPosition.X) < 1).Find<Image>()!.Picture!.Name;

    private sealed class Place : SceneBase;
}
