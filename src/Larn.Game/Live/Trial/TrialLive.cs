using System.Globalization;
using Larn.Game.Core;
using Larn.Game.MusicSelect;
using Larn.Game.Rhythm;
using Larn.Protocol.Masters;
using Larn.Protocol.Player;
using Larn.Protocol.Requests;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Live.Trial;

/// <summary>A live without the screens that lead to one, and without the server: it costs nothing and is not recorded.</summary>
public static class TrialLive
{
    /// <summary>Opens a live named as on the command line: "3:Expert".</summary>
    /// <exception cref="ArgumentException">It doesn't say which live.</exception>
    public static Func<Task> Opening(string name)
    {
        if (name.Split(':') is not [var number, var word] || !int.TryParse(number, CultureInfo.InvariantCulture, out var id)
            || !Enum.TryParse<SongTab>(word, ignoreCase: true, out var tab))
            throw new ArgumentException($"“{name}” names no live; 1:Hard would.", nameof(name));
        return () => Open(Tables.LiveMaster.Search(id) ?? throw new KeyNotFoundException($"There is no live {id}."), tab);
    }

    internal static async Task Open(LiveMaster live, SongTab tab)
    {
        var song = new Song(live);
        if (tab == SongTab.LiveView)
        {
            if (await LivePreparation.Prepare(song, MovieChoice.Usual(live)) is { } movie) LiveScene.Open(movie);
            return;
        }
        var stage = song.StageOf(tab) ?? throw new KeyNotFoundException($"Live {live.Id} has no {tab}.");
        var supporters = (await Network.Send(new GetSupporterRequest(live.Id, stage.Master.StageId))).supporter_data;
        var deck = Player.DeckStructure.Values.First(static deck => deck.member_data.Length == FormationMemberCount);
        if (await Begin(new(song, stage) { Supporter = supporters[0] }, deck) is { } play) LiveScene.Open(play);
    }

    /// <summary>Null when its files don't come.</summary>
    internal static async Task<PlayContext?> Begin(LivePlan plan, DeckStructure deck)
    {
        var play = plan.ToPlay(deck);
        play.IsTrial = true;
        return await Fetching.Try(progress => LiveFiles.Download(new() { Play = play }, progress)) ? play : null;
    }
}
