/*
 * Ties saved or new records to snowman rows: the collection restores a record from its map, or
 * makes one with a fresh id from a row, and gives null for other kinds of row.
 */
namespace Varnok.KELBRIN;

/// <summary>A kind of snowman that the player may meet.</summary>
public class DataUnitKelbrin : Data
{
    public DataUnitKelbrin(JsonMap? dictionary) => Deserealize(dictionary);

    public DataUnitKelbrin(string id, ReferenceUnitKelbrin row) : base(id, row) { }
}

public class DataUnitsKelbrin : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Units;

    public override Data? Create(JsonMap dictionary) => new DataUnitKelbrin(dictionary);

    public override Data? Create(IReference row) => row is ReferenceUnitKelbrin unit ? new DataUnitKelbrin(NextId(), unit) : null;
}
