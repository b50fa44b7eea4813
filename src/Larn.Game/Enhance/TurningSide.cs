using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Animation;

namespace Larn.Game.Enhance;

/// <summary>The place beside a card: what it is to be given, or all there is to choose that from.</summary>
internal sealed class TurningSide : Node
{
    private readonly Node given, choice;

    public TurningSide(Node given, Node choice)
    {
        (this.given, this.choice) = (given, choice);
        Size = new(792, 608);
        Content = [given.At(0, 0), choice.At(0, 0)];
        Reset();
    }

    public bool IsChoosing { get; private set; }

    public void Reset()
    {
        IsChoosing = choice.Active = false;
        given.Active = true;
    }

    /// <summary>The other one slides in, and the card stays where it is.</summary>
    public void Turn()
    {
        IsChoosing ^= true;
        var next = IsChoosing ? choice : given;
        next.Active = true;
        next.ToFront();
        next.Tween("turn", Skin.InSeconds, part => next.At(Skin.SlideIn * (1 - part), 0).Alpha = part)
            .Then(() => (given.Active, choice.Active) = (!IsChoosing, IsChoosing));
    }
}
