/*
 * Plays the reveal of one drawn card along a single time line in seconds. Run moves along it by
 * way of Telling, and Pose works out from the time how backs, face and lights look. Play strings
 * the stretches together. For a surprise it puts in Strain, at whose end the promised back gives
 * way to the real one, and for a rare card it plays the Entrance in the middle of the turn.
 */
using Larn.Game.Ui;
using Larn.Game.Ui.Brushes;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Animation;
using Larn.Platform.Drawing;
using Larn.Platform.Views;
using SkiaSharp;
using static Larn.Game.Core.Audio.SoundManager;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Gacha.Show;

/// <summary>
/// One drawn card, alone on the stage: its back, which may promise less than there is, the light that breaks it, and the card.
/// A rare one brings its member along.
/// </summary>
internal sealed class CardReveal : Node
{
    // In seconds.
    private const float FallSeconds = 0.35f, StrainAt = 0.7f, SilenceAt = 1.7f, ChangeAt = 1.9f, TurnAt = 2.5f, TurnSeconds = 0.3f;
    /// <summary>
    /// WordSeconds and LookSeconds come after the time line and are no points on it.
    /// </summary>
    private const float WordSeconds = 0.9f, QuickPace = 0.6f, LookSeconds = 1.1f;
    private const float CardX = 640, CardY = 318, Wide = 400;

    private readonly float pace;
    private readonly Node place;
    private readonly Node before, after, cracks = new Painted(new CrackShape());
    private readonly TallCard face = new(Wide, hasMarks: false);
    private readonly Node backdrop = new DuskScene(new(CardX, CardY));
    private readonly Node dark = new Painted(new Plain(Skin.Night)), flash = new Painted(new Plain(Skin.White));
    private readonly Halo? halo;
    private readonly Badge fresh = new();
    private readonly RarityWord word;
    private readonly Particles? sparks;
    private readonly Entrance? entrance;

    public CardReveal(DrawnCard drawn)
    {
        Drawn = drawn;
        var rarity = drawn.Card.Rarity;
        // Step lengths are multiplied by this. A card neither rare nor surprising takes 0.6 of the
        // time, so its fall lasts 0.21 seconds instead of 0.35.
        pace = drawn.IsRare || drawn.IsSurprise ? 1 : QuickPace;
        Fill();
        Touchable = false;
        face.Card = drawn.Card;
        (before, after) = (new CardBack(drawn.Promised, Wide), new CardBack(rarity, Wide));
        // Moves, shakes and turns as a whole. Of the two backs and the face, Pose keeps exactly
        // one active at any time.
        place = new() { Size = face.Size, Content = [before.Fill(), after.Fill(), face.At(0, 0), cracks.Fill()] };
        word = new RarityWord(rarity);
        Add(backdrop);
        Add(dark).Fill();
        if (drawn.IsRare)
        {
            halo = Add(new Halo(1100, rarity >= ERarity.Ssr ? null : Skin.Gold)).Around(CardX, CardY);
            sparks = Sparks.Burst();
        }
        Add(place).Around(CardX, CardY);
        if (sparks != null) Add(sparks).Around(CardX, CardY);
        Add(fresh).Around(CardX - Wide / 2 + 20, 40);
        Add(word).Around(640, 580);
        Add(flash).Fill();
        if (drawn.IsRare) entrance = Add(new Entrance(drawn.Card));
        // Has to come after Drawn and halo are set, since Pose reads both. It puts the card at the
        // start of its fall.
        Pose(0);
    }

    public DrawnCard Drawn { get; }

    /// <param name="behind">Rests as soon as nothing of it can be seen.</param>
    public async Task Play(Telling telling, Node behind)
    {
        telling.Calm();
        telling.Hear(ESeTable.se_menu_gacha_change01_1);
        await Run(telling, 0, FallSeconds);
        // From FallSeconds on, Pose keeps the backdrop at full alpha, and it covers what lies
        // behind.
        behind.Active = false;
        await Run(telling, FallSeconds, StrainAt);
        if (Drawn.IsSurprise) await Strain(telling);
        // After a surprise the real back is held for 0.6 seconds. Otherwise this step has no
        // length, and the turn follows directly on StrainAt.
        await Run(telling, ChangeAt, TurnAt, isShort: !Drawn.IsSurprise);
        telling.Hear(ESeTable.se_menu_gacha_change01_2);
        await Run(telling, TurnAt, TurnAt + TurnSeconds / 2);
        // The turn is now at 0.5, where the card is narrowest. It waits there until the entrance
        // is over, and then the face widens.
        if (entrance != null) await entrance.Play(telling, Drawn.Card);
        sparks?.Play();
        telling.Cheer(SoundOf(Drawn.Card.Rarity));
        await Run(telling, TurnAt + TurnSeconds / 2, TurnAt + TurnSeconds);
        // The pace changes how long this takes, but the word still runs through its full 0 to
        // WordSeconds.
        await telling.Step(WordSeconds * pace, part => word.Pose(part * WordSeconds));
        // For a rare card the pause doesn't run out by itself. Others go on after LookSeconds,
        // which the pace doesn't shorten.
        await telling.Pause(Drawn.IsRare ? float.PositiveInfinity : LookSeconds);
    }

    /// <summary>The back can't hold what it hides. The last moment before it gives way is silent.</summary>
    private async Task Strain(Telling telling)
    {
        var strain = telling.Hear(ESeTable.se_menu_card_evolve01_1);
        // Relative to the player's own setting, which itself stays unchanged, so ApplyVolumes can
        // bring the music back below. DrawScene calls that too when its performance ends, even by
        // an exception.
        Sounds.SetBgmVolume(Settings.SystemBgmVolume * 0.3f);
        await Run(telling, StrainAt, SilenceAt);
        strain.Stop();
        Sounds.SetBgmVolume(0);
        await Run(telling, SilenceAt, ChangeAt);
        Settings.ApplyVolumes();
        telling.Hear(ESeTable.se_menu_gacha_promotion01);
    }

    /// <summary>
    /// Maps the part of a step onto the time line: from 0.35 to 0.7 at a pace of 0.6 takes 0.21
    /// seconds, and half way through it poses 0.525.
    /// </summary>
    private Task Run(Telling telling, float from, float to, bool isShort = false) =>
        telling.Step(isShort ? 0 : (to - from) * pace, part => Pose(Ease.Mix(from, to, part)));

    private static ESeTable SoundOf(ERarity rarity) => rarity switch
    {
        ERarity.N => ESeTable.se_menu_gacha_normal01,
        ERarity.R => ESeTable.se_menu_gacha_rare01,
        ERarity.Sr or ERarity.SrP => ESeTable.se_menu_gacha_s_rare01,
        _ => ESeTable.se_menu_gacha_ss_rare01,
    };

    /// <summary>
    /// Sets each node anew from the time and keeps nothing from the call before, so a step may jump
    /// or be cut short. Anything added here should depend on the time in the same way.
    /// </summary>
    private void Pose(float time)
    {
        var fall = Ease.Part(time, 0, FallSeconds);
        var strain = Drawn.IsSurprise ? Ease.Part(time, StrainAt, ChangeAt) : 0;
        var turn = Ease.Part(time, TurnAt, TurnAt + TurnSeconds);
        (before.Active, after.Active, face.Active) = (time < ChangeAt, time >= ChangeAt && turn < 0.5f, turn >= 0.5f);
        // 1 - 2 * turn runs from 1 to -1, and its absolute value narrows the card and widens it
        // again: 0.5 at a quarter of the turn, and at the middle 0.02 instead of zero. The height
        // takes no part in the turn.
        place.Scale = new(Math.Max(0.02f, MathF.Abs(1 - 2 * turn)) * Grown(time), Grown(time));
        // About eleven swings a second, growing with the strain up to 2.5. Without a surprise the
        // strain is 0 and the card keeps still.
        place.Rotation = time is > StrainAt and < ChangeAt ? 2.5f * strain * MathF.Sin(time * 70) : 0;
        // OutBack overshoots, so the card drops a little below CardY and comes back up.
        place.Around(CardX, Ease.Mix(-320, CardY, Ease.OutBack(fall)));
        (cracks.Alpha, cracks.Active) = (strain, Drawn.IsSurprise && time > StrainAt && time < ChangeAt);
        backdrop.Alpha = fall;
        // 0.35 after the fall, 0.72 at the height of the strain, and back to 0.35 as the card
        // turns.
        dark.Alpha = 0.35f * fall + 0.37f * strain * (1 - turn);
        fresh.Active = Drawn.Reward.new_flag && turn >= 1;
        if (halo != null)
        {
            // A surprise lights the halo as soon as the back changes; otherwise it waits for the
            // turn, so as not to show behind a resting back.
            halo.Active = time >= ChangeAt && (Drawn.IsSurprise || turn > 0);
            halo.Scale = new(Ease.Mix(0.35f, turn < 0.5f ? 0.55f : 1, Ease.OutQuint(Ease.Part(time, ChangeAt, ChangeAt + 0.4f))));
        }
        flash.Alpha = Math.Max(Drawn.IsSurprise ? Glare(ChangeAt) : 0, Drawn.IsRare ? Glare(TurnAt + TurnSeconds / 2) : 0);
        flash.Active = flash.Alpha > 0;

        // Full at its moment and gone 0.15 seconds later. The glare of the change, from 1.9 to
        // 2.05, is over before that of the turn begins at 2.65.
        float Glare(float at) => time < at ? 0 : 1 - Ease.Part(time, at, at + TurnSeconds / 2);
    }

    /// <summary>
    /// A back is 288 wide until the turn begins, and the card 400 from then on.
    /// </summary>
    private static float Grown(float time) => time < TurnAt ? 0.72f : 1;

    /// <summary>Light in all colours that breaks out of a back.</summary>
    private sealed record CrackShape : Painting
    {
        /// <summary>
        /// Points are parts of the card's width and height. Four ways lead from the middle to an
        /// edge; the last two branch off at the second point of the first and the third.
        /// </summary>
        private static readonly SKPoint[][] Ways =
        [
            [new(0.5f, 0.5f), new(0.38f, 0.4f), new(0.42f, 0.28f), new(0.24f, 0.16f), new(0.2f, 0)],
            [new(0.5f, 0.5f), new(0.64f, 0.42f), new(0.6f, 0.3f), new(0.82f, 0.2f), new(1, 0.12f)],
            [new(0.5f, 0.5f), new(0.66f, 0.6f), new(0.62f, 0.72f), new(0.78f, 0.84f), new(0.74f, 1)],
            [new(0.5f, 0.5f), new(0.34f, 0.58f), new(0.36f, 0.7f), new(0.14f, 0.76f), new(0, 0.88f)],
            [new(0.38f, 0.4f), new(0.18f, 0.42f), new(0, 0.36f)], [new(0.66f, 0.6f), new(0.86f, 0.56f), new(1, 0.62f)],
        ];

        public override float Bleed => 60;

        public override void Paint(SKCanvas canvas, SKRect area)
        {
            // Widest and softest first, each width for all ways, so that the sharp white core ends
            // up on top of the coloured glow, also where ways meet.
            foreach (var (width, blur) in new[] { (34f, 40f), (14f, 10f), (5f, 0f) })
                foreach (var way in Ways)
                {
                    using var line = new SKPathBuilder();
                    line.MoveTo(On(way[0]));
                    foreach (var point in way.AsSpan(1)) line.LineTo(On(point));
                    using var path = line.Detach();
                    using var paint = width > 5 ? Brush.Diagonal(area, Skin.Rainbow) : Brush.Fill(Skin.White);
                    if (blur > 0) paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2);
                    (paint.IsStroke, paint.StrokeWidth, paint.StrokeJoin) = (true, width, SKStrokeJoin.Miter);
                    canvas.DrawPath(path, paint);
                }

            SKPoint On(SKPoint part) => new(area.Left + part.X * area.Width, area.Top + part.Y * area.Height);
        }
    }
}
