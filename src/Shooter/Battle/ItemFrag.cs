using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A mark that can be lit.</summary>
public interface IItemFrag : IUIItem
{
    void On(bool value);
}

/// <summary>One opponent on the way to the next rank.</summary>
public class ItemFrag : UIBase, IItemFrag
{
    public Toggle? toggle;

    public UIItemType ItemType => UIItemType.ItemFrag;

    public void Initialize(params object?[] parameters) { }

    public void On(bool value) => toggle?.IsOn = value;

    public void DestroySelf() => Object.Destroy();
}
