using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Title;

/// <summary>What there is to see of a start past the title, until the first scene is on its way.</summary>
internal sealed class StartScreen : Node
{
    private bool isLeaving;

    public StartScreen()
    {
        Fill();
        Solid = true;
        Content = [new DuskScene(new(640, 400)), new GameLogo().Around(640, 330), new BusyDots { Scale = new(1.6f) }.Around(640, 540)];
    }

    protected override void Update()
    {
        if (isLeaving || !Scenes.IsChanging) return;
        isLeaving = true;
        this.FadeTo(0, Skin.OutSeconds).Then(Destroy);
    }
}
