namespace Varnok;

public class AdsAdmobPlacement : AdsPlacement
{
    public string admobAndroidId = "";
    public string admobIosId = "";
    public AdType type;
    public bool available = true;
}
