namespace Varnok;

/// <summary>The design tables of a solitaire game.</summary>
public class ReferencesContainerPieces : ReferencesContainerBase
{
    public ReferencePieces? pieces;
    public ReferencePiecesSlots? slots;

    protected override ReferenceCollection? GetTable(ReferenceType type) => type switch
    {
        ReferenceType.Pieces => pieces,
        ReferenceType.PieceSlots => slots,
        _ => base.GetTable(type),
    };
}
