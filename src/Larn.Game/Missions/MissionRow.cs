/*
 * Draws one mission of the list and can be given another at any time through Show, which sets
 * everything that depends on the mission. The status decides what stands at the right: the button
 * to receive, the button for details, or the stamp. When Show finds that the mission it already
 * held has just gone from done to received, it plays the stamp; otherwise the stamp simply stands
 * there.
 */
using Larn.Game.Cards;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

/// <summary>How far a mission is and what it gives, with the one thing that can be done about it now.</summary>
internal sealed class MissionRow : Node
{
    public const float RowHeight = 88;

    private const float Faded = 0.55f, StampFrom = 2, StampSeconds = 0.2f;

    private readonly Painted face = new();
    private readonly RewardIcon icon = new(64);
    private readonly Label title = new("", Skin.Heading), count = new("", Skin.Strong);
    private readonly Label reward = new("", Skin.Strong), limit = new("", Skin.Note with { Bold = true });
    private readonly Painted stars = new(), stamp = new(new StampShape()) { Rotation = -8 };
    private readonly Progress bar = new(height: 12);
    private readonly Button receive, details;
    /// <summary>
    /// What was shown last. The buttons read it when they are clicked, so they act on the present
    /// mission and not on the one the row began with.
    /// </summary>
    private ListedMission? mission;

    public MissionRow(Action<ListedMission> receiveReward, Action<ListedMission> showDetails)
    {
        receive = new(Texts["MissionReceive"]) { Clicked = () => receiveReward(mission!) };
        details = new(Texts["MissionDetail"], ButtonKind.Secondary) { Clicked = () => showDetails(mission!) };
        Content =
        [
            face.Fill(), icon.At(16, 12), reward, title.At(100, 8, 500, 36), bar.At(100, 56, 400, 12), count.At(516, 48, 116, 28),
            limit.At(648, 46, 320, 28), stars.At(648, 48, 96, 24),
            new Node
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Size = new(184, RowHeight),
                Content = [receive.At(0, 22, 168, 44), details.At(0, 22, 168, 44), stamp.At(52, 12, 64, 64)],
            },
        ];
    }

    public void Show(ListedMission shown)
    {
        // Has to be worked out before the field is overwritten. The old record with the new status
        // must equal the new one, so a row that is handed a different mission, received long ago,
        // doesn't play the stamp.
        var isJustReceived = mission != null && mission with { Status = shown.Status } == shown && mission.IsDone;
        mission = shown;
        var (type, id, number) = shown.Reward;
        icon.Show(type, id);
        face.Look = new RowFace(IsCalling: shown.IsDone);
        (title.Text, count.Text, reward.Text) = (shown.Name, $"{Math.Min(shown.Progress, shown.Needed):N0}/{shown.Needed:N0}", GameTexts.GetDataTypeItemName(type, id, number));
        bar.Amount = shown.Progress / (float)Math.Max(1, shown.Needed);
        stars.Look = shown.MaxStar > 1 ? new StarRow(shown.Stars) : null;
        // Daily and weekly missions have an end date too, but it is the same for the whole tab and
        // is shown once by the screen.
        limit.Text = shown.Tab == MissionTab.Special && shown.EndDate != 0 ? LimitOf(shown.EndDate) : "";
        // Sits at 28, near the middle, when nothing stands below it, and moves up to 12 to make
        // room for the time limit or the stars.
        reward.At(648, limit.Text == "" && stars.Look == null ? 28 : 12, 320, 32);
        // Both buttons take the same place, so no status may make both active.
        receive.Active = shown.IsDone;
        details.Active = shown.Status == EMissionStatus.Notyet;
        stamp.Active = shown.Status == EMissionStatus.Received;
        // A received mission fades to 0.55, while the stamp itself keeps its full strength.
        icon.Alpha = bar.Alpha = count.Alpha = title.Alpha = reward.Alpha = stamp.Active ? Faded : 1;
        stamp.Scale = new(1);
        if (isJustReceived && stamp.Active) Stamp();
    }

    /// <summary>
    /// When no time remains the text comes back empty, and 0 seconds are shown instead.
    /// </summary>
    private static string LimitOf(int end) =>
        Texts.Filled("TimeLeft", ("Time", GameTexts.GetRemainTimeText(end) is { Length: > 0 } left ? left : Texts.Filled("SecondsLeft", ("Count", 0))));

    private void Stamp()
    {
        stamp.Scale = new(StampFrom);
        stamp.ScaleTo(1, StampSeconds, Ease.InCubic);
    }

    private sealed record StarRow(int Lit) : Painting
    {
        public override float Bleed => 1;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // The centres lie at 12, 40 and 68. With Lit = 2 the first two are gold and the third
            // has the colour of an empty track.
            for (var i = 0; i < 3; i++) canvas.Star(area.Left + 12 + i * 28, area.MidY, 11, Brush.Fill(i < Lit ? Skin.Gold : Skin.Track));
        }
    }
}
