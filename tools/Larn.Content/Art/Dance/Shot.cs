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
    public static Shot Read(string place, string light, string[] words)
    {
        var (camera, places) = (words[0].Split('-'), words[1].Split('-'));
        return new(place, light, camera[0], camera.Length > 1 ? camera[1] : "", places[0], places[^1], string.Join(' ', words[2..]));
    }
}
