using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Pictures;

/// <summary>Backgrounds of the stage's size, and the covers of the songs.</summary>
public sealed class SceneSteps(string root)
{
    private const string Code = "tools/Larn.Content/Art", Tables = "content/tables";

    /// <summary>Stories call them by number, from 11 on.</summary>
    private static readonly string[] StoryPlaces = ["School", "Studio", "Dressing", "Park", "Night", "Snow", "Rooftop", "Seaside", "Meadow", "Stage"];

    public IEnumerable<Step> All() =>
    [
        Scene("app/BackGround/dusk", pen => Dusk.Draw(pen)),
        Scene("app/BackGround/empty_home_bg", new Room(Hour.Evening).Draw),
        Scene(1, new Room(Hour.Evening).Draw),
        Scene(2, new Room(Hour.Morning).Draw),
        Scene(3, new Room(Hour.Night).Draw),
        .. StoryPlaces.Select((place, i) => Scene(11 + i, Places.Of(place))),
        .. Jackets(),
    ];

    private static Step Scene(string path, Action<Pen> draw) => new(path, [Code], output => output.Write(path + ".png", Draw(draw)));

    private static Step Scene(int id, Action<Pen> draw)
    {
        var download = new Download(EResourceType.CommonBackground, id);
        return new($"background/{id}", [Code], output => output.Write(download.File, Draw(draw))) { Serves = [download] };
    }

    private static SkiaSharp.SKImage Draw(Action<Pen> draw) => Studio.Render(1280, 720, canvas => draw(new Pen(canvas)));

    private IEnumerable<Step> Jackets() =>
        from row in Rows.Read(Path.Combine(root, Tables, "jacket.csv"))
        let download = new Download(EResourceType.Jacket, row.Id)
        select new Step($"jacket/{row.Id}", [Code], output =>
            output.Write(download.File, Studio.Render(Jacket.Size, Jacket.Size, canvas => Jacket.Draw(new Pen(canvas), row.Id)))) { Serves = [download] };
}
