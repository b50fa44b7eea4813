/*
 * Names the entries of NavigationBar; None stands for no entry.
 */
namespace Larn.Game.Ui.Bars;

public enum ENavigationEntry { Menu, Card, Live, Shop, Gacha, Home, None }
