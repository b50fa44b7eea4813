/*
 * Holds the closed lists of choices from which a member's looks are put together, besides Hand,
 * which Limb uses. Member reads its choices from JSON by name, so renaming a value breaks the rows
 * that use it. A row that leaves a choice out gets the first value of its list, so the order
 * matters too.
 */
namespace Larn.Content.Art;

public enum Group { Larn, Pavon, Tirel, Govan, Lusor }
public enum HairStyle { Bob, Short, Long, Wavy, TwinTails, PonyTail, SidePony, Buns, Braids, HalfUp, Curls, LowTails }
public enum Fringe { Full, Parted, Swept, Airy, Centre, Straight }
public enum EyeShape { Round, Soft, Cat, Droopy, Calm }
public enum Expression { Normal, Smile, Wink, Surprised, Sad, Laugh, Angry, Shy, Gentle, Bold }
public enum Outfit { Dress, Jacket, Casual, Uniform, Yukata, Coat, Sundress, Training, Apron, Gown, Regalia, Petals, Kimono }
public enum Detail { Ribbon, Frills, Buttons }
public enum Accessory { None, Ribbon, Hairpin, Headset, Glasses }
/// <summary>What makes a face her own.</summary>
public enum Charm { None, Mole, Fang, Freckles }
public enum Hat { None, Tiara, MiniHat, Wreath, StrawHat, Beret, KnitCap, Kerchief, Crown, Blossoms, Stars }
/// <summary>What she holds in her hands.</summary>
public enum Thing
{
    /// <summary>
    /// There is no None: a row without a thing counts as Microphone.
    /// </summary>
    Microphone, Basket, Cup, Mug, Book, Bread, Goldfish, Pencil, Soda, Brush, Megaphone, Record, Lantern, Letter, Bouquet, GlowStick, Wand,
        Umbrella, Fan,
    Trumpet, Candle, Snowball,
}
/// <summary>Her temper shows in her poses.</summary>
public enum Bearing { Lively, Gentle, Cool }
public enum Pose
{
    Stand, Wave, Microphone, Hip, Peace, Sing, Point, Cheer, Fists, Heart, Think, Cheeks, Clasp, Salute, Hold, Carry, Cross, HairTuck, Shush, Curtsy,
    Reach, Spread, Stretch, Run,
}
public enum Hand { None, Resting, Open, Pointing, Peace, Heart, Microphone, Fist, Flat, Cupped, Grip }
/// <summary>
/// Inside this namespace the name hides System.Attribute.
/// </summary>
public enum Attribute { Sun, Star, Moon }
public enum Rarity { N, R, SR, SRPlus, SSR, SSRPlus }
