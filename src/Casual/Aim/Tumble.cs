/*
 * Moves its object by a velocity that gravity bends downward each frame, and destroys it once its
 * unpaused age passes the limit.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A part that has come off: flies, turns and falls out of the picture.</summary>
public class Tumble : Component
{
    private const float Gravity = 16;
    private const float LifeTime = 2.5f;

    public Vector3 velocity;

    private float _age;

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is { IsPaused: true }) return;
        var time = World.Time.Delta;
        velocity.Y -= Gravity * time;
        Transform.Position += velocity * time;
        // One radian per unit moved sideways, with the sign reversed, so it rolls the way it
        // flies.
        Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -velocity.X * time) * Transform.Rotation;
        _age += time;
        if (_age > LifeTime) Object.Destroy();
    }
}
