namespace Varnok;

/// <summary>Somebody who works for the player.</summary>
public class DataWorker : Data
{
    public DataWorker(JsonMap? dictionary) => Deserealize(dictionary);

    public DataWorker(string id, ReferenceWorker row) : base(id, row) { }
}
