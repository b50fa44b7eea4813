/*
 * Shows a row with one tile for each EBelonging value and returns the group whose tile is lit once
 * the dialog is answered. The constructor builds the tiles from the groups array, and Ask turns
 * the lit tile's index back into a group, so both must keep the same order. Each GroupTile swaps
 * its Face when its state changes.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Story.Members;

/// <summary>Asks for a group. Those without members to choose from stay dark.</summary>
public sealed class GroupChoice : DialogContent
{
    private readonly EBelonging[] groups = Enum.GetValues<EBelonging>();
    private readonly ButtonSwitchGroup tiles;

    public GroupChoice(IReadOnlyList<EBelonging> open, EBelonging current) : base("GroupSelectDialog")
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        // There is one gap fewer than there are tiles: three tiles would take 3 * 132 plus two
        // gaps.
        Size = new(groups.Length * (GroupTile.UsualWidth + Skin.Gap) - Skin.Gap, GroupTile.UsualHeight);
        tiles = new(groups.Select((group, i) => Add(new GroupTile(group)).At(i * (GroupTile.UsualWidth + Skin.Gap), 0)));
        // The current group must be a defined EBelonging value, since IndexOf would otherwise give
        // -1 and the indexing would throw.
        tiles.Buttons[Array.IndexOf(groups, current)].IsOn = true;
        foreach (var (tile, group) in tiles.Buttons.Zip(groups))
            if (!open.Contains(group)) (tile.Interactive, tile.Alpha) = (false, 0.35f);
    }

    public async Task<EBelonging> Ask()
    {
        await Dialogs.Show(this);
        return groups[tiles.Buttons.ToList().FindIndex(static tile => tile.IsOn)];
    }

    private sealed class GroupTile : ButtonSwitch
    {
        public const float UsualWidth = 132, UsualHeight = 152;

        private readonly EBelonging group;
        private readonly Painted face = new();

        public GroupTile(EBelonging group)
        {
            this.group = group;
            Size = new(UsualWidth, UsualHeight);
            Content =
            [
                face.Fill(), new Painted(Mark.Of(group)).At(34, 20, 64, 64),
                new Label($"{group}", Skin.Heading) { Align = TextAlign.Centre }.At(0, 96, UsualWidth, 36),
            ];
            // Gives the tile its unlit face at once, as Look isn't set anywhere before the first
            // change of state.
            ShowState(false);
        }

        protected override void ShowState(bool isOn) => face.Look = new Face(isOn ? Skin.ColorOf(group) : null);

        protected override void ShowPress(float depth, SKColor shade)
        {
            base.ShowPress(depth, shade);
            face.Tint = shade;
        }
    }

    private sealed record Face(SKColor? Color) : Painting
    {
        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Round(area, Skin.TileRadius, Brush.Fill(Color is { } chosen ? chosen.Mix(Skin.White, 0.8f) : Skin.Well));
            // A stroke of 4 lies half on each side of its path, so moving the path in by 2 keeps
            // the rim inside the area.
            if (Color is { } rim) canvas.Round(area.Inset(2), Skin.TileRadius - 2, Brush.Stroke(rim, 4));
        }
    }
}
