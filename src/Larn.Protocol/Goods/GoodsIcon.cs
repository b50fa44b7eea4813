namespace Larn.Protocol.Goods;

public enum GoodsPicture { None, Sprite, Item, MixMaterial, EvoMaterial, Card, EventToken }

/// <summary>What to draw for goods: a sprite by name, or the picture of a thing by its id.</summary>
public readonly record struct GoodsIcon(GoodsPicture Picture, int Id = 0, string Sprite = "")
{
    public static implicit operator GoodsIcon(string sprite) => new(sprite == "" ? GoodsPicture.None : GoodsPicture.Sprite, 0, sprite);
}
