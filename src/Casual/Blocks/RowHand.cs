using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Whoever holds still for a moment and then drags lays a whole row of blocks. What stands already stays: only a press that
/// ends where it began takes a block away.
/// </summary>
public class RowHand : VelmoreBase
{
    public FieldController? field;
    public FixedCamera? view;

    /// <summary>From the middle of the field to its edge.</summary>
    public float reach = 12;

    private Vector3? _start;
    private Vector3? _last;

    /// <summary>From the point below the pointer to the one that it meant at first.</summary>
    private Vector3 _offset;

    /// <summary>The row's direction is that of the first cell beside the start.</summary>
    private bool? _isAlongX;

    /// <summary>The block on which the press began.</summary>
    private SceneObject? _pressed;

    protected override void OnFrame()
    {
        if (field == null || view is not { IsHolding: true, camera: { } camera })
        {
            if (_pressed.Exists() && _isAlongX == null) field?.PutIntoPull(_pressed!);
            (_start, _last, _isAlongX, _pressed) = (null, null, null, null);
            return;
        }

        var pointer = World.Input.PointerPosition;
        SceneObject? target = null;
        if (_last == null)
        {
            if (!view.TryFind(pointer, out var hit)) return;
            target = hit.Object;
            _pressed = target.Tag == "Block" ? target : null;
        }

        // Blocks that were just laid must not hide the cells behind them, so the layer itself is met: its ground, or the tops of its blocks.
        var height = field.Transform.Position.Y + (_pressed != null ? field.size : 0);
        var ray = camera.RayThrough(pointer);
        if (ray.Direction.Y > -0.01f) return;
        var point = (ray.Origin + (ray.Direction * ((height - ray.Origin.Y) / ray.Direction.Y))) with { Y = field.Transform.Position.Y };
        if (target != null) _offset = field.Meant(target, point) - point;
        point += _offset;
        var start = _start ??= point;
        var way = point - start;
        if (_isAlongX == null && way.Length() > field.size * 0.8f) _isAlongX = MathF.Abs(way.X) > MathF.Abs(way.Z);
        point = _isAlongX switch { true => point with { Z = start.Z }, false => point with { X = start.X }, null => start };
        var from = _last ?? point;
        var steps = Math.Max(1, (int)MathF.Ceiling(Vector3.Distance(from, point) / (field.size / 2)));
        for (var step = 1; step <= steps; step++) Lay(Vector3.Lerp(from, point, (float)step / steps));
        _last = point;
    }

    private void Lay(Vector3 point)
    {
        if (MathF.Max(MathF.Abs(point.X), MathF.Abs(point.Z)) >= reach) return;
        if (!field!.TryGetValue(field.GetPosition(point) with { Y = point.Y }, out _)) field.CreateBlock(point);
    }
}
