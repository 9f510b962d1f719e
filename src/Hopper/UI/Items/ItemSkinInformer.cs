/*
 * Shows one hero as waiting for his requirement, as available, or as neither, when the requirement
 * is met but he is not available yet. Initialize and UpdateItem store the hero and leave the
 * drawing to UpdateData. That ends in ChangeSelectionText, which reads the toggle and wears the
 * hero when it is on, so a redraw can also select.
 */
using Varnok.Engine;
using Varnok.UI;

namespace Varnok.VENNIC;

/// <summary>A hero with the task that sets him free, and a switch to choose him. No game uses it.</summary>
public class ItemSkinInformer : UIBase, IUIItem
{
    public SceneObject? selectedContainer;
    public SceneObject? unawailableContainer;
    public Text? unitTypeCaption;
    public Text? progressText;
    public Text? taskCaptionText;
    public Slider? progressSlider;
    public Toggle? selectionToggle;
    public SceneObject? selectCaption;
    public SceneObject? selectedCaption;

    private DataUnitVennic? _dataUnit;

    public UIItemType ItemType => UIItemType.ItemSkinInformer;

    public int ID => Object.Id;

    public void Initialize(params object?[] parameters)
    {
        _dataUnit = parameters.Get<DataUnitVennic>();
        UpdateData();
    }

    public void UpdateItem(DataUnitVennic? unit)
    {
        _dataUnit = unit;
        // The toggle is set before UpdateData because ChangeSelectionText reads it there; a null
        // unit leaves it off and locked.
        selectionToggle?.IsOn = unit is { Current: true };
        selectionToggle?.Interactable = unit is { Current: false };
        UpdateData();
    }

    public void UpdateData()
    {
        if (_dataUnit?.Reference is not { } row || Payer is not { } payer) return;
        var isAvailable = _dataUnit.Available(payer);
        // An available hero is not waiting, whatever his requirement says, so the progress widgets
        // are filled in only while there is a task left to do.
        var isWaiting = !isAvailable && !row.requirement.Check(payer);
        unawailableContainer?.SetActive(isWaiting);
        selectedContainer?.SetActive(isAvailable);
        if (isWaiting)
        {
            progressSlider?.Value = (float)row.requirement.Percent(payer);
            progressText?.Value = row.requirement.Text(payer);
            taskCaptionText?.Value = row.requirement.Description;
        }

        unitTypeCaption?.Object.SetActive(!isWaiting && !isAvailable);
        unitTypeCaption?.Value = row.typeUnit.Translate();
        ChangeSelectionText();
    }

    public void ChangeSelectionText()
    {
        var isOn = selectionToggle is { IsOn: true };
        selectCaption?.SetActive(!isOn);
        selectedCaption?.SetActive(isOn);
        if (isOn) SelectSkin();
    }

    public void SelectSkin() => _dataUnit.Wear();

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }
}
