using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>What a snowman has thrown at the player: comes down in an arc, and never misses.</summary>
public class Snowball : Component
{
    private const float FlyingTime = 0.75f;
    private const float Height = 1.4f;

    /// <summary>Who has thrown it.</summary>
    public ReferenceUnitKelbrin? thrower;

    private Vector3 _from;
    private float _flown;

    protected override void OnStart() => _from = Transform.Position;

    /// <summary>Nobody is beaten from an empty sky: with the last one who is there his ball goes, too.</summary>
    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is not { IsRunning: true, Snowmen.Count: > 0 } battle)
        {
            Object.Destroy();
            return;
        }

        if (battle.IsPaused) return;
        _flown += World.Time.Delta / FlyingTime;
        var arc = 4 * Height * _flown * (1 - _flown);
        Transform.Position = Vector3.Lerp(_from, battle.Face, _flown) + new Vector3(0, arc, 0);
        if (_flown < 1) return;
        Object.Destroy();
        battle.HitPlayer(thrower);
    }
}
