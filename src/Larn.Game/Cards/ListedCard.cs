using Larn.Protocol.Masters;
using Larn.Protocol.Player;

namespace Larn.Game.Cards;

/// <summary>Which of a card's numbers its tile shows.</summary>
public enum ECardValue { Level, Hp, Gp, None }

/// <summary>A card as a screen lists it. Whoever shows it follows its changes.</summary>
public sealed class ListedCard(UnitStructure unit, UnitMaster? master, GirlMaster? member)
{
    /// <summary>The player's copy, or one made to show a card that nobody has yet.</summary>
    public UnitStructure Unit { get; } = unit;

    /// <summary>Missing when the server knows cards that this client's tables don't.</summary>
    public UnitMaster? Master { get; } = master;
    public GirlMaster? Member { get; } = member;

    /// <summary>Off for a card that the player never had: its picture stays a secret.</summary>
    public bool IsObtained { get; init; } = true;
    public ECardMarks Marks { get; init; } = ECardMarks.Usual;

    /// <summary>Makes the sign of a deck member mean this deck; 0 is any.</summary>
    public int DeckId { get; set; }
    public ECardValue Value { get; set; }

    /// <summary>Can't be chosen here.</summary>
    public bool IsFaded { get; set; }
    public bool IsSelected { get; private set; }

    /// <summary>Among the selected ones, from 1; 0 when the order doesn't matter.</summary>
    public int Place { get; private set; }

    public event Action? Changed;

    public static ListedCard Of(UnitStructure unit, ECardMarks marks = ECardMarks.Usual, ECardValue value = ECardValue.Level)
    {
        var master = Tables.UnitMaster.Search(unit.unit_id);
        return new(unit, master, master == null ? null : Tables.GirlMaster.Search(master.GirlId)) { Marks = marks, Value = value };
    }

    public void Select(int place = 0) => Set(true, place);

    public void Deselect() => Set(false, 0);

    /// <summary>After the copy itself has changed.</summary>
    public void Refresh() => Changed?.Invoke();

    private void Set(bool isSelected, int place)
    {
        if (IsSelected == isSelected && Place == place) return;
        (IsSelected, Place) = (isSelected, place);
        Refresh();
    }
}
