/*
 * Keeps the chosen tab's node active and the others inactive, whether a tap or code made the
 * choice; the nodes are not added here, so their owner places them.
 */
using Larn.Platform;

namespace Larn.Game.Ui.Kit;

/// <summary>Tabs that show one content each.</summary>
public sealed class TabPages : Tabs
{
    public TabPages(params IReadOnlyList<(string Name, Node? Content)> pages) : base(pages.Select(static page => page.Name))
    {
        TabContentsPairs = [.. pages.Select((page, i) => new TabContentsPair(Group.Buttons[i], page.Content))];
        Chosen += Show;
        // The base constructor chose the first tab before Chosen had this listener, so the first
        // page is shown by hand.
        Show(Selected);
    }

    public IReadOnlyList<TabContentsPair> TabContentsPairs { get; }

    /// <summary>Chooses the tab as a tap would.</summary>
    public void OnClickEvent(TabContentsPair pair) => pair.tab.IsOn = true;

    private void Show(int chosen)
    {
        for (var i = 0; i < TabContentsPairs.Count; i++)
            if (TabContentsPairs[i].contentBody is { } content) content.Active = i == chosen;
    }

    public sealed record TabContentsPair(ButtonSwitch tab, Node? contentBody);
}
