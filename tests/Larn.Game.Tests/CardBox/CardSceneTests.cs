/*
 * Opens the card scene as if the last login bonus had been taken yesterday, and checks that
 * confirming the dialog leads to the title.
 */
using Larn.Game.CardBox;
using Larn.Game.Core;
using Larn.Game.Data;
using Larn.Game.LoginBonus;
using Larn.Game.Ui.Kit;
using Larn.Protocol;

namespace Larn.Game.Tests.CardBox;

public sealed class CardSceneTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewDayBeginsAtTheTitle()
    {
        // Only the card scene is really made; others become an empty one, so the title is
        // recognised by its type alone.
        Scenes.Maker = static (type, make) => type == ESceneType.Card ? make() : new Elsewhere();
        Memory.Of<LoginBonusMemory>().LastBonus = JapanTime.At(Clock.Now).AddDays(-1);
        CardScene.Open();
        game.Until(static () => Dialogs.IsOpen);
        game.Seconds(1);
        game.Tap(game.Root.All<Button>().Single(static button => button.Text == Texts.Of("ChangeInTheDate", TextTable.Yes)));
        game.Until(static () => Scenes.CurrentSceneType == ESceneType.Title);
    }

    private sealed class Elsewhere : SceneBase;
}
