/*
 * Shows a card in full size with its member's voice. The constructor is private, so Open is the
 * way in: it fetches picture and voice first and then shows the dialog. OnShow quietens the music
 * and starts the voice, and OnDestroyed sets the volumes back.
 */
using Larn.Game.Core;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Input;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards.Details;

/// <summary>A card as large as the stage allows, while its member says something. A tap closes it.</summary>
public sealed class LargePicture : DialogContent
{
    private const float MusicPart = 0.25f;

    private readonly UnitMaster master;
    private readonly TallCard card;

    private LargePicture(UnitMaster master) : base("CardDetailExpandDialog")
    {
        this.master = master;
        IsBare = true;
        Sound = null;
        card = new TallCard(482, hasMarks: false) { Card = master, Touchable = false };
        Content = [new DuskScene(rays: new(640, 360), master.Attribute), card];
        On(TouchKind.Click, _ => Answer(EAnswer.None));
    }

    /// <summary>Once the picture and the voice are here.</summary>
    public static async void Open(UnitMaster master)
    {
        // Nobody can await or catch what an async void method throws, so a failed download is
        // logged and told here, and the dialog never opens.
        try
        {
            await Pictures.GetLargeCard(master.Id).Blocking();
            Voices.AddCueSheet(await Downloads.Get(EResourceType.Voice, master.GirlId).Blocking(), master.GirlId);
        }
        catch (Exception error)
        {
            Log.Warn(error.Message);
            await Dialogs.Tell("DownloadMiss");
            return;
        }
        await Dialogs.Show(new LargePicture(master));
    }

    protected internal override void OnShow()
    {
        // A setting of 0.8 plays at 0.2 while the picture is open.
        Sounds.SetBgmVolume(Settings.SystemBgmVolume * MusicPart);
        Voices.Stop();
        Voices.Play(master.GirlId, 1);
        // OutBack overshoots, so the card grows slightly past its full size before it settles.
        card.Tween("enter", 0.5f, part => card.Scale = new(Ease.Mix(0.8f, 1, part)), Ease.OutBack);
    }

    protected override void OnDestroyed() => Settings.ApplyVolumes();
}
