namespace Varnok;

/// <summary>The design tables of a solitaire game. No game uses it.</summary>
public class ReferencesContainerPieces : ReferencesContainerBase
{
    public ReferencePieces? pieces;
    public ReferencePiecesSlots? slots;
}
