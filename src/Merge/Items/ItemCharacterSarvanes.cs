using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>A value of a ship, such as what it earns.</summary>
public class ItemCharacterSarvanes : UIBase, IUIItem
{
    public Text? characterName;
    public Text? characterValueCaption;
    public Slider? characterSlider;

    /// <summary>Lies over the value of a ship that the player cannot have yet.</summary>
    public SceneObject? unavailablePlacer;

    // How large numbers are shortened.
    public int digitsCount = 5;
    public int dotDigits = 1;
    public bool hideZero = true;

    public int ID { get; set; } = -1;

    public UIItemType ItemType => UIItemType.ItemCharacterView;

    /// <summary>Takes the label, the value and, where given, whether it is out of reach and what follows the number.</summary>
    public void Initialize(params object?[] parameters)
    {
        ID = parameters.Int();
        var value = parameters.Get<float>();
        characterName?.Value = parameters.Str().Translate();
        characterSlider?.Value = value;
        unavailablePlacer?.SetActive(parameters.Get<bool>());
        // The number as it was written: a double would show how the float missed it.
        if (characterValueCaption != null)
            characterValueCaption.Value = double.Parse(value.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture).ToFormatNumber(digitsCount, dotDigits, hideZero) + parameters.Get<string>(1).Translate();
    }

    public void DestroySelf() => Object.Destroy();
}
