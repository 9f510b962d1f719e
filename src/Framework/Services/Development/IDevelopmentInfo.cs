namespace Varnok;

/// <summary>Version, platform and frame rate.</summary>
public interface IDevelopmentInfo
{
    float AvgFPS { get; }
    string NetVersion { get; }
    string Version { get; }
    PlatformType PlatformType { get; }

    /// <summary>Name of the platform, as it stands in addresses.</summary>
    string Platform { get; }

    void StartAVG();

    void EndAVG();
}
