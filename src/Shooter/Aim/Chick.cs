using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Watches from the igloo, and hops when somebody has fallen.</summary>
public class Chick : Component
{
    private const float JoyTime = 0.8f;

    private SnowBattle? _battle;
    private Vector3 _place;
    private int _left;
    private float _joy;

    protected override void OnStart()
    {
        _battle = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager);
        _place = Transform.LocalPosition;
    }

    protected override void OnFrame()
    {
        if (_battle == null) return;
        if (_battle.IsRunning && _battle.Left < _left) _joy = JoyTime;
        _left = _battle.Left;
        _joy = Math.Max(0, _joy - World.Time.Delta);
        Transform.LocalPosition = _place + new Vector3(0, 0.35f * MathF.Abs(MathF.Sin(_joy / JoyTime * MathF.Tau)), 0);
    }
}
