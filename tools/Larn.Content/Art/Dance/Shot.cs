using Larn.Content.Build;

namespace Larn.Content.Art.Dance;

/// <summary>
/// One cut of a video: the place and its light, the camera, the dancers in the picture, the formations at its start and end, and the
/// moves.
/// </summary>
/// <param name="Cast">Numbers of the dancers; all of them when it is empty.</param>
public sealed record Shot(string Place, string Light, string Camera, string Cast, string From, string To, string Moves)
{
    /// <summary>Close shots are short.</summary>
    public int Bars(double barSeconds) => Camera is "half" or "face" || barSeconds > 2.5 ? 1 : 2;

    public IEnumerable<int> Dancers(int all) => Cast == "" ? Enumerable.Range(0, all) : Cast.Select(number => number - '1');

    /// <summary>CAMERA[-DANCERS] FORMATION[-FORMATION] MOVE MOVE ...</summary>
    public static Shot Read(string place, string light, Word view, Word formations, Word[] moves, Moves known)
    {
        var camera = view.Split('-');
        string[] lines = [.. formations.Split('-').Select(line => line.Checked(name => Formation.Place(name, 0, 1)))];
        foreach (var move in moves.SelectMany(move => move.Split('/'))) move.Checked(name => known.Join([name], 1));
        return new(
            place, light, camera[0].Checked(name => name == "split" ? name : Dance.Camera.Of(name, 0, 1, 0)),
            camera.Length > 1 ? camera[1].Text : "", lines[0], lines[^1], string.Join(' ', moves.Select(move => move.Text)));
    }
}
