namespace Varnok;

/// <summary>The workplaces of a room.</summary>
public class DataWorkplaces() : DataCollection<DataWorkplace>(ReferenceType.Workplace);
