namespace Varnok;

/// <summary>Hides its object on every kind of machine that is not listed. No game uses it.</summary>
public class PlatformEnabler : VelmoreBase
{
    public List<PlatformType> platforms = [];

    protected override void OnStart()
    {
        if (DevelopmentInfo is { } info && !platforms.Contains(info.PlatformType)) Object.SetActive(false);
    }
}
