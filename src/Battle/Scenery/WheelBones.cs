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

    private Vector3 last;
    private float rolled;
    private float steered;

    protected override void OnStart() => last = Transform.Position;

    protected override void OnFrame()
    {
        if (model?.Model is not { } body) return;
        var place = Transform.Position;
        rolled = (rolled + (Vector3.Dot(place - last, Transform.Forward) / radius)) % MathF.Tau;
        last = place;
        var wanted = steering?.LocalEuler.Y ?? 0;
        steered += ((wanted > 180 ? wanted - 360 : wanted) - steered) * Math.Clamp(World.Time.Delta * 10, 0, 1);
        var pose = model.Pose ??= new Pose(body.Skeleton);
        for (var i = 0; i < pose.Bones.Length; i++)
        {
            var name = body.Skeleton.Bones[i].Name;
            var isFront = name.EndsWith("Front", StringComparison.Ordinal);
            if (!isFront && !name.EndsWith("Back", StringComparison.Ordinal)) continue;
            pose.Bones[i].Turn = Quaternion.CreateFromYawPitchRoll(isFront ? steered * Angles.ToRadians : 0, rolled, 0);
        }

        pose.Apply();
    }
}
