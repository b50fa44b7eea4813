using Larn.Content.Art;
using Larn.Content.Art.Scenes;
using Larn.Content.Build;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Pictures;

/// <summary>The banners of the home, gacha, event and shop screens, from a list of their own.</summary>
public sealed class BannerSteps(string root, Cast cast)
{
    private const string Code = "tools/Larn.Content/Art", List = "content/pictures/banners.csv";

    /// <summary>Banners stay sharp in a window of twice the stage's size.</summary>
    private const int Scale = 2;

    public IEnumerable<Step> All() =>
        from line in CsvFile.Read(Path.Combine(root, List))[1..]
        let cells = line.Cells
        let download = new Download(Enum.Parse<EResourceType>(cells[0]), int.Parse(cells[1]))
        let members = cells[4].Split(';').Select(card => cast.Dressed(int.Parse(card))).ToArray()
        select new Step($"banner/{cells[0]}{cells[1]}", [Code], output =>
        {
            var banner = new Banner(cast.Lettering);
            output.Write(download.File, Studio.Render(Banner.Width * Scale, Banner.Height * Scale, canvas =>
            {
                canvas.Scale(Scale);
                banner.Draw(new Pen(canvas), cells[2], cells[3], members, Mood.Of(cells[5]));
            }));
        }) { Serves = [download], Data = string.Join(',', cells) + string.Join<Member>(';', members) };
}
