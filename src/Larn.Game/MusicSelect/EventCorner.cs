/*
 * Shows the player's tokens for the catalogue's event beside a banner that opens the event scene.
 * The constructor lays out everything from the catalogue's state at that moment, so a later change
 * of tokens isn't shown here. Afterwards only IsEvent changes what is seen, and it touches the
 * purse alone, not the banner.
 */
using Larn.Game.Core;
using Larn.Game.Events;
using Larn.Game.Ui;
using Larn.Game.Ui.Banners;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

/// <summary>The way to the event that is on, and the tokens that the player has for it.</summary>
internal sealed class EventCorner : Node
{
    private readonly Node purse = new Glass(22);
    private readonly bool takesTokens;

    public EventCorner(SongCatalogue catalogue, Image token)
    {
        Fill();
        // False without an event, so the purse then stays hidden whatever IsEvent is set to.
        takesTokens = catalogue.Event?.EventType is EEventType.Token or EEventType.RealToken or EEventType.EntryToken;
        purse.Add(token).At(6, 4, 36, 36);
        purse.Add(new Label(catalogue.Event?.TokenName ?? "", new TextStyle(16, Skin.White))).At(48, 0, 96, 44);
        // The number shown stops at ViewEventToken, even when the player owns more.
        var owned = Math.Min(catalogue.EventState?.Token ?? 0, ViewEventToken);
        purse.Add(new Label($"{owned:N0}", new TextStyle(22, Skin.White)) { Align = TextAlign.Right })
            .At(144, 0, 64, 44);
        Add(purse).At(520, 532, 224, 44);
        if (catalogue.Event != null && Tables.EventBannerMaster.Masters.ShownAt(Clock.Now).FirstOrDefault() is { } banner)
        {
            Add(new Banner(banner.ResourceSubId)).At(40, 476, 148, 71);
            Add(new BannerBalloon { Text = BannerBalloon.GetEventText() }.Around(40, 556));
        }
    }

    public bool IsEvent
    {
        set => purse.Active = value && takesTokens;
    }

    private sealed class Banner : Pressable
    {
        public Banner(int id)
        {
            Clicked = static () =>
            {
                // The event is asked for at the click, since it may have ended while the banner
                // stood here.
                if (CurrentEvent.GetNowEventMaster_Display() == null) _ = Dialogs.Tell("EventNoOpen");
                else SceneCatalogue.Open(ESceneType.Event);
            };
            var picture = new Image();
            Content = [new Painted(new Plain(Skin.White, 10)).Fill(-3, -3, -3, -3), picture.Fill()];
            picture.Show(Downloads.GetPicture(EResourceType.EventBanner, id));
        }
    }
}
