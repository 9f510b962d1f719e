using Varnok.Engine;

namespace Varnok;

/// <summary>Finds the settings that fit the player's best ship. Anybody may make one: it only holds two links.</summary>
public sealed class ReferenceSettingsLevelHelper
{
    private readonly DataUnitsMerge? _units = ExtensionsBase.GetDatas<DataUnitsMerge>(ReferenceType.Units);
    private readonly ReferenceSettingsUnitLevels? _settingsUnitsLevels = ExtensionsBase.GetRefs<ReferenceSettingsUnitLevels>(ReferenceType.LevelSettings);

    /// <summary>The row of the highest level in the unbroken run that the player has owned, else that of level 1.</summary>
    public ReferenceSettingsUnitLevel? CurrentSettings
    {
        get
        {
            var rows = _settingsUnitsLevels?.ItemsByLevel;
            return rows?.GetValueOrDefault(_units?.CurrentUnit?.Level ?? 1) ?? rows?.GetValueOrDefault(1);
        }
    }

    public string? CurrentFastBuyUnitId => CurrentFastBuyUnit?.ReferenceId;

    /// <summary>The ship that is sold beside the board now.</summary>
    public DataUnitMerge? CurrentFastBuyUnit
    {
        get
        {
            if (_units == null) Log.Error("units is null!");
            else if (CurrentSettings is not { } settings) Log.Error("CurrentSettings is null!");
            else if (_units.ItemsByLevel.TryGetValue(settings.FastBuyLevel, out var unit)) return unit;
            else Log.Error($"ItemsByLevel does not contain '{settings.FastBuyLevel}'");
            return null;
        }
    }
}
