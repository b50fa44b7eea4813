/*
 * Shows a sheet of daily rewards and plays its entrance. The constructor builds everything and
 * poses it at time 0; Enter then starts the animation, which calls Pose with the seconds gone by.
 * Pose works out each part's place from that time alone, so it can be called for any moment in any
 * order. Stamped tells the owner when the stamp is down, and IsEntering whether the entrance is
 * still to finish.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.LoginBonus;

/// <summary>
/// The sheet that comes in from the right, day by day. The stamp falls on today, and a ribbon tells what it was
/// for. Of a long series it shows the ten days around today.
/// </summary>
internal sealed class BonusSheet : Node
{
    private const float SheetWidth = 808, UsualHeight = 416, NewsHeight = 80;
    private const int Columns = 5, MostDays = 10;
    private const float RibbonWidth = 704;

    // The entrance, in seconds.
    private const float TilesAt = 0.12f, TileStep = 0.03f, StampAt = 0.65f, StampSeconds = 0.2f, ShakeSeconds = 0.25f;
    /// <summary>
    /// The whole entrance; the last tile, the shake (over at 1.1) and the ribbon must all end
    /// within it.
    /// </summary>
    private const float RibbonAt = 0.95f, Seconds = 1.25f;

    private readonly Node sheet = new(), ribbon = new();
    private readonly BonusTile[] tiles;
    private readonly BonusTile todays;

    /// <param name="tellsNews">Otherwise there is no ribbon.</param>
    public BonusSheet(Bonus bonus, bool tellsNews)
    {
        Size = new(SheetWidth, tellsNews ? UsualHeight + NewsHeight : UsualHeight);
        ribbon.Active = tellsNews;
        // Cuts the days into fixed blocks of ten and takes the one with today: on day 14 of 30 it
        // shows days 11 to 20. Today must be one of the days, or First throws.
        var days = bonus.Days.Chunk(MostDays).First(days => days.Contains(bonus.Today));
        tiles = Array.ConvertAll(days, day => new BonusTile(day, day == bonus.Today));
        todays = tiles[Array.IndexOf(days, bonus.Today)];
        Add(sheet).Fill();
        sheet.Add(new Painted(new DialogShape(HasBand: true))).Fill();
        sheet.Add(new Label(bonus.Title, Skin.Title.In(Skin.White))).At(32, 1, 640, DialogFrame.BandHeight);
        sheet.Add(new Grid(Columns) { Spacing = 8, Content = tiles }).At(28, 84);
        // The clipping box hides the ribbon until it slides in from the left.
        sheet.Add(new Node { Clip = true, Content = [ribbon.At(0, 8, RibbonWidth, 64)] }).At(2, 400, RibbonWidth, 84);
        ribbon.Add(new Painted(new RibbonShape())).Fill();
        ribbon.Add(new RewardIcon((EDataType)bonus.Today.data_type, bonus.Today.data_id, 76)).At(28, -6);
        ribbon.Add(new Label(bonus.News, Skin.OnRose(28))).At(116, 2, 540, 38);
        ribbon.Add(new Label(Texts["BonusWaits"], Skin.OnRose(16))).At(116, 38, 540, 22);
        // The event sits at a share of the whole: (0.65 + 0.2) / 1.25 = 0.68.
        Animator.State("closed").State("enter", Seconds, part => Pose(part * Seconds))
            .At("enter", (StampAt + StampSeconds) / Seconds, () => Stamped?.Invoke(), evenSkipped: true);
        // Nothing else poses the sheet before Enter, and without this it would stand there
        // finished.
        Pose(0);
    }

    /// <summary>The stamp has come down.</summary>
    public event Action? Stamped;

    /// <summary>
    /// Also true before Enter, while the state is still another one.
    /// </summary>
    public bool IsEntering => Animator.Current() != "enter" || Animator.Progress() < 1;

    public void Enter() => Animator.Play("enter");

    private void Pose(float time)
    {
        sheet.X = 900 * (1 - Ease.OutQuint(Ease.Part(time, 0, Skin.TurnSeconds)));
        // The shake begins at 0.85, just as the stamp lands.
        sheet.Y = BonusTile.ShakeAt(Ease.Part(time, StampAt + StampSeconds, StampAt + StampSeconds + ShakeSeconds));
        // Each tile begins 0.03 seconds after the one before: the first at 0.12, a tenth at 0.39.
        for (var i = 0; i < tiles.Length; i++) tiles[i].Alpha = Ease.Part(time, TilesAt + i * TileStep, TilesAt + i * TileStep + Skin.OutSeconds);
        todays.Stamp(Ease.Part(time, StampAt, StampAt + StampSeconds));
        // Runs from -352 to 352, a way of exactly one ribbon width.
        ribbon.X = RibbonWidth * (Ease.OutQuint(Ease.Part(time, RibbonAt, Seconds)) - 0.5f);
    }

    /// <summary>Comes out of the sheet's left edge with what there is to be glad about.</summary>
    private sealed record RibbonShape : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            const float Lean = 20;
            // Leaves 40 on the right for the slanted end and the gold stripe: at a width of 704
            // the lower corner lies at 664 and the upper at 684.
            var end = area.Right - Lean - 20;
            canvas.Area(Brush.Along(new(area.Left, 0), new(end, 0), [Skin.Rgb(0xE0356E), Skin.Rgb(0xFF7FA3)]),
                new(area.Left, area.Top), new(end + Lean, area.Top), new(end, area.Bottom), new(area.Left, area.Bottom));
            canvas.Slant(Brush.Fill(Skin.Gold), end + 8, 10, area.Top, area.Bottom, Lean);
            foreach (var (x, y, size) in new[] { (22, 14, 9), (632, 20, 12), (654, 44, 8) })
                canvas.Sparkle(area.Left + x, area.Top + y, size, Brush.Fill(Skin.GoldLight));
        }
    }
}
