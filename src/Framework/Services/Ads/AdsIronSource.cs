namespace Varnok;

/// <summary>A network whose client is missing: its places load and report, and never have an advertisement. No game uses it.</summary>
public class AdsIronSource : AdsBase
{
    public override StaticType StaticType => StaticType.AdsIronSource;
}
