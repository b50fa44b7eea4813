using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using R3;
using SkiaSharp;

namespace Larn.Game.Ui.Lists;

/// <summary>Pages side by side in a white frame. They turn by themselves, by a swipe or by arrows, with a dot for each below.</summary>
public abstract class Carousel<TPage> : Node where TPage : Node
{
    private const float Rim = 2;

    private readonly PageControl pages = new();
    private readonly ItemListGroup slots;
    private readonly PageGuides guides = new();
    private readonly RoundButton back, next;
    private bool isTurning;
    private float untilTurn;

    protected Carousel(float width, float height)
    {
        Size = new(width, height);
        slots = new(CreatePage)
        {
            IsHorizontal = true, CellSize = new(width - 2 * Rim, 0), PageControl = pages, ClipRadius = Skin.SmallPanelRadius - Rim,
        };
        slots.Bind<TPage>(FillPage);
        pages.OnScrollStartAsObservable.Subscribe(ShowPage);
        back = new(Icon.Back, radius: 22) { Clicked = GoToBackPage };
        next = new(Icon.Next, radius: 22) { Clicked = GoToNextPage };
        Content =
        [
            new Painted(new Backing()).Fill(),
            slots.Fill(Rim, Rim, Rim, Rim),
            new Painted(new Edge()).Fill(),
            guides.Around(width / 2, height + 15),
            back.Around(0, height / 2),
            next.Around(width, height / 2),
        ];
    }

    /// <summary>
    /// Open ends make an endless row; with others it turns to the last page and rests there until the player pages back to the
    /// first.
    /// </summary>
    public ScrollEnds MovementType { get; init; } = ScrollEnds.Open;
    public bool ArrowVisible { get; init; } = true;

    /// <summary>Between two turns; at 0 only the player turns.</summary>
    public float AutoScrollSecond { get; init; } = 3;

    public int PageCount { get; private set; }

    /// <summary>With the page that comes into view, from 0 on.</summary>
    public event Action<int>? Turned;

    public void GoToNextPage() => pages.GoToNextPage();
    public void GoToBackPage() => pages.GoToBackPage();

    protected abstract TPage CreatePage();
    protected abstract void FillPage(TPage page, int index);

    /// <summary>Begins with the first of so many pages.</summary>
    protected void Show(int pageCount)
    {
        PageCount = pageCount;
        guides.Count = pageCount;
        guides.Active = pageCount > 1;
        slots.Ends = pageCount > 1 ? MovementType : ScrollEnds.Clamped;
        pages.StartAt(0);
        slots.Show(pageCount);
        ShowPage(0);
    }

    private void ShowPage(int page)
    {
        if (PageCount == 0) return;
        guides.Current = (page % PageCount + PageCount) % PageCount;
        var (isFirst, isLast) = slots.IsLoop ? (false, false) : (page == 0, page == PageCount - 1);
        (back.Active, next.Active) = (ArrowVisible && !isFirst, ArrowVisible && !isLast);
        isTurning = !isLast && (isTurning || isFirst || slots.IsLoop);
        untilTurn = AutoScrollSecond;
        Turned?.Invoke(guides.Current);
    }

    protected override void Update()
    {
        if (slots.IsDragged) untilTurn = AutoScrollSecond;
        else if (isTurning && AutoScrollSecond > 0 && (untilTurn -= Stage.FrameSeconds) <= 0) GoToNextPage();
    }

    /// <summary>Seen while a picture is on its way.</summary>
    private sealed record Backing : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, Skin.SmallPanelRadius, alpha: 0.3f);
            canvas.Round(area, Skin.SmallPanelRadius, Brush.Down(area, Skin.Violet, Skin.Plum));
        }
    }

    private sealed record Edge : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Round(area.Inset(2), Skin.SmallPanelRadius - 2, Brush.Stroke(Skin.White, 4));
    }
}
