using Varnok.Engine;

namespace Varnok.UI;

/// <summary>What the chosen unit can do, or the weapon that it takes into a battle.</summary>
public class WindowUnitInfo : Window
{
    public Text? title;
    public Transform? root;

    /// <summary>Anything but the unit means its weapon.</summary>
    public SaveKey key = SaveKey.Unit;

    /// <summary>Not worth a line.</summary>
    public List<SettingName> skipSettings = [];

    private readonly List<IUIItem> _items = [];
    private Unit? _unit;

    private static DataWeapons? Weapons => GetDatas<DataWeapons>(ReferenceType.Weapons);

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.EntityUpdated && parameters.Get<Unit>() is { } chosen) ReFill(chosen);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Fill();
    }

    public void ReFill(Unit unit)
    {
        _unit = unit;
        foreach (var item in _items) item.DestroySelf();
        _items.Clear();
        var (name, settings) = key == SaveKey.Unit ? (unit.Name, unit.Settings) : (unit.PrimaryWeapon?.Name, unit.PrimaryWeapon?.Settings);
        title?.Value = name.Translate();
        foreach (var row in settings?.List ?? [])
            if (!skipSettings.Contains(row.settingName) && row.value.current != 0) Add(row.settingName, row.value);
        if (key != SaveKey.Unit) return;
        Add("iFront", "iBig".Translate());
        Add("iSide", "iMedium".Translate());
        Add("iRear", "iSmall".Translate());
    }

    /// <summary>Within another window it appears for the first time without being shown.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        if (OnScreen) Fill();
    }

    private void Fill()
    {
        Follow(Weapons, ShowWeapon);
        if (ExtensionsBase.Instance<EntitiesContainer>(StaticType.Entities)?.CurrentUnit is { } chosen) ReFill(chosen);
    }

    private void ShowWeapon()
    {
        if (key != SaveKey.Unit && _unit != null) ReFill(_unit);
    }

    private void Add(params object[] line)
    {
        if (root != null && UIItemType.ItemSetting.Create(root, [_items.Count, .. line]) is { } item) _items.Add(item);
    }
}
