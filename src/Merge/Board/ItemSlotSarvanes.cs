using Varnok.Engine;

namespace Varnok;

/// <summary>A cell of the board: shows what its record holds and takes a ship that is dropped on it while it is empty.</summary>
public class ItemSlotSarvanes : UIBase, IUIItem, IDroppableObject
{
    private const float AtSeaAlpha = 0.3f;

    /// <summary>Gets the size that the board has worked out.</summary>
    public LayoutElement? layoutElement;

    public Image? normalSlot;

    /// <summary>Shown in place of it for the cell that offers one more.</summary>
    public Image? addSlot;

    public RectTransform? unitRoot;
    public int soundPutUnitToSlot = 13;
    public CanvasGroup? canvasGroup;
    public Button? button;

    public UIItemType ItemType => UIItemType.ItemSlot;

    /// <summary>Nothing for the cell that offers one more.</summary>
    public DataSlot? DataSlot { get; private set; }

    public ItemUnitSarvanes? ItemUnit { get; private set; }

    public virtual void Initialize(params object?[] parameters)
    {
        SetSize(parameters.Int(), parameters.Get<int>(1));
        DataSlot = parameters.Get<DataSlot>();
        normalSlot?.Object.SetActive(DataSlot != null);
        addSlot?.Object.SetActive(DataSlot == null);
        Object.Name = $"Slot[{DataSlot?.Id ?? "+"}]";
        if (DataSlot != null)
        {
            Follow(DataSlot, OnChangeItem);
            OnChangeItem();
        }
        else
        {
            button.OnPress(() => Pages.Open(Page.VIP));
        }
    }

    public void SetSize(int width, int height)
    {
        if (layoutElement == null) return;
        layoutElement.PreferredWidth = width;
        layoutElement.PreferredHeight = height;
    }

    public virtual void DestroySelf() => Object.Destroy();

    /// <summary>Something was let go over the cell.</summary>
    public void OnDrop()
    {
        DragAndDrop?.DropObject(this);
        OnDropReaction();
    }

    /// <summary>Moves a ship here. The tutorial needs its ships where they are.</summary>
    public virtual void OnDropObject(IDraggableObject dragged)
    {
        if (DataSlot is not { IsFree: true } slot || DataTutorial is { IsCompleted: false }) return;
        if (dragged.Type != DraggableObjectType.Unit || dragged is not ItemUnitSarvanes { DataSlot: { Held: false, UnitId.Length: > 0 } from }) return;
        var unit = from.UnitId;
        slot.SetUnit(unit, UnitAction.Moved);
        from.SetUnit("", UnitAction.Removed);
        Sounds?.Play(soundPutUnitToSlot);
    }

    /// <summary>Brings the cell up to date with its record.</summary>
    public virtual void OnChangeItem()
    {
        if (DataSlot is not { } slot || IsDestroyed) return;

        // Two ships that melt together stay until that has been seen.
        if (ItemUnit is { IsMerging: true }) return;
        if ((ItemUnit?.UnitId ?? "") != slot.UnitId)
        {
            ItemUnit?.DestroySelf();
            ItemUnit = slot.UnitId.Length > 0 && unitRoot != null ? CreateUnit(unitRoot, slot) : null;
            ItemUnit?.MergeEnded = OnChangeItem;
        }
        else
        {
            ItemUnit?.UpdateInfo();
        }

        canvasGroup?.Alpha = slot is { UnitId.Length: > 0, State: UnitState.Busy } ? AtSeaAlpha : 1;
    }

    protected virtual ItemUnitSarvanes? CreateUnit(RectTransform root, DataSlot slot) => UIItemType.ItemUnit.Create<ItemUnitSarvanes>(root, slot);

    /// <summary>For boards that answer a drop in their own way.</summary>
    protected virtual void OnDropReaction() { }
}
