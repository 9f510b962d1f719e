using Varnok.Engine;

namespace Varnok;

/// <summary>Brings the view nearer while the player holds the right button; a far-reaching weapon has a scope.</summary>
public class CloserLook : VelmoreBase, ISubscriber
{
    /// <summary>Weapons that reach farther than this have one.</summary>
    private const float FarReach = 150;

    /// <summary>The field of view in degrees.</summary>
    public float overTheSight = 36;

    public float throughTheScope = 11;

    private bool _isNear;

    public void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonKey>() == ButtonKey.Fire2 && parameters.Get<ButtonMode>() != ButtonMode.Press:
                Look(parameters.Get<ButtonMode>() == ButtonMode.Down);
                break;
            // The button is not heard any more while a menu is open, and the dead aim at nobody.
            case Message.SetPage or Message.Result or Message.WeaponChase:
                Look(false);
                break;
        }
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        Listen(StaticType.UI);
    }

    private void Look(bool near)
    {
        near &= GameManager?.CurrentTransform?.Object.GetComponent<IHitPointsSystem>() is not { HitPoints: { max: > 0, Minimum: true } };
        if (near == _isNear) return;
        _isNear = near;
        var hasScope = near && GameManager?.Current?.WeaponSwitcher?.CurrentWeapon?.SettingsContainer.GetSetting(SettingName.Scope).current > FarReach;
        if (near && GetComponent<IMainCamera>()?.Effecter is { } view) view.ZoomFOV.min = hasScope ? throughTheScope : overTheSight;
        ExtensionsBase.Reaction(StaticType.UI, Message.Zoom, near);
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowWindowRequest, hasScope);
    }
}
