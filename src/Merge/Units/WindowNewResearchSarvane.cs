using Varnok.Engine;

namespace Varnok;

/// <summary>Presents a ship that the player has for the first time, and lets guess what comes after it.</summary>
public class WindowNewResearchSarvane : Window
{
    public Text? txtNewUnitName;
    public Image? imgNewUnitIcon;

    /// <summary>The silhouette of the next ship. What stands above it goes when there is none.</summary>
    public Image? imgNexUnitHiddenIcon;

    public Transform? cntCharacterPlacer;

    private IUIItem? _charDescriptor;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<DataUnitMerge>()?.Reference is { } unit) UpdateInfo(unit);
    }

    public void UpdateInfo(ReferenceUnit unit)
    {
        txtNewUnitName?.Value = unit.Name.Translate();
        imgNewUnitIcon.Show(unit.GetIcon("slot", "hr"));
        if (imgNexUnitHiddenIcon != null)
        {
            var next = unit.NextUnit;
            imgNexUnitHiddenIcon.Show(next?.GetIcon("hidden"));
            imgNexUnitHiddenIcon.Object.Parent?.SetActive(next != null);
        }

        _charDescriptor = UnitEarning.Show(_charDescriptor, cntCharacterPlacer, unit, "/" + "label_sec".Translate());
    }
}
