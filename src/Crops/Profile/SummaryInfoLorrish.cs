using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What all bonuses together do to the garden's gold, the worth of seeds and the pace.</summary>
public class SummaryInfoLorrish : SummaryInfoBase
{
    public override DataBonusSummary? GetSummary(SettingName name)
    {
        var found = base.GetSummary(name);
        if (found == null) Log.Error($"Summary '{name}' was not found!");
        return found;
    }
}
