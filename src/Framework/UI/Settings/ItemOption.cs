using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A row of the settings screen: caption and picture of an option, and the widget that changes it.</summary>
public class ItemOption : UISender, IUIItem, IItemOption
{
    private const float Gap = 12;
    private const string Pictures = "Textures/OptionItems/";

    public int id;
    public Text? title;
    public Image? icon;
    public Image? border;
    public IItemOptionElement? uiElement;

    private OptionsGroupType _groupType = OptionsGroupType.Empty;
    private OptionType _optionType = OptionType.None;

    public virtual UIItemType ItemType => UIItemType.ItemOption;

    public virtual OptionsGroupType GroupType => _groupType;

    public virtual OptionType OptionItemType => _optionType;

    public virtual string Name
    {
        get => Object.Name;
        set => Object.Name = value;
    }

    /// <summary>Takes the place in the list, the id, a name that is not used, the picture's name, the caption and the option.</summary>
    public virtual void Initialize(params object?[] parameters) =>
        Init(parameters.Int(), parameters.Get<int>(1), parameters.Str(), parameters.Get<string>(1), parameters.Get<string>(2), parameters.Get<IOptionEntity>());

    public void Init(int index, int id, string? name, string? icon, string? caption, IOptionEntity? option)
    {
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Move(index);
        this.id = id;
        title?.Value = caption ?? "";
        if (!string.IsNullOrEmpty(icon)) this.icon.Show(Pictures + icon);
        if (option == null)
        {
            Log.Info("[ItemOption] incoming option is nullable!!!!!", this);
            return;
        }

        (_optionType, _groupType) = (option.Type, option.GroupType);
    }

    /// <summary>Rows stand side by side, unless a layout places them.</summary>
    public void Move(int index) => Rect.AnchoredPosition = new Vector2((Width + Gap) * index, 0);

    public virtual void Active(bool enable)
    {
        Object.SetActive(enable);
        if (enable) uiElement?.SetValue(uiElement.GetValue());
    }

    public virtual float GetOptionValue() => uiElement?.GetValue() ?? 0;

    public virtual void SetOptionValue(float value) => uiElement?.SetValue(value);

    /// <summary>Shows an option's value, if the row stands for that option.</summary>
    public void SetOptionValue(IOptionEntity option)
    {
        if (option.Type == _optionType) SetOptionValue(option.Value.current);
    }

    public void OnClick() => ChangeParameter();

    public void ChangeParameter() => Event(Message.OptionSave, this);

    public virtual void DestroySelf() => Object.Destroy();
}
