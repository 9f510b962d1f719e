/*
 * Adds plain settings to AdsPlacement; an unset type is Rewarded, value 0.
 */
namespace Varnok;

/// <summary>No game uses it.</summary>
public class AdsAdmobPlacement : AdsPlacement
{
    public string admobAndroidId = "";
    public string admobIosId = "";
    public AdType type;
    public bool available = true;
}
