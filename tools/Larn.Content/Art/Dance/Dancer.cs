namespace Larn.Content.Art.Dance;

/// <summary>A member with her dance. Nobody is quite as quick as the others, nor do all wink at once.</summary>
public sealed class Dancer(Puppet puppet, int number, Routine dance)
{
    /// <summary>Her stance at a beat; the knees mark every one.</summary>
    public Stance At(float beat)
    {
        var stance = dance.At(beat - number * 0.03f);
        if (number % 2 == 1 && stance.Face == Expression.Wink) stance = stance with { Face = Expression.Smile };
        return stance.With(Joint.Sink, stance[Joint.Sink] + 7 + 7 * MathF.Cos(MathF.Tau * (beat - 0.05f)));
    }

    public void Draw(Pen pen, float beat, float seconds, float? mouth) => puppet.Draw(pen, At(beat), At(beat - 0.3f), Blink(seconds), mouth);

    private float Blink(float seconds) => MathF.Max(0, 1 - MathF.Abs((seconds + 1.1f * number) % 2.9f - 1.2f) / 0.13f);
}
