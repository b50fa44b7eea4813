/*
 * Shows a button with the next single-star general mission and leads to the scene where it can be
 * done, or to the mission list when its reward waits. Find is the only way to get one: it asks the
 * server, picks the mission and remembers in MissionMemory when none is left, so that later calls
 * end without a request.
 */
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using SkiaSharp;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Missions;

/// <summary>
/// Tells a newcomer what to try next, beside the sign of the missions, and leads there. These are the missions of a single star,
/// which follow each other.
/// </summary>
internal sealed class FirstStep : Pressable
{
    /// <summary>Beyond it the member speaks.</summary>
    private const float Widest = 352;
    /// <summary>
    /// Side is kept free at both ends of the text, and SignWidth at the right for the arrow.
    /// </summary>
    private const float Side = 20, SignWidth = 24;

    private readonly Painted face = new(new StepShape());

    private FirstStep(ListedMission mission)
    {
        var text = new Label(Texts.Filled(mission.IsDone ? "FirstStepDone" : "FirstStep", ("Name", mission.Name)), Skin.Strong);
        // A text 200 wide makes the button 264 wide; one of 300 would need 364 and is held at 352.
        Size = new(MathF.Min(text.TextSize.X + 2 * Side + SignWidth, Widest), 44);
        Content = [face.Fill(), text.Fill(Side, 0, Side + SignWidth), new IconView(Icon.Next, 16, Skin.Rose).Around(Width - Side, 22)];
        Clicked = () => Lead(mission);
    }

    /// <summary>Null for a player who has taken them all.</summary>
    public static async Task<FirstStep?> Find()
    {
        var memory = Memory.Of<MissionMemory>();
        if (memory.KnowsTheGame) return null;
        var general = (await Network.Send(new GetGeneralMissionRequest())).general_mission_data;
        // The other three kinds are passed as empty. In puts missions whose reward waits first, so
        // Find prefers a finished one to one under way.
        var next = ListedMission.AllOf(new(general, [], [], []), Tables, Clock.Now).In(MissionTab.General)
            .Find(static mission => mission is { MaxStar: 1, Status: not EMissionStatus.Received });
        if (next != null) return new(next);
        // Also reached when the answer holds no single-star mission that the tables know.
        memory.KnowsTheGame = true;
        Memory.Save();
        return null;
    }

    private static void Lead(ListedMission mission)
    {
        if (mission.IsDone) MissionScene.Open(MissionTab.General, Home.HomeScene.Open);
        else
        {
            // A mission that the tables don't know gives null here and falls to the last case,
            // like any other term.
            SceneCatalogue.Open(Tables.GeneralMissionMaster.Search(mission.Id)?.MissionTerms switch
            {
                EMissionTerms.MixCount or EMissionTerms.DeckCount => ESceneType.Card,
                EMissionTerms.PremiumGachaCount => ESceneType.Gacha,
                EMissionTerms.LiveSuccessCount => ESceneType.MusicSelect,
                _ => ESceneType.Mission,
            });
        }
    }

    protected override void ShowPress(float depth, SKColor shade)
    {
        base.ShowPress(depth, shade);
        face.Tint = shade;
    }

    /// <summary>A pill that points to the left.</summary>
    private sealed record StepShape : Painting
    {
        private const float Tail = 12;

        public override float Bleed => 16;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            canvas.Shadow(area, area.Height / 2, 3, 10, 0.3f);
            // The tip lies 12 to the left of the area, within the 16 of Bleed. The base reaches 8
            // inside, where the pill drawn next covers it and leaves no seam.
            canvas.Area(Brush.Fill(Skin.White), new(area.Left + 8, area.MidY - 9), new(area.Left - Tail, area.MidY), new(area.Left + 8, area.MidY + 9));
            canvas.Pill(area, Brush.Fill(Skin.White));
        }
    }
}
