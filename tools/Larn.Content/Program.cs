using Larn.Content.Build;
using Larn.Content.Movies;
using Larn.Content.Pictures;
using Larn.Content.Sounds;
using Larn.Content.Stories;
using Larn.Content.Tables;

// Larn.Content ROOT [PART]: brings ROOT/artifacts/content up to date, or only the parts whose names start with PART.
var root = Path.GetFullPath(args[0]);
try
{
    new Builder(root, Path.Combine(root, "artifacts", "content")).Run(Plan(root), args.ElementAtOrDefault(1) ?? "");
    return 0;
}
catch (Exception failed) when (ContentException.IsMistake(failed))
{
    foreach (var mistake in new AggregateException(failed).Flatten().InnerExceptions)
        Console.Error.WriteLine((mistake as ContentException ?? new ContentException("content", mistake)).Message);
    return 1;
}

static Step[][] Plan(string root)
{
    var cast = new Cast(root);
    var lives = new LiveSteps(root, cast);
    var films = new FilmSteps(root, cast);
    Step[] parts =
    [
        .. new SoundSteps(root).All(), .. new VoiceSteps(root).All(), .. lives.Movies(), .. films.Gacha(), .. films.Photos(),
        .. new MemberSteps(cast).All(), .. new TitleSteps(cast).All(), .. new BannerSteps(root, cast).All(), .. new HelpSteps(root, cast).All(),
        .. new SceneSteps(root, cast).All(), .. new PlaceholderSteps(root).All(), .. new StorySteps(root, cast).All(),
        .. IconSteps.All(), .. new CopySteps(root).All(),
    ];
    Step[] archives = [.. films.Members(), .. lives.Archives()];
    return [parts, archives, [.. new TableSteps(root, [.. parts.Concat(archives).SelectMany(part => part.Serves)]).All()]];
}
