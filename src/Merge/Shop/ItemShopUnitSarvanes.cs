using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A ship in the shop: what it earns, how many the player has had, and its price or what unlocks it.</summary>
public partial class ItemShopUnitSarvanes : UIBase, IUIItem
{
    private const string Unknown = "??????";

    /// <summary>Leave out ships that the player can't pay, instead of showing a grey button.</summary>
    public bool hideUnawailable;

    public Text? unitName;
    public Text? levelText;
    public Text? saleText;
    public Text? salesCountLabel;
    public Image? unitIcon;
    public Image? backImage;
    public RectTransform? saleIcon;
    public Transform? charactersPlacer;

    [ContentKey("text")]
    public string salesKey = "label_sales";

    /// <summary>Marks the row until it is tapped.</summary>
    public bool showWarningAsNew;
    public RectTransform? warningIconPlace;
    public SceneObject? warningDeactivateEffector;

    private DataUnitMerge? _unitData;
    private DataSlots? _dataSlots;
    private DataResources? _dataResources;
    private IUIItem? _earning;
    private WindowShopSarvane.ShowNoSlotCaptionDelegate? _showNoSlotCaption;
    private WindowShopSarvane.OpenGemShopWindow? _openGemShopWindow;
    private bool _changed;

    public int ID { get; set; }

    public virtual UIItemType ItemType => UIItemType.ItemShopUnit;

    /// <summary>Left out because the player can't pay it. Comes back by itself.</summary>
    public bool IsUnavailable { get; private set; }

    /// <summary>Takes the ship's record, and what to do when the board is full or gems are short.</summary>
    public virtual void Initialize(params object?[] parameters)
    {
        _unitData = parameters.Get<DataUnitMerge>();
        _showNoSlotCaption = parameters.Get<WindowShopSarvane.ShowNoSlotCaptionDelegate>();
        _openGemShopWindow = parameters.Get<WindowShopSarvane.OpenGemShopWindow>();
        if (_unitData == null) return;
        Object.Name = $"ItemShopUnit[{_unitData.ReferenceId}]";
        _dataSlots = GetDatas<DataSlots>(ReferenceType.Slots);
        _dataResources = GetDatas<DataResources>(ReferenceType.Resources);
        Follow(_unitData, OnChanged);
        buttonBuy.OnPress(OnBuyClick);
        warningIconPlace?.Object.SetActive(showWarningAsNew);
        Follow(_dataResources, OnChanged);
        UpdateItem();
    }

    public virtual void DestroySelf() => Object.Destroy();

    public void UpdateItem()
    {
        _changed = false;
        if (_unitData is not { Reference: { } row } unit || Payer is not { } payer) return;
        _priceInfo = row.GetPrice(payer);
        var owned = unit.OwnNumber > 0;
        var unlocked = row.Requrement.Check(payer);
        levelText?.Value = row.Level.ToString(CultureInfo.InvariantCulture);
        unitName?.Value = owned ? row.Name.Translate() : Unknown;
        unitIcon.Show(row.GetIcon(unlocked || owned ? "slot" : "hidden"));
        backImage?.Enabled = owned;
        saleIcon?.Object.SetActive(unit.Bonus.Length > 0);
        if (unit.Bonus.Length > 0) saleText?.Value = unit.Bonus;
        UpdateButton(row, unlocked, _priceInfo == row.priceAds || _priceInfo.Check(payer));
        if (_earning == null) UpdateCharacters();
        salesCountLabel?.Value = "label_value".Translate().Format(salesKey.Translate(), unit.OwnNumber);
    }

    /// <summary>Writes the row anew, also what only the language changes.</summary>
    public void UpdateTexts()
    {
        UpdateItem();
        UpdateCharacters();
    }

    /// <summary>The player has seen that the ship is new.</summary>
    public void DeactivateWarning()
    {
        if (showWarningAsNew && warningIconPlace is { Object.ActiveSelf: true }) StartRoutine(EndWarning());
    }

    protected override void OnEnable()
    {
        if (_unitData == null) return;
        Follow(_dataResources, OnChanged);
        UpdateTexts();
    }

    /// <summary>A row that was left out goes on following: that is how it comes back.</summary>
    protected override void OnDisable()
    {
        if (!IsUnavailable) Unfollow(_dataResources);
    }

    /// <summary>Gold comes in all the time: however often that is in a frame, the row is written once.</summary>
    protected override void OnFrame()
    {
        if (_changed) UpdateItem();
    }

    private void OnChanged()
    {
        _changed = true;
        if (IsUnavailable) UpdateItem();
    }

    /// <summary>A ship's earning never changes, but the language does.</summary>
    private void UpdateCharacters()
    {
        if (charactersPlacer == null || _unitData?.Reference is not { } row) return;
        object[] parameters = ["character_earning".Translate(), row.settings[SettingName.Earning].current, false, $"/{"label_sec".Translate()}"];
        if (_earning != null) _earning.Initialize(parameters);
        else _earning = UIItemType.ItemEarningView.Create(charactersPlacer, parameters);
    }

    private IEnumerator EndWarning()
    {
        warningDeactivateEffector?.SetActive(true);
        warningIconPlace!.Object.SetActive(false);
        yield return new WaitSeconds(2);
        warningDeactivateEffector?.SetActive(false);
    }
}
