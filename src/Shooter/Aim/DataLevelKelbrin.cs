namespace Varnok.KELBRIN;

/// <summary>A level. How far the player has come is counted in <see cref="Campaign"/>.</summary>
public class DataLevelKelbrin : Data
{
    public DataLevelKelbrin(JsonMap? dictionary) => Deserealize(dictionary);

    public DataLevelKelbrin(string id, ReferenceLevelKelbrin row) : base(id, row) { }
}

public class DataLevelsKelbrin : DataCollection
{
    public override ReferenceType ReferenceType => ReferenceType.Scenes;

    public override Data? Create(JsonMap dictionary) => new DataLevelKelbrin(dictionary);

    public override Data? Create(IReference row) => row is ReferenceLevelKelbrin level ? new DataLevelKelbrin(NextId(), level) : null;
}
