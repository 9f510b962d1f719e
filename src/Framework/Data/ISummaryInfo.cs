namespace Varnok;

/// <summary>What all active bonuses together do to a setting.</summary>
public interface ISummaryInfo
{
}
