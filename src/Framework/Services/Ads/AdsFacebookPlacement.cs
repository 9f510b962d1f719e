namespace Varnok;

public class AdsFacebookPlacement : AdsPlacement
{
    public string facebookPlacementId = "";
    public string facebookPlacementIOsId = "";
    public AdType type;
    public bool available = true;
}
