/*
 * Shows a stage's ranking and leads from a player in it to their profile and back. Open asks the
 * server once, then shows a new dialog from the same answer after each profile, until the player
 * closes one without choosing or a scene change begins. A tap on a plate goes through Choose,
 * which leaves the player in a field that Open reads afterwards.
 */
using Larn.Game.Cards;
using Larn.Game.Core;
using Larn.Game.Menu.Profile;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;

namespace Larn.Game.MusicSelect;

/// <summary>The best players of a stage.</summary>
internal sealed class RankingDialog : DialogContent
{
    private const float ListWidth = 880, ListHeight = 440;

    private readonly GetLiveRankingResponse.RankingDataDetail[] ranking;
    private readonly ItemListGroup list;
    /// <summary>
    /// Stays null when the dialog is closed without a tap; Open takes that as the end.
    /// </summary>
    private OtherUserStructure? chosen;

    private RankingDialog(Song song, SongStage stage, GetLiveRankingResponse.RankingDataDetail[] ranking) : base("RankingDialog")
    {
        this.ranking = ranking;
        Size = new(ListWidth, 56 + ListHeight);
        var pill = new DifficultyPill(stage.Master.Difficulty, 36);
        list = new(() => new RankingPlate(Choose)) { CellSize = new(0, RankingPlate.PlateHeight), Spacing = 8 };
        list.Bind<RankingPlate>((plate, item) => plate.Show(ranking[item].rank, $"{ranking[item].score:N0}", ranking[item].other_user_structure));
        Content =
        [
            new Label(song.Live.LiveName, Skin.Title).At(0, 0, ListWidth - pill.Width - 16, 40), pill.At(ListWidth - pill.Width, 2),
            list.At(0, 56, ListWidth - 24, ListHeight), new ScrollBar(list).At(ListWidth - 12, 56, 12, ListHeight),
        ];
    }

    public static async Task Open(Song song, SongStage stage)
    {
        var answer = await Network.Send(new GetLiveRankingRequest(song.Id, stage.Master.StageId)).Blocking();
        // From a player's profile the way back leads to the ranking.
        while (!Scenes.IsChanging)
        {
            // A new dialog each time, so that the last choice doesn't carry over.
            var dialog = new RankingDialog(song, stage, answer.ranking_data);
            await Dialogs.Show(dialog);
            if (dialog.chosen == null) return;
            await ProfileScreen.Open(dialog.chosen.user_id, "RankingProfileScreen");
        }
    }

    private void Choose(OtherUserStructure player)
    {
        // Set before the answer, because the answer lets Open go on and read it.
        chosen = player;
        Answer(EAnswer.Yes);
    }

    /// <summary>
    /// The plates get their rows by index from the ranking, so the count has to be its length.
    /// </summary>
    protected internal override void OnShow() => list.Show(ranking.Length);
}
