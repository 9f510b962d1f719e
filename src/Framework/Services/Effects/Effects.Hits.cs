using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What hits look like: by the kind of the hit and the material that was hit.</summary>
public partial class Effects
{
    private ILookup<SurfaceMaterial?, MaterialBinder>? _materials;

    private ILookup<SurfaceMaterial?, MaterialBinder> Materials => _materials ??= materialBinders.ToLookup(static binder => binder.material);

    public virtual Transform? Play(HitType hit, SurfaceMaterial? material, Vector3 point, Vector3 normal)
    {
        if (hit == HitType.None) return null;
        if (debug) Log.Info($"Play hit: {hit}; material: {material}; point: {point}; normal: {normal}", this);
        var wanted = material ?? defaultMaterial;
        var binders = wanted != null && Materials.Contains(wanted) ? wanted : defaultMaterial;
        if (binders == null || !Materials.Contains(binders))
        {
            Log.Error($"Play hit: {hit}; material: {wanted?.Name ?? "null"}; point: {point}; normal: {normal}", this);
            return null;
        }

        var id = Materials[binders].LastOrDefault(binder => binder.hit == hit)?.id ?? -1;
        return Play(id, point, normal == Vector3.Zero ? Quaternion.Identity : Angles.LookAlong(normal));
    }
}
