/*
 * Shows a list of rewards under a line of text in a dialog with a single kind of button set. Tell
 * is the way in, as the constructor is private: it skips the dialog when there are no rewards. The
 * constructor ties each list line to a reward by index, and OnShow then fills the list with as
 * many lines as there are rewards.
 */
using Larn.Game.Cards;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Results;

/// <summary>Rewards that have gone to the present box.</summary>
internal sealed class RewardsDialog : DialogContent
{
    private const float ListWidth = 576, RowHeight = 72, MostRows = 4.5f;

    private readonly ItemListGroup list;
    private readonly int count;

    private RewardsDialog(string textId, TextReplacer words, RewardDataDetail[] rewards) : base(textId)
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        Sound = Core.Audio.SoundManager.ESeTable.se_menu_popup_special01;
        count = rewards.Length;
        // The list grows with its rewards up to 4.5 rows, then scrolls: 3 rewards take 216, 10
        // take 324, where the half row hints at more below.
        var height = Math.Min(count, MostRows) * RowHeight;
        Size = new(ListWidth, 80 + height);
        list = new(static () => new Line()) { CellSize = new(0, RowHeight) };
        // The array is read when a line is bound, not copied here, so it must keep its length
        // while the dialog is open.
        list.Bind<Line>((line, item) => line.Show(rewards[item]));
        Content =
        [
            new Label(words.Replace(Texts.Of(textId, TextTable.Body)), Skin.Body) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, ListWidth, 68),
            list.At(0, 80, ListWidth - 24, height), new ScrollBar(list) { HidesWhenIdle = true }.At(ListWidth - 12, 80, 12, height),
        ];
    }

    /// <summary>Without a reward there is nothing to tell.</summary>
    public static Task Tell(string textId, TextReplacer words, RewardDataDetail[] rewards) =>
        rewards.Length == 0 ? Task.CompletedTask : Dialogs.Show(new RewardsDialog(textId, words, rewards));

    protected internal override void OnShow() => list.Show(count);

    private sealed class Line : Node
    {
        private readonly RewardIcon icon = new(56);
        private readonly Label name = new("", Skin.Strong);

        public Line() => Content = [new Painted(new RowLine()).Fill(), icon.At(8, 8), name.At(80, 0, 400, RowHeight)];

        /// <summary>
        /// Sets both icon and name, so nothing of an earlier reward stays if a line is shown again.
        /// </summary>
        public void Show(RewardDataDetail reward)
        {
            icon.Show((EDataType)reward.data_type, reward.data_id);
            name.Text = GameTexts.GetDataTypeItemName((EDataType)reward.data_type, reward.data_id, reward.data_num);
        }
    }
}
