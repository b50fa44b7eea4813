/*
 * Shows the selected text in a field and, on a click, builds a list of rows over the rest of the
 * screen. The list hangs on a full-size cover beneath Host rather than under this node, and lives
 * from Open to Close. A row closes the list, stores its index and then raises Changed. The field
 * open holds the cover while the list stands, and Stage.CloseFirst is set and cleared along with
 * it.
 */
using System.Numerics;
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;
using Larn.Platform.Views;

namespace Larn.Game.Ui.Kit;

/// <summary>One of several texts, chosen from a list that opens below, or above where there is no room.</summary>
public sealed class Dropdown : Pressable
{
    private const float RowHeight = 48, MostRows = 6;

    private readonly Label label;
    private IReadOnlyList<string> options;
    private int selected;
    private Node? open;

    public Dropdown(params IReadOnlyList<string> options)
    {
        this.options = options;
        Size = new(280, 56);
        Add(new Painted(new FieldShape(false, IsChoice: true))).Fill();
        label = Add(new Label("", Skin.Body));
        label.Fill(20, 0, 56, 0);
        Add(new IconView(Icon.Down, 20, Skin.Rose) { Anchor = Anchors.Right, Position = new(-28, 0) });
        On(TouchKind.Click, _ => Open());
        Show();
    }

    public IReadOnlyList<string> Options
    {
        get => options;
        set
        {
            (options, selected) = (value, 0);
            // The selection returns to the first option without raising Changed.
            Show();
        }
    }

    /// <summary>Set by code it tells nobody.</summary>
    public int Selected
    {
        get => selected;
        set
        {
            selected = value;
            Show();
        }
    }

    /// <summary>After the player's choice, when it differs.</summary>
    public event Action<int>? Changed;

    /// <summary>
    /// An index outside the options, such as -1 or any index into an empty list, shows an empty
    /// field.
    /// </summary>
    private void Show() => label.Text = selected >= 0 && selected < options.Count ? options[selected] : "";

    private void Open()
    {
        var cover = open = Host().Add(new Node().Fill());
        // A press beside the panel lands on the cover and closes the list.
        cover.On(TouchKind.Press, _ => Close());
        Stage.CloseFirst = Close;
        // At most six rows show and the rest scrolls: 3 options give 3 * 48 + 16 = 160, 10 give 6
        // * 48 + 16 = 304. The 16 is the margin of 8 above and below the rows.
        var height = Math.Min(options.Count, MostRows) * RowHeight + 16;
        // Where it stands when no finger presses it.
        var foot = cover.FromWorld(ToWorld(-Pivot * Size / Scale));
        // Y grows upwards from the middle of the stage. With a stage 720 high and a list of 160, a
        // foot at -100 gives -268 > -360 and opens below; a foot at -250 gives -418 and opens
        // above.
        var isBelow = foot.Y - height - 8 > -Stage.Height / 2;
        var panel = cover.Add(new Panel(Skin.TileRadius) { Size = new(Width, height), Pivot = isBelow ? Anchors.TopLeft : Anchors.BottomLeft });
        panel.Position = isBelow ? foot + new Vector2(0, -4) : foot + new Vector2(0, Height + 4);
        var area = panel.Add(new ScrollArea { Ends = ScrollEnds.Clamped });
        area.Fill(8, 8, 8, 8);
        // Read after Fill, which gives the area its width.
        area.Sheet.Size = new(area.Width, options.Count * RowHeight);
        for (var i = 0; i < options.Count; i++) area.Sheet.Add(Row(i)).At(0, i * RowHeight, area.Width, RowHeight);
        // Brings the selected row to the top of the list, or as near as the furthest offset
        // allows.
        area.Offset = Vector2.Min(new(0, selected * RowHeight), area.Furthest);
        panel.Alpha = 0;
        panel.FadeTo(1, Skin.OutSeconds);
    }

    private OptionRow Row(int index) => new(options[index], index == selected)
    {
        Clicked = () =>
        {
            // The list is gone and Selected is new before Changed is raised, so a handler may open
            // something else or read the choice.
            Close();
            if (selected == index) return;
            Selected = index;
            Changed?.Invoke(index);
        },
    };

    /// <summary>In front of everything that shares the input with this, free of the areas that would cut the list off.</summary>
    private Node Host()
    {
        var host = Stage.Root;
        // The walk goes on up to the root, so the outermost GuardedLayer wins; without one the
        // stage's root is the host.
        for (var node = Parent; node != null; node = node.Parent)
            if (node is GuardedLayer) host = node;
        return host;
    }

    private void Close()
    {
        // Without a list of its own it must leave Stage.CloseFirst alone, since that may belong to
        // something else.
        if (open == null) return;
        open.Destroy();
        open = null;
        Stage.CloseFirst = null;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // The list is no child of this node and would otherwise outlive it on the screen.
        Close();
    }

    private sealed class OptionRow : Pressable
    {
        public OptionRow(string text, bool isChosen)
        {
            if (isChosen) Add(new Painted(new Plain(Skin.RoseVeil, 12))).Fill();
            Add(new Label(text, Skin.Strong.In(isChosen ? Skin.RoseInk : Skin.Ink))).Fill(12, 0, 12, 0);
        }
    }
}
