namespace Varnok.UI;

internal static class SkinChoice
{
    /// <summary>The hero takes this skin, and takes off the one before.</summary>
    public static void Wear(this DataUnitVennic? unit)
    {
        if (unit == null) return;
        unit.SetCurrent(true);
        VelmoreBase.VibrationSystem?.Vibrate(60);
        if (unit.DataCollection is DataUnitsVennic units) units.Current = unit;
    }
}
