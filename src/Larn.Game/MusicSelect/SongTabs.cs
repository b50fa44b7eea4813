/*
 * Shows one switch per SongTab in a row and reports which is chosen. Setting Selected only turns a
 * box on; the switch group then calls Choose, which stores the tab and raises Chosen. Show is
 * separate from this: it refreshes levels, locks and trophies and leaves the choice alone.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using SkiaSharp;

namespace Larn.Game.MusicSelect;

/// <summary>The difficulties of a song with their levels, and its movie; the chosen one stands out. 408 x 72.</summary>
public sealed class SongTabs : Node
{
    /// <summary>
    /// Neighbours stand 83 - 76 = 7 apart, and the whole row is 4 * 83 + 76 = 408 wide.
    /// </summary>
    private const float Pitch = 83, BoxWidth = 76;

    private readonly Box[] boxes;
    private SongTab selected;

    public SongTabs()
    {
        Size = new(4 * Pitch + BoxWidth, 72);
        // The enum's values run from 0 without gaps, so a tab's number serves as its place in the
        // array and in the row: LiveView is 4 and begins at 332. The setter of Selected counts on
        // the same order.
        boxes = [.. Enum.GetValues<SongTab>().Select(tab => Add(new Box(tab)).At((int)tab * Pitch, 0, BoxWidth, 72))];
        Group = new ButtonSwitchGroup(boxes) { TabActionEvent = Choose };
        // The group must exist by now to hear of the choice. Nobody can have subscribed to Chosen
        // yet, so this first choice goes unreported.
        Selected = SongTab.Easy;
    }

    public ButtonSwitchGroup Group { get; }

    /// <summary>After a tap, or a choice made by code.</summary>
    public event Action<SongTab>? Chosen;

    public SongTab Selected
    {
        get => selected;
        set => boxes[(int)value].IsOn = true;
    }

    /// <summary>Shows the song's levels and what the player has made of them.</summary>
    /// <param name="running">The event that can be played now.</param>
    internal void Show(Song? song, EventMaster? running)
    {
        // Without a song the test is null != false, which is true: the boxes look open and the
        // difficulties show "--". LiveView has no stage, so it gets null.
        foreach (var box in boxes) box.Show(box.Tab == SongTab.LiveView ? null : song?.StageOf(box.Tab), song?.IsOpen(box.Tab, running) != false);
    }

    private void Choose(ButtonSwitch box)
    {
        selected = ((Box)box).Tab;
        Chosen?.Invoke(selected);
    }

    private sealed class Box : ButtonSwitch
    {
        private readonly Painted face = new(), trophy = new();
        private readonly Label name = new("", Skin.Strong) { Align = TextAlign.Centre }, level = new() { Align = TextAlign.Centre };
        private readonly IconView film = new(Icon.Note, 28), padlock = new(Icon.Lock, 26);

        public Box(SongTab tab)
        {
            Tab = tab;
            name.Text = tab == SongTab.LiveView ? "MV" : tab.ToString().ToUpperInvariant();
            // Level, film and padlock share the middle of the box; Show makes just one of them
            // active.
            Content = [face.Fill(), name.At(3, 7, BoxWidth - 6, 24), level.At(3, 28, BoxWidth - 6, 40),
                film.Around(BoxWidth / 2, 48), padlock.Around(BoxWidth / 2, 48), trophy.At(BoxWidth - 23, 46, 20, 20)];
            // The colours depend on Tab, so this has to follow its assignment.
            ShowState(false);
        }

        public SongTab Tab { get; }

        public void Show(SongStage? stage, bool isOpen)
        {
            // A closed tab shows the padlock, an open LiveView the film, and any other open tab
            // its level. The order matters, as the level looks at what the film has become.
            padlock.Active = !isOpen;
            film.Active = isOpen && Tab == SongTab.LiveView;
            level.Active = isOpen && !film.Active;
            level.Text = stage == null ? "--" : $"{stage.Master.Level}";
            trophy.Active = isOpen && stage is { IsCleared: true };
            if (trophy.Active) trophy.Look = Trophy.Of(stage!);
        }

        protected override void ShowState(bool isOn)
        {
            // LiveView needs its own colour, since ToDifficulty would turn it into Easy.
            var color = Tab == SongTab.LiveView ? Skin.Violet : Skin.ColorOf(Tab.ToDifficulty());
            var ink = isOn ? Skin.White : color.Mix(Skin.Ink, 0.45f);
            face.Look = new BoxShape(color, isOn);
            name.Style = new TextStyle(15, ink);
            level.Style = new TextStyle(28, ink);
            film.Color = padlock.Color = ink;
            // The chosen face is painted beyond its bounds, so it has to lie over its neighbours.
            if (isOn) ToFront();
        }
    }

    private sealed record BoxShape(SKColor Color, bool IsOn) : Painting
    {
        private const float Radius = 14;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            if (!IsOn)
            {
                canvas.Round(area, Radius, Brush.Fill(Color.Mix(Skin.White, 0.82f)));
                return;
            }
            // The white plate grows by 4 on each side and the coloured face by 1, which leaves a
            // white rim of 3 around it.
            var raised = area.Inset(-4);
            canvas.Shadow(raised, Radius + 4, 4, 12, 0.35f);
            canvas.Round(raised, Radius + 4, Brush.Fill(Skin.White));
            canvas.Round(area.Inset(-1), Radius, Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color.Mix(Skin.Ink, 0.06f)));
            canvas.Beams(area.Inset(-1), Radius, area.Left + 18, Skin.White.Fade(0.14f));
        }
    }
}
