using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// Merging. Creatures lie loose, so one merges with its like when it is dropped on it, let go near it, or tapped next to
/// it. Where the way forks, the player chooses once. What belongs to the next epoch goes there, and opens it.
/// </summary>
public partial class ItemUnitPentrix
{
    /// <summary>As far as this, in the creature's own units, its like is near.</summary>
    private const float Near = 256;

    /// <summary>Creatures overlap: a tap that slips by less than this, in the same units, must not count as a drop.</summary>
    private const float Slip = 50;

    [ContentKey("effect")]
    public int effectPreMerge = -1;

    private ReferenceUnitPentrix? _next;
    private bool _isNewEpoch;
    private Vector3 _grabbedAt;

    /// <summary>Nobody grows beyond the last level. But where the player was asked for room and no pair is left, two of them become one.</summary>
    private bool IsInTheWay => Reference is { NextUnits.Count: 0 } && DataEpoch is { IsRoomWanted: true, DataSlots.Free: 0, CanMerge: false };

    private static DataEpochsPentrix? Epochs => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);

    public override void OnStartDrag()
    {
        _slot?.DragProcess = true;
        _grabbedAt = Transform.Position;
        base.OnStartDrag();
    }

    public override void OnEndDrag()
    {
        base.OnEndDrag();
        // A drop on its like has emptied the record, or opened the choice of a branch.
        var isLeft = State == UnitState.Normal && DataSlot?.UnitId == UnitId && !(MainPage.IsOpen && CheckDistance(this, Near));
        _slot?.DragProcess = false;
        _slot?.Touch();
        if (isLeft) _slot?.StepAside();
    }

    /// <summary>
    /// Merges a creature with the first of its like that is near enough. True if a merge, or a choice, has begun. Who asked
    /// for a merge hears why there is none; who only tapped for coins does not.
    /// </summary>
    public bool CheckDistance(ItemUnitPentrix dragged, float distance, bool isAsked = true)
    {
        if (_epochPanel == null || dragged.DataSlot is not { } from) return false;
        foreach (var cell in _epochPanel.Slots)
        {
            if (cell.Unit is not { DenyMerge: false } unit || unit == dragged || unit.State != UnitState.Normal || unit.DataSlot!.DataUnit?.Level != from.DataUnit?.Level) continue;
            var place = dragged.Transform.ToLocal(unit.Transform.Position);
            if (new Vector2(place.X, place.Y).Length() <= distance) return unit.TryMerge(dragged, isAsked);
        }

        return false;
    }

    /// <summary>True if two creatures become one at once: the way does not fork for them, and there is room for the result.</summary>
    public bool CanMergeWith(ItemUnitPentrix other) =>
        other != this && CanTakePart && other.CanTakePart && !IsMerging && !other.IsMerging && _slot is { DragProcess: false } && other._slot is { DragProcess: false }
        && DataSlot!.UnitId == other.DataSlot!.UnitId && Choose(Reference!) is { } next && GetSlot(next) != null;

    public void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.SelectBranch || parameters.Get<ItemUnitSarvanes>() != this) return;
        if (parameters.Get<ItemUnitSarvanes>(1) is not ItemUnitPentrix dragged || parameters.Get<DataUnitPentrix>()?.Reference is not { } chosen) return;
        // Somebody may have merged or moved the two while the player was choosing.
        if (dragged.DataSlot?.UnitId == DataSlot?.UnitId && Reference?.NextUnits.ContainsValue(chosen) == true) OnGetNextUnit(dragged.DataSlot!.DataUnit!, chosen, dragged);
    }

    /// <summary>Creatures of different levels leave each other alone.</summary>
    protected override void OnDropOtherLevel(ItemUnitSarvanes dragged) { }

    /// <summary>Who is in the way has to be dropped on its like: a tap for coins that slips costs nobody.</summary>
    protected override void OnDropSameLevel(ItemUnitSarvanes dragged)
    {
        var item = (ItemUnitPentrix)dragged;
        if (!IsInTheWay)
        {
            TryMerge(item);
            return;
        }

        if (item.Transform.ToLocal(item._grabbedAt).Length() < Slip) return;
        OnGetNextUnit(dragged.DataSlot!.DataUnit!, Reference, dragged);
    }

    /// <summary>Here, or in the next epoch where it has room.</summary>
    protected override DataSlot? GetSlot(ReferenceUnit nextUnit)
    {
        var epoch = ((ReferenceUnitPentrix)nextUnit).epoch;
        return epoch == DataSlot?.Epoch ? DataSlot : Epochs?.GetEpochByNumber(epoch)?.DataSlots.GetFree();
    }

    /// <summary>The branch is chosen and a new epoch open from now on, whatever happens before that is seen.</summary>
    protected override void OnDecided(ReferenceUnit next)
    {
        _next = (ReferenceUnitPentrix)next;
        _next.Data?.Arrive();
        if (_next.Data?.DataEpoch is not { } epoch) return;
        if (_next.branch.Length > 0 && (epoch.Branch.Length == 0 || _next.Data.OwnNumber == 1)) epoch.SetBranch(_next.branch);
        _isNewEpoch = !epoch.Available;
        if (_isNewEpoch) epoch.SetAvailable(true);
        if (effectPreMerge != -1 && IsActive) Effects?.Play(effectPreMerge, Transform.Position, Quaternion.Identity);
    }

    protected override void OnMerge()
    {
        if (!IsMerging || _next is not { } next) return;
        if (LevelUp)
        {
            if (Payer is { } payer) Reference?.priceLevelUpAds.requirement.Update(payer);
            SetLevelUp(false);
        }

        var place = Transform.Position;
        base.OnMerge();
        if (_isNewEpoch)
        {
            _isNewEpoch = false;
            var epoch = next.Data!.DataEpoch!;
            Pages.Queue(now: MainPage.IsOpen, Page.NewEpoch, epoch);
            Epochs!.Current = epoch;
        }
        else if (next.epoch != DataSlot?.Epoch && _epochPanel?.DataEpoch is { IsCurrent: true })
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, next.epoch, place, next);
        }

        _slot?.Unit?.CheckOnLevelUp();
    }

    /// <summary>It has been presented when it arrived.</summary>
    protected override void SendNewUnit(DataUnitMerge unit) => WindowFinalePentrix.Announce();

    /// <summary>
    /// The result of a merge, if the player has not to choose it. A choice holds until the last creature of all is there; then
    /// the player may choose anew until the book has all families of the epoch.
    /// </summary>
    private static ReferenceUnitPentrix? Choose(ReferenceUnitPentrix row) => row.NextUnits.Count switch
    {
        0 => null,
        1 => row.NextUnits.Values.First(),
        _ when IsFreeAgain(row.epoch) => null,
        _ => row.NextUnit is { Data.OwnNumber: > 0 } next ? next : null,
    };

    /// <summary>Whether the ways of an epoch fork anew.</summary>
    public static bool IsFreeAgain(long epoch) =>
        GetDatas<DataUnitsPentrix>(ReferenceType.Units) is { Last: not null } units && units.All.Any(unit => unit.OwnNumber == 0 && unit.Reference?.epoch == epoch);

    private bool TryMerge(ItemUnitPentrix dragged, bool isAsked = true)
    {
        if (dragged == this || !CanTakePart || !dragged.CanTakePart || Reference is not { } row) return false;
        if (row.NextUnits.Count == 0)
        {
            if (isAsked && !IsInTheWay) ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "unit_highest");
            return false;
        }

        var first = row.NextUnits.Values.First();
        if (GetSlot(first) == null)
        {
            if (isAsked) Pages.Open(Page.NoSpace, MainPage.WayBack, first.Data?.DataEpoch);
            return false;
        }

        if (Choose(row) is { } next)
        {
            OnGetNextUnit(dragged.DataSlot!.DataUnit!, next, dragged);
            return true;
        }

        var choices = row.NextUnits.Values.Select(static next => next.Data).OfType<DataUnitPentrix>().ToList();
        Pages.Open(Page.BranchSelection, choices, this, dragged);
        return true;
    }
}
