namespace Varnok;

/// <summary>How the player got on in a level. Only whether it was completed is saved.</summary>
public class DataLevel : Data<ReferenceLevel>
{
    /// <summary>Seconds since 1970, like the end.</summary>
    [NotSaved]
    public double StartTime { get; set; }

    [NotSaved]
    public double EndTime { get; set; }
    [NotSaved]
    public long Steps { get; set; }
    [NotSaved]
    public bool Skipped { get; set; }
    public bool Completed { get; set; }

    public double Duration => EndTime - StartTime;

    public void Begin()
    {
        StartTime = ExtensionMethods.CurrentTime();
        Send();
    }

    public void End(bool skip, long steps)
    {
        EndTime = ExtensionMethods.CurrentTime();
        Steps = steps;
        Skipped = skip;
        Completed = true;
        Send();
    }
}
