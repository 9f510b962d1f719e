using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Only to be seen: it bursts out, lies for a moment, and flies to the counter. The player has it already.</summary>
public class Coin : VelmoreBase
{
    private const float Gravity = 9.81f;
    private const float FlightTime = 0.45f;

    /// <summary>The counter, seen from the middle of the view in halves of it.</summary>
    private static readonly Vector2 Counter = new(0.9f, 0.88f);

    private Vector2 _speed;
    private Vector2 _from;
    private float _ground;
    private float _gravity;
    private float _lies;
    private float _time;

    public void Burst(Vector2 place, float ground, ReferenceGameSettingsVennic rules)
    {
        var random = World.Random;
        _speed = new Vector2(random.Range(-2.6f, 2.6f), random.Range(5f, 9f));
        (_ground, _gravity, _lies) = (ground + 0.2f, Gravity * rules.coinGravityScale, rules.timeBeforeCollectEffect + random.Range(0, 0.3f));
        Transform.Position = new Vector3(place, -3);
    }

    protected override void OnFrame()
    {
        var time = World.Time.Delta;
        _time += time;
        var place = new Vector2(Transform.Position.X, Transform.Position.Y);
        if (_time < _lies)
        {
            _speed.Y -= _gravity * time;
            place += _speed * time;
            if (place.Y < _ground && _speed.Y < 0) (place.Y, _speed) = (_ground, new Vector2(_speed.X * 0.6f, _speed.Y * -0.45f));
            _from = place;
        }
        else
        {
            var share = (_time - _lies) / FlightTime;
            if (share >= 1 || MainCamera is not HopperCamera camera)
            {
                Object.Destroy();
                return;
            }

            var eye = new Vector2(camera.Transform.Position.X, camera.Transform.Position.Y);
            place = Vector2.Lerp(_from, eye + (camera.View / 2 * Counter), share * share);
            Transform.LocalScale = Vector3.One * (1 - (0.4f * share));
        }

        Transform.Position = new Vector3(place, -6);
    }
}
