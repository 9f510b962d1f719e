using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Rolls the wheels of a car's model as far as the car goes, and turns the front ones as its steering does.</summary>
public class WheelBones : Component
{
    public ModelRenderer? model;

    /// <summary>An object that the vehicle turns as it steers.</summary>
    public Transform? steering;

    public float radius = 0.42f;

    private Vector3 _last;
    private float _rolled;
    private float _steered;

    protected override void OnStart() => _last = Transform.Position;

    protected override void OnFrame()
    {
        if (model?.Model is not { } body) return;
        var place = Transform.Position;
        _rolled = (_rolled + (Vector3.Dot(place - _last, Transform.Forward) / radius)) % MathF.Tau;
        _last = place;
        var wanted = steering?.LocalEuler.Y ?? 0;
        _steered += ((wanted > 180 ? wanted - 360 : wanted) - _steered) * Math.Clamp(World.Time.Delta * 10, 0, 1);
        var pose = model.Pose ??= new Pose(body.Skeleton);
        for (var i = 0; i < pose.Bones.Length; i++)
        {
            var name = body.Skeleton.Bones[i].Name;
            var isFront = name.EndsWith("Front", StringComparison.Ordinal);
            if (!isFront && !name.EndsWith("Back", StringComparison.Ordinal)) continue;
            pose.Bones[i].Turn = Quaternion.CreateFromYawPitchRoll(isFront ? _steered * Angles.ToRadians : 0, _rolled, 0);
        }

        pose.Apply();
    }
}
