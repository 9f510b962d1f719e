using Varnok.DIRKON;

namespace Varnok.UI;

/// <summary>The balls to choose from.</summary>
public class WindowSkinSelection : Window
{
    public List<ItemSkinDirkon> items = [];

    private DataUnitsDirkon? _units;

    private DataUnitsDirkon? Units => _units ??= GetDatas<DataUnitsDirkon>(ReferenceType.Units);

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        var skins = Units?.ItemsSorted ?? [];
        for (var i = 0; i < Math.Min(skins.Count, items.Count); i++) items[i].Initialize(skins[i]);
    }

    /// <summary>A tile was tapped.</summary>
    public void Choose(DataUnitDirkon skin)
    {
        if (!skin.IsOwn || Units is not { } units) return;
        units.Current = skin;
        foreach (var item in items) item.Refresh();
    }
}
