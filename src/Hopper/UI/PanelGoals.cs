using Varnok.Engine;

namespace Varnok.VENNIC;

/// <summary>What a player hops for: who waits with the next boss and how near he came, and what the gold will buy next.</summary>
public class PanelGoals : UIBase
{
    /// <summary>The way to the next boss; gone when everybody is free.</summary>
    public SceneObject? way;
    public Image? allyPicture;
    public Text? allyName;
    public Image? wayFill;
    public Text? wayText;

    /// <summary>The next storey, or a spin of the wheel, whichever is cheaper; gone when there is nothing left to buy.</summary>
    public SceneObject? purse;
    public Image? buyPicture;
    public Text? buyName;
    public Image? purseFill;
    public Text? purseText;

    public void Refresh()
    {
        ShowWay();
        ShowPurse();
    }

    private static (ReferencePrice Price, string Name, string? Picture)? FindPurchase()
    {
        var grade = GetData<DataTowerVennic>(ReferenceType.Towers, "towers.main") is { Max: false } tower ? tower.CurrentGrade : null;
        var isSomebodyLeft = GetDatas<DataUnitsVennic>(ReferenceType.Units)?.DrawUnowned(1).Count > 0;
        var spin = isSomebodyLeft ? GetData<DataLootBox>(ReferenceType.LootBox, "roulettes.main")?.Reference?.price : null;
        if (grade != null && (spin == null || grade.price.amount <= spin.amount))
            return (grade.price, grade.Name.Translate().Format(grade.order + 1), grade.Icon);
        return spin == null ? null : (spin, "wheel_won".Translate(), "menu/wheel");
    }

    private void ShowWay()
    {
        var (stage, ally, _) = GetDatas<DataStagesVennic>(ReferenceType.Stages)?.Friends.FirstOrDefault(static friend => !friend.IsFree) ?? default;
        way?.SetActive(ally != null);
        if (stage == null || ally == null) return;
        var passed = Math.Clamp(World.Find<HopperRun>()?.StageSteps ?? 0, 0, stage.stepsToBoss);
        allyPicture.Show(ally.Icon);
        allyName?.Value = "label_value".Translate().Format(ally.Name.Translate(), ally.saveTextKey.Translate());
        // The last part of the way is the boss himself.
        wayFill?.FillAmount = passed / (stage.stepsToBoss + 1f);
        wayText?.Value = passed == stage.stepsToBoss ? "goal_boss".Translate() : "goal_islands".Translate().Format(passed, stage.stepsToBoss);
    }

    private void ShowPurse()
    {
        var found = FindPurchase();
        purse?.SetActive(found != null);
        if (found is not { } goal || Payer is not { } payer) return;
        buyPicture.Show(goal.Picture);
        buyName?.Value = goal.Name;
        purseFill?.FillAmount = goal.Price.GetSavedShare(payer);
        var price = goal.Price.GetAmount(payer);
        purseText?.Value = $"{DeviceText.Whole((long)Math.Min(goal.Price.FindRecord(payer)?.AmountValue ?? 0, price))} / {DeviceText.Whole((long)price)}";
    }
}
