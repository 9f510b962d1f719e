using Varnok.Engine;

namespace Varnok;

/// <summary>Sells the creature that earns most for its price among those that the player can pay.</summary>
public class ButtonFastBuyUnitPentrix : ButtonFastBuyUnitSarvanes
{
    /// <summary>The button can be pressed only while its creature can be paid.</summary>
    public bool deactivateNoneResource;

    /// <summary>Moves the creature's picture while it can be paid.</summary>
    public Component? iconAnimator;

    public void CheckState()
    {
        if (!deactivateNoneResource) return;
        var canPay = Payer is { } payer && GetUnitID() is { } id && DataUnits?.GetItem<DataUnitMerge>(id)?.Reference?.price.Check(payer) == true;
        button?.Interactable = canPay;
        iconAnimator?.Enabled = canPay;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Follow(deactivateNoneResource ? mainValutaResource.GetData<DataResource>() : null, CheckState);
        CheckState();
    }

    protected override DataSlot? GetSlot(string unitId) => GetEpoch(unitId)?.DataSlots.GetFree();

    /// <summary>Who belongs to another epoch is seen on the way there.</summary>
    protected override void OnBought(string unitId)
    {
        if (GetData<DataUnitPentrix>(ReferenceType.Units, unitId) is { Reference: { } row, DataEpoch.IsCurrent: false })
            ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, row.epoch, (iconUnit?.Transform ?? Transform).Position, row);
    }

    protected override string? GetUnitID() => Payer is { } payer ? (DataUnits as DataUnitsPentrix)?.GetBestBuy(payer)?.ReferenceId : null;

    protected override Data? GetBoard(string unitId) => GetEpoch(unitId);

    private static DataEpochPentrix? GetEpoch(string unitId) => GetData<DataUnitPentrix>(ReferenceType.Units, unitId)?.DataEpoch;
}
