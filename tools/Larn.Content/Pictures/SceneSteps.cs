using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;

namespace Larn.Content.Pictures;

/// <summary>Backgrounds of the stage's size.</summary>
public static class SceneSteps
{
    private const string Code = "tools/Larn.Content/Art";

    public static IEnumerable<Step> All() =>
    [
        Scene("app/BackGround/dusk", pen => Dusk.Draw(pen)),
        Scene("app/BackGround/empty_home_bg", new Room(Hour.Evening).Draw),
        Scene("host/resource/background/1", new Room(Hour.Evening).Draw),
        Scene("host/resource/background/2", new Room(Hour.Morning).Draw),
        Scene("host/resource/background/3", new Room(Hour.Night).Draw),
        Scene("app/BackGround/live_01", pen => new Concert(Mood.Rose, 1).Draw(pen)),
        Scene("app/BackGround/live_02", pen => new Concert(Mood.Sea, 2).Draw(pen)),
        Scene("app/BackGround/live_03", pen => new Concert(Mood.Ember, 3).Draw(pen)),
    ];

    private static Step Scene(string path, Action<Pen> draw) =>
        new(path, [Code], output => output.Write(path + ".png", Studio.Render(1280, 720, canvas => draw(new Pen(canvas)))));
}
