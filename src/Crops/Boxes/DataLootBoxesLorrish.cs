using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The boxes in which crops are found.</summary>
public class ReferenceLootBoxesLorrish : ReferenceLootBoxes
{
    /// <summary>The gold that the first single box costs; each further one costs three times as much.</summary>
    public double startPrice = 1000;
}

/// <summary>A kind of box. It holds other kinds or crops.</summary>
public class DataLootBoxLorrish : DataLootBox
{
    private const string Common = "lootBox.common";

    private static DataLootBoxesLorrish Boxes => DataLorrish.Current.LootBoxes;

    /// <summary>Opens a box, which was paid for already, and tells everybody the crop that is in it.</summary>
    public override bool Buy(IPayer payer, bool ads, Action<bool>? callback = null)
    {
        var isCommon = ReferenceId == Common;
        if (DrawOne(isCommon) is not { } kind || Boxes.GetItem<DataLootBoxLorrish>(kind.resourceId)?.DrawOne(isCommon) is not { } crop) return false;
        if (DataLorrish.Current.Plants.GetItem<DataPlant>(crop.resourceId) is not { } plant) return false;
        if (isCommon) Boxes.AddLootBoxes(-1);
        ExtensionsBase.Reaction(StaticType.UI, Message.OpenBox, plant, this);
        return true;
    }

    public override bool Reward(IPrice price, IPayer payer, long count)
    {
        Boxes.AddLootBoxes(count);
        return true;
    }

    /// <summary>Draws what is in the box: with <paramref name="fromAll"/> anything, otherwise a crop that lacks pieces, as long as there is one.</summary>
    private ReferenceRewardWeight? DrawOne(bool fromAll)
    {
        var rows = Reference!.rewards.items.FindAll(row => fromAll || Lacks(row));
        return (rows.Count > 0 ? new ReferenceRewardsWeight { items = rows } : Reference.rewards).GetOne();
    }

    /// <summary>Whether a crop, or one in a box, still lacks pieces.</summary>
    private static bool Lacks(ReferenceRewardWeight row) => row.resourceType == ReferenceType.LootBox
        ? Boxes.GetItem<DataLootBoxLorrish>(row.resourceId)?.Reference?.rewards.items.Exists(Lacks) == true
        : DataLorrish.Current.Plants.GetItem<DataPlant>(row.resourceId) is { IsLastLevel: false };
}

/// <summary>The player's boxes.</summary>
public class DataLootBoxesLorrish : DataLootBoxes
{
    /// <summary>The boxes that wait to be opened.</summary>
    [Saved]
    public long Owned { get; private set; }

    /// <summary>Single boxes bought so far.</summary>
    [Saved]
    public long Bought { get; private set; }

    public double CurrentPrice => ((ReferenceLootBoxesLorrish)Reference!).startPrice * Math.Pow(3, Bought);

    private static DataResource Received => DataLorrish.Current.Resource("resources.boxes");

    protected override DataLootBoxLorrish NewRecord() => new();

    public void AddLootBoxes(long count)
    {
        Owned = Math.Max(0, Owned + count);
        if (count > 0) Received.Increment(count);
        ExtensionsBase.Reaction(StaticType.UI, Message.BoxReceived);
        Send();
    }

    /// <summary>A box was bought and opened. Single ones raise the price of the next.</summary>
    public void OneBought(bool golden)
    {
        if (!golden) Bought++;
        Received.Increment(1);
        ShowPrice();
        Send();
    }

    public override void Init()
    {
        base.Init();
        ShowPrice();
    }

    private void ShowPrice() => ExtensionsBase.GetRef<ReferenceAction>(ReferenceType.Actions, "actions.lootBox.single")!.price.amount = CurrentPrice;
}
