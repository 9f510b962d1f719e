namespace Varnok;

/// <summary>A room of a department.</summary>
public class ReferenceRoom : Reference
{
    public ReferenceRoom() { }

    public ReferenceRoom(JsonMap? dictionary) => Deserealize(dictionary);
}
