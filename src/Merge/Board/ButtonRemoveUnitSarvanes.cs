using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The trash: comes up while a ship is dragged, or has to go, and sinks what is dropped on it.</summary>
public class ButtonRemoveUnitSarvanes : UIBase, IDroppableObject, ISubscriber
{
    private const float HoverSize = 1.2f;

    /// <summary>While it waits it leaves the price below it in sight.</summary>
    private static readonly Vector3 Waiting = new(0.8f, 0.8f, 1);
    private static readonly Vector3 Hidden = new(0, 0, 1);

    public Outline? outlineEffect;

    /// <summary>The part that grows and shrinks.</summary>
    public RectTransform? scalingEffectPlace;

    /// <summary>What lies below it and moves aside while it waits, and how far.</summary>
    public RectTransform? aside;
    public float asideBy = 136;

    // Seconds before and of each change of size.
    public float growUpWait = 0.35f;
    public float growUpTime = 0.2f;
    public float hideWait = 0.2f;
    public float hideTime = 0.2f;

    public int soundRemoveUnit = 16;
    public int effectRemoveUnit = 16;

    private DataSlots? _slots;
    private bool _hovered;
    private bool _drags;
    private bool _isNeeded;

    public void Reaction(Message message, object?[] parameters)
    {
        // The tutorial needs every ship.
        if (message is not (Message.DragUnitStart or Message.DragUnitEnd)) return;
        _drags = message == Message.DragUnitStart;
        if (!_drags) Hide();
        else if (DataTutorial is not { IsCompleted: false }) Resize(Vector3.One, growUpTime, growUpWait);
    }

    /// <summary>The pointer comes over the trash; it matters while it holds something.</summary>
    public void OnBeginDrag()
    {
        if (World.Input.PointerHeld(0) || World.Input.PointerHeld(1)) ShowHover(true);
    }

    public void OnEndDrag() => ShowHover(false);

    public void OnDrop()
    {
        OnEndDrag();
        Hide();
        DragAndDrop?.DropObject(this);
    }

    public void OnDropObject(IDraggableObject dragged)
    {
        if (dragged is not ItemUnitSarvanes { DataSlot: { Held: false } slot } || dragged.Type != DraggableObjectType.Unit) return;
        slot.SetUnit("", UnitAction.Removed);
        Sounds?.Play(soundRemoveUnit);
        Effects?.Play(effectRemoveUnit, Transform.Position, Quaternion.Identity);
    }

    protected override void OnStart()
    {
        Listen(StaticType.UI);
        outlineEffect?.Enabled = false;
        scalingEffectPlace?.LocalScale = Hidden;
        _slots = GetDatas<DataSlots>(ReferenceType.Slots);
        Follow(_slots, Look);
        Look();
    }

    /// <summary>On a board that only the trash can empty it stays in sight: the caption speaks of it.</summary>
    private void Look()
    {
        var isNeeded = _slots is { Free: 0 } && _slots.GetWayOut() == WayOut.Bin;
        if (isNeeded == _isNeeded) return;
        _isNeeded = isNeeded;
        var room = new Vector2(isNeeded ? -asideBy : asideBy, 0);
        aside?.SizeDelta += room;
        aside?.AnchoredPosition += room / 2;
        if (!_drags) Resize(isNeeded ? Waiting : Hidden, growUpTime, 0);
    }

    private void Hide()
    {
        outlineEffect?.Enabled = false;
        Resize(_isNeeded ? Waiting : Hidden, hideTime, hideWait);
    }

    private void Resize(Vector3 size, float time, float wait)
    {
        if (scalingEffectPlace is not { } place) return;
        place.StopAllTweens();
        place.Tween(null, TweenParameter.Scale, place.LocalScale, size, time, wait, TweenMode.OneWay, 1);
    }

    /// <summary>The pointer also leaves a trash that has just shrunk away from under it.</summary>
    private void ShowHover(bool hover)
    {
        if (_hovered == hover) return;
        _hovered = hover;
        outlineEffect?.Enabled = hover;
        scalingEffectPlace?.LocalScale = new Vector3(hover ? HoverSize : 1);
    }
}
