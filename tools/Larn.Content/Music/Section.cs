namespace Larn.Content.Music;

/// <summary>An instrument line of a section: what plays, which pattern, how loud.</summary>
public sealed record Part(string Instrument, string Pattern, double Level);

public sealed class Section
{
    public string Name = "";
    public int Shift;
    public double Energy = 1;                                    // how busy the chart is, and how loud the playing
    public List<string> Chords = [];
    public List<string> Tune = [];
    public List<Part> Parts = [];
    public List<Part> Lead = [];

    public double Force => Math.Pow(Energy, 1.5);

    public Section Copy(string name) => new()
    {
        Name = name, Shift = Shift, Energy = Energy, Chords = [.. Chords], Tune = [.. Tune], Parts = [.. Parts], Lead = [.. Lead],
    };
}
