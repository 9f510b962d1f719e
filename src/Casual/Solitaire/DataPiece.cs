namespace Varnok;

/// <summary>A piece on the player's table. Only whether it is open outlasts the game; where it lies is dealt anew. No game uses it.</summary>
public class DataPiece : Data<ReferencePiece>
{
    private const int DarkSuits = 2;

    public bool IsOpen { get; set; }

    [NotSaved]
    public bool InHouse { get; set; }

    [NotSaved]
    public bool InDeck { get; set; }

    [NotSaved]
    public bool IsOnTop { get; set; }

    [NotSaved]
    public int NumberInColmn { get; set; }

    /// <summary>True for the first two suits.</summary>
    public bool Color => Reference?.suit < DarkSuits;
}

/// <summary>No game uses it.</summary>
public class DataPieces() : DataCollection<DataPiece>(ReferenceType.Pieces)
{
    public DataPiece? Random => Items.RandomElement() as DataPiece;
}
