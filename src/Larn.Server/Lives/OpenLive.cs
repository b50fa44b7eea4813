using Larn.Protocol.Requests;

namespace Larn.Server.Lives;

/// <summary>A live that was started and not finished.</summary>
/// <param name="Lp">What it cost, if not tokens.</param>
/// <param name="Begun">Unknown of one that an earlier version began.</param>
public sealed record OpenLive(StartLiveRequest Start, StartLiveResponse Answer, int Lp = 0, int? Begun = null);
