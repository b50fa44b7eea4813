using Larn.Game.Cards;
using Larn.Game.Core.Resources;
using Larn.Game.Ui.Dialog;
using Larn.Game.Ui.Kit;
using Larn.Game.Ui.Lists;
using Larn.Platform;
using Larn.Protocol.Masters;

namespace Larn.Game.MusicSelect;

/// <summary>Which movie runs behind the song.</summary>
internal sealed class MovieDialog : DialogContent
{
    private const float ListWidth = 800, MostHeight = 440;

    private readonly IReadOnlyList<SongMovie> movies;
    private readonly ItemListGroup list;
    private readonly SongCatalogue catalogue;
    private readonly int liveId;
    private MovieChoice? chosen;

    /// <param name="marked">The movie in use; none when the song is only to be watched.</param>
    public MovieDialog(Song song, SongCatalogue catalogue, MovieChoice? marked) : base("MovieSelectDialog")
    {
        (this.catalogue, liveId) = (catalogue, song.Id);
        movies = new MovieShelf(Tables, catalogue).Of(song.Live, Clock.Now);
        Size = new(ListWidth, Math.Min(MostHeight, 12 + movies.Count * (MovieRow.RowHeight + 12)));
        list = new(MakeRow) { CellSize = new(0, MovieRow.RowHeight), Spacing = 12, Inset = 12 };
        var news = new MovieNews(Memory.Of<MusicSelectMemory>(), catalogue);
        list.Bind<MovieRow>((row, item) => row.Show(movies[item], movies[item].Choice == marked && marked.IsHere(),
            news.IsNew(liveId, movies[item].Choice)));
        Content = [list.Fill(right: 24),
            new ScrollBar(list) { AnchorMin = Anchors.BottomRight, AnchorMax = Anchors.TopRight, Pivot = Anchors.Right }];
    }

    /// <summary>Somebody explains it already.</summary>
    public bool IsGuided { get; init; }

    /// <summary>The button that chooses the song's own movie.</summary>
    public Node FirstChoice => ((MovieRow)list.ItemDataList[0].ItemTransform).Choice;

    /// <summary>Null when the player leaves it as it is. The marks of new movies are gone afterwards.</summary>
    public async Task<MovieChoice?> Choose()
    {
        await Dialogs.Show(this);
        new MovieNews(Memory.Of<MusicSelectMemory>(), catalogue).Clear(liveId);
        return chosen;
    }

    protected internal override void OnShow()
    {
        list.Show(movies.Count);
        if (!IsGuided) _ = HelpPages.Explain(EHelpPages.OutGameMovie);
    }

    private MovieRow MakeRow()
    {
        var row = new MovieRow();
        row.Chosen += movie => Take(row, movie.Choice);
        row.CardsAsked += static movie => _ = Dialogs.Show(new CardLineUp("CardLineUPDialogPresenter", CardsOf(movie)));
        return row;
    }

    /// <summary>An evolved card can't be come by: the one that it grows from stands for it.</summary>
    private static IEnumerable<UnitMaster> CardsOf(SongMovie movie) => movie.Cards
        .Select(static id => Tables.UnitEvolutionMaster.Masters.FirstOrDefault(growth => growth.EvoUnitId == id)?.Id ?? id).Distinct()
        .Select(Tables.UnitMaster.Search).OfType<UnitMaster>().OrderBy(static card => card.Rarity)
        .ThenBy(static card => Tables.GirlMaster.Search(card.GirlId)?.GirlNameKana, StringComparer.Ordinal);

    /// <summary>A movie has to be here before it can be chosen.</summary>
    private async void Take(MovieRow row, MovieChoice movie)
    {
        if (movie.IsHere())
        {
            chosen = movie;
            Answer(EAnswer.Yes);
        }
        else if (await Dialogs.Show(new TextContent("LoadMovie") { Buttons = EButtonSet.YesNo, Priority = EPriority.First }) == EAnswer.Yes
            && await Fetching.Try(progress => Downloads.Get(movie.FileKind(), movie.Id, progress)))
        {
            row.ShowFile();
        }
    }
}
