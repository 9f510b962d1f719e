using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>A unit in a plain row of units: its picture with its name.</summary>
public class ItemUnit : UIBase, IUIItem
{
    private const float Gap = 12;

    public int id;
    public Text? title;
    public Image? icon;

    /// <summary>Seen on one that is not the player's yet.</summary>
    public SceneObject? locked;

    // In what units differ.
    public Text? hitPoints;
    public Text? pace;

    public int ID
    {
        get => id;
        set => id = value;
    }

    public UIItemType ItemType => UIItemType.ItemUnit;

    public void Initialize(params object?[] parameters)
    {
        id = parameters.Int();
        Rect.AnchoredPosition = new Vector2((Width + Gap) * id, 0);
        title?.Value = parameters.Str().Translate();
        if (parameters.Get<string>(1) is { } sprite) icon.Show("Textures/Units/" + sprite);
        locked?.SetActive(parameters.Get<bool>());
        if (parameters.Get<Settings>() is not { } settings) return;
        hitPoints?.Value = DeviceText.Whole(settings[SettingName.HP].max);
        pace?.Value = settings[SettingName.Speed].ToString(SettingName.Speed);
    }

    public void DestroySelf() => Object.Destroy();
}
