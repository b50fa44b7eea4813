namespace Larn.Content.Music;

/// <summary>Makes charts from an arrangement: the tune first, then drums and accompaniment, as much as difficulty and speed bear.</summary>
public sealed class ChartMaker
{
    public static readonly Difficulty[] Difficulties =
    [
        new("Easy", 1.6, 4, 0.33, 0.36, 0.78, 3.3, false),
        new("Normal", 2.6, 2, 0.195, 0.30, 0.78, 2.8, false),
        new("Hard", 4.1, 2, 0.145, 0.24, 0.55, 2.4, true),
        new("Expert", 6, 1, 0.088, 0.165, 0.50, 2.3, true),
    ];

    private const int Slots = 16;                                // places in a bar
    private const double LoneHandGap = 0.19, FlickGap = 0.25;    // what a hand needs while the other one holds, and after a flick

    private sealed class Onset
    {
        public int Slot;
        public double Time, Weight, Accent;
        public TuneNote? Tune;
        public bool EndsPhrase;
    }

    private readonly Arrangement song;
    private readonly SortedDictionary<int, Onset> onsets = [];

    public ChartMaker(Arrangement song)
    {
        this.song = song;
        var places = new Dictionary<int, int>();
        for (var slot = 0; slot < song.Score.Bars * Slots; slot++) places[(int)Math.Round(SlotTime(slot) * 1000)] = slot;
        foreach (var note in song.Notes)
        {
            var (weight, accent) = note.Instrument switch
            {
                "kick" => (0.7, 0.4), "snare" or "clap" => (0.9, 0.6), "crash" => (0.5, 2.0), "tom" => (0.7, 0.2),
                "pluck" or "keys" or "guitar" or "brass" or "marimba" => (0.25, 0.0),
                "bass" or "hat" or "rim" => (0.15, 0.0),
                _ => (0.0, 0.0),
            };
            if (weight == 0 || !places.TryGetValue((int)Math.Round(note.Time * 1000), out var slot)) continue;
            var onset = OnsetAt(slot);
            onset.Weight += weight * Math.Min(1, note.Gain);
            onset.Accent += accent;
        }
        for (var i = 0; i < song.Tune.Count; i++)
        {
            var note = song.Tune[i];
            var onset = OnsetAt(note.Bar * Slots + (int)Math.Round(note.Place * Slots));
            onset.Tune = note;
            onset.Weight += 3;
            onset.Accent += 1;
            onset.EndsPhrase = i + 1 == song.Tune.Count || song.Tune[i + 1].Time - note.Time - note.Length > 0.2;
        }
        foreach (var onset in onsets.Values)
        {
            var metre = onset.Slot % 16 == 0 ? 2 : onset.Slot % 8 == 0 ? 1.6 : onset.Slot % 4 == 0 ? 1.2 : onset.Slot % 2 == 0 ? 0.5 : 0;
            onset.Weight = IsStrong(onset) || IsSung(onset.Time) ? Math.Min(onset.Weight, 5) + metre + LeadingOn(onset) : 0;
            onset.Accent += onset.Slot % 64 == 0 ? 2 : onset.Slot % 32 == 0 ? 1.5 : onset.Slot % 16 == 0 ? 1 : onset.Slot % 8 == 0 ? 0.5 : 0;
        }

        // Where the tune rests, the hands do too, unless drums or chords fill the gap.
        static bool IsStrong(Onset onset) => onset.Weight >= 0.6;
        bool IsSung(double time) => song.Tune.Any(note => note.Time < time + 0.01 && note.Time + note.Length > time + 0.01);
    }

    /// <summary>Between the notes of the tune, what leads into its next one counts most.</summary>
    private double LeadingOn(Onset onset)
    {
        var (after, weight) = (onset.Slot % 4) switch { 3 => (1, 0.9), 2 => (2, 0.2), _ => (0, 0) };
        return onset.Tune == null && onsets.TryGetValue(onset.Slot + after, out var next) ? next.Tune != null ? weight : weight / 5 : 0;
    }

    private double SlotTime(int slot) => song.TimeOf(slot / Slots, slot % Slots / (double)Slots);

    private Onset OnsetAt(int slot)
    {
        if (!onsets.TryGetValue(slot, out var onset)) onsets[slot] = onset = new Onset { Slot = slot, Time = SlotTime(slot) };
        return onset;
    }

    public Chart Make()
    {
        var length = (int)(song.Score.Seconds * 1000);
        var chosen = new SortedDictionary<int, Onset>();
        List<List<ChartNote>> blocks = [];
        foreach (var difficulty in Difficulties)                 // each adds to the one below
        {
            Choose(chosen, difficulty);
            blocks.Add(Assign([.. chosen.Values], difficulty));
        }
        return new Chart(3000, 500, 0, length, 1000, blocks);
    }

    public static double DensityOf(List<ChartNote> block) => block.Count * 1000.0 / (block[^1].MilliSec - block[0].MilliSec);

    /// <summary>Adds the heaviest onsets of each bar, as many as fit the difficulty and the energy of the section.</summary>
    private void Choose(SortedDictionary<int, Onset> chosen, Difficulty difficulty)
    {
        var most = difficulty.DensityAt(song.Score.Bpm) * song.Score.BarSeconds;
        var step = SlotTime(1) >= difficulty.Gap ? 1 : difficulty.Step;
        foreach (var (section, firstBar) in song.Sections)
        {
            for (var bar = Math.Max(1, firstBar); bar < firstBar + section.Chords.Count; bar++)         // a bar to hear the beat
            {
                var room = RoomIn(section, bar - firstBar) - InBar(bar).Sum(HandsFor);
                var candidates = Enumerable.Range(bar * Slots, Slots).Where(slot => onsets.ContainsKey(slot)).Select(slot => onsets[slot])
                    .Where(onset => onset.Slot % step == 0 && onset.Weight > 0 && !chosen.ContainsKey(onset.Slot))
                    .OrderByDescending(onset => onset.Weight).ThenBy(onset => onset.Slot);
                foreach (var onset in candidates)
                {
                    if (room < 1) break;
                    if (chosen.Values.Any(other => IsClose(other, onset))) continue;
                    if (onsets.TryGetValue((bar + 1) * Slots, out var down) && IsClose(down, onset)) continue;
                    if (onset.Tune == null && IsEighth(onset) && InBar(bar).Count(IsEighth) == Slots / 2 - 1) continue;     // no metronome
                    chosen[onset.Slot] = onset;
                    room -= HandsFor(onset);
                }
            }
        }

        // Fractions of a note add up within four bars and begin anew then, so that a phrase that returns has the same rhythm.
        int RoomIn(Section section, int bar) => RoomUntil(section, bar % 4 + 1) - RoomUntil(section, bar % 4);
        int RoomUntil(Section section, int bars) => (int)Math.Round(most * section.Energy * bars);

        IEnumerable<Onset> InBar(int bar) => chosen.Values.Where(onset => onset.Slot / Slots == bar);

        static bool IsEighth(Onset onset) => onset.Slot % 2 == 0;

        // An accent wants to become a chord, and a chord needs both hands.
        bool IsChord(Onset onset) => onset.Accent >= difficulty.ChordFrom;
        int HandsFor(Onset onset) => IsChord(onset) ? 2 : 1;
        bool IsClose(Onset a, Onset b) => Math.Abs(a.Time - b.Time) <
            (IsChord(a) || IsChord(b) ? Math.Max(difficulty.Gap, Math.Min(0.165, difficulty.HandGap)) : difficulty.Gap);
    }

    /// <summary>Gives every onset a hand, a lane and a kind. The left hand has lanes 0 to 2, the right 3 to 5; lanes follow the tune.</summary>
    private List<ChartNote> Assign(List<Onset> onsets, Difficulty difficulty)
    {
        var block = new List<ChartNote>();
        var (free, place) = (new[] { -9.0, -9.0 }, new[] { 1, 1 });      // when each hand can play again; where in its three lanes it is
        var (lastHand, lastTime, height, direction, lastPitch) = (1, -9.0, 2.5, 1, 0);
        var (held, afterFlick) = (-9.0, Math.Max(FlickGap, difficulty.HandGap));
        var end = song.Tune[^1].Time;
        for (var i = 0; i < onsets.Count; i++)
        {
            var onset = onsets[i];
            var next = i + 1 < onsets.Count ? onsets[i + 1].Time : double.MaxValue;
            var (left, right) = (free[0] <= onset.Time + 1e-6, free[1] <= onset.Time + 1e-6);
            if (!left && !right) continue;
            // While one hand holds, the other doesn't race alone.
            if (onset.Time < held && onset.Time < free[left ? 0 : 1] - difficulty.HandGap + LoneHandGap) continue;
            if (!difficulty.BothHandsInHolds && IsHolding(onset.Time)) continue;

            // Height on the field: the tune's own, or a staircase that turns at the edges.
            var before = height;
            if (onset.Tune is { } tune) (height, lastPitch) = (HeightOf(tune), tune.Pitch);
            else
            {
                if (height + direction is < 0 or > 5) direction = -direction;
                height += direction;
            }
            if (height != before) direction = Math.Sign(height - before);
            var quick = onset.Time - lastTime < 0.35;
            var hand = !left ? 1 : !right ? 0 : quick ? 1 - lastHand : height < 2.5 ? 0 : 1;

            // At speed the hands alternate and each follows the tune in its own three lanes; otherwise the tune has all six.
            var rank = quick ? (int)Math.Round(height / 5 * 2) : Math.Clamp((int)Math.Round(height) - hand * 3, 0, 2);
            if (rank == place[hand] && height != before) rank = Math.Clamp(rank + direction, 0, 2);
            if (rank == place[hand] && quick && onset.Tune == null) rank = (rank + 1) % 3;
            place[hand] = rank;
            var lane = hand * 3 + rank;
            var time = Ms(onset.Time);

            var holds = onset.Tune != null && onset.Tune.Length >= Math.Max(difficulty.HoldFrom, 1.45 * 60 / song.Score.Bpm);
            var chord = left && right && onset.Accent >= difficulty.ChordFrom && next - onset.Time >= Math.Min(0.33, difficulty.HandGap);
            var outward = hand == 0 ? 0 : 180;
            if (holds)
            {
                var until = ReleaseSlot(onset);
                var flicks = difficulty.BothHandsInHolds && onset.EndsPhrase;
                block.Add(new ChartNote(time, lane, NoteType.Hold));
                block.Add(new ChartNote(Ms(until), lane, flicks ? NoteType.ReleaseFlick : NoteType.Release, flicks ? 90 : 0));
                free[hand] = until + (flicks ? afterFlick : difficulty.HandGap);
                held = until;
            }
            else
            {
                var answers = onset.Slot % (Slots * 2) == Slots * 2 - 4 && onset.Accent >= 1;          // beat four of every second bar
                var flicks = (onset.EndsPhrase || answers) && next - onset.Time >= Math.Min(0.3, difficulty.HandGap);
                var angle = difficulty.BothHandsInHolds ? (direction > 0 == (hand == 1) ? outward : hand == 0 ? 45 : 135) : 90;
                block.Add(new ChartNote(time, lane, flicks ? NoteType.Flick : NoteType.Normal, flicks ? angle : 0));
                free[hand] = onset.Time + (flicks ? afterFlick : difficulty.HandGap);
            }
            if (chord)
            {
                var other = onset.Slot % Slots == 0 || holds ? 5 - lane : (lane + 3) % 6;         // mirrored on the bar, parallel elsewhere
                var last = onset.Time >= end - 0.01 && holds;                                     // the song ends with both hands down
                block.Add(new ChartNote(time, other, last ? NoteType.Hold : NoteType.Normal));
                if (last) block.Add(new ChartNote(Ms(ReleaseSlot(onset)), other, NoteType.Release));
                free[1 - hand] = (last ? ReleaseSlot(onset) : onset.Time) + difficulty.HandGap;
                place[1 - hand] = other % 3;
            }
            (lastHand, lastTime) = (hand, onset.Time);
        }
        return [.. block.OrderBy(note => note.MilliSec).ThenBy(note => note.Lane)];

        bool IsHolding(double time) => block.Any(note => Chart.IsRelease(note) && note.MilliSec > time * 1000 - 150);
    }

    /// <summary>A hold ends an eighth before the tune note does, so that the hand is back in time.</summary>
    private double ReleaseSlot(Onset onset)
    {
        var slot = onset.Slot + 2;
        while (SlotTime(slot + 2) < onset.Time + onset.Tune!.Length - 0.01) slot += 2;
        return SlotTime(slot);
    }

    private double HeightOf(TuneNote tune)
    {
        var around = song.Tune.Where(note => Math.Abs(note.Bar - tune.Bar) <= 3).Select(note => note.Pitch).ToList();
        return 5.0 * (tune.Pitch - around.Min()) / Math.Max(1, around.Max() - around.Min());
    }

    private static int Ms(double seconds) => (int)Math.Round(seconds * 1000);
}
