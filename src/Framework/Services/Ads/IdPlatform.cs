namespace Varnok;

/// <summary>An id on one platform.</summary>
public class IdPlatform
{
    /// <summary>A label for people.</summary>
    public string name = "";

    public string platform = "Android";
    public string id = "";
}
