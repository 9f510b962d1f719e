/*
 * Answers lookups from a dictionary built out of the summary array on the first GetSummary call;
 * entries put into the array later are not found.
 */
namespace Varnok;

/// <summary>Folds the bonuses of each setting into one factor.</summary>
public abstract class SummaryInfoBase : StaticBehaviour, ISummaryInfo
{
    public DataBonusSummary[] summary = [];

    private Dictionary<SettingName, DataBonusSummary>? _dictionary;

    public override StaticType StaticType => StaticType.SummaryInfo;

    public virtual DataBonusSummary? GetSummary(SettingName name)
    {
        if (_dictionary == null)
        {
            _dictionary = [];
            foreach (var entry in summary)
            {
                // Init subscribes to the contributors, so it runs only here, during the single
                // build.
                entry.Init();
                // Of two entries for one setting, the later wins.
                _dictionary[entry.SettingName] = entry;
            }
        }

        return _dictionary.GetValueOrDefault(name);
    }
}
