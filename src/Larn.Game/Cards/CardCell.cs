using Larn.Game.Ui.Kit;
using static Larn.Protocol.Definitions.LarnDefines;

namespace Larn.Game.Cards;

/// <summary>A tile that shows a listed card, and another one as soon as it is given that.</summary>
public sealed class CardCell : CardTile
{
    private ListedCard? card;
    private int shownPicture;

    public CardCell(float size = UsualSize) : base(size) => Active = false;

    /// <summary>A faded card does something too when it is tapped.</summary>
    public bool OpensFaded { get; init; }

    public override bool TakesTaps => base.TakesTaps && (!IsFaded || OpensFaded);

    /// <summary>None hides the tile.</summary>
    public ListedCard? Card
    {
        get => card;
        set
        {
            if (card == value) return;
            if (card != null) card.Changed -= Redraw;
            card = value;
            Active = value != null;
            if (value == null) return;
            value.Changed += Redraw;
            ShowPicture(value.IsObtained ? value.Unit.unit_id : 0);
            Redraw();
        }
    }

    private void ShowPicture(int unitId)
    {
        if (shownPicture == unitId) return;
        (shownPicture, Picture) = (unitId, null);
        if (unitId == 0) return;
        this.WhenLoaded(Pictures.GetCard(unitId, "s"), picture =>
        {
            // The tile may have gone on to another card while this one was loading.
            if (shownPicture == unitId) Picture = picture;
        });
    }

    private void Redraw()
    {
        if (card is not { Unit: var unit, Master: var master, Marks: var marks }) return;
        Rarity = (ERarity)unit.rarity;
        Attribute = (EAttribute)unit.attribute;
        Lineage = marks.HasFlag(ECardMarks.Lineage) ? master?.Lineage : null;
        Foot = card.Value switch
        {
            ECardValue.Hp => $"HP{unit.hp:N0}",
            ECardValue.Gp => $"GP{unit.gp:N0}",
            ECardValue.None => "",
            _ => $"Lv.{unit.level}",
        };
        State = CardMarks.StateOf(card);
        Signs = new(CardMarks.SignsOf(card));
        IsNew = CardMarks.IsNew(card);
        IsUnknown = !card.IsObtained;
        Interactive = card.IsObtained;
        IsFaded = card.IsFaded && card.IsObtained;
        Select(card.IsSelected, card.Place);
    }

    protected override void OnDestroyed() => Card = null;
}
