/*
 * Lays out one ranking row once and refills it through Show, which keeps the player in a field.
 * The tap handlers and IsMe read that field when they run, so they follow whoever was shown last
 * and the plate can be used again for another player.
 */
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Cards;

/// <summary>A place in a ranking, with who holds it. A tap on the card shows that, one elsewhere the player.</summary>
public sealed class RankingPlate : Pressable
{
    public const float PlateHeight = 104;

    private readonly Painted ground = new();
    private readonly CardCell card = new(80);
    private readonly Label place = new("", Skin.Headline) { Align = TextAlign.Centre }, score = new("", Skin.Headline) { Align = TextAlign.Right };
    private readonly Label name = new("", Skin.Heading), greeting = new("", Skin.Note) { Wraps = true, HasEllipsis = true, Pitch = 1.35f };
    private OtherUserStructure player = new();

    /// <param name="chosen">After a tap on another player; one on oneself leads nowhere.</param>
    public RankingPlate(Action<OtherUserStructure> chosen)
    {
        Clicked = () =>
        {
            if (!IsMe) chosen(player);
        };
        Content =
        [
            ground.Fill(), place.At(8, 0, 72, PlateHeight), card.At(88, 12), name.At(188, 14, 360, 36),
            greeting.At(188, 50, 360, 44), score.Fill(560, 0, 24, 0),
        ];
        card.On(TouchKind.Click, touch => _ = Dialogs.Show(new CardDetail(player.support_unit_structure!)));
    }

    public override bool TakesTaps => !IsMe;

    /// <summary>
    /// Compared by user id at each call, so it holds for the player shown now; taps and the
    /// ground's colour both depend on it.
    /// </summary>
    private bool IsMe => player.user_id == Player.UserGameStructure.user_id;

    /// <param name="result">What the place was won with.</param>
    public void Show(int rank, string result, OtherUserStructure shown)
    {
        player = shown;
        ground.Look = new Plain(IsMe ? Skin.RoseVeil : Skin.Well, Skin.TileRadius);
        (place.Text, score.Text) = ($"{rank:N0}", result);
        // The first is gold, the second and third are rose, and from the fourth on the place is
        // pale.
        place.Style = Skin.Headline.In(rank switch { 1 => Skin.GoldDeep, <= 3 => Skin.RoseInk, _ => Skin.Mist });
        (name.Text, greeting.Text) = ($"{player.nickname}　Lv.{player.level}", player.introduction);
        // Without a greeting the name takes its room too: 104 - 28 = 76 high from 14 down, which
        // leaves 14 below and centres it on the plate.
        name.Height = greeting.Text == "" ? PlateHeight - 28 : 36;
        card.Card = player.support_unit_structure is { } lent ? ListedCard.Of(lent, ECardMarks.Lineage) : null;
    }
}
