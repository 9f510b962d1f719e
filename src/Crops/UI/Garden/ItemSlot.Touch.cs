using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>What taps, holding and sweeping do.</summary>
public partial class ItemSlot
{
    private const double TapPause = 0.1f;
    private const double HarvestPause = 0.24f;

    /// <summary>A hand that rests on a plot at harvest takes one plant after the other, so a slow sweep takes them all.</summary>
    private const float HarvestHold = 0.13f;

    // Holding sows again and again, faster and faster.
    public float holdModeMax = 0.5f;
    public float holdModeMin = 0.1f;
    public float holdModeSpeed = 0.6f;

    private readonly Clamper _holdModeValue = new(0, 0.5f, 0.5f);
    private bool _holdMode;
    private double _sinceTap = TapPause;

    public void OnPointerDown(PointerEvent pointer)
    {
        OnClick();
        BeginHold();
    }

    public void OnPointerUp(PointerEvent pointer) => EndHold();

    public void OnPointerExit(PointerEvent pointer) => EndHold();

    /// <summary>A pointer that is held and comes from another plot works on this one, too.</summary>
    public void OnPointerEnter(PointerEvent pointer)
    {
        if (!World.Input.PointerHeld(0) || World.Input.PointerPressed(0) || !_plot.IsFilled) return;
        BeginHold();
        OnClick();
    }

    private void BeginHold()
    {
        if (_mode != GardenMode.AddPlants && !_harvestMode) return;
        _holdMode = true;
        if (!_harvestMode) return;
        _holdModeValue.max = HarvestHold;
        _holdModeValue.Refresh();
    }

    private void EndHold()
    {
        _holdMode = false;
        _holdModeValue.max = holdModeMax;
        _holdModeValue.Refresh();
    }

    private void Hold()
    {
        _holdModeValue.Plus(-(float)World.Time.Delta);
        if (_holdModeValue.current > 0) return;
        OnClick();
        _holdModeValue.max = Math.Max(holdModeMin, _holdModeValue.max - ((_holdModeValue.max - holdModeMin) * holdModeSpeed));
        _holdModeValue.Refresh();
    }

    private void OnClick()
    {
        if (!_holdMode && _sinceTap < (_harvestMode ? HarvestPause : TapPause)) return;
        _sinceTap = 0;
        Lorrish.AddSwipe();
        if (_harvestMode) Harvest();
        else if (!_plot.IsFilled) Choose();
        else if (_mode == GardenMode.AddPlants) Sow();
        else Collect();
    }

    private void Sow()
    {
        if (_plot.AddSeeds(_pcmValue, Payer!, false))
        {
            UpdatePCMValue();
            SowAnimation();
            if (!_milestoneSound) Sounds?.Play(soundAddPlants);
        }

        _milestoneSound = false;
        ShowLabels();
    }

    private void Collect()
    {
        if (_plot.IncomeReady > 0 && _plot.CollectReadyIncome() > 0)
        {
            Sounds?.Play(DataPlant!.Reference!.soundHarvest);
            CollectAnimation();
            ExtensionsBase.Reaction(StaticType.UI, Message.IncomeCollected, coin, this);
        }

        ShowLabels();
    }

    /// <summary>Who could pay for a bed and still can't have it now is told why.</summary>
    private void Choose()
    {
        if (Lorrish.Gold.Value < _plot.AddSeedsPrice(Payer!, 1)) return;
        if (Lorrish.IsBonusSunActive) ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.Sunshine);
        else if (_mode != GardenMode.Income) ExtensionsBase.Reaction(StaticType.UI, Message.NewPopup, PopupType.Sowing);
        else Pages.Open(Page.PickPlant, _plot);
    }

    /// <summary>One plant for the cart. The last one leaves the plot empty.</summary>
    private void Harvest()
    {
        if (animations!.Items.Count == 0) return;
        Sounds?.Play(soundCartHarvest);
        var pair = animations.Items.GetAtRandom(0, int.MaxValue, true)!;
        ExtensionsBase.Reaction(StaticType.UI, Message.HarvestAnimation, pair);
        ExtensionsBase.Reaction(StaticType.UI, Message.SlotHarvested, _plot.Reference!.group, this, animations.Items.Count == 0);
    }
}
