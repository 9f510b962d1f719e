using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A cooldown. The moment at which it started is the value of a resource, so it goes on while the game is closed, and
/// requirements that name the same resource share it.
/// </summary>
public class RequirementTimeResource : Requirement
{
    private const string NoResource = "resources.empty";

    /// <summary>The resource that holds the start in seconds since 1970; without one the cooldown is always over.</summary>
    [ContentKey("row")]
    public string timeResource = "";

    public long seconds = 15;

    /// <summary>Localization key; {0} takes the time left.</summary>
    [ContentKey("text")]
    public string label = "";

    private DataResource? _dataResource;

    /// <summary>A start later than now that was meant.</summary>
    private double _putOffTo;

    public RequirementTimeResource() { }

    public RequirementTimeResource(long seconds) => this.seconds = seconds;

    public RequirementTimeResource(JsonMap? dictionary) => Deserealize(dictionary);

    public override string RequirementType => "requirement.timeResource";

    public string TimeResource
    {
        get => timeResource;
        set
        {
            timeResource = value;
            _dataResource = null;
        }
    }

    public long Seconds
    {
        get => seconds;
        set => seconds = value;
    }

    /// <summary>
    /// Holds the start. One that lies ahead comes from a clock that was ahead once, and would block the player until that
    /// day: it becomes now.
    /// </summary>
    public DataResource? DataResource
    {
        get
        {
            if (string.IsNullOrEmpty(timeResource) || timeResource == NoResource) return null;
            _dataResource ??= ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, timeResource);
            if (_dataResource?.Value > Math.Max(ExtensionMethods.CurrentTime(), _putOffTo)) _dataResource.Set(ExtensionMethods.CurrentTime());
            return _dataResource;
        }
    }

    /// <summary>Seconds left, below 0 when it is over; -1 without a resource.</summary>
    public double Left => DataResource is { } start ? start.Value + seconds - ExtensionMethods.CurrentTime() : -1;

    public override Data? Watched => DataResource;

    public override bool Check(IPayer payer) => DataResource is not { } start || start.Value + seconds < ExtensionMethods.CurrentTime();

    /// <summary>How many times its length has passed since the start.</summary>
    public override double Count(IPayer payer)
    {
        if (DataResource is not { } start) return 0;
        return seconds > 0 ? (ExtensionMethods.CurrentTime() - start.Value) / seconds : 1;
    }

    public override double Percent(IPayer payer) => Count(payer);

    public override string Text(IPayer payer) =>
        DataResource == null ? label.Translate() : label.Translate().Format(ExtensionMethods.ToTime(Left));

    public override void Update(IPayer payer) => DataResource?.Set(ExtensionMethods.CurrentTime());

    /// <summary>Sets the moment of the start.</summary>
    public virtual void Set(double value) => DataResource?.Set(value);

    /// <summary>Goes on as if a share of it had passed: 0 starts afresh, 1 has just ended.</summary>
    public void UpdateByPercent(float percent) => DataResource?.Set(ExtensionMethods.CurrentTime() - ((float)seconds * percent));

    /// <summary>Puts the end off.</summary>
    public void Increment(IPayer payer, double delta)
    {
        if (DataResource is not { } start) return;
        _putOffTo = Math.Max(start.Value, ExtensionMethods.CurrentTime()) + delta;
        start.Set(_putOffTo);
    }

    public override void Deserealize(JsonMap? dictionary)
    {
        base.Deserealize(dictionary);
        _dataResource = null;
    }
}
