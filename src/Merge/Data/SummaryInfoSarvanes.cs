namespace Varnok;

/// <summary>What all bonuses together do to earnings, speed and the pay for time away.</summary>
public class SummaryInfoSarvanes : StaticBehaviour, ISummaryInfo
{
    public DataBonusSummary[] summary = [];

    private Dictionary<SettingName, DataBonusSummary>? _dictionary;

    public override StaticType StaticType => StaticType.SummaryInfo;

    public DataBonusSummary? GetSummary(SettingName name)
    {
        if (_dictionary == null)
        {
            _dictionary = [];
            foreach (var entry in summary)
            {
                entry.Init();
                _dictionary[entry.SettingName] = entry;
            }
        }

        return _dictionary.GetValueOrDefault(name);
    }
}
