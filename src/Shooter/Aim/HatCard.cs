/*
 * Paints one hat's card from what Hats says at that moment, so Show must run again after Hat, its
 * ownership or the worn hat changes.
 */
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>A hat in the wardrobe: worn, won, or only its shadow.</summary>
public class HatCard : Component
{
    public Button? button;
    public Image? back;
    public Image? icon;
    public SceneObject? locked;
    public Sprite? usual;
    public Sprite? chosen;

    public ReferenceHatKelbrin? Hat { get; set; }

    public void Show()
    {
        // Without a hat the card keeps its last look.
        if (Hat == null) return;
        var owns = Hats.Owns(Hat);
        icon.Show(Hat.Icon);
        icon?.Color = owns ? Color.White : new Color(0.1f, 0.12f, 0.3f, 0.45f);
        locked?.SetActive(!owns);
        back?.Sprite = Hat == Hats.Worn ? chosen : usual;
    }
}
