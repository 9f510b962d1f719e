using Varnok.Engine;

namespace Varnok;

/// <summary>Counts down the time that a boost has left, and is seen only while it runs.</summary>
public sealed class BoostClock : UIBase
{
    public ReferenceGetter timeBonus = new();
    public SceneObject? badge;
    public Text? left;

    private int _shown = -1;

    protected override void OnFrame()
    {
        var seconds = Math.Max(0, (int)(timeBonus.GetData<DataTimeBonus>()?.Left.current ?? 0));
        if (seconds == _shown) return;
        _shown = seconds;
        badge?.SetActive(seconds > 0);
        left?.Value = seconds.ToTime();
    }
}
