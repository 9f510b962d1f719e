/*
 * Checks the data of the solitaire game without a host: pieces and slots keep their own numbers
 * beside the id when serialized or cloned, and a saved table gives back order, open pieces and
 * colours.
 */
using Xunit;

namespace Varnok.Tests;

public class SolitaireTests
{
    [Fact]
    public void APieceKeepsItsRankAndASlotItsNumberBesideItsId()
    {
        var pieces = new ReferencePieces();
        var piece = Assert.IsType<ReferencePiece>(pieces.CreateItem(new ReferencePiece { id = "pieces.1", suit = 2, pieceValue = 12 }.Serialize()));
        Assert.Equal(("pieces.1", 2, 12), (piece.id, piece.Suit, piece.PieceValue));
        var slot = new ReferencePieceSlot { id = "slots.4", slotId = 4, isHouse = true }.Clone();
        Assert.Equal(("slots.4", 4, true), (slot.id, slot.SlotId, slot.IsHouse));
    }

    /// <summary>The colour comes from the row, so a restart does not change it.</summary>
    [Fact]
    public void ASavedTableKeepsColoursAndOpenPieces()
    {
        var table = new ReferencePieces();
        // Thirteen pieces to a suit, with values from 1 to 13: piece 20 gets suit 1 and value 8.
        for (var i = 0; i < 52; i++) table.items.Add(new ReferencePiece { id = $"pieces.{i}", suit = i / 13, pieceValue = 1 + (i % 13) });
        var dealt = new DataPieces { Reference = table };
        // Without a save, the items are made from the rows of the table. The cast names the
        // overload that is meant.
        dealt.Load((JsonMap?)null);
        ((DataPiece)dealt.Items[20]).IsOpen = true;
        var read = new DataPieces { Reference = table };
        read.Load(dealt.Serialize());
        Assert.Equal(52, read.Items.Count);
        Assert.Equal("51", read.Items[51].Id);
        Assert.Equal([20], Enumerable.Range(0, 52).Where(i => ((DataPiece)read.Items[i]).IsOpen));
        // Suits 0 and 1, the first 26 pieces, have one colour, the others the other.
        Assert.All(Enumerable.Range(0, 52), i => Assert.Equal(i < 26, ((DataPiece)read.Items[i]).Color));
    }
}
