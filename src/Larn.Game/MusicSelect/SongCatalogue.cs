using Larn.Game.Events;
using Larn.Protocol.Masters;
using Larn.Protocol.Requests;

namespace Larn.Game.MusicSelect;

/// <summary>What the server said when the player came: the songs, the films they own, and how they stand in the event on show.</summary>
internal sealed record SongCatalogue(Song[] Songs, int[] FocusMovies, int[] OtherMovies, EventMaster? Event, EventDataParameter? EventState)
{
    private readonly bool isHeld = Event?.IsRunning(Clock.Now) == true;

    /// <summary>The event has ended since, or has given way to another.</summary>
    public bool IsOutdated => Event != null && (!Event.IsShown(Clock.Now) || Event.IsRunning(Clock.Now) != isHeld);

    /// <param name="known">Spares asking for it, unless another event has begun since.</param>
    public static async Task<SongCatalogue> Load(EventDataParameter? known)
    {
        var shown = CurrentEvent.GetNowEventMaster_Display();
        if (known?.EventId != shown?.Id) known = shown == null ? null : await EventDataParameter.Ask(shown.Id);
        if (known != null) Player.EventPushGirlId = known.GirlId;
        await RunningBoost.Load();
        var lives = await Network.Send(new GetLiveRequest());
        var focusMovies = await Network.Send(new GetFocusMovieRequest());
        var otherMovies = await Network.Send(new GetOtherMovieRequest());
        var shelf = new SongShelf(Tables.LiveMaster, Tables.ScheduleMaster, Tables.MainMissionMaster.Masters, Clock.Now);
        return new(shelf.Fill(lives.live_data), focusMovies.focus_movie_data, otherMovies.other_movie_data, shown, known);
    }
}
