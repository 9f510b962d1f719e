using Varnok.Engine;

namespace Varnok;

/// <summary>The strip of currencies. The main screen shows its own choice; shops and quests ask for theirs.</summary>
public class PanelPlayer : VelmoreBase, ISubscriber
{
    private static readonly PerWorld<PanelPlayer> Present = new();

    public Transform? resourcesRoot;

    private readonly Dictionary<string, IUIItem> _resourceItems = [];
    private DataResources? _dataResources;

    /// <summary>The strip that was created last.</summary>
    public static PanelPlayer? Instance => Present.Value;

    /// <summary>Shows what can be spent in shops, until the main screen is back.</summary>
    public static void ShowShopResources()
    {
        if (GetRefs<ReferenceResources>(ReferenceType.Resources) is { } table) Instance?.Set(table.filterShops);
    }

    /// <summary>Shows exactly these resources, in this order.</summary>
    public void Set(List<string> filter)
    {
        if (_dataResources != null) Init(_dataResources, filter);
    }

    /// <summary>Without a filter, all resources show that the design makes visible.</summary>
    public void Init(DataResources resources, List<string>? filter)
    {
        filter ??= [.. resources.Items.OfType<DataResource>().Where(static resource => resource.Reference is { IsVisible: true }).Select(static resource => resource.ReferenceId)];
        foreach (var shown in _resourceItems.Values) (shown as Component)?.Object.SetActive(false);
        for (var i = 0; i < filter.Count; i++)
        {
            if (resources.Dictionary.GetValueOrDefault(filter[i]) is not DataResource { Reference: { } row } resource) continue;
            if (_resourceItems.TryGetValue(row.Id, out var item)) item.Initialize(resource, i);
            else if (row.itemType.Create(resourcesRoot ?? Transform, resource, i) is { } made) _resourceItems[row.Id] = item = made;
            if (item is not Component component) continue;
            component.Object.SetActive(true);
            component.Object.SetAsLastSibling();
        }
    }

    /// <summary>The choice of the main screen.</summary>
    public void ShowDefault()
    {
        if (_dataResources != null) Init(_dataResources, GetRefs<ReferenceResources>(ReferenceType.Resources)?.defaultFilter);
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.SetPage && parameters.Get<Page>() is Page.Main or Page.Base) ShowDefault();
    }

    protected override void OnCreate()
    {
        Present.Value = this;
        Listen(StaticType.UI);
    }

    protected override void OnStart()
    {
        _dataResources = GetDatas<DataResources>(ReferenceType.Resources);
        ShowDefault();
        Object.SetAsLastSibling();
    }

    protected override void OnDestroy()
    {
        if (Present.Value == this) Present.Value = null;
    }
}
