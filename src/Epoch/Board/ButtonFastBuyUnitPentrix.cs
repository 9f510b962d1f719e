using Varnok.Engine;

namespace Varnok;

/// <summary>Sells the creature that earns most for its price among those that the player can pay.</summary>
public class ButtonFastBuyUnitPentrix : ButtonFastBuyUnitSarvanes
{
    /// <summary>The button can be pressed only while its creature can be paid.</summary>
    public bool deactivateNoneResource;

    /// <summary>Moves the creature's picture while it can be paid.</summary>
    public Component? iconAnimator;

    /// <summary>Lies beside the price. When another epoch is full, its picture lies there.</summary>
    public Image? money;

    [ContentKey("text")]
    public string fullKey = "label_full";

    /// <summary>The window has told how to make room.</summary>
    private bool _isTold;

    /// <summary>A full epoch is seen before the tap, which then tells how to make room.</summary>
    public override void UpdateInfo()
    {
        base.UpdateInfo();
        var isFull = button is { Interactable: true } && GetUnitID() is { } id && GetSlot(id) == null;
        button?.IsPale = isFull;
        var elsewhere = isFull && GetEpoch(GetUnitID()!) is { IsCurrent: false } epoch ? epoch : null;
        money?.Object.SetActive(!isFull || elsewhere != null);
        money.Show(elsewhere?.Reference?.Icon ?? mainValutaResource.GetData<DataResource>()?.Reference?.Icon);
        if (!isFull) return;
        price?.Value = fullKey.Translate();
        price?.Restyle("buttonPale");
    }

    /// <summary>The window explains it once. Later the way leads straight to the full board, and a word is enough there.</summary>
    public override void ShowNoSlotCaption(string unitId = "")
    {
        if (!_isTold || GetEpoch(unitId) is not { } epoch || (epoch.IsCurrent && !epoch.CanMerge))
        {
            _isTold = true;
            base.ShowNoSlotCaption(unitId);
        }
        else if (epoch.IsCurrent)
        {
            ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, "merge_for_room");
        }
        else
        {
            GetDatas<DataEpochsPentrix>(ReferenceType.Epochs)?.Current = epoch;
        }
    }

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
        Follow(GetDatas<DataEpochsPentrix>(ReferenceType.Epochs), UpdateInfo);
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
