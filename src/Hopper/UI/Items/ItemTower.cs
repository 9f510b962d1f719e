/*
 * Draws one storey of the tower as a cell of a row. The storey itself comes with the parameters,
 * while the tower's progress is looked up by dataTowerId and handed to Follow, so that UpdateData
 * can compare the two. Clicks arrive through OnItemClick in the base, which calls Announce to send
 * the storey.
 */
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A storey in the window of the tower.</summary>
public class ItemTower : StripItem
{
    public Image? towerIcon;
    public Text? lvlCaption;
    public Toggle? towerToggle;
    public string dataTowerId = "towers.main";

    private DataTowerVennic? _allTowersData;
    private ReferenceTowerGradeVennic? _towerData;

    public override UIItemType ItemType => UIItemType.ItemTower;

    protected override Toggle? Toggle => towerToggle;

    public override void Initialize(params object?[] parameters)
    {
        _towerData = parameters.Get<ReferenceTowerGradeVennic>();
        _allTowersData = GetData<DataTowerVennic>(ReferenceType.Towers, dataTowerId);
        Follow(_allTowersData, UpdateData);
        towerToggle?.Group = parameters.Get<ToggleGroup>();
        UpdateData();
    }

    public override void UpdateData()
    {
        if (_towerData == null || _allTowersData == null) return;
        // Level counts the storeys passed and order starts at zero: at Level 2 the storeys 0 and 1
        // get the check.
        usedSkinCheckIcon?.SetActive(_towerData.order < _allTowersData.Level);
        lockedBG?.SetActive(!_allTowersData.Unlocked(_towerData));
        // Without a payer the rim keeps the locked colour.
        shoreImage?.Color = Payer is { } payer && _allTowersData.Available(_towerData, payer) ? unlockShoreColor : lockShoreColor;
        towerIcon.Show(_towerData.Icon);
        darkIcon.Show(_towerData.Icon);
        lvlCaption?.Value = _towerData.Name.Translate().Format(_towerData.order + 1);
    }

    protected override bool Announce()
    {
        if (_towerData == null) return false;
        Log.Info($"ItemClicked {_towerData.Id}", this);
        ExtensionsBase.Reaction(StaticType.UI, Message.ItemClick, _towerData);
        return true;
    }
}
