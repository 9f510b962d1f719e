using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>The player's best ship, the next one as a silhouette, and how near it is.</summary>
public class PanelNextUnit : UIBase
{
    public Image? currentUnit;
    public Image? nextUnit;
    public Text? level;
    public Slider? progress;

    private DataUnitsMerge? _dataUnits;

    /// <summary>How much of the two best ships stands on the board, counted in lower ones.</summary>
    public float Progress
    {
        get
        {
            if (_dataUnits?.CurrentUnit is not { } current) return 0;
            if (current.NextUnit == null) return 1;
            var sum = 0f;
            var share = 1f;
            for (var at = current.Level; at > 0; at--)
            {
                share /= 2;
                sum += share * (_dataUnits.ItemsByLevel.GetValueOrDefault(at)?.Amount ?? 0);
            }

            return sum;
        }
    }

    public void OnChangeUnits()
    {
        var current = _dataUnits?.CurrentUnit;
        var next = current?.NextUnit;
        currentUnit?.Object.SetActive(current != null);
        nextUnit?.Object.SetActive(next != null);
        progress?.Value = Progress;
        currentUnit.Show(current?.Reference?.IconSlot);
        if (next?.Reference is not { } row) return;
        nextUnit.Show(row.IconHidden);
        level?.Value = "c_lv".Translate() + next.Level.ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        _dataUnits = GetDatas<DataUnitsMerge>(ReferenceType.Units);
        Follow(_dataUnits, OnChangeUnits);

        // A ship that was sunk changes no unit's record.
        Follow(GetDatas<DataSlots>(ReferenceType.Slots), OnChangeUnits);
        OnChangeUnits();
    }
}
