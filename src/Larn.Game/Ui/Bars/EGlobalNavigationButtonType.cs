/*
 * Names the bar's entries; None stands for no entry.
 */
namespace Larn.Game.Ui.Bars;

public enum EGlobalNavigationButtonType { Menu, Card, Live, Shop, Gacha, Home, None }
