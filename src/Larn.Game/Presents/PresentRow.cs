/*
 * Shows one present with its icon, name, message, time limit and arrival, and a button that hands
 * it to the receive callback. A row is built without a present and filled through Show, which can
 * come again with another one, so Show sets each changing part anew. The click handlers read the
 * fields at the time of the click and so act on the present shown last.
 */
using System.Globalization;
using System.Text.Json;
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Views;
using Larn.Protocol;
using Larn.Protocol.Cards;
using Larn.Protocol.Json;
using Larn.Protocol.Player;
using static Larn.Protocol.Definitions.LarnDefines;
using static Larn.Protocol.Requests.GetPresentboxResponse;

namespace Larn.Game.Presents;

/// <summary>A present, who sent it why, and until when it waits.</summary>
internal sealed class PresentRow : Node
{
    public const float RowHeight = 88;

    private readonly RewardIcon icon;
    private readonly Label name = new("", Skin.Heading), message = new("", Skin.Small) { HasEllipsis = true };
    private readonly Label limit = new("", Skin.Strong), came = new("", Skin.Strong with { Size = 18, Bold = false });
    private PresentDataDetail? present;
    private UnitStructure? card;

    public PresentRow(Action<PresentDataDetail> receive)
    {
        icon = new(64) { CardClicked = () => _ = Dialogs.Show(new CardDetail(card!) { Rewards = ERewards.NotHere }) };
        Content =
        [
            new Painted(new RowFace()).Fill(), icon.At(16, 12), name.At(100, 10, 560, 36), message.At(100, 46, 560, 30),
            new Label(Texts["PresentLimit"], Skin.Note).At(696, 12, 72, 32), limit.At(776, 12, 192, 32),
            new Label(Texts["PresentCame"], Skin.Note).At(696, 45, 72, 30), came.At(776, 45, 192, 30),
            new Button(Texts["MissionReceive"], ButtonKind.Secondary)
            {
                Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-16, 0), Size = new(168, 44), Clicked = () => receive(present!),
            },
        ];
    }

    public void Show(PresentDataDetail shown)
    {
        present = shown;
        var type = (EDataType)shown.data_type;
        // Null for other kinds, so that no card of an earlier present stays behind.
        card = type == EDataType.Unit ? CardOf(shown) : null;
        icon.Show(type, shown.data_id, unit: card);
        (name.Text, message.Text) = (GameTexts.GetDataTypeItemName(type, shown.data_id, shown.data_num), shown.message);
        // An expire of 0 means no limit and is tested first; otherwise an empty remaining time
        // means that the present has run out.
        var left = GameTexts.GetRemainTimeText(shown.expire);
        limit.Text = shown.expire == 0 ? Texts["PresentNoLimit"] : left == "" ? Texts["PresentOver"] : Texts.Filled("TimeLeft", ("Time", left));
        limit.Style = shown.expire == 0 ? Skin.Strong : Skin.Strong.In(Skin.RoseInk);
        // The invariant culture keeps the slashes and the colon, which another culture could
        // replace with its own separators.
        came.Text = JapanTime.At(shown.get_date).ToString("yyyy/MM/dd H:mm", CultureInfo.InvariantCulture);
    }

    /// <summary>As it will be once the player has it.</summary>
    private static UnitStructure? CardOf(PresentDataDetail present)
    {
        var (level, skillLevel) = GrowthOf(present.ext_param);
        // Null when the master has no such card; the icon is then shown without one.
        return Tables.UnitMaster.Search(present.data_id)?.Make(Tables, level, skillLevel);
    }

    /// <summary>
    /// Missing text or broken JSON gives 0 for both levels, so the row can still be shown.
    /// </summary>
    private static Growth GrowthOf(string? text)
    {
        if (string.IsNullOrEmpty(text)) return new();
        try { return ProtocolJson.Read<Growth>(text); }
        catch (JsonException) { return new(); }
    }

    private sealed record Growth(int Level = 0, int SkillLevel = 0);
}
