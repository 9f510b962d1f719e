namespace Varnok;

public class ModelUnit : Model
{
    public override ModelType Type => ModelType.Unit;
}
