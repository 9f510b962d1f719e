using Varnok.Engine;

namespace Varnok;

/// <summary>The client of a service that chooses and shows advertisements. Each belongs to an ad unit, an id of that service.</summary>
public interface IAdsClient
{
    event Action? Initialized;

    event Action<AdEvent>? Happened;

    /// <summary>An advertisement fills the screen: whatever comes after it has to wait.</summary>
    bool IsOpen { get; }

    void SetSdkKey(string key);

    void Initialize();

    void SetUserConsent(bool agreed);

    /// <summary>Asks for an advertisement that fills the screen; the answer is an event.</summary>
    void Load(AdType format, string unit);

    bool IsReady(AdType format, string unit);

    void Show(AdType format, string unit);

    /// <summary>Prepares a banner at the middle of the lower edge, not yet visible.</summary>
    void CreateBanner(string unit);

    void SetBannerPlacement(string unit, string placement);

    void SetBannerColor(string unit, Color color);

    void ShowBanner(string unit);

    void HideBanner(string unit);
}

/// <summary>What happened to an advertisement. The code says why something failed.</summary>
public readonly record struct AdEvent(AdEventKind Kind, AdType Format, string Unit, int Code = 0, string Label = "", double Amount = 0);

public enum AdEventKind
{
    Loaded,
    LoadFailed,
    Displayed,
    DisplayFailed,
    Clicked,

    /// <summary>The player has earned the reward; the advertisement is still visible.</summary>
    Rewarded,

    /// <summary>The advertisement has gone from the screen.</summary>
    Hidden,
}
