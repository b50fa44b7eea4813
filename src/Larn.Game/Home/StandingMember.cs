using Larn.Game.Data;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Home;

/// <summary>A member from head to foot in the clothes of the season. She breathes, and changes her face and jumps when told.</summary>
public sealed class StandingMember : Node
{
    private const float BreathSeconds = 3, Breath = 4, JumpHeight = 24, JumpSeconds = 0.34f;

    private readonly Node body = new();
    private readonly Image face = new();
    private Picture? next;
    private float leap;
    private bool isRising;
    private int wanted;

    public StandingMember()
    {
        Size = new(640, 960);
        Content = [body.Fill()];
        body.Add(face).Fill();
    }

    /// <summary>Whose picture it is.</summary>
    public int GirlId { get; set; }

    /// <summary>Ends when she shows this face. One that can't be had, or is overtaken by another, leaves her as she is.</summary>
    public async Task Show(int variation)
    {
        var mine = ++wanted;
        var picture = await Pictures.GetMember(GirlId, CostumeNow(GirlId), variation);
        if (mine == wanted && !IsDestroyed) next = picture;
    }

    public void Jump() => this.Tween("jump", JumpSeconds, t => (leap, isRising) = (JumpHeight * 4 * t * (1 - t), t < 0.5f), Ease.Linear);

    /// <summary>A member who has left stays in her usual clothes.</summary>
    private static int CostumeNow(int girlId)
    {
        const int Usual = 1;
        var now = Clock.Now;
        var season = Tables.CostumeMaster.Masters.FirstOrDefault(costume => costume.IsInForce(now));
        return season != null && GameDataExtensions.CheckGraduateGirl(girlId) ? season.Id : Usual;
    }

    protected override void LateUpdate()
    {
        body.Y = leap + Breath / 2 * MathF.Sin((float)(Stage.Time.Now / BreathSeconds % 1) * MathF.Tau);
        // At the top of a jump nobody sees one face take the place of the other.
        if (next == null || isRising) return;
        (face.Picture, next) = (next, null);
    }
}
