using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>
/// Whoever holds still for a moment and then drags lays a whole row of blocks, or a whole floor: all between the first cell
/// and the one below the pointer, and what was laid too far goes again. Begun on a plan, it fills the plan's cells only. What
/// stood already stays: only a press that ends where it began takes a block away. A click with the other button takes away
/// any block, however deep it lies.
/// </summary>
public class RowHand : VelmoreBase
{
    /// <summary>So far beyond its edge the pointer leaves the row in which it began: no hand draws quite straight.</summary>
    private const float Sway = 0.4f;

    private const float ClickShare = 0.015f;

    public FieldController? field;
    public FixedCamera? view;
    public PlanGuide? guide;

    /// <summary>The layers on which blocks lie, also those that let the first button through.</summary>
    public LayerMask blocks;

    /// <summary>From the middle of the field to its edge.</summary>
    public float reach = 12;

    private readonly Dictionary<Vector3, SceneObject> _laid = [];
    private Vector3? _start;
    private Vector3 _last;
    private bool _isPlanned;
    private bool _isDragged;

    /// <summary>The height at which the pointer is followed, and what leads from there into the first cell.</summary>
    private float _height;
    private Vector3 _nudge;

    /// <summary>The block on which the press began.</summary>
    private SceneObject? _pressed;
    private Vector2 _clicked;

    protected override void OnFrame()
    {
        if (field == null || view == null) return;
        Clear(World.Input);
        if (!view.IsHolding)
        {
            if (_pressed.Exists() && !_isDragged) field.PutIntoPull(_pressed!);
            (_start, _pressed, _isDragged) = (null, null, false);
            _laid.Clear();
            return;
        }

        var pointer = World.Input.PointerPosition;
        if (_start == null && !Begin(view.Pressed)) return;
        if (Below(pointer) is not { } point || _start is not { } start) return;
        point += _nudge;
        var end = start + new Vector3(Steps(point.X - start.X), 0, Steps(point.Z - start.Z));
        if (end == _last) return;
        _last = end;
        _isDragged |= end != start;
        if (_pressed == null || _isDragged) Stretch(start, end);
    }

    /// <summary>How many cells a way leads on, from the lower edge of the first one.</summary>
    private static float Steps(float way) => way is > -Sway and < 1 + Sway ? 0 : MathF.Floor(way);

    private bool Begin(Vector2 pointer)
    {
        if (!view!.TryFind(pointer, out var hit)) return false;
        var cell = field!.GetPosition(field.Meant(hit.Object, hit.Point)) with { Y = field.Transform.Position.Y };
        _pressed = hit.Object.Tag == "Block" ? hit.Object : null;
        _isPlanned = guide.Exists() && guide!.IsWanted(cell);
        // Blocks that were just laid must not hide the cells behind them: the ground itself is followed, or the tops of what stands there.
        _height = cell.Y + (_pressed != null || _isPlanned ? field.size : 0);
        if (Below(pointer) is not { } point) return false;
        _nudge = Vector3.Clamp(point, cell + new Vector3(0.05f), cell + new Vector3(0.95f)) - point;
        (_start, _last) = (cell, new Vector3(float.NaN));
        return true;
    }

    private Vector3? Below(Vector2 pointer)
    {
        if (view!.camera?.RayThrough(pointer) is not { Direction.Y: < -0.01f } ray) return null;
        return ray.Origin + (ray.Direction * ((_height - ray.Origin.Y) / ray.Direction.Y));
    }

    private void Stretch(Vector3 start, Vector3 end)
    {
        var (least, most) = (Vector3.Min(start, end), Vector3.Max(start, end));
        foreach (var (cell, block) in _laid.ToList())
        {
            if (Vector3.Clamp(cell, least, most) == cell) continue;
            field!.PutIntoPull(block);
            _laid.Remove(cell);
        }

        for (var x = MathF.Max(least.X, -reach); x <= most.X && x < reach; x++)
        {
            for (var z = MathF.Max(least.Z, -reach); z <= most.Z && z < reach; z++)
            {
                var cell = start with { X = x, Z = z };
                if (field!.TryGetValue(cell, out _) || (_isPlanned && !guide!.IsWanted(cell))) continue;
                field.CreateBlock(cell + new Vector3(field.size / 2, 0, field.size / 2));
                if (field.TryGetValue(cell, out var block)) _laid[cell] = block;
            }
        }
    }

    private void Clear(GameInput input)
    {
        if (input.PointerPressed(1)) _clicked = input.PointerPosition;
        if (!input.PointerReleased(1) || input.PointerHeld(0) || Vector2.Distance(_clicked, input.PointerPosition) > World.Renderer.Size.Y * ClickShare) return;
        if (!view!.TryFind(_clicked, out _) || view.camera?.RayThrough(_clicked) is not { } ray) return;
        var hits = World.Physics.RayAll(ray.Origin, ray.Direction, view.cast, blocks).FindAll(static hit => hit.Object.Tag == "Block");
        if (hits.Count > 0) field!.Take(hits.MinBy(static hit => hit.Distance).Object);
    }
}
