/*
 * Fills one entry of the tray from the record that PanelBlocks passes, and writes the toggle's
 * state back to it, where DataBlocks.Current looks for the chosen kind.
 */
using System.Globalization;
using Varnok.Engine;
using Varnok.ZANTHE;

namespace Varnok.BLOCKS;

/// <summary>A kind of block to build with.</summary>
public class ItemBlock : UIBase, IUIItem
{
    public Text? title;
    public Image? icon;
    public Toggle? toggle;
    public Text? number;

    private DataBlock? _dataBlock;

    public UIItemType ItemType => UIItemType.ItemBlock;

    public void DestroySelf() => Object.Destroy();

    public void Initialize(params object?[] parameters)
    {
        _dataBlock = parameters.Get<DataBlock>();
        if (_dataBlock == null) return;
        if (toggle != null)
        {
            // Set before the handler is attached, so that showing the stored state doesn't call
            // SetUse and send the record.
            toggle.IsOn = _dataBlock.Used;
            toggle.Changed += OnToogle;
            toggle.Group = parameters.Get<ToggleGroup>();
        }

        number?.Value = parameters.Int().ToString(CultureInfo.InvariantCulture);
        UpdateInfo();
    }

    /// <summary>Also called when the language changes.</summary>
    public void UpdateInfo()
    {
        title?.Value = (_dataBlock?.Reference?.Name).Translate();
        icon.Show(_dataBlock?.Reference?.Icon);
    }

    /// <summary>
    /// Switching off is stored too: Current takes the first record still marked as used.
    /// </summary>
    private void OnToogle(bool isOn) => _dataBlock?.SetUse(isOn);
}
