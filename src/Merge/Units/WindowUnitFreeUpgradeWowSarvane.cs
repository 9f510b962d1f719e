/*
 * Takes a ReferenceUnit from the parameters and shows its name, large icon and earning; without
 * one the window keeps what it showed before.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Celebrates the ship that an upgrade has brought.</summary>
public class WindowUnitFreeUpgradeWowSarvane : Window
{
    public Text? txtNewUnitName;
    public Image? imgNewUnitIcon;
    public Transform? cntCharacterPlacer;

    private IUIItem? _charDescriptor;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        if (parameters.Get<ReferenceUnit>() is { } unit) UpdateInfo(unit);
    }

    public void UpdateInfo(ReferenceUnit unit)
    {
        txtNewUnitName?.Value = unit.Name.Translate();
        imgNewUnitIcon.Show(unit.GetIcon("slot", "hr"));
        // Keeping the returned view lets the next call refill it rather than create a second one.
        _charDescriptor = UnitEarning.Show(_charDescriptor, cntCharacterPlacer, unit);
    }
}
