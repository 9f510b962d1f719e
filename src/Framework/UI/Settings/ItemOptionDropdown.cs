using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Chooses one of a list.</summary>
public class ItemOptionDropdown : ItemOptionElement
{
    public Dropdown? dropdown;

    public override float GetValue()
    {
        if (dropdown == null) return Missing("Dropdown");
        ShowItem(dropdown.Index);
        return dropdown.Index;
    }

    public override void SetValue(float value)
    {
        if (dropdown == null || value < 0 || value >= dropdown.Options.Count) return;
        ShowItem((int)value);
        dropdown.Index = (int)value;
        dropdown.RefreshCaption();
    }

    /// <summary>Takes the list and the place of what is chosen in it. Entries that are keys are translated.</summary>
    protected override void Fill(object?[] parameters)
    {
        dropdown = GetComponent<Dropdown>();
        dropdown?.AddOptions((parameters.Get<List<object>>() ?? []).Select(static choice => choice.ToString().Translate()));
        SetValue(parameters.Int());
    }

    private void ShowItem(int index)
    {
        if (dropdown is { ItemText: { } text } && index < dropdown.Options.Count) text.Value = dropdown.Options[index];
    }
}
