namespace Varnok;

/// <summary>How the game changes with the player's best ship.</summary>
public class ReferenceSettingsUnitLevels() : ReferenceTable<ReferenceSettingsUnitLevel>(ReferenceType.LevelSettings)
{
    private Dictionary<long, ReferenceSettingsUnitLevel>? _itemsByLevel;

    /// <summary>Of two rows with one level the later counts.</summary>
    public Dictionary<long, ReferenceSettingsUnitLevel> ItemsByLevel
    {
        get
        {
            if (_itemsByLevel != null) return _itemsByLevel;
            _itemsByLevel = [];
            foreach (var row in items) _itemsByLevel[row.maxUnitLevel] = row;
            return _itemsByLevel;
        }
    }

    public override void Save(List<IReference> list)
    {
        base.Save(list);
        _itemsByLevel = null;
    }
}
