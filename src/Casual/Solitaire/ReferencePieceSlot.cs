namespace Varnok;

/// <summary>A place on the table; houses collect the finished pieces. No game uses it.</summary>
public class ReferencePieceSlot : Reference
{
    public bool isHouse;
    public int slotId;

    public bool IsHouse
    {
        get => isHouse;
        set => isHouse = value;
    }

    public int SlotId
    {
        get => slotId;
        set => slotId = value;
    }
}

/// <summary>No game uses it.</summary>
public class ReferencePiecesSlots() : ReferenceTable<ReferencePieceSlot>(ReferenceType.PieceSlots);
