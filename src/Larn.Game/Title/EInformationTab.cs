/*
 * Numbers the information tabs from 1, so Defeat is 3.
 */
namespace Larn.Game.Title;

public enum EInformationTab { Information = 1, Update, Defeat }
