using Varnok.Engine;

namespace Varnok;

/// <summary>The book of all creatures. Its pages are laid out by hand, with a place for each.</summary>
public class WindowCollectionPentrix : Window
{
    public Text? collectedAmount;

    /// <summary>The part of the book that is seen.</summary>
    public RectTransform? parentSlots;

    /// <summary>Holds the places.</summary>
    public RectTransform? contentPlacer;

    private bool _initedSlots;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        InitSlots();
        if (GetDatas<DataUnitsPentrix>(ReferenceType.Units) is { } units) collectedAmount?.Value = $"{units.CollectedCount}/{units.Items.Count}";
    }

    private void InitSlots()
    {
        if (_initedSlots || contentPlacer == null || GetDatas<DataUnitsPentrix>(ReferenceType.Units) is not { } units) return;
        _initedSlots = true;
        foreach (var link in contentPlacer.Object.GetComponentsInChildren<UnitRefLink>(includeInactive: true))
            if (units.Dictionary.TryGetValue(link.ID, out var unit)) UIItemType.ItemUnitCollection.Create(link.OwnTransform, parentSlots, unit);
    }
}
