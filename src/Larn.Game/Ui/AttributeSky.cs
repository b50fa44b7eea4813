using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui;

/// <summary>The sky behind songs and results, in the colours of a song's attribute.</summary>
public sealed class AttributeSky : Node
{
    private const float FadeSeconds = 0.2f;

    private Node? shown;

    public AttributeSky()
    {
        Fill();
    }

    public EAttribute Attribute { get; private set; }

    /// <summary>The first at once, later ones by fading in over what is there.</summary>
    public void SetBgImage(EAttribute attribute)
    {
        if (attribute == Attribute || attribute == EAttribute.None) return;
        var before = shown;
        Attribute = attribute;
        shown = Add(new DuskScene(attribute: attribute));
        if (before == null) return;
        shown.Alpha = 0;
        shown.FadeTo(1, FadeSeconds).Then(before.Destroy);
    }
}
