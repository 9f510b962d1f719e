namespace Varnok;

/// <summary>Base of the rigs that belong to a scene and show the game itself. The latest is the main camera.</summary>
public abstract class CameraRig : StaticComponent, ICamera
{
    public override StaticType StaticType => StaticType.MainCamera;

    public virtual string Name => Object.Name;

    public bool IsMain => true;

    /// <summary>The fastest hand that the settings offer. A file edited by hand may ask for any.</summary>
    private const float FastestHand = 3;

    /// <summary>How fast the mouse turns the view, as the player likes it: 1 is the usual pace.</summary>
    protected static float HandSpeed => ExtensionsBase.Instance<IOptions>(StaticType.Options) is { } options ? Math.Clamp(options.GetValue(OptionType.MouseSensitivity) * 0.01f, 0, FastestHand) : 1;

    public void RegisterInSwitcher() => ExtensionsBase.Instance<ICameraSwitcher>(StaticType.CameraSwitcher)?.AddCamera(this);

    public void UnRegisterInSwitcher() => ExtensionsBase.Instance<ICameraSwitcher>(StaticType.CameraSwitcher)?.RemoveCamera(this);

    public abstract void Activate(bool on);

    /// <summary>A rig that ends leaves the place of its successor alone.</summary>
    public override void DeleteInstance()
    {
        if (ExtensionsBase.Instance(StaticType) == this) base.DeleteInstance();
    }
}
