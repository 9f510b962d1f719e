using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>Deep water: one gets over it while a raft lies there.</summary>
public class FerryTanvel : Component
{
    public SpawnTanvel? rafts;

    /// <summary>Where one falls in.</summary>
    public SceneObject? water;

    /// <summary>From the middle of a raft to where a duckling still stands dry.</summary>
    public float reach = 3.5f;

    protected override void OnFrame() => water?.SetActive(rafts?.IsNear(Transform.Position, reach) != true);
}
