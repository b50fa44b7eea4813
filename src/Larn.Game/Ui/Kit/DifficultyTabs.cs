/*
 * Shows four switch boxes side by side, one per difficulty, tied together by a ButtonSwitchGroup.
 * A choice passes from the box through the group's TabActionEvent to Chosen, while ShowState
 * repaints the box. Boxes stand in the order of the enum's values 1 to 4, and both Selected and
 * SetLevels rely on that order to find them.
 */
using Larn.Game.Ui.Brushes;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Definitions;
using SkiaSharp;

namespace Larn.Game.Ui.Kit;

/// <summary>The difficulties of a song with their levels; the chosen one stands out. 408 x 72.</summary>
public sealed class DifficultyTabs : Node
{
    private const float Pitch = 104;

    private readonly Box[] boxes;

    public DifficultyTabs()
    {
        // Three steps of 104 and a last box of 96 make 408, with gaps of 8 between boxes.
        Size = new(3 * Pitch + 96, 72);
        boxes = [.. Enumerable.Range(0, 4).Select(i => Add(new Box((LarnDefines.EDifficulty)(i + 1))).At(i * Pitch, 0, 96, 72))];
        Group = new ButtonSwitchGroup(boxes) { TabActionEvent = box => Chosen?.Invoke(((Box)box).Difficulty) };
        // Set after the group exists, so that the group knows of the first choice. Nobody can have
        // subscribed to Chosen yet.
        Selected = LarnDefines.EDifficulty.Easy;
    }

    public ButtonSwitchGroup Group { get; }

    /// <summary>After a tap, or a choice made by code.</summary>
    public event Action<LarnDefines.EDifficulty>? Chosen;

    public LarnDefines.EDifficulty Selected
    {
        // Relies on one box being on, which the constructor sees to at the start; with none on,
        // Find would return null.
        get => Array.Find(boxes, static box => box.IsOn)!.Difficulty;
        // Value 1 is box 0 and value 4 is box 3; anything outside 1 to 4 throws.
        set => boxes[(int)value - 1].IsOn = true;
    }

    /// <summary>From Easy upwards.</summary>
    public void SetLevels(IReadOnlyList<int> levels)
    {
        // A list that is too short gives level 0 to the remaining boxes, and entries past the
        // fourth are ignored.
        for (var i = 0; i < boxes.Length; i++) boxes[i].Level = levels.ElementAtOrDefault(i);
    }

    private sealed class Box : ButtonSwitch
    {
        private readonly Painted face;
        private readonly Label name, level = new() { Align = TextAlign.Centre };

        public Box(LarnDefines.EDifficulty difficulty)
        {
            Difficulty = difficulty;
            face = Add(new Painted());
            face.Fill();
            name = Add(new Label(difficulty.ToString().ToUpperInvariant(), Skin.Strong) { Align = TextAlign.Centre }).At(4, 6, 88, 24);
            Add(level).At(4, 28, 88, 40);
            // Gives face and labels their first look; it reads Difficulty, which therefore has to
            // be set before.
            ShowState(false);
        }

        public LarnDefines.EDifficulty Difficulty { get; }

        public int Level
        {
            set => level.Text = $"{value}";
        }

        protected override void ShowState(bool isOn)
        {
            var color = Skin.ColorOf(Difficulty);
            var ink = isOn ? Skin.White : color.Mix(Skin.Ink, 0.45f);
            face.Look = new BoxShape(color, isOn);
            name.Style = new TextStyle(16, ink);
            level.Style = new TextStyle(28, ink);
            // The chosen box is painted 4 beyond its edges with a shadow around it, so it has to
            // lie over its neighbours.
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
            // Grows the box by 4 on every side, 96 x 72 to 104 x 80; the coloured face then covers
            // all but a white rim of 3.
            var raised = area.Inset(-4);
            canvas.Shadow(raised, Radius + 4, 4, 12, 0.35f);
            canvas.Round(raised, Radius + 4, Brush.Fill(Skin.White));
            canvas.Round(area.Inset(-1), Radius, Brush.Down(area, Color.Mix(Skin.White, 0.12f), Color.Mix(Skin.Ink, 0.06f)));
            canvas.Beams(area.Inset(-1), Radius, area.Left + 18, Skin.White.Fade(0.14f));
        }
    }
}
