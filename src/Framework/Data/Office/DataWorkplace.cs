namespace Varnok;

/// <summary>A workplace in a room.</summary>
public class DataWorkplace : Data
{
    public DataWorkplace(JsonMap? dictionary) => Deserealize(dictionary);

    public DataWorkplace(string id, IReference row) : base(id, row) { }

    public long Grade { get; private set; }
}
