using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Stands before a snowman and stops what is thrown at it, until it breaks.</summary>
public class IceWall : VelmoreBase
{
    /// <summary>So many hits break it.</summary>
    public int strength = 2;

    [EffectSelector]
    public int hitEffect = -1;

    [ContentKey("sound")]
    public int hitSound = -1;

    private int _hits;

    public void Hit(bool pierces)
    {
        _hits = pierces ? strength : _hits + 1;
        if (hitEffect >= 0) Effects?.Play(hitEffect, Transform.Position + new Vector3(0, 0.6f, -0.5f), Quaternion.Identity);
        if (hitSound >= 0) Sounds?.Play(hitSound);
        if (_hits >= strength) Object.Destroy();
        else Transform.LocalScale = new Vector3(0.8f, 0.7f, 0.8f);
    }
}
