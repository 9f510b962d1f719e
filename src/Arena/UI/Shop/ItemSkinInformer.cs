/*
 * Describes the thing chosen in a shop and lets the player put it on. UpdateItem receives the
 * thing, sets the switch and calls UpdateData, which shows the task with its progress, the
 * selection block, or just the caption of the kind. Turning the switch on leads through
 * ChangeSelectionText to SelectSkin, which makes the thing current.
 */
using Varnok.Engine;
using Varnok.UI;

namespace Varnok.HASLOW;

/// <summary>What has to be done for a thing, or whether it is in use.</summary>
public class ItemSkinInformer : UIBase, IUIItem
{
    /// <summary>Shown for a thing that the player has.</summary>
    public RectTransform? selectedContainer;

    /// <summary>Shown while its quest is not done.</summary>
    public RectTransform? unawailableContainer;

    public Text? unitTypeCaption;
    public Slider? progressSlider;
    public Text? progressText;
    public Text? taskCaptionText;
    public Toggle? selectionToggle;
    public RectTransform? selectCaption;
    public RectTransform? selectedCaption;

    private DataObjectsHaslow? _dataObjects;
    private DataObjectHaslow? _dataObject;

    public UIItemType ItemType => UIItemType.ItemSkinInformer;

    public void Initialize(params object?[] parameters)
    {
        _dataObjects = parameters.Get<DataObjectsHaslow>();
        if (parameters.Get<DataObjectHaslow>() is { } thing) UpdateItem(thing);
    }

    public void UpdateItem(DataObjectHaslow skinData)
    {
        // Stored before the switch is touched, because whatever the switch sets off would
        // otherwise act on the previous thing.
        _dataObject = skinData;
        selectionToggle?.IsOn = skinData.IsCurrent;
        // The thing in use cannot be switched off here; it is replaced by choosing another.
        selectionToggle?.Interactable = !skinData.IsCurrent;
        UpdateData();
    }

    public void UpdateData()
    {
        if (_dataObject is not { Reference: { } row } || Payer is not { } payer) return;
        var isAvailable = _dataObject.Available(payer);
        // To do means not available and with a requirement that is still unmet. A locked thing
        // without a requirement, or with one already met, is not to do and falls to the caption
        // below.
        var isToDo = !isAvailable && !row.requirement.IsNull && !row.requirement.Check(payer);
        unawailableContainer?.Object.SetActive(isToDo);
        selectedContainer?.Object.SetActive(isAvailable);
        if (isToDo)
        {
            progressSlider?.Value = (float)row.requirement.Percent(payer);
            progressText?.Value = row.requirement.Text(payer);
            taskCaptionText?.Value = row.requirement.Description;
        }

        unitTypeCaption?.Object.SetActive(!isToDo && !isAvailable && row.typeUnit.Length > 0);
        unitTypeCaption?.Value = row.typeUnit.Translate();
        // Also reached on each redraw, not only by the player's hand. With the current thing the
        // switch is on, but SelectSkin then returns without a change.
        ChangeSelectionText();
    }

    /// <summary>The switch was turned.</summary>
    public void ChangeSelectionText()
    {
        var isOn = selectionToggle is { IsOn: true };
        selectCaption?.Object.SetActive(!isOn);
        selectedCaption?.Object.SetActive(isOn);
        if (isOn) SelectSkin();
    }

    /// <summary>Nobody puts on what he does not have.</summary>
    public void SelectSkin()
    {
        // Availability is checked here again, since the switch alone does not prove that the
        // player has the thing.
        if (_dataObject is { IsCurrent: false } && Payer is { } payer && _dataObject.Available(payer)) _dataObjects?.SetCurrent(_dataObject);
    }

    public void DestroySelf() => Object.Destroy();
}
