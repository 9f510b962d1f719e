using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Offers a weapon to whoever comes near, and a new one a little later.</summary>
public class WeaponStand : Component
{
    private const float Reach = 0.75f;
    private const float Shown = 1.5f;

    /// <summary>Name of the weapon.</summary>
    public string weapon = "";

    public Transform? place;

    /// <summary>Seconds until the next one.</summary>
    public float delay = 3;

    private SceneObject? offered;

    protected override void OnStart() => StartRoutine(Offer());

    private IEnumerator Offer()
    {
        // The services of a scene open their bundles first.
        yield return new WaitSeconds(0.1f);
        while (place != null && ExtensionsBase.Instance<IWeaponsLoader>(StaticType.WeaponsLoader) is { } loader)
        {
            if (loader.GetWeaponByName(weapon) is not { } template) yield break;
            Put(template.Create(place.Object), loader);
            while (offered.Exists() && offered.Parent == place.Object) yield return new WaitSeconds(0.5f);
            yield return new WaitSeconds(delay);
        }
    }

    private void Put(SceneObject item, IWeaponsLoader loader)
    {
        offered = item;
        item.Transform.LocalScale = new Vector3(Shown);
        item.AddComponent<ObjectRotation>(static turning => turning.euler = new Vector3(0, 70, 0));
        loader.PrepareModelToSpawn(item);
        item.GetComponent<Body>()!.IsKinematic = true;
        item.GetComponent<SphereCollider>()!.Radius = Reach / Shown;
        // Shots go past it.
        foreach (var shell in item.GetComponentsInChildren<MeshCollider>()) shell.Enabled = false;
    }
}
