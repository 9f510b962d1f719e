using Varnok.Engine;

namespace Varnok;

/// <summary>A text of the game and where it is written. No game uses it.</summary>
public sealed class LocalizationLabel
{
    [ContentKey("text")]
    public string key = "";

    public Text? text;

    public void Localize()
    {
        text?.Value = key.Translate();
    }
}
