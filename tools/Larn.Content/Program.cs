using Larn.Content.Build;
using Larn.Content.Pictures;
using Larn.Content.Sounds;

var root = Path.GetFullPath(args[0]);
new Builder(root, Path.Combine(root, "artifacts", "content")).Run([.. new SoundSteps(root).All(), .. new MemberSteps(root).All()]);
