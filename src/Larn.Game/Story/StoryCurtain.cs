using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.Story;

/// <summary>Covers the scene between its parts. A story begins behind it.</summary>
public sealed class StoryCurtain : Painted
{
    private const float Seconds = 0.5f, OutOfSight = 1350;

    public StoryCurtain() : base(new Plain(SKColors.White))
    {
        Size = new(Stage.Width, Stage.Height);
        Tint = SKColors.Black;
    }

    /// <summary>Nothing of the scene can be seen.</summary>
    public bool IsClosed { get; private set; } = true;
    public bool IsMoving { get; private set; }

    public IEnumerable<Wait?> Move(StoryCommand.Curtain change)
    {
        Tint = change.Color switch { ECurtainColor.Black => SKColors.Black, ECurtainColor.White => SKColors.White, _ => Tint };
        IsMoving = true;
        var (from, to) = Ends(change);
        Alpha = 1;
        yield return Wait.For(this.Tween("curtain", Seconds, t =>
        {
            if (change.Way == ECurtainWay.Fade) Alpha = change.Opens ? 1 - t : t;
            else X = Ease.Mix(from, to, t);
        }, Ease.Linear));
        IsClosed = !change.Opens;
        IsMoving = false;
        Alpha = change.Opens ? 0 : 1;
        X = 0;
    }

    /// <summary>It goes on the way it came: in from one side, out at the other.</summary>
    private static (float From, float To) Ends(StoryCommand.Curtain change)
    {
        var side = change.Way == ECurtainWay.FromLeft ? -OutOfSight : OutOfSight;
        return change.Opens ? (0, -side) : (side, 0);
    }
}
