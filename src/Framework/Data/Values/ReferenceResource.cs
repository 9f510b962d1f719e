namespace Varnok;

/// <summary>A currency, a counter or a timestamp.</summary>
public class ReferenceResource : Reference
{
    public double defaultValue;
    public bool isVisible = true;
    public Page pageOnClick;
    public UIItemType itemType = UIItemType.ItemResource;

    /// <summary>Whatever these resources gain, this one gains too.</summary>
    public List<ReferenceGetter> incrementSources = [];

    /// <summary>Whether resource strips show it.</summary>
    public virtual bool IsVisible => isVisible;
}
