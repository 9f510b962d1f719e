using System.Globalization;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>A line of texts in a window, filled from named values, that can be pressed.</summary>
public class DataView
{
    public List<Text> dataTexts = [];
    public Button? button;

    public Action? OnClick { get; set; }

    public void Attach() => button.OnPress(() => OnClick?.Invoke());

    /// <summary>Shows the values in their order, as many as there are texts.</summary>
    public void Set(IReadOnlyDictionary<string, object?> values)
    {
        foreach (var (text, value) in dataTexts.Zip(values.Values)) text.Value = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
    }
}
