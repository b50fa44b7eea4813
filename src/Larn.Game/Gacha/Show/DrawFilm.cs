using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>The film before the cards, in whose end spotlights give away what the best of them promises; later the glow behind them.</summary>
internal sealed class DrawFilm : Node
{
    // In seconds. No tap counts at first: it would be one meant for the button before.
    private const float DeafSeconds = 0.8f, HintAt = 1.5f, Seconds = 3.6f;

    private readonly MovieView view = new(Movies.Player);
    private readonly Node stage = new DuskScene(new(640, 318)) { Active = false };
    private readonly Painted lights = new() { Active = false };
    private ERarity hint;
    private float time;

    public DrawFilm()
    {
        Fill();
        Touchable = false;
        Content = [stage, view.Fill(), lights.Fill()];
    }

    /// <summary>Has all films at hand before the first draw.</summary>
    public static async void Fetch()
    {
        foreach (var film in Enum.GetValues<EGachaMovie>())
        {
            try { await Downloads.Get(EResourceType.GachaMovie, (int)film); }
            catch (Exception error) { Log.Info($"A film is missing: {error.Message}"); }
        }
    }

    public Task Open(DrawnCard[] cards)
    {
        hint = cards.Select(static card => card.Promised).DefaultIfEmpty().Max();
        SKColor[] colors = hint switch
        {
            >= ERarity.Ssr => [Skin.Rose, Skin.Gold, Skin.Star],
            >= ERarity.Sr => [Skin.GoldLight, Skin.Gold, Skin.GoldLight],
            _ => [Skin.White, Skin.White, Skin.White],
        };
        lights.Look = new LightShape(colors[0], colors[1], colors[2]);
        lights.Active = false;
        return Open(cards.Length == 1 ? EGachaMovie.Single : EGachaMovie.Multiple);
    }

    public Task OpenGlow() => Open(EGachaMovie.Loop);

    /// <summary>Without its film there is the evening stage.</summary>
    private async Task Open(EGachaMovie film)
    {
        try
        {
            var player = Movies.Player;
            (player.Size, player.Loop, player.Volume) = (new((int)Stage.Width, (int)Stage.Height), film == EGachaMovie.Loop, 0);
            // What is told with the film may have to wait for the player, and so does the film.
            (time, player.Clock) = (0, player.Loop ? null : () => time);
            view.Active = await Movies.Open(await Downloads.Get(EResourceType.GachaMovie, (int)film));
            if (view.Active && player.Loop) player.Play();
        }
        catch (Exception error)
        {
            view.Active = false;
            Log.Warn($"A film can't be shown: {error.Message}");
        }
        stage.Active = !view.Active;
    }

    /// <param name="skip">Comes in with the first moment that a tap counts.</param>
    public async Task Play(Telling telling, Node skip)
    {
        if (view.Active) Movies.Player.Play();
        _ = Stage.Paintings.MakeReady(lights);
        telling.Interactive = false;
        await telling.Step(DeafSeconds, part => Pose(part * DeafSeconds));
        telling.Interactive = skip.Active = true;
        await telling.Step(HintAt - DeafSeconds, part => Pose(Ease.Mix(DeafSeconds, HintAt, part)));
        lights.Active = true;
        telling.Hear(hint >= ERarity.Sr ? ESeTable.se_menu_gacha_star01 : ESeTable.se_menu_gacha_spot01);
        await telling.Step(Seconds - HintAt, part => Pose(Ease.Mix(HintAt, Seconds, part)));
    }

    private void Pose(float now)
    {
        time = now;
        var (come, gone) = (Ease.Part(time, HintAt, HintAt + 0.25f), Ease.Part(time, Seconds - 0.6f, Seconds - 0.2f));
        lights.Alpha = come * (1 - gone) * (0.85f + 0.15f * MathF.Sin(time * 20));
    }

    /// <summary>Out of sight it would only take time from what is seen.</summary>
    protected override void OnDisabled() => Movies.Player.Pause();
    protected override void OnEnabled() => Movies.Player.Resume();

    public void Stop()
    {
        Movies.Player.Stop();
        (Movies.Player.Size, Movies.Player.Loop, Movies.Player.Clock) = (null, false, null);
    }

    private sealed record LightShape(SKColor Left, SKColor Middle, SKColor Right) : Painting
    {
        private const float Reach = 860;

        public override float Bleed => 0;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            Beam(canvas, Left, 320, 22);
            Beam(canvas, Right, 960, -22);
            Beam(canvas, Middle, 640, 0);
        }

        private static void Beam(SKCanvas canvas, SKColor color, float x, float lean)
        {
            canvas.Save();
            canvas.RotateDegrees(-lean, x, -40);
            foreach (var (half, light) in new[] { (210f, 0.35f), (126f, 0.4f), (52f, 0.5f) })
                canvas.Area(Brush.Along(new(0, -40), new(0, Reach), [color.Mix(Skin.White, 0.4f).Fade(light), color.Fade(0)]),
                    new(x - 10, -40), new(x + 10, -40), new(x + half, Reach), new(x - half, Reach));
            canvas.Restore();
        }
    }
}
