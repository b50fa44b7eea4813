using Larn.Content.Build;
using Larn.Content.Pictures;
using Larn.Content.Sounds;
using Larn.Content.Tables;

// Larn.Content ROOT [PART]: brings ROOT/artifacts/content up to date, or only the parts whose names start with PART.
var root = Path.GetFullPath(args[0]);
var builder = new Builder(root, Path.Combine(root, "artifacts", "content"));
try
{
    builder.Run([.. new CopySteps(root).All(), .. new TableSteps(root).All(), .. new SoundSteps(root).All(), .. new MemberSteps(root).All(), .. new PlaceholderSteps(root).All(), .. SceneSteps.All()], args.ElementAtOrDefault(1) ?? "");
    return 0;
}
catch (AggregateException failed) when (failed.InnerExceptions.All(reason => reason is ContentException))
{
    foreach (var reason in failed.InnerExceptions) Console.Error.WriteLine(reason.Message);
    return 1;
}
