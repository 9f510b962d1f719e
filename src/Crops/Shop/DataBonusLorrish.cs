namespace Varnok.LORRISH;

/// <summary>The grade that the player has of a garden's bonus.</summary>
public class DataBonusLorrish : DataPermanentBonus
{
    public override ReferenceBonusLorrish? Reference => base.Reference as ReferenceBonusLorrish;

    /// <summary>What it makes of the gold, all grades together.</summary>
    public double Factor => GetBonus(SettingName.Earning) + 1;

    /// <summary>The same with the next grade.</summary>
    public double NextFactor => (NextGrade?.settings[SettingName.Earning].current ?? 0) + 1;

    public override bool Buy(IPayer payer)
    {
        if (NextGrade?.price.Pay(payer) != true) return false;
        Grade++;
        Deliver(payer);
        Send();
        return true;
    }

    public override void Reset()
    {
        Grade = 0;
        Send();
    }

    /// <summary>Some bonuses are seeds for a plot.</summary>
    private void Deliver(IPayer payer)
    {
        if (!ReferenceId.Contains("slot.delivery", StringComparison.Ordinal)) return;
        DataLorrish.Current.Slots.GetItem<DataSlotLorrish>($"slot.{Reference!.slotGroup}")
            ?.AddSeeds((long)GetBonus(SettingName.Count), payer, true);
    }
}
