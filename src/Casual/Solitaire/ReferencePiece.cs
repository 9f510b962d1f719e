namespace Varnok;

/// <summary>A playing piece. No game uses it.</summary>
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

/// <summary>No game uses it.</summary>
public class ReferencePieces() : ReferenceTable<ReferencePiece>(ReferenceType.Pieces);
