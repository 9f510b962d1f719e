/*
 * Follows the slot records from the start on and redraws from them: missing marks are added, all
 * marks are set again, and the text is written only when one of its numbers has changed.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>How many ships are at sea, of how many that may be.</summary>
public class PanelSpawns : UIBase
{
    public Text? info;

    /// <summary>Gets a mark for every place at sea.</summary>
    public Transform? spawnsRoot;

    public Color colorAvailable = Color.White;
    public Color colorNotAvailable = Theme.Gold;

    private readonly List<ItemSpawnSarvanes> _spawns = [];
    private DataSlots? _dataSlots;
    private long _lastBusy;
    private long _lastMax;

    public void UpdateSpawns()
    {
        if (_dataSlots is not { } slots) return;
        long busy = slots.Units.Count(static slot => slot.State == UnitState.Busy);
        // Marks are only added, never removed; if one can't be made, the loop must end, or it
        // would run forever.
        while (spawnsRoot != null && _spawns.Count < slots.Spawns)
        {
            if (UIItemType.ItemSpawn.Create<ItemSpawnSarvanes>(spawnsRoot, false) is not { } spawn) break;
            _spawns.Add(spawn);
        }

        // With 2 ships busy and 5 marks, marks 0 and 1 are on, 2 to 4 off.
        for (var i = 0; i < _spawns.Count; i++) _spawns[i].Initialize(i < busy);
        if (busy == _lastBusy && slots.Spawns == _lastMax) return;
        _lastBusy = busy;
        _lastMax = slots.Spawns;
        if (info == null) return;
        info.Value = string.Create(CultureInfo.InvariantCulture, $"{busy}/{slots.Spawns}");
        // At 5/5 the text takes the colour for a full sea, at 4/5 the other.
        info.Color = busy == slots.Spawns ? colorNotAvailable : colorAvailable;
    }

    protected override void OnStart() => Initial();

    private void Initial()
    {
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        if (_dataSlots == null) return;
        Follow(_dataSlots, UpdateSpawns);
        UpdateSpawns();
    }
}
