/*
 * Plays the evolution of one card into another, with both stacked in the same spot. Begin waits
 * for the marks on the timeline and sets off the gathering and the sounds, while Pose works out
 * the cards' look from the elapsed seconds alone. Both use the same constants, so sound and
 * picture stay together when one is changed.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Views;
using Larn.Protocol.Masters;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Enhance;

/// <summary>The card trembles, whitens and turns, and another one stands in the light of all colours.</summary>
internal sealed class EvolutionShow : Performance
{
    // In seconds.
    private const float BurstAt = 1.5f, TrembleAt = 0.3f, WhitenAt = 0.8f, TurnSeconds = 0.3f;

    private readonly TallCard before = new(CardWidth, hasMarks: false), after = new(CardWidth, hasMarks: false);
    private readonly Node white = new Painted(new Plain(Skin.White, Skin.TileRadius));

    public EvolutionShow(UnitMaster before, UnitMaster after)
        : base(BurstAt, before.Attribute, EAttribute.None, new LogoText(Texts["Evolved"], 112, isRainbow: true), ribbon: "")
    {
        (this.before.Card, this.after.Card) = (before, after);
        // A child of the old card, so the white layer shakes, shrinks and disappears along with
        // it.
        this.before.Add(white).Fill();
        Actors.Add(this.before).Around(CardX, CardY);
        Actors.Add(this.after).Around(CardX, CardY);
    }

    protected override ESeTable[] Cheers { get; } = [ESeTable.se_menu_card_evolve01_4];

    protected override async Task Begin()
    {
        await Until(TrembleAt);
        Gather();
        Hear(ESeTable.se_menu_card_evolve01_1);
        await Until(WhitenAt);
        Hear(ESeTable.se_menu_card_evolve01_2);
        await Until(BurstAt);
        Hear(ESeTable.se_menu_card_evolve01_3);
    }

    protected override void Pose(float seconds)
    {
        var trembling = Ease.Part(seconds, TrembleAt, BurstAt);
        var turned = Ease.Part(seconds, BurstAt, BurstAt + TurnSeconds);
        // Squared, so the white comes late: halfway through the trembling it has only a quarter of
        // its strength.
        white.Alpha = trembling * trembling;
        before.Rotation = 2.5f * trembling * MathF.Sin(seconds * 60);
        // Only the width shrinks, which looks like a turn. At a quarter of the turn the old card
        // has half its width; at half both cards have none, and there they change places unseen.
        before.Scale = new(Ease.Mix(0.8f, 0.9f, trembling) * Math.Max(0, 1 - 2 * turned), Ease.Mix(0.8f, 0.9f, trembling));
        after.Scale = new(Math.Max(0, 2 * turned - 1), 1);
        (before.Active, after.Active) = (turned < 0.5f, turned >= 0.5f);
    }
}
