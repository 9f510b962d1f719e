namespace Varnok.KELBRIN;

/// <summary>A level that the player may meet.</summary>
public class DataLevelKelbrin : Data<ReferenceLevelKelbrin>;

public class DataLevelsKelbrin() : DataCollection<DataLevelKelbrin>(ReferenceType.Scenes);
