/*
 * Draws one player with level, name, words, last login and the values of the card they lend. The
 * plain constructor builds a plate that takes no touches, as FollowQuestion needs it; the other
 * builds on it and adds taps and a button for FollowListScreen. Show can be called again and
 * again, since a list fills the same plate with different players. The handlers therefore read the
 * field player when they run, and that is whoever was shown last.
 */
using Larn.Game.Cards;
using Larn.Game.Cards.Details;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Input;
using Larn.Platform.Views;
using Larn.Protocol.Player;

namespace Larn.Game.Follows;

/// <summary>A player with the card that they lend; only to be read, unless the owner lets it do more.</summary>
internal sealed class FollowPlate : Pressable
{
    public const float PlateWidth = 968, PlateHeight = 120;

    private readonly CardCell card = new(96);
    private readonly Label name = new("", Skin.Title with { Size = 24 }), level = new("", Skin.Strong.In(Skin.RoseInk));
    private readonly Label words = new("", Skin.Small) { Wraps = true, HasEllipsis = true, Pitch = 1.35f };
    private readonly Label hp = new("", Skin.Heading) { Align = TextAlign.Right }, gp = new("", Skin.Heading) { Align = TextAlign.Right };
    private readonly Label login = new("", Skin.Small) { Align = TextAlign.Right };
    /// <summary>
    /// Starts as an empty player, so that the handlers have something to read before the first
    /// Show.
    /// </summary>
    private OtherUserStructure player = new();

    public FollowPlate()
    {
        Size = new(PlateWidth, PlateHeight);
        // Off here and turned on again by the constructor for lists.
        Interactive = false;
        Content =
        [
            new Painted(new RowFace()).Fill(), card.At(16, 12), level.At(132, 18, 68, 40), name.At(204, 18, 400, 40), words.At(132, 58, 480, 50),
            new Label("HP", Skin.Small.In(Skin.Mist) with { Bold = true }).At(640, 20, 40, 36), hp.At(680, 20, 88, 36),
            new Label("GP", Skin.Small.In(Skin.Mist) with { Bold = true }).At(640, 62, 40, 36), gp.At(680, 62, 88, 36),
            new Label(Texts["FollowLogin"], Skin.Note) { Align = TextAlign.Right }.At(800, 22, 152, 30), login.At(800, 58, 152, 36),
        ];
    }

    /// <summary>For a list: a tap opens the player, one on the card the card.</summary>
    public FollowPlate(Action<OtherUserStructure> open, Action<OtherUserStructure> remove) : this()
    {
        Interactive = true;
        // Looks up player at the tap; a player captured when the plate was made would be wrong
        // after the next Show.
        On(TouchKind.Click, _ => open(player));
        card.On(TouchKind.Click, _ => ShowCard());
        // Holding the card does the same as tapping it.
        card.Held += ShowCard;
        Add(new Button(Texts["FollowRemove"], ButtonKind.Secondary)
        {
            Anchor = Anchors.Right, Pivot = Anchors.Right, Position = new(-16, 0), Size = new(132, 44), Clicked = () => remove(player),
        });
    }

    /// <summary>
    /// Without a support card HP and GP become empty texts, because formatting null yields nothing,
    /// and the cell's card is cleared so that none remains from the player before.
    /// </summary>
    public void Show(OtherUserStructure shown)
    {
        player = shown;
        (level.Text, name.Text, words.Text) = ($"Lv.{shown.level}", shown.nickname, shown.introduction);
        (hp.Text, gp.Text) = ($"{shown.support_unit_structure?.hp:N0}", $"{shown.support_unit_structure?.gp:N0}");
        login.Text = TimeSince(shown.login_date);
        card.Card = shown.support_unit_structure is { } lent ? ListedCard.Of(lent, ECardMarks.None) : null;
    }

    /// <summary>
    /// Turns a moment in seconds into a rough distance from now, in its largest whole unit only.
    /// </summary>
    private static string TimeSince(int moment)
    {
        // A moment ahead of the clock counts as 0 seconds ago instead of giving a negative time.
        var gone = TimeSpan.FromSeconds(Math.Max(0, Clock.Now - moment));
        // The order from large to small matters, because Hours and Minutes are only the rest
        // within the next larger unit. After 93,600 seconds, Days is 1 and Hours is 2, so the text
        // says 1 day. From 30 days on one text without a count serves for all.
        return gone switch
        {
            { Days: >= 30 } => Texts["FollowMonths"],
            { Days: >= 1 } => Texts.Filled("FollowDays", ("Count", gone.Days)),
            { Hours: >= 1 } => Texts.Filled("FollowHours", ("Count", gone.Hours)),
            { Minutes: >= 1 } => Texts.Filled("FollowMinutes", ("Count", gone.Minutes)),
            _ => Texts.Filled("FollowSeconds", ("Count", gone.Seconds)),
        };
    }

    private void ShowCard()
    {
        // A player without a card has nothing to open, so the tap does nothing.
        if (player.support_unit_structure is { } lent) _ = Dialogs.Show(new CardDetail(lent));
    }
}
