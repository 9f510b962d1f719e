/*
 * Offers the crops of one plot's group as tiles and tells what the plot yields. AfterShow clears
 * the old tiles, takes the plot from its arguments, fits the window's height and writes the texts.
 * The choice itself is made in ItemPickPlant, which plants the crop on the plot passed along here.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>The crops that can grow on an empty plot.</summary>
public class WindowPickPlant : WindowLorrish
{
    private const int Columns = 2;

    /// <summary>What the window has beside its tiles.</summary>
    private const float Frame = 298;

    public RectTransform? itemsParent;
    public Button? btnClose;
    public Text? title;

    /// <summary>What one plant gives, and how often.</summary>
    public Text? income;

    /// <summary>What the choice is about.</summary>
    public Text? advice;

    public override void Init()
    {
        base.Init();
        btnClose.OnPress(() => Pages.Open(Page.Base));
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Clear();
        if (parameters.Get<DataSlotLorrish>() is not { } plot) return;
        var group = plot.Reference!.group;
        var crops = Lorrish.Plants.Plants.Where(plant => plant.Reference!.group == group).ToArray();
        var open = Array.FindIndex(crops, static plant => plant.Unlocked);
        if (open >= 0) Log.Info($"unlocked {open}");
        else crops.FirstOrDefault()?.ForceUnlock();
        var grid = itemsParent!.Object.GetComponent<GridLayout>()!;
        // Rounds up: 3 crops give (3 + 1) / 2 = 2 rows.
        var rows = (crops.Length + Columns - 1) / Columns;
        Rect.Size = Rect.Size with { Y = Frame + (rows * (grid.CellSize.Y + grid.Spacing.Y)) };
        foreach (var crop in crops) UIItemType.ItemPickPlant.Create(itemsParent, crop, plot, Page.PickPlant, grid.CellSize);

        // Group 2 gives rarity 0, group 5 gives 1, group 7 gives 2 and group 8 gives 3.
        var rarity = (PlantRarity)(group switch { < 3 => 0, < 6 => 1, < 8 => 2, _ => 3 });
        var name = $"plantRarity_{rarity}".Translate().ToLowerInvariant();
        var seconds = (int)plot.IncomeInterval;
        var time = seconds < 60 ? seconds + "label_seconds".Translate() : seconds.ToTimeFull();
        income!.Value = "pickPlant_income".Translate().Format(plot.SeedValue.ToFormatNumberLorrish(3), time);
        var levels = crops.Where(static plant => plant.Unlocked).Select(static plant => plant.Level).ToArray();
        // Unlocked levels 1 and 3 read as better, 2 and 2 as equal; fewer than two leave nothing
        // to compare.
        advice!.Value = (levels.Length < 2 ? "pickPlant_locked" : levels.Distinct().Count() > 1 ? "pickPlant_better" : "pickPlant_equal").Translate();
        title!.Value = "pickPlant_title".Translate().Format(name.Color(DataSlotLorrish.RefPlants.plantRaritiesColors[(int)rarity]));
    }

    private void Clear()
    {
        foreach (var item in itemsParent!.Object.Children) item.Destroy();
    }
}
