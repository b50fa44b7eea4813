namespace Larn.Platform.Files;

/// <summary>
/// Puts a finished file in the place of an older one. Backups, scanners and indexers may hold either open for a moment, and some
/// systems refuse until they let go.
/// </summary>
public static class Replacement
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    public static void Move(string from, string to) => Insist(() => File.Move(from, to, overwrite: true), OperatingSystem.IsWindows());

    /// <param name="mayBeHeld">Elsewhere a refusal is for good, and waiting would only hold up the game.</param>
    internal static void Insist(Action replace, bool mayBeHeld)
    {
        var begun = Environment.TickCount64;
        for (var pause = 10; ; pause = Math.Min(2 * pause, 160))
        {
            try
            {
                replace();
                return;
            }
            catch (Exception error) when (IsPatient() && error is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(pause);
            }
        }

        bool IsPatient() => mayBeHeld && Environment.TickCount64 - begun < Patience.TotalMilliseconds;
    }
}
