using System.Collections;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>
/// The nest beside the board: shows how long the next egg of the epoch takes and how many wait. A tap takes a waiting egg,
/// or, in the first epoch, leads to the boost that brings eggs sooner.
/// </summary>
public class ItemUnitsBank : UIBase
{
    /// <summary>Eggs that come faster than this are not counted: the nest fills up for each.</summary>
    private const float FastPeriod = 60;

    public Image? bankBG;

    /// <summary>The egg, drawn as far as it is.</summary>
    public Image? bankIcon;

    /// <summary>The whole egg, pale, so that one sees what comes.</summary>
    public Image? bankPromise;

    public RectTransform? unitsCountText;
    public RectTransform? timeLeftText;
    public Text? timeText;
    public Text? amountText;
    public Button? relatedButton;

    [ContentKey("text")]
    public string fullKey = "label_full";

    /// <summary>The boost can be taken.</summary>
    public SceneObject? speedUpIcon;

    // The egg where eggs come by themselves, without and with the boost
    public Sprite? normalIcon;
    public Sprite? boostedIcon;

    private bool _timerState = true;
    private DataEpochPentrix? _shown;

    private static DataEpochsPentrix? Epochs => GetDatas<DataEpochsPentrix>(ReferenceType.Epochs);

    public void UpdateItem()
    {
        if (Epochs?.Current is not { Reference: { } row } epoch || epoch == _shown) return;
        _shown = epoch;
        bankBG.Show(row.GetIcon("egg_bg"));
        bankIcon.Show(row.GetIcon("egg"));
        bankPromise.Show(row.GetIcon("egg"));
        bankIcon?.FillAmount = 0;
        unitsCountText?.Object.SetActive(false);
        UpdateSpeedUp();
    }

    public void UpdateTime(Clamper timer, Clamper count)
    {
        var isFull = _shown is not { DataSlots.Free: > 0 };
        var isFast = timer.max < FastPeriod;
        bankIcon?.FillMethod = isFast ? FillMethod.Radial : FillMethod.Vertical;
        bankIcon?.FillAmount = isFull ? 0 : isFast ? 1 - timer.Percent : count.Percent;
        amountText?.Value = !isFast ? DeviceText.Whole(count.current) : isFull ? fullKey.Translate() : "";
        unitsCountText?.Object.SetActive(!isFast || isFull);
        timeText?.Value = isFull ? "" : Math.Max(0, timer.current + 1).ToTime();
        timeLeftText?.Object.SetActive(!isFull && _timerState && timer.current >= 0);
    }

    public void OnChangeTimerState(bool state) => _timerState = state;

    public void OnItemClick()
    {
        if (Epochs?.Current is not { } epoch) return;
        if (epoch.Epoch > 0) epoch.Generate(UnitState.None, UnitAction.Generated);
        else if (speedUpIcon is { ActiveSelf: true }) Pages.Open(Page.MabrekBooster);
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        relatedButton.OnPress(OnItemClick);
    }

    protected override void OnStart()
    {
        if (CaseGenerator is { } generator)
        {
            generator.OnTimer += UpdateTime;
            generator.OnEnableTimer += OnChangeTimerState;
            WhenDestroyed(() =>
            {
                generator.OnTimer -= UpdateTime;
                generator.OnEnableTimer -= OnChangeTimerState;
            });
        }

        Follow(Epochs, UpdateItem);
        UpdateItem();
        StartRoutine(Watch());
    }

    private IEnumerator Watch()
    {
        while (true)
        {
            yield return new WaitSeconds(1);
            UpdateSpeedUp();
        }
    }

    private void UpdateSpeedUp()
    {
        var isAuto = _shown is { Reference.autoSpawn: true };
        if (Payer is not { } payer || Epochs?.Reference is not { } table) return;
        speedUpIcon?.SetActive(isAuto && table.requirementTimeBoostCooldown.Check(payer) && DataTutorial is not { IsCompleted: false });
        if (!isAuto || (table.requirementTimeBoostAction.Check(payer) ? normalIcon : boostedIcon) is not { } egg) return;
        bankIcon?.Sprite = egg;
        bankPromise?.Sprite = egg;
    }
}
