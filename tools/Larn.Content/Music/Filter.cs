/*
 * Splits a signal into low, band and high parts, one sample a step, for one side or for both at
 * once. Design turns frequency and q into the coefficients both structs share; Step then updates
 * the two state values and the outputs. Both are mutable structs, so a copy carries on with its
 * own state.
 */
using System.Runtime.Intrinsics;

namespace Larn.Content.Music;

/// <summary>A state-variable filter; one step gives its low, band and high outputs.</summary>
public struct Filter
{
    private double a1, a2, a3, k, s1, s2;
    public double Low, Band, High;

    public Filter(double hertz, double q) => Tune(hertz, q);

    /// <summary>
    /// Replaces the coefficients but keeps the state, so a running filter can be retuned without
    /// starting again from silence.
    /// </summary>
    public void Tune(double hertz, double q) => (a1, a2, a3, k) = Design(hertz, q);

    internal static (double A1, double A2, double A3, double K) Design(double hertz, double q)
    {
        var g = Math.Tan(Math.PI * Math.Clamp(hertz, 10, 20000) / Sound.Rate);
        var a1 = 1 / (1 + g * (g + 1 / q));
        return (a1, g * a1, g * g * a1, 1 / q);
    }

    public void Step(double x)
    {
        // The tiny offset keeps the state from sinking into denormal numbers, which are slow, when
        // the input falls silent.
        var v3 = x - s2 + 1e-20;
        var v1 = a1 * s1 + a2 * v3;
        var v2 = s2 + a2 * s1 + a3 * v3;
        s1 = 2 * v1 - s1;
        s2 = 2 * v2 - s2;
        Low = v2;
        Band = k * v1;                                          // 0 dB at the centre
        // The three outputs always add up to the input.
        High = x - Band - v2;
    }
}

/// <summary>The same filter over both sides at once.</summary>
public struct StereoFilter
{
    private Vector128<double> s1, s2;
    private double a1, a2, a3, k;
    public Vector128<double> Low, Band, High;

    public StereoFilter(double hertz, double q) => Tune(hertz, q);

    public void Tune(double hertz, double q) => (a1, a2, a3, k) = Filter.Design(hertz, q);

    public void Step(Vector128<double> x)
    {
        var v3 = x - s2 + Vector128.Create(1e-20);
        var v1 = a1 * s1 + a2 * v3;
        var v2 = s2 + a2 * s1 + a3 * v3;
        s1 = v1 + v1 - s1;
        s2 = v2 + v2 - s2;
        Low = v2;
        Band = k * v1;
        High = x - Band - v2;
    }
}
