namespace Varnok;

/// <summary>The network behind the mediation client.</summary>
public class AdsAppLovin : AdsBase
{
    public string sdkKey = GameSettings.Text("ads.sdkKey");

    /// <summary>Opens the client's reports; kept for the tools that read them.</summary>
    public string reportKey = GameSettings.Text("ads.reportKey");

    /// <summary>The switch that keeps the player's consent; a game without it asks for none, and none is given.</summary>
    public string dataPrivacyBoolId = "bools.privacyPolicy";

    public override StaticType StaticType => StaticType.AdsAppLovin;

    private static IAdsClient Client => OutsideClients.Ads;

    /// <summary>Starts the client; the placements are loaded when it answers.</summary>
    public override void Init()
    {
        Client.Initialized -= LoadPlacements;
        Client.Initialized += LoadPlacements;
        Client.SetSdkKey(sdkKey);
        Client.Initialize();
        var switches = GetDatas<DataBools>(ReferenceType.Bools);
        Client.SetUserConsent(switches?.Dictionary.GetValueOrDefault(dataPrivacyBoolId) is DataBool { Value: true });
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.PrivatePolicyAgreed) Client.SetUserConsent(true);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Client.Initialized -= LoadPlacements;
    }

    private void LoadPlacements() => base.Init();
}
