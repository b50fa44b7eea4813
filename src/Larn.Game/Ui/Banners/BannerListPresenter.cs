using Larn.Game.Core;
using Larn.Game.Net;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using R3;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Ui.Banners;

/// <summary>Wide pictures that turn by themselves, by a swipe or by arrows, with a dot for each below. Without a banner it hides.</summary>
public class BannerListPresenter : Node
{
    public const float UsualWidth = 496, UsualHeight = 240;
    private const float Rim = 2;

    private readonly PageControl pages = new();
    private readonly ItemListGroup slots;
    private readonly PageGuides guides = new();
    private readonly RoundButton back, next;
    private IReadOnlyList<BannerData> banners = [];
    private bool isTurning;
    private float untilTurn;

    public BannerListPresenter()
    {
        Size = new(UsualWidth, UsualHeight);
        slots = new(() => new BannerPresenter(Pictures)) { IsHorizontal = true, CellSize = new(UsualWidth - 2 * Rim, 0), PageControl = pages, ClipRadius = Skin.SmallPanelRadius - Rim };
        slots.Bind<BannerPresenter>((slot, item) => slot.SetBannerData(banners[item]));
        pages.OnScrollStartAsObservable.Subscribe(ShowPage);
        back = new(Icon.Back, radius: 22) { Clicked = GoToBackPage };
        next = new(Icon.Next, radius: 22) { Clicked = GoToNextPage };
        Content =
        [
            new Painted(new Backing()).Fill(),
            slots.Fill(Rim, Rim, Rim, Rim),
            new Painted(new Edge()).Fill(),
            guides.Around(UsualWidth / 2, UsualHeight + 15),
            back.Around(0, UsualHeight / 2),
            next.Around(UsualWidth, UsualHeight / 2),
        ];
    }

    /// <summary>Where the pictures come from, by their kind and the banner's id.</summary>
    public Func<EResourceType, int, Observable<Picture>> Pictures { get; init; } = static (kind, id) => LarnDownloader.Instance.GetBanner(kind, id);

    /// <summary>Open ends make an endless row; with others it turns to the last banner and rests there until the player pages back to the first.</summary>
    public ScrollEnds MovementType { get; init; } = ScrollEnds.Open;
    public bool ArrowVisible { get; init; } = true;

    /// <summary>Between two turns; at 0 only the player turns.</summary>
    public float AutoScrollSecond { get; init; } = 3;

    public void Initialize(IEnumerable<IBannerMaster> masters) => Initialize(masters.Select(static master => new BannerData(master)));

    /// <summary>Shows those whose time it is: those of events first, then by priority.</summary>
    public void Initialize(IEnumerable<BannerData> all)
    {
        var now = GameClock.Now;
        banners = [.. all.Where(banner => banner.IsShown(now))
            .OrderByDescending(static banner => banner.BannerMasterType).ThenBy(static banner => banner.Master.Priority).ThenBy(static banner => banner.Master.Id)];
        Active = banners.Count > 0;
        guides.Count = banners.Count;
        guides.Active = banners.Count > 1;
        slots.Ends = banners.Count > 1 ? MovementType : ScrollEnds.Clamped;
        pages.Initilize(0);
        slots.Show(banners.Count);
        ShowPage(0);
    }

    public void GoToNextPage() => pages.GoToNextPage();
    public void GoToBackPage() => pages.GoToBackPage();

    private void ShowPage(int page)
    {
        if (banners.Count == 0) return;
        guides.Current = (page % banners.Count + banners.Count) % banners.Count;
        var (isFirst, isLast) = slots.IsLoop ? (false, false) : (page == 0, page == banners.Count - 1);
        (back.Active, next.Active) = (ArrowVisible && !isFirst, ArrowVisible && !isLast);
        isTurning = !isLast && (isTurning || isFirst || slots.IsLoop);
        untilTurn = AutoScrollSecond;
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
        public override void Paint(SKCanvas canvas, SKRect area) => canvas.Round(area.Inset(2), Skin.SmallPanelRadius - 2, Brush.Stroke(Skin.White, 4));
    }
}
