using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Moves a large content behind a smaller rectangle: by wheel, by dragging, and on for a while after a quick drag. The
/// content is a child of the visible part, which usually carries a <see cref="Clip"/>.
/// </summary>
public sealed class ScrollView : Component, IPointerHandler
{
    private const float Friction = 5;
    private const float WheelStep = 130;
    private const float Spring = 14;
    private const float Resistance = 0.35f;

    private Vector2 _velocity;
    private bool _dragging;
    private bool _moved;
    private bool _settled;
    private Vector2? _wanted;

    /// <summary>What is moved.</summary>
    public RectTransform? Content { get; set; }

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>The visible part: 0 is left or bottom, 1 is right or top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            if (Content == null) return new Vector2(0, 1);
            var (offset, room) = (Offset, Room);
            return new Vector2(room.X > 0 ? Math.Clamp(offset.X / room.X, 0, 1) : 0, room.Y > 0 ? 1 - Math.Clamp(offset.Y / room.Y, 0, 1) : 1);
        }
        set
        {
            // Rows that were just made get their places with this frame's layout, so the wish is kept until then.
            _wanted = Vector2.Clamp(value, Vector2.Zero, Vector2.One);
            _velocity = Vector2.Zero;
            MoveToWanted();
        }
    }

    public float VerticalPosition
    {
        get => (_wanted ?? NormalizedPosition).Y;
        set => NormalizedPosition = (_wanted ?? NormalizedPosition) with { Y = value };
    }

    public float HorizontalPosition
    {
        get => (_wanted ?? NormalizedPosition).X;
        set => NormalizedPosition = (_wanted ?? NormalizedPosition) with { X = value };
    }

    /// <summary>The visible part's size.</summary>
    public Vector2 ViewSize => View.Size;

    /// <summary>How much larger the content is than the visible part.</summary>
    public Vector2 Room => Content == null ? Vector2.Zero : Vector2.Max(ContentSize - View.Size, Vector2.Zero);

    private RectTransform View => Content?.Object.Parent?.Rect ?? Rect;

    private Vector2 ContentSize => Content!.Size * new Vector2(Content.LocalScale.X, Content.LocalScale.Y);

    /// <summary>How far the content has moved to the left and up from its start.</summary>
    private Vector2 Offset
    {
        get
        {
            var min = ContentMin;
            var view = View.Rect;
            return new Vector2(view.Min.X - min.X, min.Y + ContentSize.Y - view.Max.Y);
        }
        set
        {
            var change = value - Offset;
            if (!Horizontal) change.X = 0;
            if (!Vertical) change.Y = 0;
            if (change.LengthSquared() > 1e-6f) Content!.LocalPosition += new Vector3(-change.X, change.Y, 0);
        }
    }

    private Vector2 ContentMin
    {
        get
        {
            var place = Content!.LocalPosition;
            return new Vector2(place.X, place.Y) - (Content.Pivot * ContentSize);
        }
    }

    /// <summary>Brings a part of the content into the middle, as far as the content goes.</summary>
    public void Center(RectTransform part)
    {
        if (Content == null) return;
        World.UI.LayoutNow();
        var above = Content.Rect.Max.Y - Content.ToLocal(part.Position).Y - (ViewSize.Y / 2);
        VerticalPosition = 1 - Math.Clamp(above / MathF.Max(Room.Y, 1), 0, 1);
    }

    public bool Handles(PointerKind kind) =>
        (Horizontal || Vertical) && kind is PointerKind.BeginDrag or PointerKind.Drag or PointerKind.EndDrag or PointerKind.Wheel;

    public void OnPointer(PointerKind kind, PointerEvent pointer)
    {
        if (Content == null) return;
        _wanted = null;
        switch (kind)
        {
            case PointerKind.BeginDrag:
                _dragging = true;
                _velocity = Vector2.Zero;
                break;
            case PointerKind.Drag:
                Drag(pointer.Delta / MathF.Max(DrawList.ScaleOf(View.World), 0.001f));
                break;
            case PointerKind.EndDrag:
                _dragging = false;
                break;
            case PointerKind.Wheel:
                // Friction uses up an impulse after impulse / friction units of way.
                var notches = Vertical ? new Vector2(pointer.Wheel.X, -pointer.Wheel.Y) : new Vector2(pointer.Wheel.X - pointer.Wheel.Y, 0);
                _velocity += notches * WheelStep * Friction;
                break;
        }
    }

    protected internal override void OnDisable()
    {
        _dragging = false;
        _velocity = Vector2.Zero;
    }

    protected internal override void OnFrame()
    {
        if (Content == null) return;
        if (!_settled || _wanted != null)
        {
            _settled = true;
            MoveToWanted();
            _wanted = null;
            Offset = Vector2.Clamp(Offset, Vector2.Zero, Room);
            return;
        }

        var seconds = World.Time.UnscaledDelta;
        if (_dragging)
        {
            // A finger that rests before it lets go throws nothing.
            if (!_moved) _velocity *= MathF.Exp(-20 * seconds);
            _moved = false;
            return;
        }

        if (World.Input.PointerPressed(0) && View.Hit(World.Input.PointerPosition, out _)) _velocity = Vector2.Zero;
        var offset = Offset;
        var room = Room;
        var next = new Vector2(Glide(offset.X, room.X, ref _velocity.X, seconds), Glide(offset.Y, room.Y, ref _velocity.Y, seconds));
        if (next != offset) Offset = next;
    }

    private static float Glide(float offset, float room, ref float velocity, float seconds)
    {
        var inside = Math.Clamp(offset, 0, room);
        if (inside != offset)
        {
            velocity *= MathF.Exp(-25 * seconds);
            offset = inside + ((offset - inside) * MathF.Exp(-Spring * seconds));
            if (MathF.Abs(offset - inside) < 0.3f) offset = inside;
        }

        if (velocity == 0) return offset;
        offset += velocity * seconds;
        velocity *= MathF.Exp(-Friction * seconds);
        if (MathF.Abs(velocity) < 5) velocity = 0;
        return offset;
    }

    private void Drag(Vector2 by)
    {
        by = new Vector2(-by.X, by.Y);
        var (offset, room) = (Offset, Room);
        // Beyond its ends the content follows only in part.
        if (offset.X < 0 || offset.X > room.X || room.X == 0) by.X *= Resistance;
        if (offset.Y < 0 || offset.Y > room.Y || room.Y == 0) by.Y *= Resistance;
        Offset = offset + by;
        _moved = true;
        _velocity = Vector2.Lerp(_velocity, by / MathF.Max(World.Time.UnscaledDelta, 0.001f), 0.4f);
    }

    private void MoveToWanted()
    {
        if (Content == null || _wanted is not { } wanted) return;
        Offset = new Vector2(wanted.X, 1 - wanted.Y) * Room;
    }
}
