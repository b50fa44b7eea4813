/*
 * Makes the build steps for the stories and for the backgrounds behind them. The scripts are
 * compiled while the list of steps is put together, so a mistake in any of them throws before a
 * step is returned. The backgrounds are drawn only when the action of their step is called.
 */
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

    private List<Step> Stories()
    {
        var (cues, problems) = (StoryCues.Read(root), new Problems());
        // ToList compiles every story here. Left lazy, the check below would run before any script
        // was read and find no problems, and one broken story would hide nothing only by chance.
        var steps = NumberedFiles.In(Path.Combine(root, Folder))
            .Select(story => Story(story.Id, StoryScript.Compile(story.Path, cast.Members.Values, cues, problems))).ToList();
        problems.ThrowIfAny();
        return steps;
    }

    private static Step Story(int id, string script)
    {
        var download = new Download(EResourceType.Adventure, id);
        return new($"story/{id}", [Code], output => output.Write(download.File, Encoding.UTF8.GetBytes(script)))
        {
            Serves = [download], Data = script,
        };
    }

    private static Step Background(StoryPlace place)
    {
        var download = new Download(EResourceType.CommonBackground, place.Number);
        return new($"place/{place.Number}", [Art, $"{Code}/StoryPlace.cs", $"{Code}/Theatre.cs"], output =>
            output.Write(download.File, Studio.Render(1280, 720, canvas => place.Draw(new Pen(canvas))))) { Serves = [download] };
    }
}
