using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Puts bonuses at the spawn points of a level. They turn until somebody takes them.</summary>
public class BonusesLoader : GameObjectsLoader
{
    private const float Radius = 0.5f;

    private readonly List<SceneObject> _made = [];

    /// <summary>A new match finds everything again that was taken in the last one.</summary>
    public void Renew()
    {
        foreach (var model in _made) model.Destroy();
        _made.Clear();
        Forget();
        Load();
    }

    protected override void PrepareModelToSpawn(SceneObject model)
    {
        _made.Add(model);
        Log.Info($"Prepare Bonus to pick up! {model.Name}", this);
        model.AddComponent<ObjectRotation>(static turning => turning.euler = new Vector3(0, 5, 0));
        model.AddComponent<SphereCollider>(static touch => (touch.Radius, touch.IsTrigger) = (Radius, true));
        model.GetOrAdd<SettingsContainer>();
        model.AddComponent<PickUpBonus>();
    }
}
