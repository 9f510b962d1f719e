/*
 * Binds one plot's data to its widget: taps and modes go in, labels, bars and sounds come out.
 * Initialize must run first, since it takes the plot from its parameters and attaches the handlers
 * that OnDestroy takes off again. From then on plot events redraw what they touch, changes of gold
 * work out anew how many seeds a tap sows, and OnFrame drives the income and its bar. The field
 * _pcmValue links the seed modes to the state shown: UpdatePCMValue sets it and ToggleState hands
 * it to the plot.
 */
using Varnok.Engine;

namespace Varnok.LORRISH;

/// <summary>A plot as the player sees and touches it.</summary>
public partial class ItemSlot : UIBase, IItemSlot, IUIItem, IUIItemRect, ISubscriber
{
    /// <summary>Intervals shorter than this show no progress: it would only flicker.</summary>
    private const double ShortestInterval = 0.3f;

    /// <summary>The most that one tap sows where no milestone is left to aim at.</summary>
    private const long AboveMilestones = 1000;

    public Text? incomeLabel;
    public Text? countLabel;
    public Text? priceLabel;
    public Text? startPriceLabel;
    public Image? incomeProgressBar;

    /// <summary>How much of the next bed's price is there.</summary>
    public Image? savedBar;

    public Image? savedBarBgr;
    public Image? incomeProgressBarBgr;

    /// <summary>How far the next doubling is.</summary>
    public Image? bar;

    public Image? ground;
    public Image? box;
    public Image? coin;
    public Image? expIcon;
    public Image? plantIcon;

    // What shows in each state: planted, planted while seeds are sown, empty.
    public RectTransform? normalGO;
    public RectTransform? plantGO;
    public RectTransform? emptyGO;

    public RectTransform? harvestParent;
    public Image? plantGOBgr;
    public Image? plantGOPriceBgr;
    public Image? plantGOIcon;
    public SlotAnimations? animations;

    [ContentKey("sound")]
    public int soundCartHarvest = -1;

    [ContentKey("sound")]
    public int soundMilestone = -1;

    [ContentKey("sound")]
    public int soundAddPlants = -1;

    [ContentKey("sound")]
    public int soundFirstPlant = -1;

    private DataSlotLorrish _plot = null!;
    /// <summary>
    /// The plant whose level-up event this widget is attached to, or null. Change it through
    /// FollowLevel, so that the handler moves along with it.
    /// </summary>
    private DataPlant? _followed;
    private GardenMode _mode = GardenMode.Income;
    private PlantCountMode _pcmMode;

    /// <summary>Seeds that one tap sows.</summary>
    private long _pcmValue = 1;

    private bool _harvestMode;
    private double _pcmMaxTime;
    private bool _milestoneSound;

    public UIItemType ItemType => UIItemType.ItemPlant;

    public override string Description { get; set; } = "";

    public DataPlant? DataPlant => _plot.DataPlant;

    /// <summary>
    /// Looked up on first use and then kept, so later reads give the same object.
    /// </summary>
    private DataLorrish Lorrish => field ??= DataLorrish.Current;

    public void Initialize(params object?[] parameters)
    {
        Listen(StaticType.UI);
        _plot = parameters.Get<DataSlotLorrish>()!;
        _plot.OnStateChange += ShowState;
        _plot.OnPlantAdded += OnPlantAdded;
        _plot.OnSeedsAdded += ShowMilestone;
        _plot.OnIncomeIncreased += OnIncomeIncreased;
        _plot.OnLocalIntervalModChanged += OnMilestone;
        _plot.OnLocalProfitsModChanged += OnMilestone;
        _plot.OnClear += OnClear;
        Follow(Lorrish.Gold, UpdatePCMValue);
        Follow(Lorrish.BonusSun, ToggleState);
        _pcmMode = Lorrish.SeedsAtOnce;
        _harvestMode = Lorrish.HarvestModeEnabled;
        ShowHarvestMode();
        ToggleState();
        ShowSaved();
        // An empty plot has nothing more to draw. OnPlantAdded draws the plant, its milestone and
        // its labels when the first seed is sown.
        if (!_plot.IsFilled) return;
        DrawPlant();
        ShowProgress();
        ShowMilestone();
        if (_plot.IncomeReady > 0) LaunchIconAnimation();
        ShowLabels();
    }

    public void DestroySelf() => Object.Destroy();

    public void ChangeMode(GardenMode mode)
    {
        EndHold();
        _mode = mode;
        // Comes after _mode is set, because UpdatePCMValue redraws the labels by the new mode. The
        // fixed counts do not depend on gold, so they are left as they are.
        if (_pcmMode == PlantCountMode.PCM_Max) UpdatePCMValue();
        _plot.ChangeMode(mode);
        ToggleState();
        if (_plot.IsFilled) ShowLabels();
    }

    public void ChangePCMMode(PlantCountMode mode)
    {
        _pcmMode = mode;
        if (!_plot.IsFilled) return;
        _pcmMaxTime = 0;
        UpdatePCMValue();
    }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.TranslateAll)
        {
            // The new language may write the numbers in another way.
            ShowState();
            ShowLabels();
        }

        // Another bed is the next one now.
        if (message == Message.SlotOpened) ShowSaved();
        // What follows concerns the turn of the season alone. ToHarvest switches harvest mode on
        // and NextSeason switches it off.
        if (message is not (Message.ToHarvest or Message.NextSeason)) return;
        _harvestMode = message == Message.ToHarvest;
        ShowHarvestMode();
        if (!_harvestMode) ToggleState();
    }

    protected override void OnEnable()
    {
        // The plot is null until Initialize has run, and the widget may be enabled before that.
        if (_plot == null! || !_plot.IsFilled) return;
        _plot.UpdateIncome();
        ShowLabels();
    }

    /// <summary>A hidden garden lets nobody hold a plot.</summary>
    protected override void OnDisable() => EndHold();

    protected override void OnDestroy()
    {
        // The plot was handed in from outside and holds these handlers. Left attached, they would
        // draw on a destroyed widget. Each handler added in Initialize needs its counterpart here.
        _plot.OnStateChange -= ShowState;
        _plot.OnPlantAdded -= OnPlantAdded;
        _plot.OnSeedsAdded -= ShowMilestone;
        _plot.OnIncomeIncreased -= OnIncomeIncreased;
        _plot.OnLocalIntervalModChanged -= OnMilestone;
        _plot.OnLocalProfitsModChanged -= OnMilestone;
        _plot.OnClear -= OnClear;
        FollowLevel(null);
    }

    protected override void OnFrame()
    {
        // Counted before the check for an empty plot, so the time since the last tap runs on there
        // too.
        _sinceTap += World.Time.Delta;
        if (!_plot.IsFilled)
        {
            Breathe();
            return;
        }

        if (_pcmMode == PlantCountMode.PCM_Max && _mode == GardenMode.AddPlants) Alternate();
        _plot.UpdateIncome();
        ShowProgress();
        if (_holdMode) Hold();
    }

    private void ToggleState() => _plot.ToggleProperState(Payer!, _pcmValue);

    /// <summary>Works out how many seeds a tap sows now.</summary>
    private void UpdatePCMValue()
    {
        if (_plot.IsFilled)
        {
            // The mode of ten fills up to the next round ten: 23 seeds give 7, and 30 give 10,
            // never 0. The last case takes what the player can afford up to the next milestone,
            // but at least 1 even when that is nothing.
            _pcmValue = _pcmMode switch
            {
                PlantCountMode.PCM_1 => 1,
                PlantCountMode.PCM_10 => 10 - (_plot.SeedsCount % 10),
                _ => Math.Max(1, _plot.AffordableSeeds(Payer!, SeedsToMilestone())),
            };
        }

        ToggleState();
        ShowSaved();
        if (_mode == GardenMode.AddPlants) ShowLabels();
    }

    private long SeedsToMilestone()
    {
        var table = DataSlotLorrish.RefPlants;
        // Interval thresholds are searched before profit thresholds, and the first one above the
        // present count wins. With 30 seeds and 50 as that threshold, 20 are left to sow. If none
        // is higher, the search yields 0 and AboveMilestones applies.
        var next = table.plantCountIntervalsMods.Concat(table.plantCountProfitMods).FirstOrDefault(threshold => threshold > _plot.SeedsCount);
        return next > 0 ? next - _plot.SeedsCount : AboveMilestones;
    }

    private void OnPlantAdded()
    {
        Sounds?.Play(soundFirstPlant);
        DrawPlant();
        ShowMilestone();
        ShowLabels();
    }

    private void OnIncomeIncreased()
    {
        LaunchIconAnimation();
        ShowLabels();
    }

    private void OnMilestone()
    {
        _milestoneSound = true;
        Sounds?.Play(soundMilestone);
    }

    private void OnClear()
    {
        FollowLevel(null);
        coin!.Object.SetActive(false);
        incomeLabel!.Value = "";
        _hopping.Clear();
        animations!.Clear();
        // UpdatePCMValue leaves the count alone on an empty plot, so it is reset here, before
        // ToggleState passes it on.
        _pcmValue = 1;
        ToggleState();
    }

    private void FollowLevel(DataPlant? plant)
    {
        // The old plant is let go before the field is overwritten, or it would go on calling
        // ShowGround. Passing null only detaches.
        _followed?.OnLevelUp -= ShowGround;
        _followed = plant;
        _followed?.OnLevelUp += ShowGround;
    }
}
