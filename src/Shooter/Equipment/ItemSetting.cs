using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>One line of what a unit or a weapon can do.</summary>
public class ItemSetting : UIBase, IUIItem
{
    public int id;
    public Text? key;
    public Text? value;

    /// <summary>The same sign as on the bars of a weapon.</summary>
    public Image? icon;

    public int ID
    {
        get => id;
        set => id = value;
    }

    public UIItemType ItemType => UIItemType.ItemSetting;

    /// <summary>Takes a number with the setting's name and value, or with two texts of which the first is a key.</summary>
    public void Initialize(params object?[] parameters)
    {
        if (string.IsNullOrEmpty(parameters.Str())) Init(parameters.Int(), parameters.Get<SettingName>(), parameters.Get<Clamper>() ?? Clamper.Zero);
        else Init(parameters.Int(), parameters.Str()!, parameters.Get<string>(1) ?? "");
    }

    public void Init(int index, SettingName key, Clamper value)
    {
        Init(index, $"i{key}", value.ToString(key));
        icon.Show($"settings/{key}");
        icon?.Object.SetActive(icon.Sprite != null);
    }

    public void Init(int index, string key, string value)
    {
        id = index;
        Move(index);
        this.key?.Value = key.Translate();
        this.value?.Value = value;
    }

    /// <summary>The lines stand one below the other.</summary>
    public void Move(int index) => Rect.AnchoredPosition = new Vector2(0, -Height * index);

    public void DestroySelf() => Object.Destroy();
}
