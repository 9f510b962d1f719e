namespace Varnok;

/// <summary>An id that differs from platform to platform.</summary>
public class IdSetting
{
    public string name = "";
    public IdPlatform[] idPlatforms = [];
}
