using System.Numerics;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using R3;

namespace Larn.Game.Ui.Lists;

/// <summary>
/// Shows any number of items with as many rows as can be seen, and two more. A row that leaves one end of the view comes
/// back at the other with the next item. Open ends make a loop, whose indices run on without bounds in both directions.
/// </summary>
public sealed class ItemListGroup : ScrollArea
{
    private const int RowsOutOfSight = 2;

    private readonly List<ItemDataModel> rows = [];
    private int itemCount, first;

    public ItemListGroup(Func<Node> rowTemplate)
    {
        RowTemplate = rowTemplate;
        Scrolled += OnScrollPosChange;
        Own(OnScrollPointSubject);
    }

    private Func<Node> RowTemplate { get; }

    /// <summary>Of a row; across the list, 0 is all the room there is.</summary>
    public Vector2 CellSize { get; init; }

    /// <summary>Between the rows.</summary>
    public float Spacing { get; init; }

    /// <summary>Before the first row and after the last.</summary>
    public float Inset { get; init; }

    /// <summary>Makes the list come to rest on whole rows.</summary>
    public PageControl? PageControl { get; init; }

    public bool IsLoop => Ends == ScrollEnds.Open;
    public int VisibleItemCount { get; private set; }
    public IReadOnlyList<ItemDataModel> ItemDataList => rows;

    /// <summary>
    /// The row, by its place in <see cref="ItemDataList"/>, and the item that it shows from now on: one below 0 or past the last
    /// leaves it empty.
    /// </summary>
    public event Action<int, int>? UpdateItemEvent;

    /// <summary>The item at the start of the view, in parts of a row.</summary>
    public Subject<float> OnScrollPointSubject { get; } = new();

    /// <summary>The whole item that the view stands nearest to.</summary>
    public float PrePosition { get; private set; }

    public int ItemCount
    {
        get => itemCount;
        set
        {
            itemCount = value;
            var length = itemCount * Step - Spacing + 2 * Inset;
            Sheet.Size = IsHorizontal ? new(length, Height) : new(Width, length);
        }
    }

    private float Step => Along(CellSize) + Spacing;

    // ---- use

    /// <summary>Makes the rows, once the list has its size: how many there are follows from it.</summary>
    public void Initialize()
    {
        if (rows.Count > 0) return;
        if (Along(Size) <= 0) throw new InvalidOperationException("A list needs its size before it can show anything.");
        VisibleItemCount = (int)MathF.Ceiling(Along(Size) / Step);
        for (var i = 0; i < VisibleItemCount + RowsOutOfSight; i++) rows.Add(new ItemDataModel(Sheet.Add(RowTemplate())));
        first = IsLoop ? -1 : 0;
        for (var i = 0; i < rows.Count; i++) Place(rows[i], first + i);
        PageControl?.Attach(this);
    }

    /// <summary>Fills the rows for an owner that has its items by index; rows without an item are hidden.</summary>
    public void Bind<TRow>(Action<TRow, int> show) where TRow : Node => UpdateItemEvent += (row, item) =>
    {
        var view = rows[row].ItemTransform;
        if (IsLoop && itemCount > 0) item = (item % itemCount + itemCount) % itemCount;
        view.Active = item >= 0 && item < itemCount;
        if (view.Active) show((TRow)view, item);
    };

    /// <summary>Shows so many items, from the start or from where the list stands.</summary>
    public void Show(int count, bool keepsPlace = false)
    {
        Initialize();
        ItemCount = count;
        var point = keepsPlace ? Along(Offset) / Step : 0;
        ResetItemList(point);
        SetScrollPoint(point);
    }

    /// <summary>Gives every row its item anew, around this one.</summary>
    public void ResetItemList(float scrollPoint)
    {
        first = FirstFor((int)scrollPoint);
        for (var i = 0; i < rows.Count; i++) Assign(i, first + i);
        OnScrollPointSubject.OnNext(scrollPoint);
    }

    /// <summary>Puts this item at the start of the view.</summary>
    public void SetScrollPoint(float point)
    {
        Stop();
        var offset = Way * point * Step;
        if (!IsLoop) offset = Vector2.Clamp(offset, Vector2.Zero, Furthest);
        if (offset == Offset) OnScrollPosChange();
        else Offset = offset;
    }

    public float GetPositionX(float index) => IsHorizontal ? Inset + index * Step : 0;
    public float GetPositionY(float index) => IsHorizontal ? 0 : -Inset - index * Step;

    // ---- scrolling

    private void OnScrollPosChange()
    {
        if (rows.Count == 0) return;
        var point = Along(Offset) / Step;
        if (!IsLoop) point = Math.Max(0, point);
        PrePosition = MathF.Round(point);
        OnScrollPointSubject.OnNext(point);
        MoveRows(FirstFor((int)PrePosition));
    }

    private int FirstFor(int item) => IsLoop ? item - 1 : Math.Clamp(item - 1, 0, Math.Max(0, itemCount - rows.Count));

    private void MoveRows(int next)
    {
        var way = next - first;
        if (Math.Abs(way) > 1)
        {
            first = next;
            for (var i = 0; i < rows.Count; i++) Assign(i, first + i);
        }
        else if (way != 0)
        {
            var (leaving, coming) = way > 0 ? (first, first + rows.Count) : (first + rows.Count - 1, next);
            first = next;
            Assign(rows.FindIndex(row => row.Index == leaving), coming);
        }
    }

    private void Assign(int row, int item)
    {
        Place(rows[row], item);
        UpdateItemEvent?.Invoke(row, item);
    }

    private void Place(ItemDataModel row, int item)
    {
        row.Index = item;
        var size = IsHorizontal
            ? new Vector2(CellSize.X, CellSize.Y > 0 ? CellSize.Y : Height)
            : new(CellSize.X > 0 ? CellSize.X : Width, CellSize.Y);
        row.ItemTransform.At(GetPositionX(item), -GetPositionY(item), size.X, size.Y);
    }

    // ---- pages

    protected override void OnEnabled()
    {
        base.OnEnabled();
        PageControl?.Rest();
    }

    public override void BeginDrag(Touch touch)
    {
        base.BeginDrag(touch);
        if (IsDragged) PageControl?.BeginDrag();
    }

    public override void EndDrag(Touch touch)
    {
        var wasDragged = IsDragged;
        base.EndDrag(touch);
        if (wasDragged) PageControl?.EndDrag(Velocity * Stage.FrameSeconds);
    }

    protected override void Turn(float steps)
    {
        if (PageControl == null) base.Turn(steps);
        else if (steps < 0) PageControl.GoToNextPage();
        else PageControl.GoToBackPage();
    }

    protected override void LateUpdate()
    {
        base.LateUpdate();
        PageControl?.OnChangeScrollVelocity(Velocity);
    }
}
