/*
 * Runs the three ways of growing a card on the scene's stack of screens. Each starts at a choice
 * screen, whose chosen card is handed to a working screen, and ends in Celebrate, which plays the
 * performance, shows the result and returns to an earlier screen. Choice and working screens are
 * made at first use and kept; a result is made for each growth and destroyed.
 */
using Larn.Game.Core.Resources;
using Larn.Game.Enhance;
using Larn.Game.Ui;
using Larn.Game.Ui.Bars;
using Larn.Platform.Animation;
using Larn.Protocol.Cards;
using Larn.Protocol.Player;

namespace Larn.Game.CardBox;

/// <summary>The ways on which a card grows: its choice, what it takes, the moment itself, and what has come of it.</summary>
public sealed partial class CardScene
{
    private CardChoiceScreen? powerUpChoice, skillUpChoice, evolutionChoice;
    private PowerUpScreen? powerUp;
    private SkillUpScreen? skillUp;
    private EvolutionScreen? evolution;

    private void OpenPowerUp()
    {
        // Null until a first card has been chosen, because PowerUp creates the screen.
        powerUp?.Clear();
        Push(powerUpChoice ??= new(
            EScreenType.PowerUpBaseSelect, "PowerUpBaseCardSelectPresenter", EHelpPages.OutGameStreng,
            static card => card.level < Tables.UnitMaster.Search(card.unit_id)?.MaxLevel, PowerUp));
    }

    private void OpenSkillUp()
    {
        skillUp?.Clear();
        Push(skillUpChoice ??= new(
            EScreenType.SkillUpBaseSelect, "SkillUpBaseCardSelectPresenter", EHelpPages.OutGameSkillLvUp,
            static card => card.skill_level < card.LastSkillLevel(Tables), SkillUp, static card => card.LastSkillLevel(Tables) > 0));
    }

    private void OpenEvolution() => Push(evolutionChoice ??= new(
        EScreenType.EvolutionBaseSelect, "EvolutionBaseCardSelectPresenter", EHelpPages.OutGameEvolution, EvolutionScreen.CanEvolve, Evolve,
        static card => Tables.UnitEvolutionMaster.Search(card.unit_id) != null, opensFaded: true, Texts["NothingEvolves"]));

    private void PowerUp(UnitStructure card)
    {
        // Without a last word the player returns to the same card; with one, to the choice of
        // another. The fields are read when the performance starts, so they are set by then.
        powerUp ??= new(() => Pop(), (show, result) => Celebrate(show, result, result.LastWord == null ? powerUp! : powerUpChoice!));
        // The screen is kept between visits, so it must get the new card before it is pushed.
        powerUp.Prepare(card);
        Push(powerUp);
    }

    private void SkillUp(UnitStructure card)
    {
        skillUp ??= new(() => Pop(), (show, result) => Celebrate(show, result, result.LastWord == null ? skillUp! : skillUpChoice!));
        skillUp.Prepare(card);
        Push(skillUp);
    }

    private void Evolve(UnitStructure card)
    {
        // Unlike the other two ways, this one returns to the choice whatever the result says.
        evolution ??= new(() => Pop(), (show, result) => Celebrate(show, result, evolutionChoice!));
        evolution.Prepare(card);
        Push(evolution);
    }

    /// <param name="next">Where the player goes on afterwards.</param>
    private async void Celebrate(Performance show, GrowthResult result, Screen next)
    {
        TopBar.Hide();
        Add(show);
        await show.Play();
        TopBar.SetCurrentPlace(result.PlaceId);
        TopBar.ShowUI(StatusBar.EStatusBarKind.CurrentPlace);
        result.Hidden += result.Destroy;
        Push(result);
        // The result was pushed while the performance still covers the scene; in front, the
        // performance can fade away over it.
        show.ToFront();
        show.FadeTo(0, Skin.InSeconds, delay: Skin.OutSeconds).Then(show.Destroy);
        // Resumes when the player leaves the result. The last word comes before PopTo, so it is
        // still told over the result's place in the stack.
        await result.Left;
        if (result.LastWord is { } word) await Dialogs.Tell(word);
        (next as CardChoiceScreen)?.Rewind();
        PopTo(next);
    }
}
