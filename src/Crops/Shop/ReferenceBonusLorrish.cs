namespace Varnok.LORRISH;

/// <summary>A bonus of the garden.</summary>
public class ReferenceBonusLorrish : ReferencePermanentBonus
{
    /// <summary>New grades follow the player without end.</summary>
    public bool dynamic;

    /// <summary>The plot for which it works; -1 for the whole garden.</summary>
    public int slotGroup = -1;

    public bool SlotAttachment => slotGroup >= 0;
}

/// <summary>The bonuses of the garden. Grades of the dynamic ones are made while the game runs.</summary>
public class ReferenceBonusesLorrish() : ReferenceTable<ReferenceBonusLorrish>(ReferenceType.PermatentBonuses)
{
    /// <summary>How many grades ahead are offered.</summary>
    public int shopItemsCount = 10;

    /// <summary>The gold that each plot's first bonus costs.</summary>
    public List<double> slotProfitsStartValue = [];
}
