/*
 * Paints a plot from what _plot and the garden mode say, without changing the plot. ShowState
 * switches the objects for each state and ends in ShowGround, which DrawPlant calls as well once
 * the crop's pictures are set. ShowSaved leaves its finding in _isNext, from which Breathe takes
 * the size of an empty bed's sign.
 */
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>How a plot looks in each state.</summary>
public partial class ItemSlot
{
    private static readonly Color Pale = new(0.6f, 0.6f, 0.6f, 1);

    private string _ground = "";
    private bool _isNext;

    private void ShowState()
    {
        var state = _plot.State;
        var empty = state is SlotState.Disabled or SlotState.Enabled;
        emptyGO!.Object.SetActive(empty && !_harvestMode);
        plantGO!.Object.SetActive(state is SlotState.PlantOn or SlotState.PlantOff);
        normalGO!.Object.SetActive(state == SlotState.Normal);
        if (empty) startPriceLabel!.Value = _plot.AddSeedsPrice(Payer!, 1).ToFormatNumberLorrish(3);
        if (plantGO.Object.ActiveSelf)
        {
            // Who saves up wants to read the price.
            plantGOBgr!.Color = plantGOPriceBgr!.Color = plantGOIcon!.Color = state == SlotState.PlantOn ? Color.White : Pale;
        }

        ShowGround();
    }

    private void ShowGround()
    {
        var plant = DataPlant;
        var water = plant?.Reference!.water == true;
        // Water crops share one picture; the others go by level up to 4, so level 7 still shows
        // bed_4.
        var name = plant != null ? water ? "pound" : $"bed_{Math.Clamp(plant.Level, 0, 4)}"
            : _mode != GardenMode.AddPlants && _plot.State == SlotState.Enabled && !_harvestMode ? "slot_unlocked" : "slot_locked";
        ground!.Object.SetActive(plant == null || _mode != GardenMode.AddPlants);
        ground.Rect.AnchoredPosition = new Vector2(-4, water ? 15 : -6);
        // Visibility and position are set above this return because they can change while the
        // picture stays the same.
        if (name == _ground) return;
        _ground = name;
        ground.Show("UI/Icons/Bg/image_" + name);
    }

    private void DrawPlant()
    {
        // Needs a planted plot, as the crop is used unchecked.
        var plant = DataPlant!;
        FollowLevel(plant);
        var row = plant.Reference!;
        plantIcon.Show(row.icon);
        animations!.plantImagePrefab.Show(row.icon);
        // The shadow's path comes from the icon's by its name, so a new crop needs both pictures,
        // named alike but for that word.
        animations.shadowImagePrefab.Show(row.icon.Replace("icon", "shadow", StringComparison.Ordinal));
        animations.shadowImagePrefab!.Alpha = row.water ? 0.2f : 0.6f;
        animations.PlantImages(plant);
        animations.PlantFences(plant);
        ShowGround();
    }

    private void ShowLabels()
    {
        var ready = _plot.IncomeReady;
        incomeLabel!.Value = ready > 0 ? ready.ToFormatNumberLorrish(3) : "";
        if (_mode != GardenMode.AddPlants || !_plot.IsFilled) return;
        // In the last second of Alternate's round the label tells what a tap would add, such as
        // +25; otherwise it tells the seeds that are there.
        countLabel!.Value = _pcmMaxTime is > 3 and < 4
            ? string.Create(CultureInfo.InvariantCulture, $"+{_pcmValue}")
            : _plot.SeedsCount.ToString(CultureInfo.InvariantCulture);
        priceLabel!.Value = _plot.AddSeedsPrice(Payer!, _pcmValue).ToFormatNumberLorrish(3);
    }

    private void ShowProgress()
    {
        var shows = _plot.IncomeInterval > ShortestInterval && _plot.IncomeProgressPercent > 0;
        incomeProgressBarBgr!.Object.SetActive(shows);
        // The bar starts at a tenth: progress 0.5 fills 0.1 + 0.45 = 0.55.
        if (shows) incomeProgressBar!.FillAmount = 0.1f + (0.9f * (float)_plot.IncomeProgressPercent);
    }

    private void ShowMilestone()
    {
        var (previous, next) = _plot.GetClosestModCount();
        // With milestones at 25 and 50, 30 seeds fill 5 / 25 = 0.2. A next of 0 gives a full bar.
        bar!.FillAmount = next == 0 ? 1 : (_plot.SeedsCount - previous) / (float)(next - previous);
    }

    /// <summary>With as many seeds as possible a tap, the label shows by turns what is there and what would come.</summary>
    private void Alternate()
    {
        _pcmMaxTime += World.Time.Delta;
        if (_pcmMaxTime > 4) _pcmMaxTime = 0;
        // Zero is the moment of the wrap, when the label must go back to the count; past 3 it is
        // drawn anew each frame.
        if (_pcmMaxTime is 0 or > 3) ShowLabels();
    }

    /// <summary>One bed is the next: it tells how near it is, also while gold is spent on seeds.</summary>
    private void ShowSaved()
    {
        // IsFilled is asked first, since First throws when no plot is unfilled.
        var price = _plot.IsFilled || Lorrish.Slots.Plots.First(static plot => !plot.IsFilled) != _plot ? 0 : _plot.AddSeedsPrice(Payer!, 1);
        _isNext = price > 0;
        savedBarBgr!.Object.SetActive(_isNext);
        if (_isNext) savedBar!.FillAmount = (float)Math.Clamp(Lorrish.Gold.Value / price, 0.06, 1);
    }

    /// <summary>A bed that can be planted asks for it gently; the others name their price quietly.</summary>
    private void Breathe()
    {
        // The sine swings the size between 0.965 and 1.035, about once in 1.8 seconds.
        var size = _plot.State == SlotState.Enabled ? 1 + (0.035f * (float)Math.Sin(World.Time.Now * 3.5)) : _isNext ? 0.95f : 0.72f;
        emptyGO!.LocalScale = new Vector3(size, size, 1);
    }

    private void ShowHarvestMode()
    {
        // Hidden by size, not by SetActive, because ShowProgress and LaunchIconAnimation switch
        // the bar and the coin on by themselves.
        var size = new Vector3(_harvestMode ? 0 : 1);
        coin!.Transform.LocalScale = incomeLabel!.Transform.LocalScale = incomeProgressBarBgr!.Transform.LocalScale = size;
        emptyGO!.Object.SetActive(!_harvestMode && !_plot.IsFilled);
    }
}
