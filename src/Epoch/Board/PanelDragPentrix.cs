using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Lifts a dragged creature out of its epoch, lets it follow the pointer within this panel, and puts it back where it is let go.</summary>
public class PanelDragPentrix : UIBase, ISubscriber
{
    private RectTransform? _rect;
    private SceneObject? _lastParent;
    private Vector3 _offset;

    public override string Description
    {
        get => $"[PanelDrag] {Object.Name}";
        set => Object.Name = value;
    }

    /// <summary>Places of the pointer are window pixels, as those of the interface in the world are.</summary>
    private Vector3 PointerPlace => Transform.ToLocal(new Vector3(World.Input.PointerPosition, 0));

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.DragEvent) OnDragEvent(parameters.Get<IDraggableObject>());
    }

    public void OnDragEvent(IDraggableObject? dragged)
    {
        if (dragged == null) PutBack();
        else if (_rect == null) Lift(dragged.RectTransform.Object.Parent!);
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnFrame()
    {
        if (_rect is { Object.IsDestroyed: false }) _rect.LocalPosition = ClampPosition(PointerPlace + _offset);
    }

    private void Lift(SceneObject cell)
    {
        _rect = cell.Rect;
        _lastParent = cell.Parent;
        cell.SetParent(Object);
        _offset = _rect.LocalPosition - PointerPlace;
        // What is let go reaches the creature below.
        cell.GetComponent<CanvasGroup>()?.BlocksPointer = false;
    }

    private void PutBack()
    {
        if (_rect is { Object: { IsDestroyed: false } cell })
        {
            cell.SetParent(_lastParent);
            cell.SetAsLastSibling();
            cell.GetComponent<CanvasGroup>()?.BlocksPointer = true;
        }

        _rect = null;
    }

    private Vector3 ClampPosition(Vector3 place) => new(Vector2.Clamp(new Vector2(place.X, place.Y), Rect.Rect.Min, Rect.Rect.Max), 0);
}
