using System.Collections;
using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;

namespace Varnok.RANGE;

/// <summary>Offers a weapon to whoever comes near, and a new one a little later.</summary>
public class WeaponStand : Component
{
    private const float Reach = 0.75f;
    private const float Shown = 1.5f;

    /// <summary>The next one waits until the player has gone.</summary>
    private const float Away = 2;

    /// <summary>Name of the weapon.</summary>
    public string weapon = "";

    public Transform? place;

    /// <summary>Seconds until the next one.</summary>
    public float delay = 3;

    private SceneObject? _offered;

    protected override void OnStart() => StartRoutine(Offer());

    private IEnumerator Offer()
    {
        // The services of a scene open their bundles first.
        yield return new WaitSeconds(0.1f);
        while (place != null && ExtensionsBase.Instance<IWeaponsLoader>(StaticType.WeaponsLoader) is { } loader)
        {
            if (loader.GetWeaponByName(weapon) is not { } template) yield break;
            Put(template.Create(place.Object), loader);
            while (_offered.Exists() && _offered.Parent == place.Object) yield return new WaitSeconds(0.2f);
            ForgetOlder();
            do yield return new WaitSeconds(delay);
            while (VelmoreBase.GameManager?.CurrentTransform is { } player && Vector3.Distance(player.Position, Transform.Position) < Away);
        }
    }

    /// <summary>Nobody needs two of the same: the new one is full.</summary>
    private void ForgetOlder()
    {
        if (!_offered.Exists() || _offered.GetComponentInParent<WeaponSwitcher>() is not { } taker) return;
        foreach (var older in taker.Weapons.ToArray())
        {
            if (older == _offered || older.Name != _offered.Name) continue;
            taker.Weapons.Remove(older);
            older.Destroy();
        }

        taker.SetCurrent(_offered);
    }

    private void Put(SceneObject item, IWeaponsLoader loader)
    {
        _offered = item;
        item.Transform.LocalScale = new Vector3(Shown);
        item.AddComponent<ObjectRotation>(static turning => turning.euler = new Vector3(0, 70, 0));
        loader.PrepareModelToSpawn(item);
        item.GetComponent<Body>()!.IsKinematic = true;
        item.GetComponent<SphereCollider>()!.Radius = Reach / Shown;
        // Shots go past it.
        foreach (var shell in item.GetComponentsInChildren<MeshCollider>()) shell.Enabled = false;
    }
}
