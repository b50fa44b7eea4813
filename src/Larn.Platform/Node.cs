using System.Numerics;
using Larn.Platform.Drawing;
using Larn.Platform.Routines;

namespace Larn.Platform;

/// <summary>
/// A thing on the stage. Its own space has the origin at the pivot and y up; <see cref="Draw"/> alone works in a
/// rectangle from (0, 0) at the top left to <see cref="Size"/>, y down, as the canvas does.
/// </summary>
public partial class Node
{
    private readonly List<Node> children = [];
    private List<Node>? ordered;
    private List<IDisposable>? owned;
    private bool active = true;
    private readonly bool isBusy;
    private bool started;
    private int order;
    private CancellationTokenSource? life;

    public Node()
    {
        isBusy = BusyTypes.Contains(GetType());
    }

    public Node? Parent { get; private set; }
    public IReadOnlyList<Node> Children => children;
    public string Name { get; init; } = "";
    public bool IsDestroyed { get; private set; }

    protected static Stage Stage => Stage.Current;

    /// <summary>Nodes to add at once, so that a view can be written down in the shape of its tree.</summary>
    public IEnumerable<Node> Content
    {
        init
        {
            foreach (var node in value) Add(node);
        }
    }

    // ---- tree

    /// <summary>Puts the node in front of the others; one that hung elsewhere keeps its place relative to its parent.</summary>
    public T Add<T>(T child, bool keepWorldPlace = false) where T : Node
    {
        if (child.IsDestroyed) throw new ObjectDisposedException(child.ToString());
        var place = keepWorldPlace ? child.WorldMatrix : default;
        child.Detach();
        child.Parent = this;
        children.Add(child);
        ordered = null;
        if (keepWorldPlace) child.PlaceInWorld(place);
        child.RefreshActive();
        OnContentChanged();
        return child;
    }

    public void Remove(Node child)
    {
        if (child.Parent != this) return;
        child.Detach();
        child.RefreshActive();
    }

    private void Detach()
    {
        if (Parent is not { } parent) return;
        parent.children.Remove(this);
        parent.ordered = null;
        Parent = null;
        parent.OnContentChanged();
    }

    /// <summary>Place among the siblings: 0 is the hindmost.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            parent.ordered = null;
            parent.OnContentChanged();
        }
    }

    public void ToFront() => SiblingIndex = int.MaxValue;
    public void ToBack() => SiblingIndex = 0;

    /// <summary>Siblings of a higher order are drawn, and touched, in front of those that merely stand later.</summary>
    public int Order
    {
        get => order;
        set
        {
            if (order == value) return;
            order = value;
            if (Parent != null) Parent.ordered = null;
        }
    }

    private List<Node> BackToFront
    {
        get
        {
            if (ordered != null) return ordered;
            ordered = children;
            foreach (var child in children)
                if (child.order != 0) return ordered = [.. children.OrderBy(node => node.order)];
            return ordered;
        }
    }

    /// <summary>The first node of this type here or below, in the order of the layout.</summary>
    public T? Find<T>(bool inactiveToo = false) where T : class => All<T>(inactiveToo).FirstOrDefault();

    public IEnumerable<T> All<T>(bool inactiveToo = false) where T : class
    {
        if (!active && !inactiveToo) yield break;
        if (this is T self) yield return self;
        foreach (var child in children)
            foreach (var found in child.All<T>(inactiveToo)) yield return found;
    }

    public T? FindAbove<T>() where T : class
    {
        for (var node = this; node != null; node = node.Parent)
            if (node is T found) return found;
        return null;
    }

    // ---- life

    /// <summary>Switched off, a node and all below it are neither drawn, touched nor updated.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value) return;
            active = value;
            RefreshActive();
            NotifyParent();
        }
    }

    /// <summary>On the stage, with everything above it switched on.</summary>
    public bool ActiveInTree { get; private set; }

    private void RefreshActive()
    {
        var now = active && !IsDestroyed && (Parent?.ActiveInTree ?? Stage.IsRoot(this));
        if (now == ActiveInTree) return;
        ActiveInTree = now;
        if (now) OnEnabled();
        for (var i = 0; i < children.Count; i++) children[i].RefreshActive();
        if (now) return;
        animator?.Reset();
        OnDisabled();
    }

    internal void Enter() => RefreshActive();

    /// <summary>Removes the node at the end of this frame; until then it lives on.</summary>
    public void Destroy() => Stage.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed) return;
        while (children.Count > 0) children[^1].DestroyNow();
        Detach();
        IsDestroyed = true;
        RefreshActive();
        life?.Cancel();
        OnDestroyed();
        if (owned == null) return;
        for (var i = owned.Count - 1; i >= 0; i--) owned[i].Dispose();
        owned = null;
    }

    public void DestroyChildren()
    {
        foreach (var child in children) child.Destroy();
    }

    /// <summary>Ties something to the node's life.</summary>
    public T Own<T>(T disposable) where T : IDisposable
    {
        if (IsDestroyed) disposable.Dispose();
        else (owned ??= []).Add(disposable);
        return disposable;
    }

    /// <summary>Cancelled when the node is destroyed: for work that nobody needs then, as in <c>WaitAsync(Life)</c>.</summary>
    public CancellationToken Life
    {
        get
        {
            life ??= new();
            if (IsDestroyed) life.Cancel();
            return life.Token;
        }
    }

    internal void Disown(IDisposable disposable) => owned?.Remove(disposable);

    /// <summary>Starts a routine that ends with the node; it runs up to its first wait before this returns.</summary>
    public Routine Run(IEnumerable<Wait?> steps) => Stage.Routines.Start(this, steps);

    internal void Step()
    {
        if (started || !ActiveInTree) return;
        started = true;
        Prepare();
        OnStarted();
    }

    internal void StepUpdate()
    {
        if (ActiveInTree) Update();
    }

    internal void StepFixed()
    {
        if (ActiveInTree) FixedUpdate();
    }

    internal void StepLate()
    {
        if (ActiveInTree) LateUpdate();
    }

    internal void Collect(List<Node> into)
    {
        if (!ActiveInTree) return;
        if (isBusy || !started || animator != null) into.Add(this);
        foreach (var child in children) child.Collect(into);
    }

    /// <summary>Once, before the first update.</summary>
    protected virtual void OnStarted() { }
    protected virtual void OnEnabled() { }
    protected virtual void OnDisabled() { }
    protected virtual void OnDestroyed() { }
    protected virtual void Update() { }
    /// <summary>Fifty times a second, however long the frames are.</summary>
    protected virtual void FixedUpdate() { }
    /// <summary>After animations, for all that follows what has moved.</summary>
    protected virtual void LateUpdate() { }

    // ---- drawing

    /// <summary>Multiplies down to everything below.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Half faded, the node and all below it look like one faint picture, not like many that shine through each other.</summary>
    public bool FadesAsOne { get; init; }

    /// <summary>Cuts off what sticks out of the rectangle; with a radius, out of its rounded corners too.</summary>
    public bool Clip { get; set; }
    public float ClipRadius { get; set; }

    protected virtual void Draw(Painter painter) { }

    /// <summary>Gets ready to be drawn, so that nothing has to wait when the node comes into sight.</summary>
    private protected virtual void Prepare() { }

    internal virtual void KeepPixels(long frame)
    {
        foreach (var child in children) child.KeepPixels(frame);
    }

    /// <summary>The children lie one beside the other, and none sticks out far: those out of sight need no drawing.</summary>
    private protected virtual bool HasParts => false;

    internal void Render(Painter painter, in Matrix3x2 parentWorld, float parentAlpha)
    {
        var alpha = parentAlpha * Alpha;
        if (!ActiveInTree || alpha <= 0.002f) return;
        var world = LocalMatrix * parentWorld;
        if (Parent is { HasParts: true } && !painter.Sees(this, world)) return;
        var isLayer = FadesAsOne && alpha < 1;
        if (isLayer) painter.PushLayer(ref alpha);
        painter.Enter(this, world, alpha);
        var window = painter.Window;
        if (Clip) painter.PushClip(this, world);
        Draw(painter);
        var list = BackToFront;
        for (var i = 0; i < list.Count; i++) list[i].Render(painter, world, alpha);
        if (Clip) painter.Pop();
        painter.Window = window;
        if (isLayer) painter.Pop();
    }

    public override string ToString() => Name == "" ? GetType().Name : $"{GetType().Name} {Name}";
}
