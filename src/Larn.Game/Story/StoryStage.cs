/*
 * Keeps the scenery and the members of a story on two layers, with one slot for each standing
 * place. StoryPlay calls Enter, Leave and Show for their commands and runs the steps they return,
 * which are mostly fades. Focus comes with each spoken text and sets who is lit; the speaker is
 * remembered, so that members who enter later get the right light from the start.
 */
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Routines;
using Larn.Platform.Views;

namespace Larn.Game.Story;

/// <summary>The place of a story and the members in it.</summary>
public sealed class StoryStage : Node
{
    private const float PlaceSeconds = 0.5f, FigureTop = 20;

    /// <summary>Where members stand, by <see cref="EStoryPlace"/>.</summary>
    private static readonly float[] Middles = [228, 434, 1052, 846, 640];

    private readonly StoryMaterial material;
    /// <summary>
    /// Two layers, so that moving a picture to the back or a member to the front changes the order
    /// within its own layer alone.
    /// </summary>
    private readonly Node places = new Node().Fill(), cast = new Node().Fill();
    private readonly StoryFigure?[] figures = new StoryFigure?[Middles.Length];
    private Image? place;
    /// <summary>
    /// Until the first text, whoever enters is lit.
    /// </summary>
    private EStoryPlace speaker = EStoryPlace.AllLit;

    public StoryStage(StoryMaterial material)
    {
        this.material = material;
        Fill();
        Touchable = false;
        Content = [places, cast];
    }

    /// <summary>
    /// The figure is exchanged during the call itself; the returned steps hold just the fade. A
    /// former figure at 0.4 hands that on, and the new one fades from 0.4 to 1.
    /// </summary>
    public IEnumerable<Wait?> Enter(StoryCommand.Enter enter)
    {
        var place = (int)enter.Place;
        var former = figures[place];
        var figure = figures[place] = new StoryFigure(material.Member(enter.GirlId, enter.CostumeId, enter.Variation), IsLit(place));
        cast.Add(figure).Around(Middles[place], FigureTop);
        // Whoever changes her face while she is still coming goes on coming.
        var from = former is { Alpha: < 1 } ? former.Alpha : enter.Fades ? 0 : 1;
        if (former != null)
        {
            // Keeps her depth among the others, and has to be read before the former figure is
            // destroyed.
            figure.SiblingIndex = former.SiblingIndex;
            former.Destroy();
        }
        return from < 1 ? Fade(figure, from, 1) : [];
    }

    public IEnumerable<Wait?> Leave(StoryCommand.Leave leave)
    {
        var place = (int)leave.Place;
        if (figures[place] is not { } figure) yield break;
        // The slot is freed before the fade, so that another can enter there meanwhile and Focus
        // passes over the one who leaves.
        figures[place] = null;
        if (leave.Fades) yield return Wait.For(Fade(figure, 1, 0));
        figure.Destroy();
    }

    /// <summary>The new place lies behind the old one, which fades away.</summary>
    public IEnumerable<Wait?> Show(StoryCommand.Scenery scenery)
    {
        var former = place;
        place = new Image { Picture = material.Place(scenery.Id) };
        places.Add(place).ToBack();
        place.Fill();
        if (former == null) yield break;
        if (scenery.Fades) yield return Wait.For(Fade(former, 1, 0, PlaceSeconds));
        former.Destroy();
    }

    /// <summary>The speaker stands in front, in full colour.</summary>
    public void Focus(EStoryPlace next)
    {
        // Must come before the loop, as IsLit reads it.
        speaker = next;
        for (var i = 0; i < figures.Length; i++)
            if (figures[i] is { } figure) figure.IsLit = IsLit(i);
        // An empty slot, or a speaker who stands for no slot, changes the light but brings nobody
        // forward.
        if (figures.ElementAtOrDefault((int)next) is not { } speaking) return;
        speaking.ToFront();
        speaking.Speak();
    }

    private bool IsLit(int place) => speaker == EStoryPlace.AllLit || (int)speaker == place;

    private static IEnumerable<Wait?> Fade(Node node, float from, float to, float seconds = StoryFigure.FadeSeconds)
    {
        node.Alpha = from;
        yield return Wait.For(node.FadeTo(to, seconds));
    }
}
