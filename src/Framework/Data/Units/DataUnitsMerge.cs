using Varnok.Engine;

namespace Varnok;

/// <summary>The player's units by level, and how far up the ladder the player has come.</summary>
public class DataUnitsMerge() : DataCollection<DataUnitMerge>(ReferenceType.Units)
{
    private const long None = -1;

    /// <summary>Up to this level no unit is offered for an advertisement.</summary>
    private const long LastLevelWithoutAds = 4;

    private readonly Callbacks _merged = new();
    private Dictionary<long, DataUnitMerge>? _itemsByLevel;
    private long _currentAdsUnit = None;

    /// <summary>A merge has made a unit of any level.</summary>
    public event Action OnMerge
    {
        add => _merged.Add(value);
        remove => _merged.Remove(value);
    }

    /// <summary>Of two records with one level the later counts.</summary>
    public Dictionary<long, DataUnitMerge> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var unit in All) _itemsByLevel[unit.Level] = unit;
            return _itemsByLevel;
        }
    }

    /// <summary>The highest level that the player ever had; 0 before the first unit.</summary>
    public long MaxLevel => All.Where(unit => unit.OwnNumber > 0).Max(unit => (long?)unit.Level) ?? 0;

    /// <summary>The highest unit before the first that the player never had.</summary>
    public virtual DataUnitMerge? CurrentUnit => All.TakeWhile(unit => unit.OwnNumber > 0).MaxBy(unit => unit.Level);

    /// <summary>The level that is offered for an advertisement, near the top of what the player has; -1 for none.</summary>
    public long CurrentAdsUnit
    {
        get
        {
            var max = MaxLevel;
            if (max <= LastLevelWithoutAds) return None;
            if (_currentAdsUnit < max - 4) _currentAdsUnit = None;
            if (_currentAdsUnit == None) _currentAdsUnit = Math.Max(3, (long)World.Current.Random.Range((float)(max - 4), max - 2));
            return _currentAdsUnit;
        }
    }

    /// <summary>Another unit is drawn for the next advertisement.</summary>
    public void DropAdsUnit() => _currentAdsUnit = None;

    /// <summary>The unit that stands for a level; games whose ladder has branches choose by those.</summary>
    public virtual DataUnitMerge? GetUnitByLevel(long level) => ItemsByLevel.GetValueOrDefault(level);

    public override void Add(Data record)
    {
        base.Add(record);
        _itemsByLevel = null;
        if (record is DataUnitMerge unit) unit.OnMerge += _merged.Call;
    }
}
