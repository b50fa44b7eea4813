using Larn.Game.Ui;
using Larn.Platform;

namespace Larn.Game.Core;

/// <summary>The planes of the stage, from back to front. Screens hang in their scene, in front of the rest of it.</summary>
public sealed class Layers : Node
{
    public Layers()
    {
        Fill();
        Content = [Scene, Bars, Dialogs, Cover, TopDialogs];
    }

    public Node Scene { get; } = new GuardedLayer(EInputGroup.None);
    public Node Bars { get; } = new GuardedLayer(EInputGroup.Top);
    public Node Dialogs { get; } = new GuardedLayer(EInputGroup.Dialog);

    /// <summary>The fade between scenes and the sign of a busy line.</summary>
    public Node Cover { get; } = new Node().Fill();

    /// <summary>Dialogs that must be read and answered even while the screen is black.</summary>
    public Node TopDialogs { get; } = new GuardedLayer(EInputGroup.Dialog);
}
