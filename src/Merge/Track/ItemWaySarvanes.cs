using Varnok.Engine;

namespace Varnok;

/// <summary>A lane of the bay. Its waypoints share the space of the ship that sails on it.</summary>
public class ItemWaySarvanes : UIBase, IUIItem, IDroppableObject
{
    private const float EmptyAlpha = 0.5f;

    public Transform? unitsRoot;
    public CanvasGroup? canvasGroup;
    public Way? way;

    /// <summary>Shown on every other lane, so that they can be told apart.</summary>
    public SceneObject? back;

    public virtual UIItemType ItemType => UIItemType.ItemWay;

    public int ID { get; set; }

    /// <summary>The ship on this lane.</summary>
    public ItemUnitSpawnSarvanes? Unit { get; set; }

    public Transform UnitsRoot => unitsRoot ?? Transform;

    public Way? Way => way;

    public virtual void Initialize(params object?[] parameters)
    {
        ID = parameters.Int();
        back?.SetActive(ID % 2 == 0);
        SetActive(parameters.Get<bool>());
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void SetActive(bool active)
    {
        canvasGroup?.Alpha = active ? 1 : EmptyAlpha;
    }

    public void OnDrop() => DragAndDrop?.DropObject(this);

    public virtual void OnDropObject(IDraggableObject dragged) => PanelTrack.TryPutIntoWay(dragged);
}
