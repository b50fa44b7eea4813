/*
 * Defines the lines that a story is made of, each as an immutable record with its own data. Waits
 * in the base record tells whether the next line is held back.
 */
using Larn.Game.Core.Audio;

namespace Larn.Game.Story;

/// <summary>
/// For StoryCurtain, FromLeft closes from -1350 to 0 and opens from 0 to 1350.
/// </summary>
public enum ECurtainWay { Fade, FromLeft, FromRight }

public enum ECurtainColor { Black, White }

/// <summary>One line of a story.</summary>
/// <param name="Waits">The next line comes when this one is over.</param>
public abstract record StoryCommand(bool Waits = true)
{
    public sealed record Say(string Text, string Name, EStoryPlace Speaker, bool ShakesWindow, bool Waits) : StoryCommand(Waits);

    public sealed record Enter(int GirlId, int CostumeId, int Variation, EStoryPlace Place, bool Fades) : StoryCommand(false);

    public sealed record Leave(EStoryPlace Place, bool Fades, bool Waits) : StoryCommand(Waits);

    /// <summary>
    /// Passes no value for Waits, so the default of true holds the next line.
    /// </summary>
    public sealed record Curtain(bool Opens, ECurtainWay Way, ECurtainColor Color) : StoryCommand;

    public sealed record Voice(int GirlId, int Line) : StoryCommand;

    public sealed record TitleCard(string Title, string SubTitle) : StoryCommand;

    public sealed record Scenery(int Id, bool Fades) : StoryCommand;

    public sealed record Effect(SoundManager.ESeTable Sound) : StoryCommand(false);
    public sealed record Music(bool IsSecond) : StoryCommand(false);
}
