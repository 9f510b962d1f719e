using Varnok.Engine;

namespace Varnok;

/// <summary>Invites the player to the maker's page in a social network and thanks for the visit.</summary>
public class WindowInstagram : Window
{
    public Button? okButton;
    public int soundOnButtonClick = 12;

    /// <summary>The player's switch that is set once the page was opened.</summary>
    public string instagramOpenId = "bools.instagramOpen";

    public ReferenceRewardUniversal reward = new();

    /// <summary>The maker's page; an empty address opens nothing.</summary>
    public string companyInstagramUrl = "";

    public override void Init()
    {
        base.Init();
        okButton.OnPress(OnOk);
    }

    private void OnOk()
    {
        if (companyInstagramUrl.Length > 0) World.Device.OpenAddress(companyInstagramUrl);
        if (Payer is not { } payer) return;
        reward.Pay(payer);
        if (soundOnButtonClick >= 0) Sounds?.Play(soundOnButtonClick);
        GetData<DataBool>(ReferenceType.Bools, instagramOpenId)?.Set(true);
        Analytics?.SendEvent("instagram_opened", new Dictionary<string, object> { ["reward"] = reward.GetAmount(payer) });
        Close();
    }
}
