using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Money that was earned: with each bonus it becomes more, and then it is the player's. 360 x 232.</summary>
internal sealed class GainPanel : Panel
{
    private readonly (int Base, int Total, int Held) money;
    private readonly BonusLines bonuses;
    private readonly Amount gain = new(Skin.Headline, sign: "+"), held = new(Skin.Heading);

    /// <param name="money">The sum without and with the bonuses, and all that the player has now.</param>
    public GainPanel(EDataType type, (int Base, int Total, int Held) money, Bonus[] bonuses)
    {
        this.money = money;
        this.bonuses = new BonusLines(bonuses, 296);
        var icon = new RewardIcon(36);
        icon.Show(type, 0);
        Content =
        [
            icon.At(32, 24), new Label(Tables.Describe(type, 0).Name, Skin.Strong).At(76, 24, 110, 36), gain.At(156, 18, 172, 48),
            this.bonuses.At(32, 76), new Painted(new RowLine()).At(32, 176, 296, 1),
            new Label(Texts["ResultHeld"], Skin.Small.In(Skin.Mist)).At(32, 184, 100, 36), held.At(132, 184, 196, 36),
        ];
        Earn(0);
        Keep(0);
    }

    public void Earn(float part)
    {
        bonuses.Show(part);
        gain.Value = Ease.Mix(money.Base, money.Total, part);
    }

    public void Keep(float part) => held.Value = money.Held - money.Total * (1 - (double)part);
}
