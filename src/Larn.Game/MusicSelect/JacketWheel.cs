using Larn.Game.Core.Audio;
using Larn.Game.Ui;
using Larn.Game.Ui.Keyboard;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;

namespace Larn.Game.MusicSelect;

/// <summary>
/// Jackets in a ring: the chosen one large in front, its neighbours smaller and darker behind it. However many songs there
/// are, it has as many jackets as can be seen and two more; one that leaves an end comes back at the other.
/// </summary>
internal sealed class JacketWheel : Node, IKeyControl
{
    private const int Slots = 9;
    private const float FurthestSeen = 2.1f, ThrowSeconds = 0.12f;

    private readonly Jacket[] jackets = [.. Enumerable.Range(0, Slots).Select(static _ => new Jacket())];
    private IReadOnlyList<Song> songs = [];
    private Func<Song, bool> isOfEvent = static _ => false;
    private SongTab tab;

    /// <summary>Places run on without bounds in both directions; this is the one of the first song.</summary>
    private int origin;
    private int middle, target;
    private float place, speed;

    public JacketWheel()
    {
        Size = new(760, 400);
        Content = jackets;
        On(TouchKind.Click, Tap);
        On(TouchKind.DragBegin, _ => speed = 0);
        On(TouchKind.Drag, Drag);
        On(TouchKind.DragEnd, _ => TurnTo((int)MathF.Round(place + speed * ThrowSeconds)));
        On(TouchKind.Wheel, touch => TurnTo(target - Math.Sign(touch.Delta.Y)));
    }

    /// <summary>Another song comes to the front.</summary>
    public event Action<int>? Chosen;

    /// <summary>The song in front is taken by key.</summary>
    public required Action Taken { get; init; }

    public bool IsMain => true;

    public bool TakeKey(string key)
    {
        if (key == "Left") Back();
        else if (key == "Right") Next();
        else if (key == "Return") Taken();
        else return false;
        return true;
    }

    public void Next() => TurnTo(target + 1);
    public void Back() => TurnTo(target - 1);

    /// <summary>Puts the song in front at once. Songs that stay where they are keep their pictures.</summary>
    /// <param name="isOfEvent">Which songs carry the event's sign.</param>
    public void Show(IReadOnlyList<Song> shown, int index, SongTab shownTab, Func<Song, bool> isOfEvent)
    {
        Stage.Tweens.Kill(this, "turn");
        (songs, tab, this.isOfEvent) = (shown, shownTab, isOfEvent);
        middle = target = (int)MathF.Round(place);
        origin = target - index;
        Fill();
        Turn(target);
    }

    private void Tap(Touch touch)
    {
        if (!touch.IsDragging) TurnTo(target + Math.Sign(MathF.Round(FromWorld(touch.Position).X / Jacket.Pitch)));
    }

    private void Drag(Touch touch)
    {
        Stage.Tweens.Kill(this, "turn");
        var way = -touch.Delta.X / Jacket.Pitch;
        speed = Ease.Mix(speed, way * Stage.FramesPerSecond, 0.35f);
        if (songs.Count > 0) Turn(place + way);
    }

    private void TurnTo(int next)
    {
        if (songs.Count == 0) return;
        var from = place;
        target = next;
        this.Tween("turn", Skin.TurnSeconds, t => Turn(Ease.Mix(from, next, t)));
        Chosen?.Invoke(Wrap(next - origin, songs.Count));
    }

    private void Turn(float to)
    {
        place = to;
        var now = (int)MathF.Round(to);
        if (now != middle)
        {
            middle = now;
            Fill();
            Sounds.PlaySe(SoundManager.ESeTable.se_menu_button_slide01);
        }
        for (var i = -Slots / 2; i <= Slots / 2; i++)
        {
            var away = middle + i - place;
            JacketAt(middle + i).Stand(away, Math.Min(FurthestSeen, away < 0 ? songs.Count / 2 : (songs.Count - 1) / 2));
        }
    }

    /// <summary>The files of the song in front may have come.</summary>
    public void ShowFiles() => JacketAt(target).ShowFiles();

    private void Fill()
    {
        for (var i = -Slots / 2; i <= Slots / 2; i++)
        {
            var song = songs.Count > 0 ? songs[Wrap(middle + i - origin, songs.Count)] : null;
            JacketAt(middle + i).Show(song, tab, song != null && isOfEvent(song));
        }
    }

    private Jacket JacketAt(int where) => jackets[Wrap(where, Slots)];

    private static int Wrap(int index, int count) => (index % count + count) % count;
}
