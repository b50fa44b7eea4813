using Larn.Game.Core;
using Larn.Game.Results;
using Larn.Protocol.Definitions;

namespace Larn.Game.MusicSelect;

/// <summary>Where music selection opens, and what it has to tell the server of a live that was not cleared.</summary>
public sealed class MusicSelectSceneContext : SceneContext
{
    public enum MusicSelectSceneResultType { None, Failed, Retire, MusicVideo, PopScene }

    public MusicSelectSceneContext(LarnDefines.EDifficulty difficulty, int selectLiveId, MusicSelectSceneResultType type, ResultRequestParameter? request) =>
        (Difficulty, SelectLiveId, ResultType, RequestParameter) = (difficulty, selectLiveId, type, request);

    /// <summary>Back to a screen that the player left for a while.</summary>
    public MusicSelectSceneContext(int screenType, ScenePopContextBase? context) =>
        (ResultType, PopScreenType, PopContext) = (MusicSelectSceneResultType.PopScene, screenType, context);

    public LarnDefines.EDifficulty Difficulty { get; }
    public int SelectLiveId { get; }
    public MusicSelectSceneResultType ResultType { get; }
    public ResultRequestParameter? RequestParameter { get; }
    public int PopScreenType { get; }
    public ScenePopContextBase? PopContext { get; }
}
