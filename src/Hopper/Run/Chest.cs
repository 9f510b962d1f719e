using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Hops on the spot until the hero touches it.</summary>
public class Chest : VelmoreBase
{
    private const float Gravity = 20;
    private const float ShownOpen = 1.2f;

    private float _untilHop;
    private float _height;
    private float _speed;
    private float _open;

    public ReferenceChestVennic? Row { get; private set; }

    public Vector2 Place { get; private set; }

    public bool IsOpen { get; private set; }

    public Figure Figure => GetComponent<Figure>()!;

    public void Appear(ReferenceChestVennic row, Vector2 place)
    {
        (Row, Place, _untilHop) = (row, place, row.JumpDelay);
        Figure.Show(World.Sprites.Get(row.Icon));
        Put();
    }

    public void Open()
    {
        IsOpen = true;
        // Its pictures are numbered from closed to open.
        Figure.Show(World.Sprites.Get(Row!.Icon.Replace("/0", "/3")));
        Figure.Squash(8);
    }

    public void Step(Island island, float time)
    {
        if (!island.Carries(Place.X, 0))
        {
            Place -= new Vector2(0, 12 * time);
            Put();
            return;
        }

        if (IsOpen) return;
        _untilHop -= time;
        if (_untilHop <= 0)
        {
            _untilHop = Row!.JumpDelay;
            _speed = Row.JumpForce;
        }

        _speed -= Gravity * time;
        var falls = _height > 0;
        _height = Math.Max(0, _height + (_speed * time));
        if (_height == 0)
        {
            if (falls) Figure.Squash(-4);
            _speed = 0;
        }

        Put();
    }

    protected override void OnFrame()
    {
        if (!IsOpen) return;
        _open += World.Time.Delta;
        Figure.Color = Color.White.WithAlpha(Math.Clamp((ShownOpen - _open) * 3, 0, 1));
        if (_open > ShownOpen) Object.Destroy();
    }

    private void Put() => Transform.Position = new Vector3(Place.X, Place.Y + _height, -0.8f);
}
