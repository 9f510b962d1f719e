using Varnok.Engine;

namespace Varnok;

/// <summary>What a ship earns, as the windows about ships show it.</summary>
internal static class UnitEarning
{
    /// <summary>Puts the value below a place, in the item that is there already or in a new one.</summary>
    public static IUIItem? Show(IUIItem? item, Transform? place, ReferenceUnit unit, string suffix = "")
    {
        if (place == null) return item;
        object?[] parameters = ["character_earning".Translate(), unit.settings[SettingName.Earning].current, false, suffix];
        if (item == null) return UIItemType.ItemEarningView.Create(place, parameters);
        item.Initialize(parameters);
        return item;
    }
}
