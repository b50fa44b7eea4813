/*
 * Plays the stamp of one campaign and then shows what it brought. Prepare is awaited before the
 * screen is pushed, so that the picture is there, and Begin then starts the sheet. When the sheet
 * raises Stamped, the sound and the confetti follow. A tap and the Skip button both go to Tell,
 * which shows the dialog and hands control back through finish.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Views;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.LoginBonus;

/// <summary>The stamp of a campaign, in a scene of its own. A tap anywhere shows what it was for.</summary>
internal sealed class CampaignScreen : View
{
    private readonly Bonus bonus;
    private readonly Action finish;
    private readonly Image scene = new();
    private readonly BonusSheet sheet;
    private readonly Particles confetti = Confetti();

    public CampaignScreen(Bonus bonus, Action finish)
    {
        (this.bonus, this.finish) = (bonus, finish);
        // The sheet leaves out the news because CampaignDialog tells it afterwards.
        sheet = new BonusSheet(bonus, tellsNews: false);
        sheet.Stamped += Celebrate;
        // The dusk scene lies under the picture, so it is what one sees as long as scene has none.
        Content =
        [
            new DuskScene(), scene.Fill(), sheet.Around(640, 360), confetti.Around(640, -20),
            new Button(Texts["Skip"], ButtonKind.Secondary, Icon.Skip) { Clicked = Tell }.At(1096, 24, 160, 44),
        ];
        On(TouchKind.Click, _ => Tell());
    }

    /// <summary>Ends when the scene is there; without a picture of its own it plays in the evening.</summary>
    public async Task Prepare()
    {
        // A picture that fails to load is only logged, so the caller goes on and the campaign
        // still gets its stamp.
        try
        {
            var picture = await Downloads.GetPicture(EResourceType.SequentialLoginBonusBackground, bonus.PictureId);
            Own(picture.Image);
            scene.Picture = picture;
        }
        catch (Exception error)
        {
            Log.Info($"A campaign has no picture: {error.Message}");
        }
    }

    public void Begin() => sheet.Enter();

    private void Celebrate()
    {
        Sounds.PlaySe(ESeTable.se_menu_loginbonus01);
        confetti.Play();
    }

    private async void Tell()
    {
        // Waiting for the dialog keeps finish, which opens the next campaign or home, from running
        // before the player has answered.
        await Dialogs.Show(new CampaignDialog(bonus));
        finish();
    }

    /// <summary>
    /// The with expression changes a copy of the style that Sparkles hands in; values not named
    /// here stay as they come.
    /// </summary>
    private static Particles Confetti() => TouchEffect.Sparkles(static style => style with
    {
        Burst = 60,
        Rate = 40,
        Seconds = 2,
        Most = 160,
        Radius = 700,
        Life = (1.6f, 2.8f),
        Speed = (60, 260),
        Angle = (250, 290),
        Gravity = 220,
        Size = (16, 34),
        Spin = (-180, 180),
        Colors = [Skin.Gold, Skin.RoseLight, Skin.Peach, Skin.Blue, Skin.White],
        Glows = false,
    });
}
