using Varnok.Engine;

namespace Varnok;

/// <summary>A text of the game and where it is written, with an error line when that place is missing.</summary>
public sealed class LocalizationLabelStyled
{
    [ContentKey("text")]
    public string key = "";

    public Text? text;

    public string Key => key;
    public Text? Text => text;

    public void Localize()
    {
        if (text == null) Log.Error($"Text field for key '{key}' was not found!");
        else text.Value = key.Translate();
    }
}
