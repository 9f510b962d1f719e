/*
 * Writes a translated caption and value into two texts. Initialize attaches no handlers, so
 * calling it again on the same item is how the value is refreshed.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A value with its caption.</summary>
public class ItemParameterViewSarvanes : UIBase, IUIItem
{
    public Text? textCaption;
    public Text? textValue;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemParameterView;

    /// <summary>Takes the caption and the value.</summary>
    public void Initialize(params object?[] parameters)
    {
        textCaption?.Value = parameters.Str().Translate();
        textValue?.Value = parameters.Get<string>(1).Translate();
        ID = parameters.Int();
    }

    public void DestroySelf() => Object.Destroy();
}
