namespace Varnok;

/// <summary>A place of the game where a network may show an advertisement.</summary>
public class AdsPlacementBase
{
    /// <summary>The name by which the game asks for it.</summary>
    public string placementId = "";

    // The network's own ids of the place; where it has none it knows the place by its name.
    public string androidId = "";
    public string iosId = "";

    public AdType type;

    /// <summary>Load it when the game starts.</summary>
    public bool available = true;

    public AdsLogicType logicType = AdsLogicType.Quarnel;

    private AdsLogicBase? _logic;

    /// <summary>Hears how the present show ends.</summary>
    public Action<string, bool>? OnAdsComplete { get; set; }

    public AdType AdType => type;

    public AdsLogicType LogicType => logicType;

    public string PlacementId => placementId;

    /// <summary>What serves the place; null where its client has no such format.</summary>
    public AdsLogicBase? Logic => _logic ??= CreateLogic();

    public virtual bool Ready => Logic?.Ready == true;

    /// <summary>An advertisement is on the screen whose result is not known yet.</summary>
    public bool IsShowing => _logic?.IsShowing == true;

    private string PlatformId => (OperatingSystem.IsAndroid() ? androidId : iosId) is { Length: > 0 } id ? id : placementId;

    public virtual void Load(params object?[] parameters)
    {
        if (available) Logic?.Load(parameters);
    }

    public virtual void Show(params object?[] parameters) => Logic?.Show(parameters);

    public virtual void Stop() => Logic?.Stop();

    public void HandleShowResult(bool result) => OnAdsComplete?.Invoke(placementId, result);

    private AdsLogicBase? CreateLogic() => (logicType, type) switch
    {
        (AdsLogicType.AppLovin, AdType.Rewarded) => new AdsLogicAppLovinRewarded(placementId, PlatformId, HandleShowResult),
        (AdsLogicType.AppLovin, AdType.Banner) => new AdsLogicAppLovinBanner(placementId, PlatformId, HandleShowResult),
        (AdsLogicType.AppLovin, AdType.Interstitial) => new AdsLogicAppLovinInterstitial(placementId, PlatformId, HandleShowResult),
        (AdsLogicType.IronSource, AdType.Interstitial) => new AdsLogicIronSourceInterstitial(placementId, HandleShowResult),
        (AdsLogicType.IronSource, AdType.Rewarded) => new AdsLogicIronSourceRewarded(placementId, HandleShowResult),
        _ => null,
    };
}
