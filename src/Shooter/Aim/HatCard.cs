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

    [NotSaved]
    public ReferenceHatKelbrin? hat;

    public void Show()
    {
        if (hat == null) return;
        var owns = Hats.Owns(hat);
        icon.Show(hat.Icon);
        icon?.Color = owns ? Color.White : new Color(0.1f, 0.12f, 0.3f, 0.45f);
        locked?.SetActive(!owns);
        back?.Sprite = hat == Hats.Worn ? chosen : usual;
    }
}
