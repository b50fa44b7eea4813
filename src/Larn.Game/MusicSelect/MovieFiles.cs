/*
 * Maps a chosen movie to the resource type of its file, so that the presence check here and the
 * download in MovieDialog agree.
 */
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.MusicSelect;

internal static class MovieFiles
{
    public static EResourceType FileKind(this MovieChoice movie) => movie.Kind switch
    {
        MovieKind.Focus => EResourceType.FocusMovie,
        MovieKind.Other => EResourceType.OtherMovie,
        _ => EResourceType.LiveBg,
    };

    public static bool IsHere(this MovieChoice movie) => Downloads.Has(movie.FileKind(), movie.Id);
}
