namespace Varnok;

/// <summary>Changes the values once and for good.</summary>
public class PermanentChanger : Impact
{
    public PermanentChanger(Settings? delta) : base(delta) => LogCreated();

    public override string ToString() => $"{{Permanent changer; delta::{Delta}}}";
}
