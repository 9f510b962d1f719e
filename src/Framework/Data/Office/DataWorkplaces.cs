namespace Varnok;

/// <summary>The workplaces of a room. No game uses it.</summary>
public class DataWorkplaces() : DataCollection<DataWorkplace>(ReferenceType.Workplace);
