/*
 * A row of buttons that passes each click on as an event and decides nothing itself. The order,
 * direction and mode buttons are made without text, so the owner has to call Show and ShowMovie to
 * label them, and again whenever the options or the movie change.
 */
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Views;

namespace Larn.Game.MusicSelect;

/// <summary>How the list is ordered, and how lives look and feel. 704 x 96.</summary>
internal sealed class SongTools : Panel
{
    private readonly Button order, direction, movie, mode;
    private readonly Badge hasNewMovie = new();

    public SongTools()
    {
        order = Tool(168, () => OrderAsked, Icon.Sort);
        direction = Tool(96, () => DirectionAsked);
        movie = Tool(148, () => MovieAsked, Icon.Note);
        mode = Tool(140, () => ModeAsked);
        movie.Text = Texts["SongMovie"];
        movie.Add(hasNewMovie).Around(136, 0);
        var settings = new RoundButton(Icon.Gear, radius: 28) { Clicked = () => SettingsAsked?.Invoke() };
        Content = [new Row { Spacing = 12, Align = Anchors.Centre, Content = [order, direction, movie, mode, settings] }.Fill()];
    }

    public event Action? OrderAsked, DirectionAsked, MovieAsked, ModeAsked, SettingsAsked;

    /// <summary>The songs of an event have no order to choose.</summary>
    public void Show(SongListOptions options)
    {
        // Both are set each time, so they come back when the list leaves the event.
        order.Active = direction.Active = !options.IsEvent;
        order.Text = Texts[$"SongOrder{options.Order}"];
        direction.Text = Texts[options.IsDescending ? "SortDown" : "SortUp"];
    }

    public void ShowMovie(bool isNew, bool isStill)
    {
        hasNewMovie.Active = isNew;
        mode.Text = Texts[isStill ? "MovieModeStill" : "MovieModeMoving"];
    }

    /// <summary>
    /// The action is fetched at the click, not here. Passing the event's delegate directly would
    /// hand over null, because nobody has subscribed while the constructor runs.
    /// </summary>
    private static Button Tool(float width, Func<Action?> action, Icon? icon = null) =>
        new("", ButtonKind.Secondary, icon) { Size = new(width, 48), Clicked = () => action()?.Invoke() };
}
