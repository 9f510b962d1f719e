namespace Varnok;

/// <summary>Opens an address in the browser. No game uses it.</summary>
public class UIButtonURL : UIButtonBase
{
    /// <summary>The address, which the game's content gives; without one nothing opens.</summary>
    public string url = "";

    public override void OnTweenComplete()
    {
        base.OnTweenComplete();
        if (url.Length > 0) World.Device.OpenAddress(url);
    }
}
