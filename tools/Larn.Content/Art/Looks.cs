namespace Larn.Content.Art;

public enum Group { Larn, Pavon, Tirel, Govan, Lusor }
public enum HairStyle { Bob, Short, Long, Wavy, TwinTails, PonyTail, SidePony, Buns, Braids, HalfUp }
public enum Fringe { Full, Parted, Swept, Airy, Centre, Straight }
public enum EyeShape { Round, Soft, Cat, Droopy, Calm }
public enum Expression { Normal, Smile, Wink, Surprised, Sad, Laugh }
public enum Outfit { Dress, Jacket, Casual }
public enum Detail { Ribbon, Frills, Buttons }
public enum Accessory { None, Ribbon, Hairpin, Headset, Glasses }
public enum Pose { Stand, Wave, Microphone, Hip, Peace }
public enum Hand { None, Resting, Open, Pointing, Peace, Heart, Microphone }
public enum Attribute { Sun, Star, Moon }
public enum Rarity { N, R, SR, SRPlus, SSR, SSRPlus }
