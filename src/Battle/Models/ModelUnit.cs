namespace Varnok;

/// <summary>No game uses it.</summary>
public class ModelUnit : Model
{
    public override ModelType Type => ModelType.Unit;
}
