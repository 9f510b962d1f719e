/*
 * Edits the stored enclosure name. The field starts with the kept name, each text change renews
 * the button and the preview, and the button or Enter stores the result and closes the window.
 */
using Varnok.Engine;

namespace Varnok.UI.TANVEL;

/// <summary>The player gives the pen a name.</summary>
public class WindowEditUsernameAmbrel : Window
{
    public InputField? inputField;
    public Text? enclosureNameTextElement;
    public string enclosureTextKey = "text_goal";
    public Button? continueButton;
    public string enclosureNameStringsDataId = "strings.enclosureName";

    /// <summary>
    /// A lookup that finds nothing is not cached, so the next access tries again.
    /// </summary>
    private DataString? EnclosureNameData => field ??= GetData<DataString>(ReferenceType.Strings, enclosureNameStringsDataId);

    public override void Init()
    {
        base.Init();
        continueButton.OnPress(ContinueButtonClick);
    }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        inputField?.Value = EnclosureNameData?.Value ?? "";
        // The argument is not used: the text comes from the field, which must therefore be filled
        // first.
        OnTextChanged("");
        inputField?.Activate();
    }

    public void UpdateName() => enclosureNameTextElement?.Value = $"{enclosureTextKey.Translate()} {(string.IsNullOrWhiteSpace(inputField?.Value) ? "…" : inputField.Value)}";

    public void ClearSpaces() => inputField?.Value = inputField.Value.Trim(' ');

    /// <summary>Only a new name can be kept.</summary>
    public void OnTextChanged(string text)
    {
        // Trimmed as it will be stored, so " Bo " does not count as new when "Bo" is kept.
        var name = inputField?.Value.Trim(' ') ?? "";
        continueButton?.Interactable = name.Length > 0 && name != EnclosureNameData?.Value;
        UpdateName();
    }

    /// <summary>Enter keeps the name too.</summary>
    public void OnSubmit()
    {
        if (continueButton is { Interactable: true }) ContinueButtonClick();
    }

    public void ContinueButtonClick()
    {
        // Must run before the name is read below, or outer spaces would be stored with it.
        ClearSpaces();
        Log.Info($"Changed name to {inputField?.Value}", this);
        EnclosureNameData?.Set(inputField?.Value ?? "");
        Close();
    }
}
