/*
 * Stages a draw from film to final offer. Begin takes over a result, makes the cards and starts
 * opening the film; Perform then plays it, lets a DrawnCards row tell the cards, shows the extras
 * and offers the ways on. Prepare and OnRevealed run the two for the first draw, DrawAgain for
 * further ones in the same scene. They share result, cards and isFilmReady, so Begin must come
 * first and its film be awaited before Perform.
 */
using Larn.Game.Core;
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>
/// How drawn cards come to the player: a film that hints at them, one card after the other, and then all of them. The
/// cards are the player's already, so nothing that goes wrong here takes anything away.
/// </summary>
public sealed class DrawScene : SceneBase
{
    private const float FlashSeconds = 0.5f;

    private readonly Telling telling = new();
    private readonly Node behind = new Node().Fill(), stage = new Node().Fill();
    private readonly Node flash = new Painted(new Plain(Skin.White)) { Touchable = false, Alpha = 0, Order = 3 }.Fill();
    private readonly Button skip;
    private readonly DrawFilm film = new();
    private DrawResult result;
    private DrawnCards? row;
    private DrawnCard[] cards = [];
    /// <summary>
    /// The opening that Begin started, not a flag.
    /// </summary>
    private Task isFilmReady = Task.CompletedTask;

    internal DrawScene(DrawResult result)
    {
        this.result = result;
        skip = new RoundButton(Icon.Skip) { Clicked = telling.Finish, Order = 2, Active = false };
        behind.Add(film);
        Content = [behind, stage, telling, skip.Around(1220, 56), flash];
    }

    public static void Open(DrawResult result) => Scenes.Change(ESceneType.GachaMV, () => new DrawScene(result));

    /// <summary>
    /// An exchange gets the whole film whatever was chosen. For other draws the choice is kept by
    /// gacha type, and a type without an entry counts as not skipping.
    /// </summary>
    private bool IsShort => result.Play != EGachaPlay.Exchange && Memory.Of<GachaMemory>().SkipsEffects.GetValueOrDefault(result.Gacha.GachaType);

    protected internal override async Task Prepare()
    {
        TopBar.Hide();
        BottomBar.Hide();
        Sounds.PlayBgm(EBgmTable.bgm_menu_gacha_staging01);
        Begin(result);
        await isFilmReady;
    }

    protected internal override void OnRevealed() => _ = Perform();

    private void Begin(DrawResult next)
    {
        result = next;
        cards = DrawnCard.Of(next.Cards, new Random(Clock.Now));
        // Needs the new cards, because the film takes its hint and its length from them.
        isFilmReady = IsShort ? film.OpenGlow() : film.Open(cards);
    }

    /// <summary>While the film plays, all that its end needs arrives in its order; what doesn't is done without.</summary>
    private static async void FetchFor(DrawnCard[] cards)
    {
        // One card after the other, and the try is inside the loop, so a failure costs only the
        // rest of that card. The large picture is fetched for a card with an entrance or one drawn
        // alone, the voice only if such a card is rare.
        foreach (var card in cards)
        {
            try
            {
                await Pictures.GetCard(card.Card.Id, "m");
                if (!card.HasEntrance && cards.Length > 1) continue;
                await Pictures.GetLargeCard(card.Card.Id);
                if (card.IsRare) await Voices.Load(card.Card.GirlId);
            }
            catch (Exception error) { Log.Info($"A card enters quietly: {error.Message}"); }
        }
    }

    private async Task Perform()
    {
        // After a repeated draw the row of the last one is still here.
        row?.Destroy();
        row = behind.Add(new DrawnCards(cards) { Active = false });
        row.CallNext();
        FetchFor(cards);
        telling.Begin();
        telling.Active = true;
        try
        {
            // With effects skipped, Begin has already opened the glow, and the telling is finished
            // before the row starts.
            if (!IsShort)
            {
                await film.Play(telling, skip);
                // The white goes up first, because OpenGlow exchanges the film beneath it.
                Flash();
                await film.OpenGlow();
            }
            else telling.Finish();
            row.Active = true;
            await row.Tell(telling, stage, behind);
        }
        catch (Exception error) { Stage.Report(error); }
        finally
        {
            // Whatever went wrong, the cards are seen and there is a way on.
            telling.Active = skip.Active = false;
            // A reveal broken off during its strain would otherwise leave the music turned down.
            Settings.ApplyVolumes();
            // Set again, since an exception from the film jumps over the line above that does it.
            row.Active = true;
            row.ShowAll();
        }
        await TellExtras();
        row.Offer(CanRepeat() ? DrawAgain : null, () => GachaScene.Open(result.Gacha.Id));
    }

    private void Flash()
    {
        telling.Cheer(ESeTable.se_menu_gacha_whiteout01);
        flash.Alpha = 1;
        flash.FadeTo(0, FlashSeconds, delay: 0.1f);
    }

    private async Task TellExtras()
    {
        foreach (var bonus in result.Bonus) await Dialogs.Show(new BonusDialog(bonus));
        var waiting = cards.Count(static card => card.Reward.present_flag);
        if (waiting > 0) await Dialogs.Tell("GachaKept", new Data.TextReplacer().Add("Count", waiting));
    }

    // ---- once more

    private bool CanRepeat() => result.Play is EGachaPlay.One or EGachaPlay.Ten
        && (result.Gacha.GachaType != EGachaType.Medal || new DrawOffer(result.Gacha, result.Play, Player).IsAffordable);

    private async void DrawAgain()
    {
        // Without a new result the old row stays, and its offer with it.
        if (await Draws.Ask(new(result.Gacha, result.Play, Player)) is not { } next) return;
        using (Input.Guard(EInputGroup.All))
        {
            await Fade.FadeOut(Skin.Night);
            // Only in the dark, as it replaces the film and Perform then destroys the row still on
            // view.
            Begin(next);
            await isFilmReady;
            // Not awaited: it goes on until its offer is made, while the fade has to lift and
            // input return as the film starts.
            _ = Perform();
            await Fade.FadeIn(Skin.Night);
        }
    }

    protected internal override Task Close()
    {
        // The movie player is shared, so the film gives it back without this scene's size, loop
        // and clock.
        film.Stop();
        Settings.ApplyVolumes();
        return Task.CompletedTask;
    }
}
