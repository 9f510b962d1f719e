using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>What the player holds; a mark in the sight tells that a shot has hit somebody.</summary>
public class WeaponPanel : Component, ISubscriber
{
    private const float MarkSeconds = 0.18f;

    /// <summary>Shown as soon as the player holds something.</summary>
    public SceneObject? armed;

    public Image? icon;
    public Text? title;
    public SceneObject? mark;

    private ISender? weapon;
    private float marked;
    private bool isHit;

    public string Description
    {
        get => $"[WeaponPanel] {Object.Name}";
        set => Object.Name = value;
    }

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
            // All hits pass here, those of others too. A shot is told right after what it has hit.
            case Message.Hit when parameters.Get<float>() > 0:
                isHit = true;
                break;
            case Message.WeaponUsed when isHit:
                marked = MarkSeconds;
                mark?.SetActive(true);
                break;
        }
    }

    protected override void OnStart() => ExtensionsBase.AddSubscriber(StaticType.UI, this);

    protected override void OnDestroy()
    {
        ExtensionsBase.RemoveSubscriber(StaticType.UI, this);
        weapon?.RemoveSubscriber(this);
    }

    protected override void OnFrame()
    {
        isHit = false;
        if (marked > 0 && (marked -= World.Time.Delta) <= 0) mark?.SetActive(false);
    }

    private void Show(IWeaponBehaviour weapon)
    {
        this.weapon?.RemoveSubscriber(this);
        this.weapon = weapon as ISender;
        this.weapon?.AddSubscriber(this);
        armed?.SetActive(true);
        title?.Value = weapon.WeaponData?.Name.Translate() ?? "";
        icon?.Sprite = weapon.WeaponData?.IconSprite;
    }
}
