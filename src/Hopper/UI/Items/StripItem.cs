using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One of the things in a row, of which one is chosen.</summary>
public abstract class StripItem : UIBase, IUIItem
{
    public Image? darkIcon;
    public Image? shoreImage;
    public SceneObject? lockedBG;
    public SceneObject? usedSkinCheckIcon;

    /// <summary>Colours of the rim, while it is out of reach and afterwards.</summary>
    public Color lockShoreColor = new(0, 0, 0, 225);
    public Color unlockShoreColor = new(0, 0, 0, 108);

    public abstract UIItemType ItemType { get; }

    public int ID => Object.Id;

    protected abstract Toggle? Toggle { get; }

    public abstract void Initialize(params object?[] parameters);

    public void DestroySelf() => Object.Destroy();

    public void Move(int index) { }

    public abstract void UpdateData();

    public void OnItemClick()
    {
        if (!Announce()) return;
        darkIcon?.Object.SetActive(Toggle is { IsOn: true });
        VibrationSystem?.Vibrate(10);
        UpdateData();
    }

    public void Select()
    {
        Toggle?.IsOn = true;
        VibrationSystem?.Vibrate(60);
        OnItemClick();
    }

    /// <summary>Tells the window which thing it is; false while it is none.</summary>
    protected abstract bool Announce();
}
