using Varnok.Engine;

namespace Varnok;

/// <summary>Brings back what lay here, some time after somebody has taken it.</summary>
public class Reappears : Component
{
    public SceneObject? thing;
    public float seconds = 25;

    private float _left;

    protected override void OnFrame()
    {
        if (thing is not { ActiveSelf: false }) _left = seconds;
        else if ((_left -= World.Time.Delta) <= 0) thing.SetActive(true);
    }
}
