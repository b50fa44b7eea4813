using Larn.Game.Ui;
using Larn.Game.Ui.Dialogs;

namespace Larn.Game.Core;

/// <summary>Holds everything that outlives the scenes.</summary>
public sealed class ManagerObject : SingletonBehaviour<ManagerObject>
{
    public ManagerObject()
    {
        Fill();
        Content = [new UIStateController(), new Layers(), new SceneManager(), new GlobalMenuController()];
        Layers.Instance.Cover.Add(new FadeController());
        Layers.Instance.Cover.Add(new ConnectView());
    }
}
