namespace Larn.Content.Art.Dance;

/// <summary>One moment of a dance: the joints, the hands and the face.</summary>
public sealed record Stance(float[] Joints, Hand Right, Hand Left, Expression Face)
{
    public static readonly Stance Rest = new(new float[Enum.GetValues<Joint>().Length], Hand.Resting, Hand.Resting, Expression.Smile);

    public float this[Joint joint] => Joints[(int)joint];

    public Stance With(Joint joint, float value)
    {
        float[] joints = [.. Joints];
        joints[(int)joint] = value;
        return this with { Joints = joints };
    }

    /// <summary>On the way to another stance. Hands and face change in the middle; t may run a little past 1.</summary>
    public Stance To(Stance next, float t) => (t < 0.5f ? this : next) with { Joints = [.. Joints.Zip(next.Joints, (a, b) => a + (b - a) * t)] };

    /// <summary>Keeps both arms within the room to the sides, so that they don't cross those of others.</summary>
    public Stance Within(float right, float left) =>
        With(Joint.RightFore, Narrow(this[Joint.RightUpper], this[Joint.RightFore], right))
            .With(Joint.LeftFore, Narrow(this[Joint.LeftUpper], this[Joint.LeftFore], left));

    /// <summary>The forearm that reaches too far is turned up or down, whichever is nearer.</summary>
    private static float Narrow(float upper, float fore, float room)
    {
        const float shoulder = 68, upperArm = 106, foreArm = 150, degrees = 180 / MathF.PI;
        var left = (room - shoulder - upperArm * MathF.Sin(upper / degrees)) / foreArm;
        if (MathF.Sin(fore / degrees) <= left) return fore;
        var angle = MathF.Asin(MathF.Max(left, -0.5f)) * degrees;
        return fore <= 90 ? angle : 180 - angle;
    }

    public Stance Mirrored()
    {
        float[] joints = [.. Joints];
        foreach (var joint in (Joint[])[Joint.Hips, Joint.Lean, Joint.Tilt, Joint.Look, Joint.Turn]) joints[(int)joint] *= -1;
        foreach (var (a, b) in ((Joint, Joint)[])[(Joint.RightFoot, Joint.LeftFoot), (Joint.RightLift, Joint.LeftLift),
            (Joint.RightUpper, Joint.LeftUpper), (Joint.RightFore, Joint.LeftFore)])
            (joints[(int)a], joints[(int)b]) = (joints[(int)b], joints[(int)a]);
        return new(joints, Left, Right, Face);
    }
}
