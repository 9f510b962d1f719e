namespace Varnok.UI.DIRKON;

/// <summary>All levels, to play any of them.</summary>
public class WindowLevels : WindowCollection
{
    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        UpdateAll();
    }
}
