using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Puts bonuses at the spawn points of a level. They turn until somebody takes them.</summary>
public class BonusesLoader : GameObjectsLoader
{
    private const float Radius = 0.5f;

    protected override void PrepareModelToSpawn(SceneObject model)
    {
        Log.Info($"Prepare Bonus to pick up! {model.Name}", this);
        model.AddComponent<ObjectRotation>(static turning => turning.euler = new Vector3(0, 5, 0));
        model.AddComponent<SphereCollider>(static touch => (touch.Radius, touch.IsTrigger) = (Radius, true));
        model.GetOrAdd<SettingsContainer>();
        model.AddComponent<PickUpBonus>();
    }
}
