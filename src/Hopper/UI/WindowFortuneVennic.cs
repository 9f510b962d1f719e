using System.Collections;
using System.Globalization;
using Varnok.Engine;
using Varnok.UI;

namespace Varnok.HASLOW;

/// <summary>A light runs round the ring and stops at a hero, who is the player's from then on.</summary>
public class WindowFortuneVennic : Window
{
    private const float FirstSpeed = 4;
    private const float LastSpeed = 0.7f;
    private const float CruiseTime = 3;

    public Button? closeButton;
    public Button? startFortune;
    public Button? adsButton;
    public Text? rollCostText;
    public Text? rollInAmountText;

    /// <summary>The price, as long as the player cannot pay it.</summary>
    public Text? rollInCostText;

    /// <summary>The sectors in the order of the ring. One that is on is lit.</summary>
    public List<Toggle> sectorToggles = [];
    public List<Image> sectorIcons = [];

    /// <summary>Says how much gold is missing.</summary>
    public SceneObject? rollInInfoPlace;

    /// <summary>Says that there is nobody left to win.</summary>
    public SceneObject? allWonPlace;

    public string rouletteId = "roulettes.main";
    public string resourceGoldId = "resources.gold";

    /// <summary>Sectors in a second, and what a sector adds to it.</summary>
    public float maxRotationSpeed = 20;
    public float acceleration = 1;

    private Routine? _spin;
    private Routine? _wait;
    private DataLootBox? _dataRoulette;
    private DataResource? _dataGold;
    private DataUnitsVennic? _allUnits;
    private int _curentSector;
    private float _rotationSpeed;
    private float _deltaForStep;
    private bool _isSpinning;

    private List<ReferenceRewardWeight> Rewards => _dataRoulette?.Reference?.rewards.items ?? [];

    public override void Init()
    {
        base.Init();
        startFortune.OnPress(OnStartRotation);
        closeButton.OnPress(OnCloseClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        _allUnits ??= GetDatas<DataUnitsVennic>(ReferenceType.Units);
        Enable(true);
        FillRoulettePage();
        UpdateInfo();
    }

    /// <summary>Whatever took the window away: nothing was paid for yet, and the display comes back.</summary>
    public override void AfterHide(object?[] parameters)
    {
        base.AfterHide(parameters);
        _isSpinning = false;
        StopRoutine(_spin);
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels, false);
    }

    /// <summary>Whoever leaves before the light stops would try again for nothing.</summary>
    public override void Close(float timeout = -1, params object?[] parameters)
    {
        if (!_isSpinning) base.Close(timeout, parameters);
    }

    public void OnCloseClick() => Close();

    public void OnStartRotation()
    {
        if (_isSpinning || Payer is not { } payer || _dataRoulette?.Reference is not { } row || !row.price.Check(payer)) return;
        if (row.rewards.GetOne() is not { } reward) return;
        _isSpinning = true;
        Enable(false);
        StopRoutine(_wait);
        foreach (var sector in sectorToggles) sector.IsOn = false;
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels, true);
        _spin = StartRoutine(Spin(row, reward, payer));
    }

    /// <summary>Points the prizes at heroes that the player does not have; few of them come up more than once.</summary>
    public void FillRoulettePage()
    {
        var rows = Rewards;
        var units = _allUnits?.DrawUnowned(rows.Count) ?? [];
        for (var i = 0; i < rows.Count && units.Count > 0; i++)
        {
            // Read anew as a whole, the row also forgets the hero that it knew.
            var map = rows[i].Serialize();
            var unit = units[i % units.Count];
            map["resourceId"] = unit.ReferenceId;
            // The congratulation says who it is.
            map["textRight"] = unit.Reference!.Name;
            rows[i].Deserealize(map);
        }
    }

    public void UpdateInfo()
    {
        if (!OnScreen || _dataRoulette?.Reference is not { } row || Payer is not { } payer) return;
        Log.Info($"Roulette rewards: {string.Join(", ", Rewards.Select(static reward => reward.ResourceId))}", this);
        for (var i = 0; i < Math.Min(Rewards.Count, sectorIcons.Count); i++)
        {
            sectorIcons[i].Show(Rewards[i].Icon);
            sectorToggles[i].Interactable = false;
        }

        RestartWaiter();
        var isOver = _allUnits?.DrawUnowned(1).Count == 0;
        var canPay = row.price.Check(payer);
        var price = row.price.GetAmount(payer);
        allWonPlace?.SetActive(isOver);
        startFortune?.Object.SetActive(canPay && !isOver);
        rollInInfoPlace?.SetActive(!canPay && !isOver);
        rollCostText?.Value = price.ToString(CultureInfo.InvariantCulture);
        rollInCostText?.Value = price.ToString(CultureInfo.InvariantCulture);
        rollInAmountText?.Value = (price - (_dataGold?.Value ?? 0)).ToString(CultureInfo.InvariantCulture);
    }

    protected override void OnStart()
    {
        base.OnStart();
        Find();
    }

    protected override void OnEnable()
    {
        Find();
        Follow(_dataRoulette, UpdateInfo);
        Follow(_dataGold, UpdateInfo);
    }

    protected override void OnDisable() => Unfollow();

    private void Find()
    {
        _dataRoulette ??= GetData<DataLootBox>(ReferenceType.LootBox, rouletteId);
        _dataGold ??= GetData<DataResource>(ReferenceType.Resources, resourceGoldId);
    }

    private void Enable(bool enable)
    {
        startFortune?.Interactable = enable;
        closeButton?.Interactable = enable;
        adsButton?.Interactable = enable;
    }

    /// <summary>Every second sector is lit in turn while nobody plays.</summary>
    private void RestartWaiter()
    {
        StopRoutine(_wait);
        if (_isSpinning || sectorToggles.Count == 0) return;
        var before = sectorToggles[0].IsOn;
        for (var i = 0; i < sectorToggles.Count; i++) sectorToggles[i].IsOn = i % 2 == 0 ? !before : before;
        if (IsActive) _wait = StartRoutine(Blink());
    }

    private IEnumerator Blink()
    {
        yield return new WaitSeconds(1);
        RestartWaiter();
    }

    private void SelectNextSector()
    {
        sectorToggles[_curentSector].IsOn = false;
        _curentSector = (_curentSector + 1) % sectorToggles.Count;
        sectorToggles[_curentSector].IsOn = true;
        Sounds?.Play(12);
    }

    /// <summary>Returns whether the light moved on in this frame.</summary>
    private bool Step()
    {
        if (_deltaForStep < 1 / _rotationSpeed)
        {
            _deltaForStep += World.Time.Delta;
            return false;
        }

        SelectNextSector();
        _deltaForStep = 0;
        return true;
    }

    /// <summary>The prize is drawn first; the light gathers speed, cruises, and slows down so that it stops there.</summary>
    private IEnumerator Spin(ReferenceLootBox row, ReferenceRewardWeight reward, IPayer payer)
    {
        var target = Rewards.IndexOf(reward);
        (_rotationSpeed, _deltaForStep) = (FirstSpeed, 0);
        while (_rotationSpeed < maxRotationSpeed)
        {
            yield return null;
            if (Step()) _rotationSpeed += 2 * acceleration;
        }

        var before = (target + sectorToggles.Count - 1) % sectorToggles.Count;
        for (var cruised = 0f; cruised < CruiseTime || _curentSector != before; cruised += World.Time.Delta)
        {
            yield return null;
            Step();
        }

        do
        {
            yield return null;
            if (Step()) _rotationSpeed -= acceleration;
            if (_rotationSpeed < 1) _rotationSpeed = LastSpeed;
        }
        while (_rotationSpeed > 1 || _curentSector != target);

        if (row.price.Pay(payer)) yield return Win(reward, payer);
        Enable(true);
        _isSpinning = false;
        UpdateInfo();
        ExtensionsBase.Reaction(StaticType.UI, Message.HidePanels, false);
    }

    private IEnumerator Win(ReferenceRewardWeight reward, IPayer payer)
    {
        reward.Pay(payer);
        (_allUnits?.Items.Find(unit => unit.ReferenceId == reward.ResourceId) as DataUnitVennic).Wear();
        Sounds?.Play(9);
        yield return new WaitSeconds(1);
        _isSpinning = false;
        ExtensionsBase.Reaction(StaticType.UI, Message.SetPage, Page.Congratulation, Page.Roulette, reward);
    }
}
