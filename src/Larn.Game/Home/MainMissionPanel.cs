/*
 * Builds a fixed row from the mission it is given: the live that the mission opens, the mission's
 * name, and a button that shows MainMissionDialog for the same mission. Everything is read once,
 * in the constructor, so another mission needs another panel.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform.Views;

namespace Larn.Game.Home;

/// <summary>Tells which live opens next.</summary>
internal sealed class MainMissionPanel : Panel
{
    public MainMissionPanel(MainMission mission) : base(Skin.SmallPanelRadius)
    {
        Height = 112;
        var jacket = new JacketView(80);
        // The jacket is that of the live to be won, not the one to clear: Reward is there for each
        // mission, while Task may be null.
        jacket.Show(mission.Reward.JacketId);
        Content =
        [
            new Row
            {
                Spacing = Skin.Gap, Padding = (Skin.Gap, 0),
                Content =
                [
                    jacket,
                    new Column
                    {
                        Grow = 1,
                        Content =
                        [
                            new Label(Texts["MainMissionNext"], Skin.Small.In(Skin.RoseInk) with { Bold = true }),
                            new Label(mission.Reward.LiveName, Skin.Heading),
                            new Label(mission.Name, Skin.Note) { Wraps = true, Pitch = 1.2f },
                        ],
                    },
                    new Button(Texts["MainMissionDetail"]) { Size = new(112, 44), Clicked = () => _ = Dialogs.Show(new MainMissionDialog(mission)) },
                ],
            }.Fill(),
        ];
    }
}
