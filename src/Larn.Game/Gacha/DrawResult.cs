using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.Gacha;

/// <summary>Cards that have just become the player's, in their order.</summary>
public sealed record DrawResult(GachaMaster Gacha, EGachaPlay Play, CardRewardDetail[] Cards, DoGachaResponse.BonusItemDetail[] Bonus);
