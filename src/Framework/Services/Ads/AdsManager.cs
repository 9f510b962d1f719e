namespace Varnok;

/// <summary>The place of the game's own network in the rotation; it has no client.</summary>
public class AdsManager : AdsPlaceholder<AdsPlacement>
{
    public string iOSId = "";
    public string androidId = "";

    public override StaticType StaticType => StaticType.AdsQuarnel;
}
