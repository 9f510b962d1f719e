namespace Varnok;

/// <summary>Something that a dragged object can be dropped on.</summary>
public interface IDroppableObject
{
    void OnDropObject(IDraggableObject dragged);
}
