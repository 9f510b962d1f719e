namespace Varnok;

/// <summary>Knows what all bonuses together do to a setting.</summary>
public interface ISummaryInfo
{
    /// <summary>The summary of a setting; nothing where no bonus touches it.</summary>
    DataBonusSummary? GetSummary(SettingName name);
}
