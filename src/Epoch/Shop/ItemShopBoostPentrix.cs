/*
 * Shows a permanent bonus in the shop and passes on the wish to buy its next grade. UpdateItem
 * writes the texts that depend on the bonus and ends in UpdateState, which handles what also
 * depends on the player's resources: button, price and the number of payable grades. Initialize
 * subscribes each of the two to its own source, so a change of resources does not rewrite the
 * texts.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A lasting bonus on sale: what it gives now and next, and how many grades the player could pay.</summary>
public class ItemShopBoostPentrix : UIBase, IUIItem
{
    public Text? boostNameText;
    public Text? descriptionText;
    public Image? boostIcon;
    public RectTransform? boostEffectPlace;
    public Button? buyButton;
    public RectTransform? itemPricePlacer;
    public PriceButtonLook look = new();
    public Text? levelText;
    public Text? amountFromText;
    public RectTransform? arrowPlacer;
    public Text? amountToText;
    public Text? gradesCount;
    public RectTransform? gradesPlacer;

    // Unit words of the values
    [ContentKey("text")]
    public string lvlKey = "message_lvl";

    [ContentKey("text")]
    public string hoursKey = "label_hour";

    [ContentKey("text")]
    public string minutesKey = "label_minute";

    [ContentKey("text")]
    public string secondsKey = "label_seconds";

    [ContentKey("text")]
    public string daysKey = "label_days";

    /// <summary>
    /// A negative number plays no sound.
    /// </summary>
    [ContentKey("sound")]
    public int soundOnBuyClick = 12;

    private DataPermanentBonus? _bonus;
    /// <summary>
    /// Handed back to look.Show at each refresh, which returns the view to keep for the next one.
    /// </summary>
    private ItemPriceView? _priceView;

    public UIItemType ItemType => UIItemType.ItemShopBoost;

    /// <summary>What the next grade costs; without end once the player has all.</summary>
    public double Cost => _bonus?.NextGrade is { } next && Payer is { } payer ? next.price.GetAmount(payer) : double.PositiveInfinity;

    /// <summary>Takes the bonus; without one the row is only refreshed.</summary>
    public void Initialize(params object?[] parameters)
    {
        // The same bonus passed again keeps its subscriptions. Only a different one drops them and
        // follows anew, so neither handler is subscribed twice.
        if (parameters.Get<DataPermanentBonus>() is { } bonus && bonus != _bonus)
        {
            Unfollow();
            _bonus = bonus;
            Follow(_bonus, UpdateItem);
            Follow(GetDatas<DataResources>(ReferenceType.Resources), UpdateState);
        }

        UpdateItem();
    }

    public void UpdateItem()
    {
        if (_bonus?.Reference is not { } row) return;
        var (now, next) = (_bonus.CurrentGrade, _bonus.NextGrade);
        boostNameText?.Value = row.Name.Translate();
        descriptionText?.Value = row.Description.Translate();
        boostIcon.Show(row.Icon);
        // Shows the level that would be bought next. After the last grade it falls back to the
        // current level, and to 0 if there is neither.
        levelText?.Value = DeviceText.Whole((next ?? now)?.level ?? 0);
        amountFromText?.Value = ValueOf(now, row.metric);
        amountToText?.Value = ValueOf(next, row.metric);
        UpdateState();
    }

    public void UpdateState()
    {
        // A row that is not active skips the work; OnEnable calls UpdateItem and so catches up on
        // what changed meanwhile.
        if (!IsActive || _bonus == null || Payer is not { } payer) return;
        var next = _bonus.NextGrade;
        arrowPlacer?.Object.SetActive(next != null);
        buyButton?.Object.SetActive(next != null);
        // The effect is lit only between the first purchase and the last grade: something is
        // bought, and something is still to come.
        boostEffectPlace?.Object.SetActive(next != null && _bonus.IsBought);
        if (next != null) _priceView = look.Show(_priceView, itemPricePlacer, buyButton, next.price, payer, true);
        var count = CountPayable(payer);
        gradesCount?.Value = count > 0 ? DeviceText.Whole(count) : "";
        gradesPlacer?.Object.SetActive(count > 0);
    }

    /// <summary>
    /// The order of the arms matters, as the guarded ones take their values before the general
    /// ones. A Time of 90 goes to ToTimeFull, while 45 falls through to the seconds word. Hours of
    /// 1.5 become 90 with the minutes word, but 0 and 2 keep the hours word. A Percent of 0.125
    /// gives 12.5%.
    /// </summary>
    public string GetMetricString(float value, Metric metric) => metric switch
    {
        Metric.Percent => DeviceText.Real(ExtensionMethods.Round(value * 100, 1)) + "%",
        Metric.Time when value >= 60 => ((double)value).ToTimeFull(),
        Metric.Level => lvlKey.Translate().Format(DeviceText.Real(value)),
        Metric.Count => DeviceText.Real(value),
        Metric.Seconds when value == 0 => "–",
        Metric.Time or Metric.Seconds => DeviceText.Real(value) + " " + secondsKey.Translate(),
        Metric.Hours when value is > 0 and < 2 => DeviceText.Real(value * 60) + " " + minutesKey.Translate(),
        Metric.Hours => DeviceText.Real(value) + " " + hoursKey.Translate(),
        Metric.Days => DeviceText.Real(value) + " " + daysKey.Translate(),
        _ => "",
    };

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        buyButton.OnPress(OnBuyClick);
    }

    protected override void OnEnable() => UpdateItem();

    /// <summary>
    /// Only the first setting of a grade is shown, by the upper end of its value. A missing grade
    /// or an empty list gives an empty text, as for the next value after the last grade.
    /// </summary>
    private string ValueOf(ReferenceBonusGrade? grade, Metric metric) => grade?.settings.list is [var first, ..] ? GetMetricString(first.value.max, metric) : "";

    /// <summary>How many of the next grades the player could pay one after another.</summary>
    private int CountPayable(IPayer payer)
    {
        // The sum is what all grades up to this one cost together. With prices of 10, 20 and 40
        // and 50 in hand, the sums are 10, 30 and 70, so the count is 2. The loop stops at the
        // first grade out of reach, which relies on the list running upwards by level.
        var (count, sum) = (0, 0.0);
        foreach (var grade in _bonus!.Reference!.grades.items.Where(grade => grade.level > _bonus.Grade))
        {
            sum += grade.price.GetAmount(payer);
            if (grade.price.FindRecord(payer) is not { } record || sum > record.AmountValue) break;
            count++;
        }

        return count;
    }

    private void OnBuyClick()
    {
        if (_bonus?.NextGrade is not { } next || Payer is not { } payer) return;
        if (soundOnBuyClick >= 0) Sounds?.Play(soundOnBuyClick);
        // The row takes no payment itself; it sends a message that names the bonus. A player who
        // cannot pay is led to the gem shop instead.
        if (next.price.Check(payer)) ExtensionsBase.Reaction(StaticType.UI, Message.ItemShopBuy, ReferenceType.PermatentBonuses, _bonus.ReferenceId, true);
        else Pages.Open(Page.GemShop, Page.BoostShop);
    }
}
