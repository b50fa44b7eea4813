namespace Larn.Game.Rhythm.Charts;

/// <summary>The first five numbers of a chart file, in milliseconds.</summary>
/// <param name="GameStartOffset">Lead-in before the chart's time 0.</param>
/// <param name="BeginFadeOffset">Music time at which the opening mask fades.</param>
/// <param name="EndFadeOffset">Wait after the music of a cleared live.</param>
public sealed record ImportHeaderData(int GameStartOffset, int BeginFadeOffset, int EndFadeOffset, int GameLength, int GameEndWait);
