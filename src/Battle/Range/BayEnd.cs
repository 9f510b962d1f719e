using System.Numerics;
using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>Tells whoever sails up to the end of the bay that it is there.</summary>
public class BayEnd : VelmoreBase
{
    private const float Near = 9;

    /// <summary>How far the bay goes to both sides, and how far north.</summary>
    public Vector2 far;

    private bool _isNear;

    protected override void OnFrame()
    {
        if (GameManager?.Current is not ShipController { IsMine: true } ship) return;
        var place = ship.Transform.Position;
        var isNear = MathF.Abs(place.X) > far.X - Near || place.Z > far.Y - Near;
        if (isNear && !_isNear) World.Find<HintLine>()?.Tell("bay_end");
        _isNear = isNear;
    }
}
