namespace Varnok;

/// <summary>Offers its object as the layer in which effects appear: above the board, below the windows.</summary>
public class EffectsLayer : VelmoreBase
{
    private static Effects? Service => ExtensionsBase.Instance<Effects>(StaticType.Effects);

    protected override void OnEnable()
    {
        if (Service is { } service) service.container = Transform;
    }

    protected override void OnDisable()
    {
        if (Service is { } service && service.container == Transform) service.container = null;
    }
}
