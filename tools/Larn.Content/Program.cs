using Larn.Content.Build;
using Larn.Content.Movies;
using Larn.Content.Music;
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

// Reads all that authors write. Whatever is wrong with it ends the build here, before the first picture is drawn.
static Step[][] Plan(string root)
{
    var (cast, book) = (new Cast(root), new Songbook(root));
    var lives = new LiveSteps(root, cast, book);
    var films = new FilmSteps(root, cast, book);
    Step[] parts =
    [
        .. new SoundSteps(root, book).All(), .. new VoiceSteps(root).All(), .. lives.Movies(), .. films.Gacha(), .. films.Photos(),
        .. new MemberSteps(cast).All(), .. new TitleSteps(cast).All(), .. new AppIconSteps(cast).All(),
        .. new BannerSteps(root, cast).All(), .. new HelpSteps(root, cast).All(),
        .. new SceneSteps(root, cast).All(), .. new PlaceholderSteps(root).All(), .. new StorySteps(root, cast).All(),
        .. IconSteps.All(), .. new CopySteps(root).All(),
    ];
    Step[] archives = [.. films.Members(), .. lives.Archives()];
    return [parts, archives, [new TableSteps(root, cast, [.. parts.Concat(archives).SelectMany(part => part.Serves)]).Make()]];
}
