using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// A rectangle of the interface: its corners follow anchors in the parent's rectangle, with an offset and an extra size.
/// y grows upwards. The local position is that of the pivot, measured from the parent's pivot.
/// </summary>
public sealed class RectTransform : Transform
{
    private Vector2 _anchorMin = new(0.5f, 0.5f);
    private Vector2 _anchorMax = new(0.5f, 0.5f);
    private Vector2 _pivot = new(0.5f, 0.5f);
    private Vector2 _anchored;
    private Vector2 _sizeDelta = new(100, 100);
    private Vector2 _size;
    private Vector3 _local;
    private float _z;
    private bool _stale = true;

    internal RectTransform(SceneObject owner) : base(owner) { }

    public Vector2 AnchorMin { get => _anchorMin; set => Set(ref _anchorMin, value); }
    public Vector2 AnchorMax { get => _anchorMax; set => Set(ref _anchorMax, value); }
    public Vector2 Pivot { get => _pivot; set => Set(ref _pivot, value); }

    /// <summary>From the anchors' point that matches the pivot to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchored;
        set
        {
            if (_anchored == value) return;
            _anchored = value;
            Move();
        }
    }

    /// <summary>What the size has beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta { get => _sizeDelta; set => Set(ref _sizeDelta, value); }

    /// <summary>The resulting size; setting it keeps the anchors.</summary>
    public Vector2 Size
    {
        get
        {
            SolveRect();
            return _size;
        }
        set => SizeDelta = value - (ParentSize * (_anchorMax - _anchorMin));
    }

    /// <summary>The rectangle in own coordinates: the pivot is its origin.</summary>
    public Rect Rect
    {
        get
        {
            SolveRect();
            return new Rect(-_pivot * _size, _size);
        }
    }

    public override Vector3 LocalPosition
    {
        get
        {
            SolveRect();
            return _local;
        }
        set
        {
            var delta = value - LocalPosition;
            if (delta == Vector3.Zero) return;
            _z = value.Z;
            _anchored += new Vector2(delta.X, delta.Y);
            Move();
        }
    }

    /// <summary>Grows whenever the size may have changed, be it by that of a parent.</summary>
    internal int Shape { get; private set; }

    /// <summary>Fills the parent's rectangle, less the margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        _anchorMin = Vector2.Zero;
        _anchorMax = Vector2.One;
        SetMargins(left, bottom, right, top);
    }

    /// <summary>Sets the distances of the four sides from the anchors' rectangle, inwards.</summary>
    public void SetMargins(float left, float bottom, float right, float top)
    {
        _sizeDelta = new Vector2(-left - right, -bottom - top);
        _anchored = new Vector2(left, bottom) + (_sizeDelta * _pivot);
        Reshape();
    }

    /// <summary>True if a point in world (screen) coordinates lies inside.</summary>
    public bool Contains(Vector2 world)
    {
        var local = ToLocal(new Vector3(world, 0));
        return Rect.Contains(new Vector2(local.X, local.Y));
    }

    private Vector2 ParentSize => Parent is RectTransform parent ? parent.Size : Vector2.Zero;

    private void SolveRect()
    {
        if (!_stale) return;
        _stale = false;
        var parent = Parent as RectTransform;
        var outer = parent?.Rect ?? default;
        _size = (outer.Size * (_anchorMax - _anchorMin)) + _sizeDelta;
        var anchor = outer.Min + (outer.Size * _anchorMin);
        var span = outer.Size * (_anchorMax - _anchorMin);
        var place = anchor + (span * _pivot) + _anchored;
        _local = new Vector3(place, _z);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        Reshape();
    }

    /// <summary>Moves only this rectangle within its parent: what lies below keeps size and place in it.</summary>
    private void Move()
    {
        _stale = true;
        Invalidate();
    }

    private void Reshape()
    {
        MarkShapes();
        Invalidate();
    }

    private void MarkShapes()
    {
        _stale = true;
        Shape++;
        foreach (var child in Object.Children.Now) (child.Transform as RectTransform)?.MarkShapes();
    }

    internal override void ParentChanged() => Reshape();
}
