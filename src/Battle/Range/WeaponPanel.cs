using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>What the player holds.</summary>
public class WeaponPanel : VelmoreBase, ISubscriber
{
    /// <summary>Shown as soon as the player holds something.</summary>
    public SceneObject? armed;

    public Image? icon;
    public Text? title;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.SetPage:
                // He may have taken it before this was here.
                if (VelmoreBase.GameManager?.Current?.WeaponSwitcher?.CurrentWeapon is { } held) Show(held);
                break;
            case Message.WeaponChase when parameters.Get<IWeaponBehaviour>() is { } weapon:
                Show(weapon);
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.UI);

    private void Show(IWeaponBehaviour weapon)
    {
        armed?.SetActive(true);
        title?.Value = weapon.WeaponData?.Name.Translate() ?? "";
        icon?.Sprite = weapon.WeaponData?.IconSprite;
    }
}
