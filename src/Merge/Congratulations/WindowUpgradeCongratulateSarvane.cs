/*
 * Writes a bonus's current grade, its description and icon, into the window each time it is shown.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Shows the grade that a permanent bonus has reached.</summary>
public class WindowUpgradeCongratulateSarvane : Window
{
    public Text? txtUpgradeDescription;
    public Image? imgUpgradeIcon;

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        // Without a bonus or a grade, the text and picture stay as they were.
        if (parameters.Get<DataPermanentBonus>()?.CurrentGrade is { } grade) UpdateInfo(grade);
    }

    public void UpdateInfo(ReferenceBonusGrade grade)
    {
        txtUpgradeDescription?.Value = grade.Description;
        imgUpgradeIcon.Show(grade.Icon);
    }
}
