using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using R3;

namespace Larn.Game.Core.Resources;

/// <summary>The game's pictures by what they show, built in or from the resource server.</summary>
public sealed class LarnResourceManager(LarnDownloader downloader) : ResourceManager
{
    public const string DefauilIconName = "empty_card_bg";

    private readonly Bundles bundles = new(downloader);

    public static LarnResourceManager Instance { get; } = new(LarnDownloader.Instance);

    /// <summary>Asks the resource server what it has. What is loaded already stays.</summary>
    public Observable<Unit> Initialize() => Kept.Of(async () =>
    {
        await bundles.LoadCatalogue();
        return Unit.Default;
    });

    /// <summary>A picture that ships with the program, by its path without the extension.</summary>
    public Observable<Picture> LoadResource(string path, eResGroup group) => Kept.Of(() => LoadBuiltIn(path, group));

    /// <param name="size">"s" or "m"; the large picture has one size.</param>
    public Observable<Picture> LoadCardAssetBundle(eCardAssetBundle kind, int cardId, string size, eResGroup group) => kind switch
    {
        eCardAssetBundle.Card => LoadOrDefault($"card/{cardId:D7}/card_{cardId:D7}", $"card_{size}", group, DefauilIconName),
        eCardAssetBundle.CardL => LoadOrDefault($"card/{cardId:D7}/card_l_{cardId:D7}", "card_l", group, DefauilIconName),
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>
    /// The icon lies in the same bundle as the small and middle pictures: card 123 is kept as
    /// "card/0000123/card_0000123:icon". Requests that overlap share one opening of the bundle.
    /// </summary>
    public Observable<Picture> LoadCardIconAssetBundle(int cardId, eResGroup group) =>
        LoadOrDefault($"card/{cardId:D7}/card_{cardId:D7}", "icon", group, "empty_unit_bg");

    /// <param name="differenceId">Her expression.</param>
    public Observable<Picture> LoadGirlAssetBundle(int girlId, int clothingId, int differenceId, eResGroup group) =>
        LoadOrDefault(GirlBundle(girlId, clothingId), $"standing_{differenceId:D4}", group, "default_girl");

    public Observable<Atlas> LoadEventAssetBundle(eEventAssetBundle kind, int eventId, eResGroup group) =>
        Kept.Of(() => LoadFromBundle<Atlas>(EventBundle(eventId), EventAsset(kind), group));

    /// <summary>
    /// The enum's number is part of the path, so renumbering a member changes what is fetched:
    /// OutGameBoostItem gives "tutorial_18".
    /// </summary>
    public Observable<Atlas> LoadHowToPlayAssetBundle(eHowToPlayAssetBundle type, eResGroup group) =>
        Kept.Of(() => LoadFromBundle<Atlas>($"how_to_play/tutorial_{(int)type:D2}", $"tutorial_{(int)type:D2}_Comp", group));

    public Observable<Picture> LoadItemAssetBundle(int itemId, eResGroup group) => LoadIcon("item_icon", itemId, group);
    public Observable<Picture> LoadEvoMaterialAssetBundle(int materialId, eResGroup group) => LoadIcon("evo_icon", materialId, group);
    public Observable<Picture> LoadMixMaterialAssetBundle(int materialId, eResGroup group) => LoadIcon("mix_icon", materialId, group);

    public void UnloadGirlAssetBundle(int girlId, int clothingId, int differenceId) =>
        Unload(NameOf(GirlBundle(girlId, clothingId), $"standing_{differenceId:D4}"));

    public void UnloadEventAssetBundle(eEventAssetBundle kind, int eventId) => Unload(NameOf(EventBundle(eventId), EventAsset(kind)));

    /// <summary>
    /// Clothing comes before girl, in both folder and file: girl 12 in clothing 345 is
    /// "girl/00345/0012/standing_00345_0012".
    /// </summary>
    private static string GirlBundle(int girlId, int clothingId) => $"girl/{clothingId:D5}/{girlId:D4}/standing_{clothingId:D5}_{girlId:D4}";
    private static string EventBundle(int eventId) => $"event/event_data_{eventId:D6}";
    private static string NameOf(string bundle, string asset) => $"{bundle}:{asset}";

    private static string EventAsset(eEventAssetBundle kind) => kind switch
    {
        eEventAssetBundle.HowToPlay => "how_to_play_Comp",
        eEventAssetBundle.Logo => "logo_Comp",
        eEventAssetBundle.BackGround => "background_Comp",
        eEventAssetBundle.Token => "token_icon_Comp",
        eEventAssetBundle.PushGirlHelp => "push_girl_help_Comp",
        eEventAssetBundle.ExchangeItemHelp => "exchange_item_help_Comp",
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>All icons of a kind share one atlas, which stays until its group ends.</summary>
    private Observable<Picture> LoadIcon(string kind, int id, eResGroup group) => OrDefault(async () =>
    {
        var atlas = await LoadFromBundle<Atlas>($"icon/{kind}", $"{kind}_Comp", group);
        return atlas.GetSprite($"{kind}_{id:D5}") ?? throw new KeyNotFoundException($"There is no {kind} {id}.");
    }, DefauilIconName);

    private Observable<Picture> LoadOrDefault(string bundle, string asset, eResGroup group, string standIn) =>
        OrDefault(() => LoadFromBundle<Picture>(bundle, asset, group), standIn);

    /// <summary>A card, member or icon that can't be had is replaced by a general one.</summary>
    private Observable<Picture> OrDefault(Func<Task<Picture>> load, string standIn) => Kept.Of(async () =>
    {
        try { return await load(); }
        catch (Exception error)
        {
            Log.Info(error.Message);
            return await LoadBuiltIn($"Images/{standIn}", eResGroup.Common);
        }
    });

    private Task<T> LoadFromBundle<T>(string bundle, string asset, eResGroup group) => Load<T>(NameOf(bundle, asset), group, () => bundles.Load(bundle, asset));

    private Task<Picture> LoadBuiltIn(string path, eResGroup group) => Load<Picture>(path, group, () => Stage.Current.InBackground<object>(() =>
        Picture.Decode(FileUtility.LoadResource(path) ?? throw new FileNotFoundException($"There is no picture {path}."), Path.GetFileName(path))));
}
