using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Turns an option on and off.</summary>
public class ItemOptionToggle : ItemOptionElement
{
    public Toggle? toggle;

    public override float GetValue() => toggle == null ? Missing("Toggle") : toggle.IsOn ? 1 : 0;

    public override void SetValue(float value)
    {
        toggle?.IsOn = value != 0;
    }

    /// <summary>Takes whether the option is on.</summary>
    protected override void Fill(object?[] parameters)
    {
        toggle = GetComponent<Toggle>();
        SetValue(parameters.Get<bool>() ? 1 : 0);
    }
}
