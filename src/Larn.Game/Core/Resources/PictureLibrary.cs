using Larn.Game.Data;
using Larn.Game.Net;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Protocol.Goods;
using static Larn.Game.Core.Resources.EResourceGroup;

namespace Larn.Game.Core.Resources;

/// <summary>The game's pictures by what they show, built in or from the resource server. Unless told otherwise they end with the scene.</summary>
public sealed class PictureLibrary(GameDownloads downloads) : ResourceManager
{
    public const string DefaultIcon = "empty_card_bg";
    private const string Signs = "Images/other_icon";

    private readonly Bundles bundles = new(downloads);

    /// <summary>Asks the resource server what it has. What is loaded already stays.</summary>
    public Task LoadCatalogue() => bundles.LoadCatalogue();

    /// <summary>A picture that ships with the program, by its path without the extension.</summary>
    public Task<Picture> Get(string path, EResourceGroup group = Common) => Load<Picture>(path, group, () => Stage.Current.InBackground<object>(() =>
        Picture.Decode(BuiltIn.Files.Read(path) ?? throw new FileNotFoundException($"There is no picture {path}."), Path.GetFileName(path))));

    /// <summary>A sign of a currency, a ticket or the like, by its name.</summary>
    public async Task<Picture> GetSign(string name)
    {
        var signs = await Load<Atlas>(Signs, None, static () => Stage.Current.InBackground<object>(static () =>
            Atlas.Read(BuiltIn.Files.Read(Signs + ".png")!, BuiltIn.Files.Read(Signs + ".json")!)));
        return signs.GetSprite(name) ?? throw new KeyNotFoundException($"There is no sign {name}.");
    }

    /// <summary>What goods look like. Cards have a tile of their own, which shows more.</summary>
    public async Task<Picture> GetGoods(GoodsIcon icon) => icon.Picture switch
    {
        GoodsPicture.Sprite => await GetSign(icon.Sprite),
        GoodsPicture.Item => await GetItem(icon.Id),
        GoodsPicture.MixMaterial => await GetMixMaterial(icon.Id),
        GoodsPicture.EvoMaterial => await GetEvoMaterial(icon.Id),
        GoodsPicture.Card => await GetCardIcon(icon.Id),
        GoodsPicture.EventToken => (await GetOfEvent(EEventPicture.Token, icon.Id)).SpriteList[0],
        _ => throw new KeyNotFoundException("These goods have no picture."),
    };

    /// <param name="size">"s" or "m".</param>
    public Task<Picture> GetCard(int cardId, string size, EResourceGroup group = Common) =>
        GetOrDefault($"card/{cardId:D7}/card_{cardId:D7}", $"card_{size}", group, DefaultIcon);

    public Task<Picture> GetLargeCard(int cardId, EResourceGroup group = Common) =>
        GetOrDefault($"card/{cardId:D7}/card_l_{cardId:D7}", "card_l", group, DefaultIcon);

    public Task<Picture> GetCardIcon(int cardId, EResourceGroup group = Common) =>
        GetOrDefault($"card/{cardId:D7}/card_{cardId:D7}", "icon", group, "empty_unit_bg");

    /// <summary>A member from head to foot.</summary>
    /// <param name="variation">Her expression.</param>
    public Task<Picture> GetMember(int girlId, int costumeId, int variation, EResourceGroup group = Common) =>
        GetOrDefault(MemberBundle(girlId, costumeId), $"standing_{variation:D4}", group, "default_girl");

    public Task<Atlas> GetOfEvent(EEventPicture kind, int eventId, EResourceGroup group = Common) =>
        GetFromBundle<Atlas>(EventBundle(eventId), EventAsset(kind), group);

    public Task<Atlas> GetHelp(EHelpPages kind, EResourceGroup group = Common) =>
        GetFromBundle<Atlas>($"how_to_play/tutorial_{(int)kind:D2}", $"tutorial_{(int)kind:D2}_Comp", group);

    public Task<Picture> GetItem(int itemId, EResourceGroup group = Common) => GetIcon("item_icon", itemId, group);
    public Task<Picture> GetEvoMaterial(int materialId, EResourceGroup group = Common) => GetIcon("evo_icon", materialId, group);
    public Task<Picture> GetMixMaterial(int materialId, EResourceGroup group = Common) => GetIcon("mix_icon", materialId, group);

    private static string MemberBundle(int girlId, int costumeId) => $"girl/{costumeId:D5}/{girlId:D4}/standing_{costumeId:D5}_{girlId:D4}";
    private static string EventBundle(int eventId) => $"event/event_data_{Tables.EventMaster.Search(eventId)?.ResourceId ?? eventId:D6}";
    private static string NameOf(string bundle, string asset) => $"{bundle}:{asset}";

    private static string EventAsset(EEventPicture kind) => kind switch
    {
        EEventPicture.HowToPlay => "how_to_play_Comp",
        EEventPicture.Logo => "logo_Comp",
        EEventPicture.BackGround => "background_Comp",
        EEventPicture.Token => "token_icon_Comp",
        EEventPicture.PushGirlHelp => "push_girl_help_Comp",
        EEventPicture.ExchangeItemHelp => "exchange_item_help_Comp",
        _ => throw new ArgumentOutOfRangeException(nameof(kind)),
    };

    /// <summary>All icons of a kind share one atlas, which stays until its group ends.</summary>
    private Task<Picture> GetIcon(string kind, int id, EResourceGroup group) => OrDefault(async () =>
    {
        var atlas = await GetFromBundle<Atlas>($"icon/{kind}", $"{kind}_Comp", group);
        return atlas.GetSprite($"{kind}_{id:D5}") ?? throw new KeyNotFoundException($"There is no {kind} {id}.");
    }, DefaultIcon);

    private Task<Picture> GetOrDefault(string bundle, string asset, EResourceGroup group, string standIn) =>
        OrDefault(() => GetFromBundle<Picture>(bundle, asset, group), standIn);

    /// <summary>A card, member or icon that can't be had is replaced by a general one.</summary>
    private async Task<Picture> OrDefault(Func<Task<Picture>> load, string standIn)
    {
        try { return await load(); }
        catch (Exception error)
        {
            Log.Info(error.Message);
            return await Get($"Images/{standIn}");
        }
    }

    private Task<T> GetFromBundle<T>(string bundle, string asset, EResourceGroup group) =>
        Load<T>(NameOf(bundle, asset), group, () => bundles.Load(bundle, asset));
}
