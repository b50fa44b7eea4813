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
        from row in Rows.ReadAll(Path.Combine(root, List))
        let download = new Download(row["type"].Of<EResourceType>(), row["id"].Whole)
        let members = row["cards"].Split(';').Select(cast.Dressed).ToArray()
        let mood = row["mood"].To(Mood.Of)
        select new Step($"banner/{download.Type}{download.Id}", [Code], output =>
        {
            var banner = new Banner(cast.Lettering);
            output.Write(download.File, Studio.Render(Banner.Width * Scale, Banner.Height * Scale, canvas =>
            {
                canvas.Scale(Scale);
                banner.Draw(new Pen(canvas), row["label"].Text, row["title"].Text, members, mood);
            }));
        }) { Serves = [download], Data = string.Join(',', row.Cells.Values.Select(cell => cell.Text)) + string.Join<Member>(';', members) };
}
