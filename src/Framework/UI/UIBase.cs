using Varnok.Engine;

namespace Varnok;

/// <summary>Base of everything in the interface.</summary>
public abstract class UIBase : VelmoreBase
{
    /// <summary>Id of the tutorial that keeps the back key from closing windows until it is done.</summary>
    public string dataTutorialId = "tutorials.main";

    private bool _inited;
    private DataTutorial? _dataTutorial;

    public float Width => Rect.SizeDelta.X;

    public float Height => Rect.SizeDelta.Y;

    /// <summary>The player's record of that tutorial; none in games without it.</summary>
    protected DataTutorial? DataTutorial =>
        _dataTutorial ??= GetDatas<DataCollection>(ReferenceType.Tutorials)?.Dictionary.GetValueOrDefault(dataTutorialId) as DataTutorial;

    protected override void OnCreate()
    {
        if (_inited) return;
        _inited = true;
        Init();
    }

    /// <summary>Runs once, when the component is created.</summary>
    public virtual void Init() { }

    /// <summary>What the n-th item of a list hangs below.</summary>
    public virtual Transform? GetItemsParent(int index) => null;

    /// <summary>
    /// Makes an item for each record that lists show, below <see cref="GetItemsParent"/>. An item is initialised with the
    /// parameters, its record and the record's place in the sorted collection.
    /// </summary>
    public virtual List<T> DrawItems<T>(DataCollection collection, UIItemType type, params object?[] parameters) where T : class, IUIItem =>
        Draw<T, Data>(collection.ItemsSorted, IsDrawnOrTold, index => GetItemsParent(index) ?? Transform, type, parameters);

    /// <summary>The same, with all items below one object.</summary>
    public virtual List<T> DrawItems<T>(Transform root, DataCollection collection, UIItemType type, params object?[] parameters) where T : class, IUIItem =>
        Draw<T, Data>(collection.ItemsSorted, IsDrawn, _ => root, type, parameters);

    /// <summary>The same for the rows of a design table.</summary>
    public virtual List<T> DrawItems<T>(Transform root, ReferenceCollection collection, UIItemType type, params object?[] parameters) where T : class, IUIItem =>
        Draw<T, IReference>(collection.ItemsSorted, static row => row.Draw, _ => root, type, parameters);

    private static List<TItem> Draw<TItem, TElement>(List<TElement> elements, Func<TElement, bool> isDrawn, Func<int, Transform> parent, UIItemType type, object?[] parameters)
        where TItem : class, IUIItem
    {
        var items = new List<TItem>(elements.Count);
        for (var i = 0; i < elements.Count; i++)
            if (isDrawn(elements[i]) && type.Create<TItem>(parent(i), [.. parameters, elements[i], i]) is { } item)
                items.Add(item);
        return items;
    }

    private bool IsDrawnOrTold(Data record)
    {
        if (IsDrawn(record)) return true;
        if (record.Reference != null) Log.Info($"{record.ReferenceId} !item.Reference.Draw", this);
        return false;
    }

    private bool IsDrawn(Data record)
    {
        if (record.Reference != null) return record.Draw;
        Log.Error($"{record.ReferenceId} reference is null", this);
        return false;
    }
}
