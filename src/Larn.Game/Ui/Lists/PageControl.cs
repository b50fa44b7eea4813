using System.Numerics;
using R3;

namespace Larn.Game.Ui.Lists;

/// <summary>
/// Brings a list to rest with a whole row, a page, at the start of its view. A drag that let go on the page it began on
/// moves one page on in its direction.
/// </summary>
public sealed class PageControl
{
    private readonly Subject<int> starts = new(), stops = new();
    private ItemListGroup? list;
    private Vector2 delta;
    private bool isLoose;

    public float MoveTime { get; init; } = Skin.TurnSeconds;

    /// <summary>The speed, in units a second, at which a thrown list is caught. With a limit, a strong throw passes several pages.</summary>
    public float Sensitivity { get; init; } = float.PositiveInfinity;

    /// <summary>Always the nearest page, whatever the drag's direction.</summary>
    public bool IsNear { get; init; }

    /// <summary>In a loop it runs without bounds.</summary>
    public int Page { get; private set; }
    public Observable<int> OnScrollStartAsObservable => starts;

    /// <summary>Only of moves that weren't interrupted.</summary>
    public Observable<int> OnScrollStopAsObservable => stops;

    internal void Attach(ItemListGroup owner)
    {
        list = owner;
        owner.Own(starts);
        owner.Own(stops);
    }

    /// <summary>Takes this page for the current one; the list is set to it by its owner.</summary>
    public void StartAt(int page)
    {
        Page = page;
        list?.Stop();
    }

    public void GoToNextPage() => JumpSetPage(Page + 1);

    public void GoToBackPage() => JumpSetPage(list is { IsLoop: true } ? Page - 1 : Math.Max(0, Page - 1));

    public void JumpSetPage(int page)
    {
        if (list == null || page < 0 && !list.IsLoop) return;
        Page = list.IsLoop ? page : Math.Clamp(page, 0, Math.Max(0, list.ItemCount - 1));
        PlayScroll(list);
    }

    private void PlayScroll(ItemListGroup moved)
    {
        isLoose = false;
        starts.OnNext(Page);
        var target = new Vector2(moved.GetPositionX(Page) - moved.GetPositionX(0), moved.GetPositionY(0) - moved.GetPositionY(Page));
        moved.ScrollTo(target, MoveTime).Then(() =>
        {
            moved.SetScrollPoint(Page);
            stops.OnNext(Page);
        });
    }

    // ---- told by the list

    /// <summary>Whoever left while it moved finds the page that it was on its way to.</summary>
    internal void Rest()
    {
        isLoose = false;
        list?.SetScrollPoint(Page);
    }

    internal void BeginDrag() => isLoose = false;

    /// <param name="way">The list's last movement, forwards when positive.</param>
    internal void EndDrag(Vector2 way) => (isLoose, delta) = (true, way);

    internal void OnChangeScrollVelocity(Vector2 velocity)
    {
        if (!isLoose || list == null || velocity.Length() > Sensitivity) return;
        var nearest = (int)list.PrePosition;
        var way = delta.X + delta.Y;
        var step = IsNear || nearest != Page || MathF.Abs(way) < 1 ? 0 : MathF.Sign(way);
        JumpSetPage(list.IsLoop ? nearest + step : Math.Max(0, nearest + step));
    }
}
