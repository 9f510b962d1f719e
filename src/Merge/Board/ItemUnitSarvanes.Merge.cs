using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Dragging and merging. A merge is decided when the ship is dropped: the records change and the reward is paid at once.
/// The cell keeps this item for the moment in which the two ships melt together; the news follows after that.
/// </summary>
public partial class ItemUnitSarvanes
{
    private const float MergeTime = 0.15f;
    private const float MergeReach = 0.35f;

    /// <summary>The player sees the new ship on the board before the windows come that it leads to.</summary>
    private const float NewsDelay = (MergeTime * 2) + 0.35f;

    private const int MergingOrder = 3;
    private const int MergedOrder = 2;

    private const int RatingStep = 5;

    /// <summary>From this level on, every fifth new ship is a moment to ask for a rating.</summary>
    public long firstRatingLevel = 10;

    /// <summary>New ships of these levels are followed by the offer of the membership.</summary>
    public List<long> levelsOffer = [10, 20, 28, 35, 40, 45];

    [ContentKey("row")]
    public string dataVipId = "olvantis.dovecrest.purchases.vip";

    public RateUsHelperSarvanes rateUsHelper = new();

    private Merge? _merge;
    private DataPurchase? _dataVip;

    /// <summary>True while the ships of a merge melt together: the record is ahead of what is shown.</summary>
    public bool IsMerging => _merge != null;

    /// <summary>Called when the merge has been shown and the record's new ship may take this item's place.</summary>
    public Action? MergeEnded { get; set; }

    private DataPurchase? DataVip =>
        _dataVip ??= GetDatas<DataPurchases>(ReferenceType.Purchases)?.Dictionary.GetValueOrDefault(dataVipId) as DataPurchase;

    public virtual void OnStartDrag()
    {
        if (State != UnitState.Normal || IsMerging) return;
        ExtensionsBase.Reaction(StaticType.UI, Message.DragUnitStart);
        DragAndDrop?.StartDragObject(this);
    }

    public virtual void OnEndDrag()
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.DragUnitEnd);
        if (State != UnitState.Normal) return;
        OnDropObject();
        DragAndDrop?.EndDragObject(this);
    }

    /// <summary>Something was let go over this item.</summary>
    public virtual void OnDrop()
    {
        if (State == UnitState.Normal) DragAndDrop?.DropObject(this);
    }

    public virtual void OnStartDragObject()
    {
        canvasGroup?.Alpha = dragAlpha;
    }

    public virtual void OnDropObject()
    {
        canvasGroup?.Alpha = 1;
    }

    public virtual void OnDropObject(IDraggableObject dragged)
    {
        if (!DenyMerge) OnDropForce(dragged);
    }

    /// <summary>Merges the dragged ship with an equal one, or changes places with another.</summary>
    public void OnDropForce(IDraggableObject dragged)
    {
        if (dragged is not ItemUnitSarvanes item || item == this || dragged.Type != DraggableObjectType.Unit) return;
        if (!CanTakePart || !item.CanTakePart) return;
        if (item.DataSlot!.DataUnit?.Level == DataSlot!.DataUnit?.Level) OnDropSameLevel(item);
        else OnDropOtherLevel(item);
    }

    protected bool CanTakePart => DataSlot is { State: UnitState.Normal, Held: false, UnitId.Length: > 0 };

    protected virtual void OnDropOtherLevel(ItemUnitSarvanes dragged)
    {
        var arriving = dragged.DataSlot!.UnitId;
        dragged.DataSlot.SetUnit(DataSlot!.UnitId, UnitAction.Moved);
        DataSlot.SetUnit(arriving, UnitAction.Moved);
    }

    protected virtual void OnDropSameLevel(ItemUnitSarvanes dragged) =>
        OnGetNextUnit(dragged.DataSlot!.DataUnit!, DataSlot!.DataUnit?.Reference?.NextUnit, dragged);

    /// <summary>Two ships of the last level stay as they are.</summary>
    protected virtual void OnGetNextUnit(DataUnitMerge dragged, ReferenceUnit? next, ItemUnitSarvanes draggedItem)
    {
        if (next == null || draggedItem is not { CanTakePart: true } || !CanTakePart) return;
        OnMerge();
        if (GetSlot(next) is not { } slot) return;
        var merge = _merge = new Merge();
        draggedItem.DataSlot!.SetUnit("", UnitAction.Removed);
        slot.SetUnit(next.Id, UnitAction.Merged);
        if (slot != DataSlot) DataSlot!.SetUnit("", UnitAction.Removed);
        if (slot.DataUnit is { OwnNumber: 1 } unit) merge.New = unit;
        EventsQueue?.Hold(NewsDelay);
        OnDecided(next);

        canvas?.SortingOrder = MergingOrder;
        Part(icon1, 1, null);
        Part(icon0, -1, OnMerge);
    }

    /// <summary>Where the new ship stands: here.</summary>
    protected virtual DataSlot? GetSlot(ReferenceUnit next) => DataSlot;

    /// <summary>The merge has been seen: tells everybody, once, also when the item had to go before that.</summary>
    protected virtual void OnMerge()
    {
        if (_merge is not { } merge) return;
        _merge = null;
        canvas?.SortingOrder = MergedOrder;
        if (merge.New is { } unit) Celebrate(unit);
        if (IsActive)
        {
            if (effectMerge != -1) Effects?.Play(effectMerge, Transform.Position, Quaternion.Identity);
            Sounds?.Play(soundMerge);
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.MergeUnit, Rect);
        MergeEnded?.Invoke();
    }

    /// <summary>The records have changed: a merge brings experience.</summary>
    protected virtual void OnDecided(ReferenceUnit next)
    {
        if (Payer is { } payer) next.RewardOnCreate.Pay(payer);
    }

    protected virtual void SendNewUnit(DataUnitMerge unit)
    {
        // A window that opened meanwhile is not pushed away: this one follows it.
        Pages.Queue(now: MainPage.IsOpen, Page.NewResearch, unit);
    }

    private void Celebrate(DataUnitMerge unit)
    {
        SendNewUnit(unit);
        if (unit.Level >= firstRatingLevel && unit.Level % RatingStep == 0 && Payer is { } payer) rateUsHelper.Init(payer);
        if (levelsOffer.Contains(unit.Level) && DataVip is { Count: 0 }) Pages.Queue(now: false, Page.VIP);
        Analytics?.SendEvent("unit_unlock", new() { ["unit_id"] = unit.ReferenceId, ["unit_rank"] = (int)unit.Level });
    }

    /// <summary>Moves one of the two pictures aside and back.</summary>
    private static void Part(Image? icon, int side, Action? met)
    {
        if (icon == null)
        {
            met?.Invoke();
            return;
        }

        var aside = icon.Transform.LocalPosition + new Vector3(side * MergeReach * icon.Rect.Size.X, 0, 0);
        icon.Transform.TweenPosition(met, icon.Transform.LocalPosition, aside, MergeTime, TweenMode.PingPong, 1, 0);
    }

    private void MakeHighlighter()
    {
        if (effectParent == null || Effects?.Play(effectMergeHighlighter, effectParent.Position, Quaternion.Identity) is not { } effect) return;
        _highlighter = effect.Object.GetComponent<ParticleEffect>();
        effect.Object.SetActive(false);
        effect.Object.SetParent(effectParent.Object, keepWorld: false);
        effect.LocalPosition = new Vector3(0, 0, -5);
    }

    /// <summary>Marks the ship while one of its level is dragged.</summary>
    private void OnSetDraggable(IDraggableObject? dragged)
    {
        if (_highlighter == null) return;
        var fits = dragged is ItemUnitSarvanes item && item != this && State == UnitState.Normal && item.DataSlot?.DataUnit?.Level == DataSlot?.DataUnit?.Level;
        _highlighter.Object.SetActive(fits);
        if (fits) _highlighter.Restart();
    }

    private sealed class Merge
    {
        /// <summary>The ship, if the player never had one like it. By the time of the news its place may hold another.</summary>
        public DataUnitMerge? New { get; set; }
    }
}
