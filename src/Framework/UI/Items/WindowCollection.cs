/*
 * Fills one parent with items for the records or the table that the public fields select.
 * AfterShow adds a check of those fields, and UpdateAll does the drawing. Items holds what was
 * last drawn, and its length decides between refreshing and rebuilding.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A window that lists a collection of the player's, or a design table.</summary>
public class WindowCollection : Window
{
    public RectTransform? itemsParent;
    public ReferenceType referenceType;
    public CollectionType collectionType = CollectionType.Datas;
    public UIItemType itemType = UIItemType.None;

    protected List<IUIItem> Items { get; private set; } = [];

    public override Transform? GetItemsParent(int index) => itemsParent;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // The first unset field names the problem; it is logged and the window stays open.
        var problem = itemsParent == null ? "Items Parent is NULL"
            : referenceType == ReferenceType.None ? "referenceType == ReferenceType.None"
            : collectionType == CollectionType.None ? "collectionType == CollectionType.None"
            : itemType == UIItemType.None ? "itemType == UIItemType.None"
            : null;
        if (problem != null) Log.Error(problem, this);
    }

    /// <summary>Refreshes the items, or makes them anew when their number has changed.</summary>
    public virtual void UpdateAll()
    {
        var datas = collectionType == CollectionType.Datas ? GetDatas<DataCollection>(referenceType) : null;
        // Records with Draw off are not counted: of 5 records with 1 off, 4 items match and are
        // refreshed. For Refs the count is 0, so a table is rebuilt at each call.
        var count = datas?.ItemsSorted.Count(static record => record.Draw) ?? 0;
        if (Items.Count > 0 && Items.Count == count)
        {
            foreach (var item in Items) item.Initialize();
            return;
        }

        // The old items go before the parent is checked, so without a parent the list ends up
        // empty.
        foreach (var item in Items) item.DestroySelf();
        Items = [];
        if (itemsParent == null) return;
        if (datas != null) Items = DrawItems<IUIItem>(itemsParent, datas, itemType);
        else if (collectionType == CollectionType.Refs && GetRefs<ReferenceCollection>(referenceType) is { } table)
            Items = DrawItems<IUIItem>(itemsParent, table, itemType);
    }
}
