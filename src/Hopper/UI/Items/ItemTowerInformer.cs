/*
 * Shows what can be done with the chosen storey and starts the building when the button is
 * pressed. Initialize finds the tower and passes the storey to UpdateItem, which a window can call
 * again for another choice. UpdateData then picks between button, price and the text for a
 * finished storey.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Builds the chosen storey, or says what it will cost.</summary>
public class ItemTowerInformer : UIBase, IUIItem
{
    public Button? upgradeButton;
    public Text? updateButtonCostText;
    public Text? UnawailableCostCaptionText;
    public SceneObject? upgradedTextPlacer;
    public SceneObject? priceArea;
    public string dataTowerId = "towers.main";

    private DataTowerVennic? _allTowersData;
    private ReferenceTowerGradeVennic? _towerRef;

    public UIItemType ItemType => UIItemType.ItemTowerInformer;

    public int ID => Object.Id;

    public override void Init()
    {
        base.Init();
        upgradeButton.OnPress(OnUpgradeClick);
    }

    public void Initialize(params object?[] parameters)
    {
        // The tower has to be found before UpdateItem runs, since UpdateData returns early without
        // it.
        _allTowersData = GetData<DataTowerVennic>(ReferenceType.Towers, dataTowerId);
        Follow(_allTowersData, UpdateData);
        UpdateItem(parameters.Get<ReferenceTowerGradeVennic>());
    }

    public void UpdateItem(ReferenceTowerGradeVennic? grade)
    {
        _towerRef = grade;
        UpdateData();
    }

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }

    private void UpdateData()
    {
        if (_towerRef == null || _allTowersData is not { } tower || Payer is not { } payer) return;
        var isCurrent = tower.CurrentGrade?.Id == _towerRef.Id;
        // The button shows only for the storey the tower is to build next: at Level 2 that is the
        // current grade with order 2. Whether it can be pressed is decided separately by
        // Available.
        upgradeButton?.Object.SetActive(isCurrent && tower.Level == _towerRef.order);
        upgradeButton?.Interactable = tower.Available(_towerRef, payer);
        upgradedTextPlacer?.SetActive(tower.Upgraded(_towerRef) || _towerRef.order < tower.Level);
        priceArea?.SetActive(!tower.Unlocked(_towerRef));
        if (isCurrent) updateButtonCostText?.Value = DeviceText.Real(_towerRef.price.GetAmount(payer));
        UnawailableCostCaptionText?.Value = _towerRef.price.GetAmountString(payer);
    }

    private void OnUpgradeClick()
    {
        if (_towerRef == null || Payer is not { } payer) return;
        ExtensionsBase.Reaction(StaticType.UI, Message.Annoncement, true);
        // Upgrade is given the payer but not the chosen storey, so the tower itself decides what
        // is built.
        _allTowersData?.Upgrade(payer);
        VibrationSystem?.Vibrate(100);
    }
}
