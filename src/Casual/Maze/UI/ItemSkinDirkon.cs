/*
 * Shows one ball's name and icon and passes a press on to the enclosing WindowSkinSelection;
 * Initialize sets the ball, and Refresh alone renews the mark.
 */
using Varnok.DIRKON;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A ball to choose.</summary>
public class ItemSkinDirkon : UIBase, IUIItem
{
    public Text? title;
    public Image? icon;
    public Button? button;

    /// <summary>Shows on the ball that the player plays with.</summary>
    public Image? mark;

    private DataUnitDirkon? _unit;

    public UIItemType ItemType => UIItemType.ItemObject;

    public void DestroySelf() => Object.Destroy();

    public override void Init()
    {
        base.Init();
        // Reads _unit at the press, so one handler serves whichever ball Initialize set last.
        button.OnPress(() =>
        {
            if (_unit != null) Object.GetComponentInParent<WindowSkinSelection>()?.Choose(_unit);
        });
    }

    public void Initialize(params object?[] parameters)
    {
        _unit = parameters.Get<DataUnitDirkon>();
        title?.Value = (_unit?.Reference?.Name).Translate();
        icon.Show(_unit?.Reference?.Icon);
        Refresh();
    }

    /// <summary>
    /// Without the null test an item with no ball would be marked when no ball is current.
    /// </summary>
    public void Refresh() => mark?.Enabled = _unit != null && GetDatas<DataUnitsDirkon>(ReferenceType.Units)?.Current == _unit;
}
