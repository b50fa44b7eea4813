/*
 * Tells the home scene whether to open the news, and on which tab, Information unless set.
 */
using Larn.Game.Core;

namespace Larn.Game.Title;

public enum EInformationTab { Information = 1, Update, Defeat }

public sealed class HomeSceneContext : SceneContext
{
    /// <summary>Opens the news on arrival.</summary>
    public bool IsShowInformation { get; set; }
    public EInformationTab InformationTabType { get; set; } = EInformationTab.Information;
}
