/*
 * Each frame compares the battle's count of those left with the last one, and a drop starts a hop.
 * While the battle runs, a second timer counts down to a throw at the first living snowman, which
 * starts a hop too.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Watches from the igloo, hops when somebody has fallen, and now and then throws a ball himself.</summary>
public class Chick : Component
{
    private const float JoyTime = 0.8f;

    public Template? thrown;

    /// <summary>Seconds between two balls.</summary>
    public Vector2 rest = new(14, 22);

    private SnowBattle? _battle;
    private Vector3 _place;
    private int _left;
    private float _joy;
    private float _untilThrow;

    protected override void OnStart()
    {
        _battle = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager);
        _place = Transform.LocalPosition;
        Rest();
    }

    protected override void OnFrame()
    {
        if (_battle == null) return;
        if (_battle.IsRunning && _battle.Left < _left) _joy = JoyTime;
        // Followed even while no battle runs, so a change in between is not taken for a fall
        // later.
        _left = _battle.Left;
        _joy = Math.Max(0, _joy - World.Time.Delta);
        // Two hops in 0.8 seconds: at 0.6 left the sine is -1, so he is 0.35 up. Adding to the
        // fixed place keeps him from drifting.
        Transform.LocalPosition = _place + new Vector3(0, 0.35f * MathF.Abs(MathF.Sin(_joy / JoyTime * MathF.Tau)), 0);
        if (!_battle.IsRunning) return;
        _untilThrow -= World.Time.Delta;
        // With nobody alive the timer stays below zero, and the throw comes as soon as somebody
        // is.
        if (_untilThrow <= 0 && _battle.Snowmen.FirstOrDefault(static snowman => snowman.IsAlive) is { } snowman) Throw(snowman);
    }

    private void Throw(Snowman snowman)
    {
        Rest();
        _joy = JoyTime;
        if (thrown?.Create() is not { } ball) return;
        ball.Transform.Position = Transform.Position + new Vector3(0, 1, 0);
        ball.GetComponent<Snowball>()?.target = snowman;
    }

    private void Rest() => _untilThrow = World.Random.Range(rest.X, rest.Y);
}
