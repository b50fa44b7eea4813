/*
 * Maps a resource type and an id to the file that clients fetch. The private Place table gives a
 * folder and a name pattern per type, and the public properties are worked out from it on demand,
 * so a new type needs only a new row there. Steps write to File and list the Download in Serves,
 * which keeps the written path and the announced one the same.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Content.Build;

/// <summary>A file that clients fetch by its role and the id of what it belongs to.</summary>
public readonly record struct Download(EResourceType Type, int Id)
{
    /// <summary>
    /// Has no slash at its end, because the folders in the table begin with one.
    /// </summary>
    public const string Root = "host/resource";

    /// <summary>The folder on the resource server, as the path table has it.</summary>
    public string Folder => Place.Folder;

    /// <summary>
    /// The id fills {0}: GachaMovie 3 gives "gacha_3.movie". "notes.bin" has no {0}, so there the
    /// id shows only in File's folder.
    /// </summary>
    public string FileName => string.Format(null, Place.File, Id);

    /// <summary>
    /// Follows the extension alone, so a new extension in the table needs a case here, or it counts
    /// as Bytes, as ".bin" does.
    /// </summary>
    public EResourceDataType DataType => Path.GetExtension(FileName) switch
    {
        ".webp" => EResourceDataType.Png,
        ".txt" => EResourceDataType.Txt,
        ".movie" => EResourceDataType.MovieFile,
        ".live" => EResourceDataType.Pack,
        ".sounds" => EResourceDataType.SoundSheet,
        _ => EResourceDataType.Bytes,
    };

    /// <summary>Where the file lies in the content folder. The chart of a live has a folder of its own.</summary>
    public string File => Type == EResourceType.LiveData ? $"{Root}{Folder}/{Id:D8}/{FileName}" : $"{Root}{Folder}/{FileName}";

    /// <summary>
    /// Types that share a folder need different prefixes, or equal ids would overwrite one another.
    /// A type without a row throws, whichever property is asked for.
    /// </summary>
    private (string Folder, string File) Place => Type switch
    {
        EResourceType.LiveData => ("/chart", "notes.bin"),
        EResourceType.LiveBg => ("/live", "{0}.live"),
        EResourceType.FocusMovie => ("/live", "focus_{0}.live"),
        EResourceType.OtherMovie => ("/live", "other_{0}.live"),
        EResourceType.RewardMovie => ("/movie", "reward_{0}.movie"),
        EResourceType.RewardImage => ("/movie", "photo_{0}.movie"),
        EResourceType.GachaMovie => ("/movie", "gacha_{0}.movie"),
        EResourceType.Jacket => ("/jacket", "{0}.webp"),
        EResourceType.CommonBackground => ("/background", "{0}.webp"),
        EResourceType.SequentialLoginBonusBackground => ("/background", "login_{0}.webp"),
        EResourceType.RequestGirl => ("/member", "{0}.webp"),
        EResourceType.Adventure => ("/story", "{0}.txt"),
        EResourceType.PreviewSound => ("/preview", "{0}.sounds"),
        EResourceType.Voice => ("/voice", "{0}.sounds"),
        EResourceType.HomeBanner => ("/banner", "home_{0}.webp"),
        EResourceType.EventBanner => ("/banner", "event_{0}.webp"),
        EResourceType.GachaBanner => ("/banner", "gacha_{0}.webp"),
        EResourceType.ShopBanner => ("/banner", "shop_{0}.webp"),
        EResourceType.ShopCampaignBanner => ("/banner", "sale_{0}.webp"),
        EResourceType.EventTopBanner => ("/banner", "event_top_{0}.webp"),
        EResourceType.GachaTopBanner => ("/banner", "gacha_top_{0}.webp"),
        _ => throw new ArgumentException($"{Type} {Id} is fetched as part of a bundle."),
    };
}
