using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;

namespace Larn.Game.MusicSelect;

/// <summary>The difficulties of a song with their levels, and its movie; the chosen one stands out. 408 x 72.</summary>
public sealed class SongTabs : Node
{
    private const float Pitch = 83, BoxWidth = 76;

    private readonly Box[] boxes;
    private SongTab selected;

    public SongTabs()
    {
        Size = new(4 * Pitch + BoxWidth, 72);
        boxes = [.. Enum.GetValues<SongTab>().Select(tab => Add(new Box(tab)).At((int)tab * Pitch, 0, BoxWidth, 72))];
        Group = new ButtonSwitchGroup(boxes) { TabActionEvent = Choose };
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
    internal void Show(Song? song)
    {
        foreach (var box in boxes) box.Shown = box.Tab == SongTab.LiveView ? null : song?.StageOf(box.Tab);
    }

    private void Choose(ButtonSwitch box)
    {
        selected = ((Box)box).Tab;
        Chosen?.Invoke(selected);
    }

    private sealed class Box : ButtonSwitch
    {
        private readonly Painted face = new(), trophy = new() { Size = new(28, 28) };
        private readonly Label name = new("", Skin.Strong) { Align = TextAlign.Centre }, level = new() { Align = TextAlign.Centre };
        private readonly IconView film = new(Icon.Note, 28);

        public Box(SongTab tab)
        {
            Tab = tab;
            name.Text = tab == SongTab.LiveView ? "MV" : tab.ToString().ToUpperInvariant();
            film.Active = tab == SongTab.LiveView;
            level.Active = !film.Active;
            Content = [face.Fill(), name.At(3, 7, BoxWidth - 6, 24), level.At(3, 28, BoxWidth - 6, 40),
                film.Around(BoxWidth / 2, 48), trophy.Around(BoxWidth - 6, 2)];
            ShowState(false);
        }

        public SongTab Tab { get; }

        public SongStage? Shown
        {
            set
            {
                level.Text = value == null ? "--" : $"{value.Master.Level}";
                trophy.Active = value is { IsCleared: true };
                if (trophy.Active) trophy.Look = Trophy.Of(value!);
            }
        }

        protected override void ShowState(bool isOn)
        {
            var color = Tab == SongTab.LiveView ? Skin.Violet : Skin.ColorOf(Tab.ToDifficulty());
            var ink = isOn ? Skin.White : color.Mix(Skin.Ink, 0.45f);
            face.Look = new BoxShape(color, isOn);
            name.Style = new TextStyle(15, ink);
            level.Style = new TextStyle(28, ink);
            film.Color = ink;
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
            var raised = area.Inset(-4);
            canvas.Shadow(raised, Radius + 4, 4, 12, 0.35f);
            canvas.Round(raised, Radius + 4, Brush.Fill(Skin.White));
            canvas.Round(area.Inset(-1), Radius, Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color.Mix(Skin.Ink, 0.06f)));
            canvas.Beams(area.Inset(-1), Radius, area.Left + 18, Skin.White.Fade(0.14f));
        }
    }
}
