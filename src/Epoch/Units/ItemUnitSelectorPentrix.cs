using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>One of the creatures that a merge can lead to.</summary>
public class ItemUnitSelectorPentrix : UIBase, IUIItem
{
    public Text? unitName;
    public Image? unitIcon;
    public Button? buttonSelect;

    private DataUnitPentrix? _unitData;
    private ItemUnitPentrix? _itemTarget;
    private ItemUnitPentrix? _itemDrag;

    public UIItemType ItemType => UIItemType.ItemUnitSelector;

    /// <summary>Takes the creature and the two that would merge.</summary>
    public void Initialize(params object?[] parameters) =>
        UpdateItem(parameters.Get<DataUnitPentrix>(), parameters.Get<ItemUnitPentrix>(), parameters.Get<ItemUnitPentrix>(1));

    public void UpdateItem(DataUnitPentrix? newUnit, ItemUnitPentrix? itemTarget, ItemUnitPentrix? itemDrag)
    {
        (_unitData, _itemTarget, _itemDrag) = (newUnit, itemTarget, itemDrag);
        unitIcon.Show(newUnit?.Reference?.Icon);
        unitName?.Value = (newUnit?.Reference?.Name).Translate();
    }

    public void OnSelectClick()
    {
        if (_unitData == null) return;
        ExtensionsBase.Reaction(StaticType.UI, Message.SelectBranch, _unitData, _itemTarget, _itemDrag);
        if (GetDatas<DataEpochsPentrix>(ReferenceType.Epochs) is { } epochs && epochs.Current != _unitData.DataEpoch) epochs.Current = _unitData.DataEpoch;
    }

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        buttonSelect.OnPress(OnSelectClick);
    }
}
