/*
 * Draws one day's chest by comparing its number with the stored count of days in a row. Initialize
 * keeps the reward and the day, then calls UpdateData, which can be called again alone to redraw
 * from the present count. A click only changes the look, with sound and effect: it neither pays
 * the reward nor raises the count, so a later UpdateData goes by the stored count again.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A day of <see cref="WindowsDailyBonus"/>: a chest, open once it was collected.</summary>
public class ItemDailyBonus : UIBase, IUIItem
{
    private const int ChestSound = 15;
    private const int Week = 7;

    public RectTransform? opendChestIconPlace;
    public RectTransform? closedChestIconPlace;

    /// <summary>Marks a collected day.</summary>
    public RectTransform? selectionBonusMark;

    /// <summary>Marks today.</summary>
    public RectTransform? blinckPlace;

    public ParticleEffect? coinsGetEffect;
    public RectTransform? selectedIconPlace;
    public RectTransform? costPlace;
    public Text? dayCaption;
    public Text? bonusAmountText;

    /// <summary>Holds the number of days in a row.</summary>
    public string dailyLongsId = "longs.daily";

    private ReferenceRewardUniversal? _dataBonus;
    private int _dayNumber;
    private DataLong? _dailyCurrent;

    public virtual UIItemType ItemType => UIItemType.ItemDailyBonus;

    public int ID => Object.Id;

    /// <summary>Takes the day's reward and its number from 0.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _dataBonus = parameters.Get<ReferenceRewardUniversal>();
        _dayNumber = parameters.Int();
        UpdateData();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateData()
    {
        // The row is kept once found; while it is null, each call looks again.
        _dailyCurrent ??= GetData<DataLong>(ReferenceType.Longs, dailyLongsId);
        // Before Initialize has brought a reward, the item keeps the look it has.
        if (_dataBonus == null) return;
        dayCaption?.Value = $"{"caption_day".Translate()} {_dayNumber + 1}";
        if (bonusAmountText != null && Payer is { } payer) bonusAmountText.Value = DeviceText.Real(_dataBonus.GetAmount(payer));
        // A missing row counts as 0. With 3, days 0 to 2 show open and day 3 is marked as today.
        var streak = _dailyCurrent?.Value ?? 0;
        ShowCollected(_dayNumber < streak);
        blinckPlace?.Object.SetActive(_dayNumber == streak % Week);
    }

    /// <summary>Opens the chest.</summary>
    public void OnItemClick()
    {
        ShowCollected(true);
        blinckPlace?.Object.SetActive(false);
        // Sounds answers this request on the channel's own source, so a second chest cuts the
        // first one's sound.
        ExtensionsBase.Reaction(StaticType.UI, Message.SoundRequest, ChestSound);
        coinsGetEffect?.Restart();
    }

    public void Select() => OnItemClick();

    private void ShowCollected(bool collected)
    {
        opendChestIconPlace?.Object.SetActive(collected);
        closedChestIconPlace?.Object.SetActive(!collected);
        selectionBonusMark?.Object.SetActive(collected);
        selectedIconPlace?.Object.SetActive(collected);
        costPlace?.Object.SetActive(!collected);
    }
}
