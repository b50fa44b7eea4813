using Larn.Game.Rhythm.Charts;
using Larn.Game.Rhythm.Displays;
using Larn.Game.Rhythm.Lanes;
using Larn.Game.Rhythm.Notes;
using Larn.Game.Rhythm.Skills;
using Larn.Game.Ui;
using Larn.Game.Ui.Kit;
using Larn.Platform;
using Larn.Platform.Input;
using Larn.Platform.Routines;
using Larn.Platform.Views;
using Larn.Protocol.Masters;

namespace Larn.Game.Rhythm;

/// <summary>
/// The play field. Its owner tells it the song's time once a frame; it judges touches by the song time at which they
/// happened. How the play stands is in its context and nowhere else, so it goes on from any context it is given.
/// </summary>
public sealed class PlayField : Node
{
    private const float EnterInterval = 0.1f;

    private static readonly int[] EnterOrder = [2, 3, 1, 4, 0, 5];

    private readonly PlayContext context;
    private readonly NoteBoard board;
    private readonly LaneTarget[] targets;
    private readonly JudgementEffects[]? effects;
    private readonly LaneLights? lights;
    private readonly TouchLanes touchLanes;
    private readonly JudgementWord word = new() { Position = new(0, -20) };
    private readonly Painted progress = new(new Plain(Skin.RoseLight)) { Active = false };
    private readonly ComboCounter combo;
    private readonly JudgementRules? rules;
    private readonly PlayHud? hud;

    private float musicLength = 1;

    /// <summary>The song's time when it was last told, and the stage's time then.</summary>
    private (float Song, double Stage) clock;

    /// <param name="enableUI">Score, HP and skills count; without them notes are only judged.</param>
    public PlayField(NoteModel[][] noteModels, PlayContext context, PartyPictures? pictures, bool enableUI)
    {
        this.context = context;
        Size = new(Stage.Width, Stage.Height);
        var option = context.Options;
        var positions = new LanePlaces(option);
        var stage = context.LiveMaster.StageData.ElementAtOrDefault((int)context.Difficulty);
        var skills = enableUI ? new PartySkills(context) : null;
        board = new(noteModels, context, positions);
        combo = new(RankValues(stage?.ComboRank)) { Active = enableUI, Position = new(0, 78) };
        touchLanes = new(board.Lanes, positions, OnTouched);
        targets = [.. board.Lanes.Select(lane => new LaneTarget(
            lane.Index, positions.GetUnitPosition(lane.Index), option.NoteScale, pictures?.UnitIcons[lane.Index], skills?[lane.Index])
        {
            MovesForShow = option.IsEnableEffect,
        })];

        Add(new Painted(new Runway(option.NoteSetInterval)) { Size = Size });
        if (option.IsEnableEffect) lights = Add(new LaneLights(board, positions));
        Add(combo);
        Add(word);
        Add(new HoldBands(board, positions, option));
        foreach (var target in targets) Add(target);
        if (option.IsEnableEffect)
        {
            var sprites = Own(JudgementEffects.Paint()).Atlas;
            effects = [.. targets.Select(target => Add(new JudgementEffects(sprites) { Position = target.Position, Scale = new(option.NoteScale) }))];
        }
        Add(new NoteField(board, NoteDesign.Get(option.NoteDesignType)));
        Add(touchLanes);
        if (!Memory.Of<KeyMemory>().IsLearnt) Add(new KeyHints(TouchLanes.Keys, positions));
        Add(progress).At(0, 0, Stage.Width, 4);
        if (skills == null) return;
        rules = new(context, skills, noteModels, (stage?.Level ?? 1) - 1);
        hud = Add(new PlayHud(context, RankValues(stage?.ScoreRank), pictures));
        rules.SkillActivated += skill =>
        {
            hud.ShowSkill(skill);
            SkillActivated?.Invoke(skill);
        };
    }

    private static int[] RankValues(LiveMaster.RankDetail[]? ranks) => Array.ConvertAll(ranks ?? [], static rank => rank.RankValue);

    /// <summary>The game plays every note at its very moment.</summary>
    public bool IsAuto { get; set; }

    public EJudgeRating AutoJudgeRating { get; set; }

    /// <summary>The sound that belongs to a judgement; None is a press that met no note.</summary>
    public event Action<EJudgeRating, ENoteGimmickType, int>? NoteSounded;

    /// <summary>A lane's skill has come into force.</summary>
    public event Action<LaneSkill>? SkillActivated;

    /// <summary>The last note is judged and none broke the combo; true when all were excellent.</summary>
    public event Action<bool>? FullComboReached;

    public void UpdateMusicTime(float elapsedGameSec)
    {
        // Touches since the last frame are still to come: a note is missed when none of them can have hit it.
        var settled = Math.Min(context.ElapsedGameTime, elapsedGameSec);
        clock = (context.ElapsedGameTime = elapsedGameSec, Stage.Time.Now);
        if (IsAuto) HitDueNotes();
        foreach (var lane in board.Lanes)
            while (lane.IsMissed(settled)) Judge(lane, EJudgeRating.Miss);
        board.MoveTo(elapsedGameSec);
        progress.FillAmount = Math.Clamp(elapsedGameSec / musicLength, 0, 1);
    }

    /// <param name="length">Seconds of the music.</param>
    public void SetEnabledProgressBar(bool enabled, float length) => (progress.Active, musicLength) = (enabled, Math.Max(1, length));

    protected override void Update()
    {
        if (context.GameState != EGameState.Playing) clock.Stage = Stage.Time.Now;
        combo.SetComboCount(context.Combo);
        if (rules != null)
        {
            hud!.ShowIcons(rules.Icons);
            combo.ShowIcons(rules.Icons);
            rules.Icons = SkillIcons.None;
        }
        if (effects == null) return;
        foreach (var lane in board.Lanes) effects[lane.Index].IsHeld = lane.Held != null;
    }

    // ---- judging

    private void OnTouched(int index, TouchKind kind, Touch touch)
    {
        if (context.GameState != EGameState.Playing) return;
        if (kind == TouchKind.Press) Press(index);
        var lane = board.Lanes[index];
        var time = clock.Song + (float)(touch.Time - clock.Stage);
        var rating = lane.Rate(kind, time, touch.Delta);
        if (rating >= EJudgeRating.Perfect)
        {
            if (touch.IsKey && rating <= EJudgeRating.Good) Memory.Of<KeyMemory>().KeyHits++;
            Judge(lane, rating);
        }
        else if (kind == TouchKind.Press) NoteSounded?.Invoke(rating, lane.Target?.Kind ?? ENoteGimmickType.None, index);
    }

    private void Press(int lane)
    {
        targets[lane].Press();
        lights?.Touch(lane);
    }

    private void Judge(NoteLane lane, EJudgeRating proposed)
    {
        var note = lane.Target!;
        var rating = rules?.Rate(proposed, lane.Index) ?? proposed;
        lane.Pass();
        NoteSounded?.Invoke(rating, note.Kind, lane.Index);
        word.ShowRating(rating, enableSkill: rating < proposed);
        effects?[lane.Index].ShowEffect(note.Kind, rating);
        rules?.Apply(rating, lane.Index);
        if (context.IsLastNoteJudged && context.IsFullCombo())
        {
            // The caption comes where the word stands.
            word.Hide();
            FullComboReached?.Invoke(context.IsFullExcellent());
        }

        // The end of a hold that never began can't be hit any more.
        if (rating == EJudgeRating.Miss && note.Kind == ENoteGimmickType.Hold) Judge(lane, EJudgeRating.Miss);
    }

    /// <summary>In the order of the song, however many became due since the last frame.</summary>
    private void HitDueNotes()
    {
        while (true)
        {
            NoteLane? next = null;
            foreach (var lane in board.Lanes)
                if (lane.Target is { } note && note.JustTimeSec <= clock.Song && !(next?.Target!.JustTimeSec <= note.JustTimeSec)) next = lane;
            if (next == null) return;
            Press(next.Index);
            Judge(next, AutoJudgeRating);
        }
    }

    // ---- opening

    /// <summary>The lanes come in from the middle outwards.</summary>
    public IEnumerable<Wait?> StartEnter()
    {
        hud?.Animator.Trigger("Enter");
        foreach (var lane in EnterOrder)
        {
            targets[lane].Animator.Trigger("Enter");
            yield return Wait.Seconds(EnterInterval);
        }
    }

    public IEnumerable<Wait?> WaitEnter()
    {
        yield return Wait.Until(() => Array.TrueForAll(targets, static target => target.HasEntered));
        SetEnableInputArea(true);
    }

    /// <summary>For a play that is taken up again.</summary>
    public void SkipEnter()
    {
        hud?.Animator.Play("Loop");
        foreach (var target in targets) target.SkipEnter();
        SetEnableInputArea(true);
    }

    public void SetEnableInputArea(bool enable) => touchLanes.Active = enable;

    // ---- again

    /// <summary>After a continue.</summary>
    public void Revive() => context.HP = context.MaxHP;

    public void ResetNotes() => Array.Clear(context.NoteJudgeCounts);
}
