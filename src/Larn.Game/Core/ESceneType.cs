/*
 * Names the scenes that SceneManager changes to and SceneBgm gives music.
 */
namespace Larn.Game.Core;

public enum ESceneType
{
    None, Boot, Title, Home, Card, Shop, Gacha, Menu, Friend, Mission, Present, MusicSelect, Live, Result, Adventure, Event, GachaMV,
    TimingAdjust, LoginBonus, DataDL, EventPushSelect,
}
