namespace Varnok;

/// <summary>An element of a list, made from a template at run time.</summary>
public interface IUIItem
{
    /// <summary>Fills the item; called at creation and whenever its screen refreshes it.</summary>
    void Initialize(params object?[] parameters);

    void DestroySelf();

    UIItemType ItemType { get; }
}
