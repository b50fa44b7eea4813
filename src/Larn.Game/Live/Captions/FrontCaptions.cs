/*
 * Holds the end captions and the retry count of a live and hands out routines that the caller must
 * run. The two full combo telops go through Play, which leaves entering, holding and exiting to
 * Telop. The live clear routine waits for them, enters its own telop and leaves it standing, while
 * the failed one has separate routines to enter and to leave.
 */
using Larn.Game.Ui;
using Larn.Platform;
using Larn.Platform.Routines;
using static Larn.Game.Live.LiveSounds;

namespace Larn.Game.Live.Captions;

/// <summary>In front of the notes: how the live ended, each with its jingle, and the count before it goes on.</summary>
public sealed class FrontCaptions : Node
{
    private const float FullComboLoopTime = 2, LiveClearLoopTime = 1.6f, JingleDelay = 0.15f;
    private const int FirstCountVoice = 6, CountVoices = 2;

    private static readonly WordColors
        Gold = new(Skin.White, Skin.Rgb(0xFFC24A), Skin.Rgb(0x8A2A6E), Skin.Plum, Skin.GoldLight),
        Pink = new(Skin.White, Skin.Rgb(0xFF9DBD), Skin.RoseDeep, Skin.Plum, Skin.RoseLight),
        Stars = new(Skin.Rgb(0xFFF6C8), Skin.Rgb(0xFF8FC0), Skin.Rgb(0x5A2AA8), Skin.Rgb(0x3A1F78), Skin.Rgb(0x9FE8FF)),
        Dim = new(Skin.Rgb(0xE9E4F8), Skin.Rgb(0x8E86C8), Skin.Rgb(0x2A2358), Skin.Night, Skin.Rgb(0x8E86C8));

    private readonly LiveSounds sounds;
    private readonly WordTelop clear = new("LIVE CLEAR!", Gold), fullCombo = new("FULL COMBO!", Pink), fullExcellent = new("FULL EXCELLENT!", Stars);
    private readonly FallenTelop failed = new("LIVE FAILED", Dim);
    private readonly CountDown count = new();
    /// <summary>
    /// Shortens only the hold of the live clear telop. The other telops listen to a flag of their
    /// own in Telop.
    /// </summary>
    private bool isHurried;

    public FrontCaptions(LiveSounds sounds)
    {
        this.sounds = sounds;
        Fill();
        Touchable = false;
        Content = [clear, fullCombo, fullExcellent, failed, count];
    }

    /// <summary>The player goes on to the result.</summary>
    public void Hurry() => isHurried = true;

    public IEnumerable<Wait?> PlayFullComboTelop() => Play(fullCombo, EMeTable.FullCombo, FullComboLoopTime);
    public IEnumerable<Wait?> PlayFullExcellentTelop() => Play(fullExcellent, EMeTable.FullExcellent, FullComboLoopTime);

    /// <summary>After the fanfare of a full combo. It stays until the scene is gone.</summary>
    public IEnumerable<Wait?> PlayLiveClearTelop()
    {
        // Passes at once if neither full combo telop is showing, so this routine can also be
        // played alone.
        yield return Wait.Until(() => !fullCombo.Active && !fullExcellent.Active);
        sounds.PlayMe(EMeTable.LiveClear);
        // Cleared only after the wait, so a Hurry that came during the full combo telop doesn't
        // cut this one short.
        isHurried = false;
        yield return Wait.For(clear.Enter());
        var end = Stage.Time.Now + LiveClearLoopTime;
        yield return Wait.Until(() => isHurried || Stage.Time.Now >= end);
    }

    public IEnumerable<Wait?> PlayEnterFailedTelop()
    {
        // The entrance runs alongside while the jingle waits its 0.15 seconds; the routine ends
        // only when the entrance does.
        var entering = Run(failed.Enter());
        yield return Wait.Seconds(JingleDelay);
        sounds.PlayMe(EMeTable.LiveFailed);
        yield return Wait.For(entering);
    }

    public IEnumerable<Wait?> PlayExitFailedTelop() => failed.Exit();

    /// <param name="playVoice">The player's favourite member calls.</param>
    public IEnumerable<Wait?> PlayRetryCount(bool playVoice)
    {
        var favourite = Player.PushGirlId;
        // Next(2) gives 0 or 1, so the voice is 6 or 7. Without a favourite, an id of 0, the count
        // runs silently.
        if (playVoice && favourite > 0) Voices.Play(favourite, FirstCountVoice + Random.Shared.Next(CountVoices));
        return count.Play();
    }

    /// <summary>
    /// With no yield in here, the jingle sounds as soon as this is called, not when the returned
    /// routine takes its first step.
    /// </summary>
    private IEnumerable<Wait?> Play(Telop telop, EMeTable jingle, float seconds)
    {
        sounds.PlayMe(jingle);
        return telop.Play(seconds);
    }

    /// <summary>Its letters drop and come to rest askew.</summary>
    private sealed class FallenTelop(string text, WordColors colors) : WordTelop(text, colors, isFestive: false)
    {
        protected override void PoseLetter(Node letter, float t)
        {
            // The base comes first for its alpha and scale; its height is then replaced by a fall
            // from 160 above, still 120 above at t = 0.5.
            base.PoseLetter(letter, t);
            // Gives -1, 0 or 1 in turn, so neighbours tilt by -5, 0 or 5 degrees at rest. The
            // ribbon is child 0, so the first letter gets 0.
            var lean = letter.SiblingIndex % 3 - 1;
            (letter.Y, letter.Rotation) = (Middle + (1 - t * t) * 160 + lean * 5, lean * 5 * t);
        }
    }
}
