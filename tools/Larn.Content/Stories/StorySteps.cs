using System.Text;
using Larn.Content.Art;
using Larn.Content.Build;
using Larn.Content.Pictures;
using Larn.Content.Tables;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Stories;

/// <summary>The stories, each from the file that bears its number, and the places where they happen.</summary>
public sealed class StorySteps(string root, Cast cast)
{
    private const string Art = "tools/Larn.Content/Art", Code = "tools/Larn.Content/Stories", Folder = "content/stories";

    public IEnumerable<Step> All() => [.. Stories(), .. StoryPlace.All.Select(Background)];

    private IEnumerable<Step> Stories() =>
        from path in Directory.GetFiles(Path.Combine(root, Folder), "*.txt")
        let download = new Download(EResourceType.Adventure, int.Parse(Path.GetFileNameWithoutExtension(path)))
        select new Step($"story/{download.Id}", [Code, $"{Art}/Variation.cs", Cast.Folder, $"{Folder}/{download.Id}.txt", StoryCues.EffectFile, StoryCues.VoiceFile], output =>
        {
            var problems = new Problems();
            var script = StoryScript.Compile(path, cast.Members.Values, StoryCues.Read(root), problems);
            problems.ThrowIfAny();
            output.Write(download.File, Encoding.UTF8.GetBytes(script));
        }) { Serves = [download] };

    private static Step Background(StoryPlace place)
    {
        var download = new Download(EResourceType.CommonBackground, place.Number);
        return new($"place/{place.Number}", [Art, $"{Code}/StoryPlace.cs", $"{Code}/Theatre.cs"], output =>
            output.Write(download.File, Studio.Render(1280, 720, canvas => place.Draw(new Pen(canvas))))) { Serves = [download] };
    }
}
