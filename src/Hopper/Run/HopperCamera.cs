using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Looks at the islands from the side, and follows the hero. Everything in the world is flat paper, one piece before the other.</summary>
public class HopperCamera : StaticComponent, IMainCamera
{
    private const float Distance = 50;

    /// <summary>The view is so high, unless it would then be narrower than this.</summary>
    public float height = 11;
    public float leastWidth = 18;

    /// <summary>The same for upright windows, which would else show little but sky and sea.</summary>
    public float leastUprightWidth = 13;

    /// <summary>Where the hero stands, as a share of the width.</summary>
    public float heroAt = 0.3f;

    /// <summary>How much of what an upright window shows more belongs to the sky.</summary>
    public float skyShare = 0.6f;

    /// <summary>Shares of the way that are left behind in a second, sideways and upwards.</summary>
    public Vector2 ease = new(6, 2);

    private Transform? _target;
    private Vector2 _place;
    private float _shake;

    public override StaticType StaticType => StaticType.MainCamera;

    public Camera Camera => GetComponent<Camera>()!;

    public ICameraEffecter? Effecter => null;

    public Vector3 PointFromCamera => default;

    /// <summary>What is seen of the world.</summary>
    public Vector2 View
    {
        get
        {
            var window = World.Renderer.Size;
            var wide = Math.Max(window.X < window.Y ? leastUprightWidth : leastWidth, height * window.X / window.Y);
            return new Vector2(wide, wide * window.Y / window.X);
        }
    }

    /// <summary>Up to here everything must be in sight, as long as the hero is, too.</summary>
    public float MustSee { get; set; }

    /// <summary>The height around which the islands lie.</summary>
    public float Level { get; set; }

    public void SetTarget(Transform? target) => _target = target;

    /// <summary>Stands at its place at once: for a new run.</summary>
    public void Jump()
    {
        _place = Wanted();
        Put();
    }

    public void Shake(float strength) => _shake = strength;

    protected override void OnCreate() => SaveInstance();

    protected override void OnDestroy()
    {
        if (ExtensionsBase.Instance(StaticType) == this) DeleteInstance();
    }

    protected override void OnFrame()
    {
        var time = World.Time.Delta;
        var way = Wanted() - _place;
        _place += way * new Vector2(1 - MathF.Exp(-ease.X * time), 1 - MathF.Exp(-ease.Y * time));
        _shake = Math.Max(0, _shake - (time * 1.5f));
        Put();
    }

    private Vector2 Wanted()
    {
        if (_target == null) return _place;
        var view = View;
        var hero = _target.Position.X;
        var x = Math.Max(hero + (view.X * (0.5f - heroAt)), MustSee - (view.X / 2));
        return new Vector2(Math.Min(x, hero - 1.2f + (view.X / 2)), Level + ((view.Y - height) * (skyShare - 0.5f)));
    }

    private void Put()
    {
        Camera.OrthographicSize = View.Y / 2;
        var shake = _shake * MathF.Sin((float)World.Time.Now * 70);
        Transform.Position = new Vector3(_place.X, _place.Y + (shake * 0.3f), -Distance);
    }
}
