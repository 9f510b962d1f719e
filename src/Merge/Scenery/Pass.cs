using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Lets something cross its parent from side to side, again and again, each time on another height: clouds, gulls.</summary>
public sealed class Pass : Component
{
    /// <summary>Reference pixels a second; to the left below 0.</summary>
    public float Speed { get; set; } = 30;

    /// <summary>Seconds between two crossings.</summary>
    public Vector2 Pause { get; set; }

    private float _x = float.NaN;
    private float _wait;

    protected override void OnFrame()
    {
        if (Object.Parent?.Transform is not RectTransform parent) return;
        if ((_wait -= World.Time.Delta) > 0) return;
        var reach = (parent.Size.X + Rect.Size.X) / 2;
        if (float.IsNaN(_x)) _x = World.Random.Range(-reach, reach);
        _x += Speed * World.Time.Delta;
        if (MathF.Abs(_x) > reach && _x * Speed > 0)
        {
            _x = Speed > 0 ? -reach : reach;
            _wait = World.Random.Range(Pause.X, Pause.Y);
            Rect.AnchoredPosition = new Vector2(_x, World.Random.Range(-0.4f, 0.4f) * parent.Size.Y);
            return;
        }

        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = _x };
    }
}
