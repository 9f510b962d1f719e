using Varnok.Engine;
using Varnok.UI;

namespace Varnok;

/// <summary>
/// A tab of the settings screen. It gathers the options of its group once and makes their rows anew whenever the screen
/// opens, so that they are in the player's language.
/// </summary>
public class SettingGroup : UISender, ISettingGroup, ISubscriber
{
    public OptionsGroupType type = OptionsGroupType.Empty;

    /// <summary>Where the rows are put. A tab without options has none.</summary>
    public Transform? itemContainer;

    private readonly Dictionary<OptionType, IOptionEntity> _entityDictionary = [];
    private readonly Dictionary<OptionType, ItemOption> _rows = [];
    private bool _itemsInited;

    public virtual bool IsEmpty => false;

    public virtual OptionsGroupType Type
    {
        get => type;
        set => type = value;
    }

    public virtual void Show(bool show) => Object.SetActive(show);

    /// <summary>The tab's button was pressed.</summary>
    public void Click() => Event(Message.SettingsGroupClick, this);

    public virtual void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SettingsInit when !_itemsInited:
                Collect(parameters.Get<List<IOptionEntity>>() ?? []);
                break;
            case Message.OptionRefresh:
                foreach (var option in _entityDictionary.Values) option.IsChanged = false;
                break;
            case Message.OptionSet when parameters.Get<OptionsGroupType>() is var group && (group == OptionsGroupType.Empty || group == type):
                foreach (var (kind, option) in parameters.Get<Dictionary<OptionType, IOptionEntity>>() ?? [])
                    if (_rows.TryGetValue(kind, out var row)) row.SetOptionValue(option);
                break;
            case Message.SetPage when parameters.Get<Page>() == Page.Settings:
                MakeRows();
                break;
        }
    }

    /// <summary>Already now: a hidden screen starts when it is first shown, and by then all tabs but one must be hidden.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Listen(StaticType.UI);
        Event(Message.InitOptions, true);
    }

    private void Collect(List<IOptionEntity> options)
    {
        foreach (var option in options)
            if (option.GroupType == type) _entityDictionary.TryAdd(option.Type, option);
        _itemsInited = itemContainer != null;
        Show(type == OptionsGroupType.Game);
    }

    private void MakeRows()
    {
        foreach (var row in _rows.Values) row.DestroySelf();
        _rows.Clear();
        if (itemContainer == null) return;
        foreach (var option in _entityDictionary.Values)
            if (OptionRows.Create(option, itemContainer, _rows.Count) is { } row) _rows[option.Type] = row;
    }
}
