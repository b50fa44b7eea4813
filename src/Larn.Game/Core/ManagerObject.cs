/*
 * Builds the long-lived managers, hangs the bars and cover views into the layers, and joins scene
 * changes to sound and resources. The managers in Content have to be created first, because the
 * later lines reach them through Instance.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Core.Sounds;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Game.Ui.Dialogs;

namespace Larn.Game.Core;

/// <summary>Holds everything that outlives the scenes.</summary>
public sealed class ManagerObject : SingletonBehaviour<ManagerObject>
{
    public ManagerObject()
    {
        Fill();
        Content =
        [
            new UIStateController(), new Layers(), new SceneManager(), new GlobalMenuController(),
            new SoundManager(), new VoiceManager(), new MusicPreviewManager(), new OutGameMovieManager(),
            new LocalPushManager(), new OrvikConnectionManager(),
        ];
        Layers.Instance.Bars.Add(new TopUIPresenter());
        Layers.Instance.Bars.Add(new GlobalNavigationPresenter());
        Layers.Instance.Cover.Add(new FadeController());
        Layers.Instance.Cover.Add(new ConnectView());
        Add(new TouchEffect());
        Add(new DebugPanel());
        // Leaving hands over the next scene, so a piece that belongs to both scenes plays on.
        SceneManager.Instance.Leaving += SoundManager.Instance.StopSceneBgm;
        SceneManager.Instance.Released += static () => LarnResourceManager.Instance.UnloadGroup(eResGroup.Common);
    }
}
