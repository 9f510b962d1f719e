using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Only shows a text.</summary>
public class ItemOptionTextbox : ItemOptionElement
{
    public SceneObject? textBox;

    public override float GetValue() => 0;

    public override void SetValue(float value) { }

    /// <summary>Takes the text, or its key.</summary>
    protected override void Fill(object?[] parameters)
    {
        textBox = Object;
        if (textBox.GetComponentInChildren<Text>(includeInactive: true) is { } label) label.Value = parameters.Str().Translate();
    }
}
