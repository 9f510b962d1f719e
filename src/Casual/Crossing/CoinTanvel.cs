using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>A coin on the way: turns, and bobs up and down.</summary>
public class CoinTanvel : Component
{
    protected override void OnFrame()
    {
        var time = (float)World.Time.Now;
        Transform.LocalEuler = new Vector3(0, time * 140 % 360, 0);
        Transform.LocalPosition = Transform.LocalPosition with { Y = 0.12f * MathF.Sin(time * 3) };
    }
}
