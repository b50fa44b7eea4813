using Larn.Game.Ui;

namespace Larn.Game.Core;

/// <summary>Holds everything that outlives the scenes.</summary>
public sealed class ManagerObject : SingletonBehaviour<ManagerObject>
{
    public ManagerObject()
    {
        Fill();
        Content = [new UIStateController(), new Layers(), new SceneManager()];
        Layers.Instance.Cover.Add(new FadeController());
        Layers.Instance.Cover.Add(new ConnectView());
    }
}
