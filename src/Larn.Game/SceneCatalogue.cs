using Larn.Game.CardBox;
using Larn.Game.Core;
using Larn.Game.Download;
using Larn.Game.Events;
using Larn.Game.Follows;
using Larn.Game.Gacha;
using Larn.Game.Home;
using Larn.Game.Live.Timing;
using Larn.Game.LoginBonus;
using Larn.Game.Menu;
using Larn.Game.Missions;
using Larn.Game.MusicSelect;
using Larn.Game.Presents;
using Larn.Game.Results;
using Larn.Game.Shop;
using Larn.Game.Story;
using Larn.Game.Story.Members;
using Larn.Game.Title;

namespace Larn.Game;

/// <summary>The scenes that open from anywhere, without anything to bring along: for the navigation bar, banners and the command line.</summary>
public static class SceneCatalogue
{
    private static readonly Dictionary<ESceneType, Action> Doors = new()
    {
        [ESceneType.Title] = TitleScene.Open,
        [ESceneType.Home] = HomeScene.Open,
        [ESceneType.LoginBonus] = LoginBonusScene.Open,
        [ESceneType.DataDL] = FirstDownloadScene.Open,
        [ESceneType.Event] = EventDoor.Open,
        [ESceneType.Adventure] = AdventureScene.Open,
        [ESceneType.EventPushSelect] = FirstMemberScene.Open,
        [ESceneType.MusicSelect] = MusicSelectScene.Open,
        [ESceneType.Card] = CardScene.Open,
        [ESceneType.Menu] = MenuScene.Open,
        [ESceneType.Mission] = MissionScene.Open,
        [ESceneType.Present] = PresentScene.Open,
        [ESceneType.Friend] = FollowScene.Open,
        [ESceneType.Shop] = ShopScene.Open,
        [ESceneType.Gacha] = GachaScene.Open,
        [ESceneType.Result] = ResultScene.OpenSample,
        [ESceneType.TimingAdjust] = static () => TimingAdjustScene.Open(MusicSelectScene.Open),
    };

    /// <summary>Those that also open at one of the things in them, by its number.</summary>
    private static readonly Dictionary<ESceneType, Action<int>> Counters = new() { [ESceneType.Gacha] = GachaScene.Open };

    public static bool Has(ESceneType type) => Doors.ContainsKey(type);

    public static void Open(ESceneType type) => Doors[type]();

    /// <param name="number">Of what is wanted there, such as a gacha.</param>
    public static void Open(ESceneType type, int number)
    {
        if (Counters.TryGetValue(type, out var open)) open(number);
        else Open(type);
    }
}
