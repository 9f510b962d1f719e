/*
 * Extends AdsPlacement with data only: ids start empty, type starts as Rewarded.
 */
namespace Varnok;

/// <summary>No game uses it.</summary>
public class AdsFacebookPlacement : AdsPlacement
{
    public string facebookPlacementId = "";
    public string facebookPlacementIOsId = "";
    public AdType type;
    public bool available = true;
}
