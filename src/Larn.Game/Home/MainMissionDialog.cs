using Larn.Game.MusicSelect;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Home;

/// <summary>What there is to do and what it brings, with the way to the song.</summary>
internal sealed class MainMissionDialog : DialogContent
{
    private const float JacketSize = 200, CardWidth = 304;

    private readonly MainMission mission;

    public MainMissionDialog(MainMission mission) : base("MainMissionDetailDialog")
    {
        this.mission = mission;
        (Buttons, CanClose) = (EButtonSet.YesNo, false);
        Size = new(2 * CardWidth + 72, 336);
        Content =
        [
            Card(Texts["MainMissionTask"], mission.Name, mission.Task).At(0, 0, CardWidth, 336),
            new IconView(Icon.Next, 40, Skin.Rose).Around(CardWidth + 36, 168),
            Card(Texts["MainMissionReward"], mission.Reward.LiveName, mission.Reward).At(CardWidth + 72, 0, CardWidth, 336),
        ];
    }

    /// <summary>The player goes on with the song that is asked for, or to the choice of songs.</summary>
    protected internal override void OnAgreed()
    {
        // Nothing that the player had looked for hides the song.
        Memory.Of<MusicSelectMemory>().Options = new();
        if (mission.Task is { } live) MusicSelectScene.Open(live.Id, mission.Difficulty);
        else MusicSelectScene.Open();
    }

    private static Well Card(string title, string text, LiveMaster? live)
    {
        var card = new Well();
        card.Add(new Label(title, Skin.Strong.In(Skin.RoseInk)) { Align = TextAlign.Centre }).At(16, 12, CardWidth - 32, 28);
        card.Add(new Label(text, Skin.Strong) { Align = TextAlign.Centre, Wraps = true }).At(16, 252, CardWidth - 32, 72);
        var jacket = card.Add(new JacketView(JacketSize)).At((CardWidth - JacketSize) / 2, 48);
        if (live != null) jacket.Show(live.JacketId);
        else jacket.Add(new IconView(Icon.Star, 96, Skin.Gold));
        return card;
    }
}
