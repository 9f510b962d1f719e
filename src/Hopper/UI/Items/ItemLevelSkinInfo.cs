using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Lets the chosen hero hop in the next run, if the player has him.</summary>
public class ItemLevelSkinInfo : UIBase, IUIItem
{
    public Button? playButton;
    public Text? additionalCaptionText;
    public SceneObject? selectedTextPlacer;

    /// <summary>Tells where a hero comes from whom the player has yet to win.</summary>
    public SceneObject? lockedPlacer;

    private DataUnitVennic? _dataUnit;

    public UIItemType ItemType => UIItemType.ItemLevelSkinInfo;

    public int ID => Object.Id;

    public override void Init()
    {
        base.Init();
        playButton.OnPress(SelectSkin);
    }

    public void Initialize(params object?[] parameters) => UpdateItem(parameters.Get<DataUnitVennic>());

    public void UpdateItem(DataUnitVennic? unit)
    {
        _dataUnit = unit;
        if (unit == null) return;
        var isShownByName = !unit.Bought && unit.Available(Payer);
        playButton?.Object.SetActive(unit is { Bought: true, Current: false });
        selectedTextPlacer?.SetActive(unit is { Bought: true, Current: true });
        lockedPlacer?.SetActive(!unit.Available(Payer));
        additionalCaptionText?.Object.SetActive(isShownByName);
        if (isShownByName) additionalCaptionText?.Value = (unit.Reference?.Name).Translate();
    }

    public void SelectSkin() => _dataUnit.Wear();

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }
}
