/*
 * Shows HP as a number and a bar, with a red veil for danger or damage and a blue one for
 * protection. SetHp may be called in every frame: it returns at once unless a value has changed,
 * and otherwise renews the texts, bars and colours. Update does the pulsing and lets the flash of
 * a loss die away.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;

namespace Larn.Game.Rhythm.Displays;

/// <summary>What is left of the HP; below a fifth it warns.</summary>
public sealed class HpGauge : Node
{
    private const float DangerRate = 0.2f, HurtSeconds = 0.3f;

    private readonly DigitCounter number;
    private readonly Label whole = new("", new TextStyle(18, Skin.Rgb(0xE4DBFF))) { Align = TextAlign.Right };
    private readonly IconView heart = new(Icon.Heart, 40, Skin.RoseLight);
    private readonly Painted alarm = new(new Plain(Skin.Danger.Fade(0.4f), Skin.TileRadius)) { Alpha = 0 };
    private readonly Painted guard = new(new Plain(Skin.Blue.Fade(0.4f), Skin.TileRadius)) { Alpha = 0 };
    private readonly Progress gauge = Progress.Green(16, isDark: true), dangerGauge = new(Skin.Rgb(0xFF9A8A), Skin.Danger, 16, isDark: true);
    /// <summary>
    /// Starts at values below any real HP, so the first SetHp gets through and does not count as a
    /// loss.
    /// </summary>
    private (decimal Hp, decimal Max) shown = (-1, -1);
    private float hurt;

    public HpGauge(Atlas digits)
    {
        number = new(digits.SpriteList, 40, 18.5f) { IsRightAligned = true };
        Content =
        [
            new Glass().At(0, 0, 328, 80), alarm.At(0, 0, 328, 80), guard.At(0, 0, 328, 80),
            heart.At(20, 20, 40, 40),
            new Label("HP", Skin.OnPicture(20).In(Skin.Rgb(0xD9CBFF))).At(72, 10, 60, 26),
            number.Around(252, 23),
            whole.At(252, 12, 58, 26),
            gauge.At(72, 50, 236, 16), dangerGauge.At(72, 50, 236, 16),
        ];
    }

    /// <summary>Nothing can hurt for a while.</summary>
    public bool IsGuarded { get; set; }

    /// <summary>
    /// With a maximum of 1000, 199 is in danger and 200 is not.
    /// </summary>
    private bool IsInDanger => shown.Hp < shown.Max * (decimal)DangerRate;

    public void SetHp(decimal hp, decimal max)
    {
        if (shown == (hp, max)) return;
        if (shown.Max != max) whole.Text = $"/{(int)max:N0}";
        // Compares with the former HP, so it must precede the assignment to shown; all uses of
        // IsInDanger must follow it.
        if (hp < shown.Hp) hurt = 1;
        shown = (hp, max);
        number.SetNum((int)hp);
        // A maximum of 0 gives an empty bar instead of a division by zero.
        gauge.Amount = dangerGauge.Amount = max > 0 ? (float)(hp / max) : 0;
        (gauge.Active, dangerGauge.Active) = (!IsInDanger, IsInDanger);
        heart.Color = IsInDanger ? Skin.Danger : Skin.RoseLight;
    }

    protected override void Update()
    {
        // One beat lasts about 0.9 s. The remainder is taken before the cast to float, so a long
        // running time costs no precision.
        var beat = MathF.Sin((float)(Stage.Time.Now * 7 % MathF.Tau));
        heart.Scale = new(IsInDanger ? 1 + 0.12f * beat : 1);
        hurt = Math.Max(0, hurt - Stage.FrameSeconds / HurtSeconds);
        // Under guard the danger pulse gives way, but the flash of a loss still shows.
        alarm.Alpha = IsInDanger && !IsGuarded ? 0.5f + 0.5f * beat : hurt;
        guard.Alpha = IsGuarded ? 0.7f + 0.3f * beat : 0;
    }
}
