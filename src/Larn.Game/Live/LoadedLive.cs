using Larn.Game.Rhythm;
using Larn.Game.Rhythm.Charts;
using Larn.Platform.Drawing;

namespace Larn.Game.Live;

/// <summary>All that a live shows and plays, read from its files.</summary>
public sealed record LoadedLive(ChartLoader Chart, LiveArchive Archive, PartyPictures? Party, Picture? Jacket);
