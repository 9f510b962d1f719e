/*
 * Fill finds the slider on the widget's own object and sets its range before the value. SetValue
 * and OnValueChange both refresh the label.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Sets a number and shows it in the first text below the slider.</summary>
public class ItemOptionSlider : ItemOptionElement
{
    public Slider? slider;

    /// <summary>
    /// Without a slider this logs an error and gives 0.
    /// </summary>
    public override float GetValue() => slider?.Value ?? Missing("Slider");

    public override void SetValue(float value)
    {
        if (slider == null) return;
        slider.Value = value;
        ShowValue();
    }

    public override void OnValueChange()
    {
        base.OnValueChange();
        ShowValue();
    }

    /// <summary>Takes minimum, maximum and value.</summary>
    protected override void Fill(object?[] parameters)
    {
        slider = GetComponent<Slider>();
        if (slider == null) return;
        (slider.Min, slider.Max) = (parameters.Get<float>(), parameters.Get<float>(1));
        SetValue(parameters.Get<float>(2));
    }

    private void ShowValue()
    {
        // The cast cuts the fraction off: 49.9 is shown as 49, while GetValue still gives 49.9.
        if (slider?.Object.GetComponentInChildren<Text>(includeInactive: true) is { } label) label.Value = ((int)slider.Value).ToString(CultureInfo.InvariantCulture);
    }
}
