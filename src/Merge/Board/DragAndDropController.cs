namespace Varnok;

/// <summary>Knows what is being dragged, and hands it to whatever it is let go over.</summary>
public class DragAndDropController : StaticBehaviour, IDragAndDropController
{
    private IDraggableObject? _draggableObject;

    public override StaticType StaticType => StaticType.DragAndDropController;

    /// <summary>Hears what is dragged now, and nothing when a drag is over.</summary>
    public Action<IDraggableObject?>? OnSetDraggable { get; set; }

    public IDraggableObject? DraggableObject
    {
        get => _draggableObject;
        set
        {
            _draggableObject = value;
            ExtensionsBase.Reaction(StaticType.UI, Message.DragEvent, value);
            OnSetDraggable?.Invoke(value);
        }
    }

    public void StartDragObject(IDraggableObject item)
    {
        DraggableObject = item;
        item.OnStartDragObject();
    }

    public void DropObject(IDroppableObject? target)
    {
        if (_draggableObject is { } dragged)
        {
            dragged.OnDropObject();
            target?.OnDropObject(dragged);
        }

        DraggableObject = null;
    }

    public void EndDragObject(IDraggableObject item)
    {
        if (_draggableObject == item) DraggableObject = null;
    }
}
