/*
 * Holds the callback of the latest ShowAds call until End runs it, so an advertisement finishes
 * when a test decides, while both kinds of event land in one list, Events. The object gives
 * AdsManager as its StaticType and sets itself for Analytics once created.
 */
namespace Varnok.Tests;

/// <summary>Stands for the services that prices use: analytics, and advertisements that end when the test says so.</summary>
public sealed class StoreFront : StaticBehaviour, IAnalytics, IADS
{
    /// <summary>
    /// Null until the first ShowAds, and End does nothing then; End leaves it in place.
    /// </summary>
    private Action<bool>? _shown;

    public override StaticType StaticType => StaticType.AdsManager;

    public bool Available { get; set; } = true;

    public List<(string Name, Dictionary<string, object> Data)> Events { get; } = [];

    public void End(bool watched) => _shown?.Invoke(watched);

    public void SendEvent(string eventName, Dictionary<string, object> data) => Events.Add((eventName, data));

    public void SendADS(string eventName, Dictionary<string, object> data) => Events.Add((eventName, data));

    public void Init() { }

    public void ShowAds(string placementId, Action<bool>? callback) => _shown = callback;

    public bool AdAvailable(string placementId) => Available;

    public void StopAds(string placementId) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        StaticContainer.Set(StaticType.Analytics, this);
    }
}
