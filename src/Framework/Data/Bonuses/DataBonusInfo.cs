using Varnok.Engine;

namespace Varnok;

/// <summary>One record that contributes to a <see cref="DataBonusSummary"/>.</summary>
public class DataBonusInfo
{
    [ContentKey("row")]
    public string id = "permanentBonuses.trackEarning";
    public ReferenceType type = ReferenceType.PermatentBonuses;

    private readonly Callbacks _changed = new();
    private ReferenceGetter? _getter;

    public event Action OnChanged
    {
        add => _changed.Add(value);
        remove => _changed.Remove(value);
    }

    private Data? Record => (_getter ??= new ReferenceGetter(type, id)).Data;

    /// <summary>What the record gives at present; 0 where there is none.</summary>
    public float GetBonus(SettingName name) => Record?.GetBonus(name) ?? 0;

    /// <summary>Starts to follow the record.</summary>
    public void Init()
    {
        if (Record is { } record) record.OnChangedItem += _changed.Call;
    }
}
