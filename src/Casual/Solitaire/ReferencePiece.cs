namespace Varnok;

/// <summary>A playing piece.</summary>

public class ReferencePiece : Reference
{
    public int suit;

    [Saved("value")]
    public int pieceValue = 1;

    public int Suit
    {
        get => suit;
        set => suit = value;
    }

    public int PieceValue => pieceValue;
}

public class ReferencePieces() : ReferenceTable<ReferencePiece>(ReferenceType.Pieces);
