using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>
/// A card's great moment, over everything else: something happens to it, then it stands in its light under a word. A tap jumps to
/// that last picture, the next one leaves; skipping leaves at once, and so does the way back.
/// </summary>
internal abstract class Performance : Node
{
    protected const float CardX = 640, CardY = 292, CardWidth = 296;
    private const float MusicPart = 0.5f, LastSeconds = 1.5f;

    private readonly TaskCompletionSource left = new();
    private readonly Telling telling = new();
    private readonly Halo halo;
    private readonly LogoText word;
    private readonly Node ribbon, flash = new Painted(new Plain(Skin.White)) { Touchable = false }.Fill();
    private readonly Particles gathering, sparks = Sparks.Burst();
    private readonly float burstAt;
    private float time;

    /// <param name="burstAt">When the light breaks out, in seconds.</param>
    /// <param name="light">None for all colours.</param>
    /// <param name="ribbon">Empty for none.</param>
    protected Performance(float burstAt, EAttribute sky, EAttribute light, LogoText word, string ribbon)
    {
        (this.burstAt, this.word, FadesAsOne, Solid) = (burstAt, word, true, true);
        Fill();
        halo = HaloOf(light);
        gathering = Sparks.Gathering(light == EAttribute.None ? Skin.GoldLight : Skin.ColorOf(light));
        this.ribbon = new Node
        {
            Active = ribbon != "",
            Content = [new Painted(new RibbonShape()).Fill(), new Label(ribbon, Skin.OnRose(36)) { Align = TextAlign.Centre }.Fill()],
        };
        Content =
        [
            new DuskScene(new(CardX, CardY), sky), halo.Around(CardX, CardY), gathering.Around(CardX, CardY), Actors,
            sparks.Around(CardX, CardY), word.Around(640, 528), this.ribbon.At(470, 624, 340, 56), flash, telling,
            new Button(Texts["Skip"], ButtonKind.Secondary, Icon.Skip) { Order = 2, Clicked = Skip }.At(1096, 24, 160, 44),
        ];
    }

    /// <summary>
    /// Draws the large pictures of a moment and of its result ahead, while the player reads a question and nothing moves: each takes
    /// longer than a frame may.
    /// </summary>
    public static IEnumerable<Wait?> DrawAhead(Node screen, EAttribute sky, EAttribute light)
    {
        yield return Wait.Seconds(2 * Skin.InSeconds);
        Func<Node>[] pieces =
        [
            () => new DuskScene(new(CardX, CardY), sky), () => HaloOf(light), static () => GrowthResult.Sky(), () => GrowthResult.HaloOf(sky),
        ];
        foreach (var make in pieces)
        {
            var piece = screen.Add(make());
            (piece.Alpha, piece.Touchable) = (0, false);
            yield return null;
            piece.Destroy();
        }
    }

    /// <summary>Without success the light goes out again, and nothing bursts.</summary>
    protected bool Shines { get; init; } = true;

    /// <summary>The card and what comes to it.</summary>
    protected Node Actors { get; } = new Node().Fill();

    /// <summary>Ends when the player has seen enough.</summary>
    public async Task Play()
    {
        Sounds.SetBgmVolume(Settings.SystemBgmVolume * MusicPart);
        PoseAll(0);
        Tell();
        await left.Task;
    }

    /// <summary>Up to the burst, by <see cref="Until"/> from one sound to the next.</summary>
    protected abstract Task Begin();

    /// <summary>What is heard once the card shines; also by those who skipped the rest.</summary>
    protected abstract ESeTable[] Cheers { get; }

    /// <summary>The actors at so many seconds.</summary>
    protected abstract void Pose(float seconds);

    protected Task Until(float seconds)
    {
        var from = time;
        return telling.Step(seconds - from, part => PoseAll(Ease.Mix(from, seconds, part)));
    }

    protected void Hear(ESeTable sound) => telling.Hear(sound);

    protected void Gather() => gathering.Play();

    private async void Tell()
    {
        try
        {
            await Begin();
            await Until(burstAt);
            gathering.Stop();
            if (Shines) sparks.Play();
            foreach (var cheer in Cheers)
            {
                await Until(time + 0.3f);
                telling.Cheer(cheer);
            }
            await Until(burstAt + LastSeconds);
            await telling.Pause();
        }
        finally
        {
            left.TrySetResult();
        }
    }

    private void PoseAll(float seconds)
    {
        time = seconds;
        var since = seconds - burstAt;
        var gathered = Ease.Part(since, -0.9f, 0);
        halo.Alpha = since < 0 ? 0.9f * gathered : Shines ? 1 : Ease.Mix(0.9f, 0, Ease.Part(since, 0, 0.5f));
        halo.Scale = new(since < 0 ? Ease.Mix(0.85f, 0.55f, Ease.InCubic(gathered)) : Ease.Mix(0.55f, 1, Ease.OutQuint(Ease.Part(since, 0, 0.5f))));
        flash.Alpha = since < 0 || !Shines ? 0 : 1 - Ease.Part(since, 0, 0.3f);
        word.Fall(Ease.Part(since, 0.25f, 0.45f));
        ribbon.Fall(Ease.Part(since, 0.6f, 0.75f));
        Pose(seconds);
    }

    private static Halo HaloOf(EAttribute light) => new(980, light == EAttribute.None ? null : Skin.ColorOf(light));

    private void Skip() => telling.Finish();

    protected override void OnEnabled() => Stage.BackPressed += Skip;
    protected override void OnDisabled() => Stage.BackPressed -= Skip;
    protected override void OnDestroyed() => Settings.ApplyVolumes();
}
