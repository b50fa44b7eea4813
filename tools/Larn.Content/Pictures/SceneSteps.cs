/*
 * Lists the steps for backgrounds, the pictures of the first download and the covers of songs. One
 * Scene takes a path and writes a picture within the app; the other takes a resource type and
 * number, writes where Download says and names that download in Serves. Both draw through the same
 * helper at 1280 by 720, while Jackets makes square covers from the rows of jacket.csv.
 */
using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Tables;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;
using Attribute = Larn.Content.Art.Attribute;

namespace Larn.Content.Pictures;

/// <summary>Pictures of the stage's size, and the covers of the songs.</summary>
public sealed class SceneSteps(string root, Cast cast)
{
    private const string Code = "tools/Larn.Content/Art", Tables = "content/tables";

    /// <summary>What is said of each group while the game is downloaded for the first time.</summary>
    private static readonly string[] GroupLines =
    [
        "きみの声援で、ステージはもっと光る", "森の風みたいに、やさしく力強く", "青い星をめざして、どこまでも", "はじける笑顔は、おひさまゆずり", "夜がふけるほど、歌は深くなる",
    ];

    /// <summary>
    /// Groups are matched with GroupLines by position, so each group needs a line at its own index
    /// and both have to keep the same order. The file's number is one higher: the first group is
    /// first_dl_01.
    /// </summary>
    public IEnumerable<Step> All() =>
    [
        Scene("app/BackGround/empty_home_bg", new Room(Hour.Evening).Draw),
        .. from attribute in Enum.GetValues<Attribute>()
           select Scene($"app/Images/background_type_{attribute.ToString().ToLowerInvariant()}", pen => Keyart.Sky(pen, attribute)),
        .. cast.Groups.Select((group, i) =>
            Scene($"app/Images/first_dl_{i + 1:D2}", pen => Keyart.Group(pen, cast.Lettering, [.. group], GroupLines[i]), group)),
        Scene(EResourceType.CommonBackground, 1, new Room(Hour.Evening).Draw),
        Scene(EResourceType.CommonBackground, 2, new Room(Hour.Day).Draw),
        Scene(EResourceType.CommonBackground, 3, new Room(Hour.Night).Draw),
        Scene(EResourceType.SequentialLoginBonusBackground, 1, Places.Of("Meadow")),
        Scene(EResourceType.SequentialLoginBonusBackground, 2, Places.Of("Night")),
        .. Jackets(),
    ];

    /// <summary>
    /// The path without its ending is also the step's name. Members are given only where they
    /// appear in the picture, so that a change to one of them changes Data.
    /// </summary>
    private static Step Scene(string path, Action<Pen> draw, IEnumerable<Member>? members = null) =>
        new(path, [Code], output => output.Write(path + ".png", Draw(draw))) { Data = string.Join(';', members ?? []) };

    /// <summary>
    /// The name joins type and number, as in background/CommonBackground2, so a pair may be listed
    /// only once.
    /// </summary>
    private static Step Scene(EResourceType type, int id, Action<Pen> draw)
    {
        var download = new Download(type, id);
        return new($"background/{type}{id}", [Code], output => output.Write(download.File, Draw(draw))) { Serves = [download] };
    }

    private static SKImage Draw(Action<Pen> draw) => Studio.Render(1280, 720, canvas => draw(new Pen(canvas)));

    /// <summary>
    /// The cover is looked up by the row's id while the steps are listed, not when it is drawn. It
    /// goes through the key cell although the cell's text isn't used, as other lookups go through
    /// the cell they belong to.
    /// </summary>
    private IEnumerable<Step> Jackets() =>
        from row in Rows.Read(Path.Combine(root, Tables, "jacket.csv"))
        let download = new Download(EResourceType.Jacket, row.Id)
        let cover = row.Key.To(_ => Jacket.Of(row.Id))
        select new Step($"jacket/{row.Id}", [Code], output =>
            output.Write(download.File, Studio.Render(Jacket.Size, Jacket.Size, canvas => cover(new Pen(canvas))))) { Serves = [download] };
}
