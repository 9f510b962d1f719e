using Varnok.Engine;

namespace Varnok.RANGE;

/// <summary>What the player holds; a mark in the sight tells that a shot has hit somebody.</summary>
public class WeaponPanel : VelmoreBase, ISubscriber
{
    private const float MarkSeconds = 0.18f;

    /// <summary>Shown as soon as the player holds something.</summary>
    public SceneObject? armed;

    public Image? icon;
    public Text? title;
    public SceneObject? mark;

    private ISender? _weapon;
    private float _marked;
    private bool _isHit;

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
                _isHit = true;
                break;
            case Message.WeaponUsed when _isHit:
                _marked = MarkSeconds;
                mark?.SetActive(true);
                break;
        }
    }

    protected override void OnStart() => Listen(StaticType.UI);

    protected override void OnFrame()
    {
        _isHit = false;
        if (_marked > 0 && (_marked -= World.Time.Delta) <= 0) mark?.SetActive(false);
    }

    private void Show(IWeaponBehaviour weapon)
    {
        _weapon?.RemoveSubscriber(this);
        _weapon = weapon as ISender;
        _weapon?.AddSubscriber(this);
        armed?.SetActive(true);
        title?.Value = weapon.WeaponData?.Name.Translate() ?? "";
        icon?.Sprite = weapon.WeaponData?.IconSprite;
    }
}
