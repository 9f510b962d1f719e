namespace Varnok;

/// <summary>A tab of a shop, which the shop's screen opens and closes. No game uses it.</summary>
public interface IShopTabs
{
    void Collapse();

    void Open();

    void Show(bool show);

    void SetEnabled(bool state);

    ItemShopType ItemType { get; }
}
