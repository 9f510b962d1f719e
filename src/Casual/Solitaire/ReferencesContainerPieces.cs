namespace Varnok;

/// <summary>The design tables of a solitaire game.</summary>
public class ReferencesContainerPieces : ReferencesContainerBase
{
    public ReferencePieces? pieces;
    public ReferencePiecesSlots? slots;
}
