namespace Varnok;

/// <summary>What all bonuses together do to earnings, speed and the pay for time away.</summary>
public class SummaryInfoSarvanes : SummaryInfoBase;
