namespace Varnok;

/// <summary>A workplace in a room. No game uses it.</summary>
public class DataWorkplace : Data
{
    public long Grade { get; private set; }
}

/// <summary>The workplaces of a room. No game uses it.</summary>
public class DataWorkplaces() : DataCollection<DataWorkplace>(ReferenceType.Workplace);
