/*
 * Turns a pose into the arms and angles of a body. Of builds a new record for each call, from
 * limbs written in place or from the named ones that several poses share. Both covers the poses
 * whose arms match, and a with expression then adds the angles to the copy.
 */
namespace Larn.Content.Art;

/// <summary>How a member holds herself: her arms on the right and left of the picture, and angles in degrees, positive to the right.</summary>
public sealed record Posture(Limb Right, Limb Left)
{
    /// <summary>How far the body is turned away from the viewer.</summary>
    public float Body { get; init; }
    /// <summary>How far the body leans over.</summary>
    public float Lean { get; init; }
    /// <summary>How far the face is turned, lifted, and bent to a shoulder.</summary>
    public float Turn { get; init; }
    /// <summary>
    /// Stays 0 when a pose leaves it out, as Wave does.
    /// </summary>
    public float Nod { get; init; }
    /// <summary>
    /// Fists and Run leave this at 0, so the head is not bent to a shoulder there.
    /// </summary>
    public float Tilt { get; init; }

    /// <summary>
    /// The same numbers serve either arm: OnHip is the right one in Hip and the left one in Point.
    /// A change here shows in each pose that names the limb; for Behind these are Wave, Hip, Carry,
    /// HairTuck, Shush, Reach and the fallback. Down, OnHip and Singing name no layer and take the
    /// default of Limb.
    /// </summary>
    private static readonly Limb
        Behind = new(101, 440, 58, 542, Hand.None, 0, Layer.Behind),
        Down = new(106, 446, 146, 536, Hand.Resting, 140),
        OnHip = new(124, 428, 74, 480, Hand.Resting, -112),
        Singing = new(112, 438, 38, 348, Hand.Grip, -12),
        Wide = new(148, 384, 218, 338, Hand.Open, 58, Layer.Beside);

    /// <summary>
    /// A pose without a case of its own gets both arms behind the back, Tilt -2.5 and Turn 4. No
    /// error is raised, so a new pose needs a line here to look different. Sing shows how parts
    /// combine: Wide on the right, Singing on the left, and all five angles set.
    /// </summary>
    public static Posture Of(Pose pose) => pose switch
    {
        Pose.Wave => new(new(120, 434, 150, 328, Hand.Open, 8), Behind) { Tilt = 4, Turn = 7, Body = 6 },
        Pose.Microphone => new(Down, Singing) { Tilt = -4, Turn = -8, Body = -6 },
        Pose.Hip => new(OnHip, Behind) { Tilt = 3, Turn = -9, Body = 8, Nod = 2 },
        Pose.Peace => new(OnHip, new(124, 430, 128, 326, Hand.Peace, -4)) { Tilt = -4, Turn = -7 },
        Pose.Sing => new(Wide, Singing) { Tilt = 5, Turn = 12, Body = 10, Nod = 5, Lean = 3 },
        Pose.Point => new(new(124, 254, 134, 152, Hand.Pointing, 6, Layer.Beside), OnHip) { Tilt = -5, Turn = 14, Nod = 6, Body = 8, Lean = -4 },
        Pose.Cheer => Both(new(134, 262, 150, 166, Hand.Fist, 8, Layer.Beside)) with { Nod = 6, Tilt = 3 },
        Pose.Fists => Both(new(112, 428, 42, 372, Hand.Fist, -10)) with { Nod = -3, Lean = 2 },
        Pose.Heart => Both(new(110, 424, 24, 392, Hand.Heart)) with { Tilt = 5, Turn = 5 },
        Pose.Think => new(new(104, 424, 40, 322, Hand.Pointing, -16), new(106, 430, 6, 446, Hand.Resting, -86))
        {
            Tilt = -5, Turn = -10, Nod = 5, Body = -8,
        },
        Pose.Cheeks => Both(new(106, 402, 68, 302, Hand.Flat, -4)) with { Nod = -4, Tilt = 4 },
        Pose.Clasp => new(new(108, 428, 14, 400, Hand.Flat, -10), new(108, 428, 14, 400, Hand.Fist, -24)) { Nod = -5, Tilt = -5, Turn = -6 },
        Pose.Salute => new(new(146, 292, 100, 196, Hand.Flat, -52), OnHip) { Tilt = 4, Turn = 6, Body = 6 },
        Pose.Hold => Both(new(108, 426, 42, 424, Hand.Cupped, -36)) with { Tilt = 4, Turn = -7, Nod = -3 },
        Pose.Carry => new(new(116, 432, 134, 356, Hand.Grip, 6), Behind) { Tilt = 4, Turn = 9, Body = 8 },
        Pose.Cross => new(new(108, 420, -8, 424, Hand.Resting, -92), new(108, 424, 2, 438, Hand.Resting, -96))
        {
            Tilt = -3, Turn = 8, Nod = -3, Body = -7,
        },
        Pose.HairTuck => new(new(142, 372, 106, 268, Hand.Resting, -26), Behind) { Tilt = 6, Turn = -14, Body = -10 },
        Pose.Shush => new(new(112, 418, 12, 334, Hand.Pointing, 0), Behind) { Tilt = -5, Turn = 8 },
        Pose.Curtsy => Both(new(124, 430, 150, 520, Hand.Resting, 150)) with { Nod = -5, Tilt = 4 },
        Pose.Reach => new(new(126, 456, 138, 392, Hand.Open, 6) { Size = 1.7f }, Behind) { Lean = 5, Tilt = -4, Turn = 9, Body = 10 },
        Pose.Spread => Both(Wide) with { Nod = 7, Tilt = -4, Turn = -6 },
        Pose.Stretch => Both(new(126, 236, 58, 176, Hand.None, 0, Layer.Behind)) with { Nod = 4, Tilt = 6 },
        Pose.Run => new(new(128, 412, 84, 356, Hand.Fist, -20), new(130, 424, 156, 498, Hand.Fist, 150)) { Lean = 8, Turn = 14, Body = 14, Nod = 3 },
        _ => Both(Behind) with { Tilt = -2.5f, Turn = 4 },
    };

    /// <summary>
    /// Both arms receive the same limb, so this fits only symmetrical poses; angles start at 0
    /// until the caller adds them.
    /// </summary>
    private static Posture Both(Limb arm) => new(arm, arm);
}
