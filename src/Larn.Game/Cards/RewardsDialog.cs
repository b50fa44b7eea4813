/*
 * Tells the player of rewards in a dialog with one button. Tell is the way in: it merges rewards
 * that look equal, builds the dialog around the merged rows and gives back the task of showing it.
 * The list gets its row count in OnShow, and its binding fills each line from the merged array.
 */
using Larn.Game.Core.Audio;
using Larn.Game.Data;
using Larn.Game.Ui;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Goods;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>What the player has just been given, or could not be given.</summary>
internal sealed class RewardsDialog : DialogContent
{
    private const float ListWidth = 576, RowHeight = 72, MostRows = 4.5f;

    private readonly ItemListGroup list;
    private readonly int count;

    private RewardsDialog(string textId, TextReplacer words, RewardDataDetail[] rewards) : base(textId)
    {
        Buttons = EButtonSet.Yes;
        CanClose = false;
        count = rewards.Length;
        // Three rows make 216; five or more stop at 4.5 * 72 = 324, which cuts the fifth row in
        // half, and the rest is scrolled to.
        var height = Math.Min(count, MostRows) * RowHeight;
        Size = new(ListWidth, 80 + height);
        list = new(static () => new Line()) { CellSize = new(0, RowHeight) };
        list.Bind<Line>((line, item) => line.Show(rewards[item]));
        Content =
        [
            new Label(words.Replace(Texts.Of(textId, TextTable.Body)), Skin.Body) { Align = TextAlign.Centre, Wraps = true }.At(0, 0, ListWidth, 68),
            list.At(0, 80, count > MostRows ? ListWidth - 24 : ListWidth, height), new ScrollBar(list).At(ListWidth - 12, 80, 12, height),
        ];
    }

    /// <summary>Goods that look equal stand in one row, as free and paid diamonds. Without a reward there is nothing to tell.</summary>
    /// <param name="words">For what else the text names than how many there are.</param>
    public static Task Tell(string textId, IEnumerable<RewardDataDetail> rewards, TextReplacer? words = null, bool isGlad = true)
    {
        // Copied once, since the rewards are both counted and grouped.
        RewardDataDetail[] all = [.. rewards];
        if (all.Length == 0) return Task.CompletedTask;
        // The description is the key, so different ids can share a row. Amounts of 50 and 30
        // become one row of 80, at the place of the first; "with" makes a copy and leaves the
        // caller's reward as it was.
        var goods = all.GroupBy(static reward => Tables.Describe((EDataType)reward.data_type, reward.data_id))
            .Select(static equal => equal.First() with { data_num = equal.Sum(static reward => reward.data_num) });
        // The text counts the rewards before merging: three of which two look equal give 3 above
        // two rows.
        return Dialogs.Show(new RewardsDialog(textId, (words ?? new()).Add("Count", all.Length), [.. goods])
        {
            Sound = isGlad ? SoundManager.ESeTable.se_menu_popup_special01 : SoundManager.ESeTable.se_menu_popup_normal01,
        });
    }

    protected internal override void OnShow() => list.Show(count);

    private sealed class Line : Node
    {
        private readonly RewardIcon icon = new(56);
        private readonly Label name = new("", Skin.Strong);

        public Line() => Content = [new Painted(new RowLine()).Fill(), icon.At(8, 8), name.At(80, 0, 464, RowHeight)];

        public void Show(Parcel reward)
        {
            // No number goes to the icon, because the name beside it is made with the amount.
            icon.Show(reward.DataType, reward.DataId);
            name.Text = GameTexts.GetDataTypeItemName(reward.DataType, reward.DataId, reward.DataNum, isDetail: true);
        }
    }
}
