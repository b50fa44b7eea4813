namespace Larn.Content.Art.Dance;

/// <summary>One cut of a video: who is seen how, under which light, the formations at its start and end, and the moves.</summary>
public sealed record Shot(string Light, string Camera, int Who, string From, string To, string Moves)
{
    public bool IsClose => Camera is "half" or "face";

    /// <summary>Close shots are short.</summary>
    public int Bars(double barSeconds) => IsClose || barSeconds > 2 ? 1 : 2;

    /// <summary>CAMERA[-WHO] FORMATION[-FORMATION] MOVE MOVE ...</summary>
    public static Shot Read(string light, string[] words)
    {
        var (camera, places) = (words[0].Split('-'), words[1].Split('-'));
        return new(light, camera[0], camera.Length > 1 ? int.Parse(camera[1]) - 1 : 0, places[0], places[^1], string.Join(' ', words[2..]));
    }
}
