using Varnok.Engine;

namespace Varnok;

/// <summary>The book of all creatures. Its pages are laid out by hand, with a place for each.</summary>
public class WindowCollectionPentrix : Window
{
    public Text? collectedAmount;

    /// <summary>New creatures in here bring their gem.</summary>
    public RectTransform? parentSlots;

    public ScrollView? scroll;

    /// <summary>Holds the places.</summary>
    public RectTransform? contentPlacer;

    private bool _initedSlots;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        InitSlots();
        if (GetDatas<DataUnitsPentrix>(ReferenceType.Units) is not { } units) return;
        collectedAmount?.Value = $"{units.CollectedCount}/{units.Items.Count}";
        OpenAtNew(units);
    }

    /// <summary>The last of the new creatures is in sight.</summary>
    private void OpenAtNew(DataUnitsPentrix units)
    {
        if (scroll == null || contentPlacer == null) return;
        var places = contentPlacer.Object.GetComponentsInChildren<UnitRefLink>(includeInactive: true);
        if (places.LastOrDefault(place => units.Dictionary.GetValueOrDefault(place.ID) is DataUnitPentrix { OwnNumber: > 0, Showed: false }) is not { } latest) return;
        scroll.Center(latest.Rect);
    }

    private void InitSlots()
    {
        if (_initedSlots || contentPlacer == null || GetDatas<DataUnitsPentrix>(ReferenceType.Units) is not { } units) return;
        _initedSlots = true;
        foreach (var link in contentPlacer.Object.GetComponentsInChildren<UnitRefLink>(includeInactive: true))
            if (units.Dictionary.TryGetValue(link.ID, out var unit)) UIItemType.ItemUnitCollection.Create(link.OwnTransform, parentSlots, unit);
    }
}
