namespace Varnok.KELBRIN;

/// <summary>A level. How far the player has come is counted in <see cref="Campaign"/>.</summary>
public class DataLevelKelbrin : Data<ReferenceLevelKelbrin>;

public class DataLevelsKelbrin() : DataCollection<DataLevelKelbrin>(ReferenceType.Scenes);
