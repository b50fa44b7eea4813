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

/// <summary>The film before the cards, in whose end rays of light give away what the best of them promises; later the glow behind them.</summary>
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
        lights.Look = new LightShape(hint);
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
        var (come, gone) = (Ease.Part(time, HintAt, HintAt + 0.25f), Ease.Part(time, Seconds - 0.4f, Seconds));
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

    /// <summary>Rays around those who come, and never before them.</summary>
    private sealed record LightShape(ERarity Hint) : Painting
    {
        private const int Rays = 24;
        private static readonly SKPoint Source = new(640, 400);

        public override float Bleed => 0;

        private SKColor[] Colors => Hint switch
        {
            >= ERarity.Ssr => Skin.Rainbow[1..],
            >= ERarity.Sr => [Skin.Gold, Skin.Gold.Mix(Skin.GoldLight, 0.6f)],
            _ => [Skin.White.Fade(0.25f), Skin.White.Fade(0)],
        };

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            var colors = Colors;
            for (var i = 0; i < Rays; i++)
            {
                var color = colors[i % colors.Length];
                canvas.Area(Brush.Around(Source, 760, [color.Fade(0), color.Fade(0), color], [0, 0.35f, 1]), Source, Edge(i), Edge(i + 1));
            }
        }

        private static SKPoint Edge(int ray)
        {
            var (sin, cos) = MathF.SinCos(ray * MathF.Tau / Rays);
            return Source + new SKPoint(1000 * cos, 1000 * sin);
        }
    }
}
