using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Input;

namespace Larn.Game.Results;

/// <summary>Lies over a screen as long as it tells something: a tap anywhere, or a key, means "go on" and nothing else.</summary>
internal sealed class TapLayer : Node, IKeyControl
{
    private readonly Action tapped;

    public TapLayer(Action tapped)
    {
        this.tapped = tapped;
        Order = 1;
        Fill();
        On(TouchKind.Press, _ => tapped());
    }

    bool IKeyControl.IsMain => true;

    bool IKeyControl.TakeKey(string key)
    {
        tapped();
        return true;
    }
}
