/*
 * Shows a profile fetched from the server, either the player's own or another's. Open sends the
 * request, pushes the screen and waits until it is destroyed. The response decides which panel is
 * built: Own has a level gauge, the id and pens for editing, while Other is read-only. Facts and
 * records are added to either panel in the same way. For the player's own profile, ShowLogic takes
 * card and level from Player, so that changes made meanwhile appear.
 */
using Larn.Game.CardBox;
using Larn.Game.Cards.Push;
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Streams;
using Larn.Platform.Views;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using R3;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Menu.Profile;

/// <summary>Who a player is, by the card of their favourite and by what they have reached. One's own can be changed here.</summary>
internal sealed class ProfileScreen : Screen
{
    /// <summary>
    /// The panel's width of 776 less a margin of 32 on either side.
    /// </summary>
    private const float Inner = 712, GaugeSeconds = 0.4f;

    /// <summary>
    /// From left to right. Four records of 166 with gaps of 16 fill Inner exactly: 4 * 166 + 3 * 16
    /// = 712.
    /// </summary>
    private static readonly EDifficulty[] Shown = [EDifficulty.Expert, EDifficulty.Hard, EDifficulty.Normal, EDifficulty.Easy];

    private readonly string placeId;
    private readonly PushCardPanel push;
    private readonly Progress gauge = new(height: 14);
    /// <summary>
    /// Completed when the screen is destroyed; Open waits for it.
    /// </summary>
    private readonly TaskCompletionSource left = new();
    private readonly bool isOwn;

    private ProfileScreen(GetProfileResponse profile, string placeId)
    {
        this.placeId = placeId;
        EndsWhenLeft = true;
        // The response tells whose profile it is: user_game_structure is there only for one's own.
        // Without it, other_user_structure must be present, since Other reads from it.
        isOwn = profile.user_game_structure != null;
        // For one's own profile the card is still null here, and ShowLogic sets it. For others
        // there is no action to change it.
        push = new PushCardPanel(424, isOwn ? ChangePush : null) { Card = profile.other_user_structure?.push_unit_structure };
        var panel = profile is { user_game_structure: { } user } ? Own(user) : Other(profile.other_user_structure!);
        // The player's own id takes the left half of this line, so both facts share the right
        // half: 396 to 562 and 578 to 744. Without the id they take a half each: 32 to 380 and 396
        // to 744.
        panel.Add(Fact("ProfileCards", profile.unit_dictionary_num)).At(isOwn ? 396 : 32, 256, isOwn ? 166 : 348, 88);
        panel.Add(Fact("ProfileMovies", profile.movie_num)).At(isOwn ? 578 : 396, 256, isOwn ? 166 : 348, 88);
        foreach (var (i, difficulty) in Shown.Index()) panel.Add(Record(difficulty, profile)).At(32 + i * 182, 360, 166, 216);
        Content = [push.At(24, 88), panel.At(480, 88, 776, 608)];
    }

    /// <summary>Opens a profile over the screens of the scene that is open. Ends when the player has left it.</summary>
    /// <param name="userId">0 for the player's own.</param>
    /// <param name="placeId">Names the place above it.</param>
    public static async Task Open(int userId = 0, string placeId = "MenuProfileScreen")
    {
        var profile = await Network.Send(new GetProfileRequest(userId)).Blocking();
        var screen = new ProfileScreen(profile, placeId);
        Scenes.CurrentScene?.Push(screen);
        await screen.left.Task;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Comes after the base class has finished, so whoever awaits Open goes on only then.
        left.TrySetResult();
    }

    protected override void ShowLogic()
    {
        base.ShowLogic();
        TopBar.SetCurrentPlace(placeId);
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        BottomBar.Hide();
        // Another player's card was set in the constructor, and their panel has no gauge.
        if (!isOwn) return;
        // Read again on each show, so a card picked in the PushChangeScreen appears on return.
        push.Card = Player.GetPushUnit();
        var (_, part) = ProfilePanel.WayToNext(Tables.PlayerLevelMaster, Player.Level.Value, Player.Exp.Value);
        // Fills the gauge from empty up to the share of the level reached, quickly at first and
        // slower towards the end.
        this.Tween("gauge", GaugeSeconds, t => gauge.Amount = part * Ease.OutCubic(t));
    }

    private static void ChangePush()
    {
        // Kept in a variable so that the callback pops the very scene that the screen was pushed
        // onto.
        var scene = Scenes.CurrentScene!;
        scene.Push(new PushChangeScreen(() => scene.Pop()) { EndsWhenLeft = true });
    }

    // ---- who it is

    private Panel Own(UserGameStructure user)
    {
        // Only the missing experience is needed here; ShowLogic asks for the gauge's share. When
        // nothing is missing, the label stays empty.
        var (missing, _) = ProfilePanel.WayToNext(Tables.PlayerLevelMaster, user.level, user.exp);
        var name = new Label("", Skin.Headline);
        // Follows the name, so that the label changes as soon as WritingDialog sets it. AddTo ties
        // the subscription to this screen.
        Player.Name.Subscribe(text => name.Text = text).AddTo(this);
        var comment = new Label("", Skin.Body) { Wraps = true };
        ShowComment(user.introduction);
        return new Panel
        {
            Content =
            [
                name.At(32, 20, 640, 56),
                Pen(static () => _ = Dialogs.Show(WritingDialog.ForName())).Around(720, 48),
                new Label(Texts.Filled("ProfileLevel", ("Level", user.level)), Skin.Title).At(32, 80, 160, 40),
                new Label(missing > 0 ? Texts.Filled("ProfileNext", ("Exp", $"{missing:N0}")) : "", Skin.Small.In(Skin.Mist))
                {
                    Align = TextAlign.Right,
                }.At(384, 86, 360, 32),
                gauge.At(32, 122, Inner, 14),
                new Well
                {
                    Content =
                    [
                        comment.At(20, 8, Inner - 100, 72),
                        Pen(() => _ = Dialogs.Show(WritingDialog.ForComment(ShowComment))).Around(Inner - 36, 44),
                    ],
                }.At(32, 152, Inner, 88),
                new OwnId("ProfileId").At(32, 256, 348, 88),
            ],
        };

        // Used for the first text and handed to the dialog for later ones, as the comment has no
        // subscription like the name's. It sets the style each time, so a first comment loses the
        // muted look of the placeholder.
        void ShowComment(string text) =>
            (comment.Text, comment.Style) = text == "" ? (Texts["ProfileNoComment"], Skin.Body.In(Skin.Mist)) : (text, Skin.Body);
    }

    /// <summary>Without a gauge below them, name and level take its room too.</summary>
    private static Panel Other(OtherUserStructure user) => new()
    {
        Content =
        [
            new Label(user.nickname, Skin.Headline).At(32, 30, Inner, 56),
            new Label(Texts.Filled("ProfileLevel", ("Level", user.level)), Skin.Title).At(32, 90, 160, 40),
            new Well { Content = [new Label(user.introduction, Skin.Body) { Wraps = true }.At(20, 8, Inner - 40, 72)] }.At(32, 152, Inner, 88),
        ],
    };

    /// <summary>
    /// Placed with Around, so the coordinates given by the callers are the middle of the button.
    /// </summary>
    private static RoundButton Pen(Action change) => new(Icon.Pen, radius: 24) { Clicked = change };

    // ---- what they have reached

    private static Well Fact(string textId, int number) => new()
    {
        Content =
        [
            new Label(Texts[textId], Skin.Small.In(Skin.Mist) with { Bold = true }) { Align = TextAlign.Centre }.Fill(8, 10, 8, 50),
            new Label($"{number:N0}", Skin.Title) { Align = TextAlign.Centre }.Fill(8, 38, 8, 10),
        ],
    };

    private static Well Record(EDifficulty difficulty, GetProfileResponse profile)
    {
        // A difficulty without an entry gives null and is shown with zeros. Should there be
        // several entries, the last one counts.
        var played = Array.FindLast(profile.live_summary_data, entry => entry.difficulty == (int)difficulty);
        return new Well
        {
            Content =
            [
                new DifficultyPill(difficulty, 36).Around(83, 32),
                .. Count("ProfileClears", played?.clear_num ?? 0, 60), .. Count("ProfileCombos", played?.full_combo_num ?? 0, 134),
            ],
        };
    }

    /// <summary>
    /// Takes 64 in height from top on: the caption, then the number 24 below. With tops of 60 and
    /// 134, the two blocks of a record end at 124 and 198, within its 216.
    /// </summary>
    private static Node[] Count(string textId, int number, float top) =>
    [
        new Label(Texts[textId], Skin.Small.In(Skin.Mist)) { Align = TextAlign.Centre }.At(8, top, 150, 26),
        new Label($"{number:N0}", Skin.Title) { Align = TextAlign.Centre }.At(8, top + 24, 150, 40),
    ];
}
