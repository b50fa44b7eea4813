/*
 * Shows the player's level in a disc, the name, and a gauge with the experience still missing. The
 * constructor lays out the parts once and subscribes to the player's data; from then on a change
 * of level or experience runs Show, which fills the texts and the gauge. WayToNext does the
 * arithmetic apart from the view, so StatusDetails prints the same number.
 */
using Larn.Game.Data.Records;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using SkiaSharp;

namespace Larn.Game.Ui.Bars;

/// <summary>Level, name and the way to the next level.</summary>
internal sealed class ProfilePanel : StatusPanel
{
    private readonly Label level, name, missing;
    private readonly Progress gauge;

    public ProfilePanel() : base(336)
    {
        name = Add(new Label("", Skin.Strong)).At(84, 4, 236, 28);
        gauge = Add(new Progress(height: 10)).At(84, 37, 136, 10);
        missing = Add(new Label("", Skin.Note with { Bold = true }) { Align = TextAlign.Right }).At(224, 31, 88, 22);
        Add(new Painted(new LevelDisc()) { Size = new(72, 72) }).Around(36, 28);
        Add(new Label("Lv", new TextStyle(16, Skin.Rgb(0xD9CCF5))) { Align = TextAlign.Centre }).Around(36, 11);
        level = Add(new Label("", Skin.Title.In(Skin.White)) { Align = TextAlign.Centre }).Around(36, 33);
        var user = Player;
        user.Name.Subscribe(text => name.Text = text).AddTo(this);
        // The merge serves only as a signal: the value that arrives is ignored and Show reads
        // both. If level and experience change one after the other, the first run may mix old and
        // new, and the second puts it right.
        user.Level.Merge(user.Exp).Subscribe(_ => Show(user)).AddTo(this);
    }

    private void Show(PlayerData user)
    {
        level.Text = $"{user.Level.Value}";
        var (next, part) = WayToNext(Tables.PlayerLevelMaster, user.Level.Value, user.Exp.Value);
        missing.Text = next > 0 ? Texts.Filled("ExpLeft", ("Count", next)) : "";
        gauge.Amount = part;
    }

    /// <summary>The experience still missing, and the part of the level that is done; both 0 at the top level.</summary>
    internal static (int Missing, float Part) WayToNext(MasterData<PlayerLevelMaster> levels, int level, int exp)
    {
        var (now, next) = (Find(level), Find(level + 1));
        var missing = next == null ? 0 : next.CumulativeExp - exp;
        // Without a next row missing is 0, so this returns before next is touched. It also keeps a
        // step of 0 from becoming the divisor below, and turns a negative rest into 0 when the
        // experience is ahead of the level.
        if (missing < 1 || now == null || next!.Exp < 1) return (Math.Max(0, missing), 0);
        // The row of the next level holds the length of the step up to it. With 300 cumulative at
        // this level, 500 at the next, a step of 200 and 350 earned, 150 are missing and the part
        // is 50 / 200 = 0.25.
        return (missing, Math.Clamp((exp - now.CumulativeExp) / (float)next.Exp, 0, 1));

        PlayerLevelMaster? Find(int wanted) => levels.Masters.FirstOrDefault(row => row.Level == wanted);
    }

    private sealed record LevelDisc : Painting
    {
        public override float Bleed => 12;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Width / 2, 3, 10, 0.35f);
            canvas.Pill(area, Brush.Fill(Skin.White));
            // The area is square, so the pill is a circle; the inset leaves a white rim 4 wide.
            canvas.Pill(area.Inset(4), Brush.Down(area, Skin.Violet, Skin.Night));
        }
    }
}
