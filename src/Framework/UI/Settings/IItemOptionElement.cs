namespace Varnok.UI;

/// <summary>The widget of a settings row. Its template binds <see cref="OnValueChange"/> to the widget's event.</summary>
public interface IItemOptionElement
{
    float GetValue();

    void SetValue(float value);

    void OnValueChange();

    OptionType Type { get; set; }
}
