using Larn.Protocol.Requests;

namespace Larn.Server.Lives;

/// <summary>A live that was started and not finished.</summary>
public sealed record OpenLive(StartLiveRequest Start, StartLiveResponse Answer);
