namespace Varnok.KELBRIN;

/// <summary>A kind of snowman that the player may meet.</summary>
public class DataUnitKelbrin : Data<ReferenceUnitKelbrin>;

public class DataUnitsKelbrin() : DataCollection<DataUnitKelbrin>(ReferenceType.Units);
