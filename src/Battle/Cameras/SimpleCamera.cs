/*
 * Switches its object's camera off on creation, joins the camera switcher on start and leaves it
 * on destruction.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A place to watch from, dark until the player switches to it.</summary>
public class SimpleCamera : Component, ICamera
{
    private Camera? _camera;

    public string Name => Object.Name;

    public bool IsMain => false;

    /// <summary>
    /// OnCreate already comes through here, so an object without a camera gets one before it
    /// registers.
    /// </summary>
    private Camera Camera => _camera ??= Object.GetOrAdd<Camera>();

    /// <summary>
    /// Does nothing while there is no switcher, so one must exist before OnStart runs.
    /// </summary>
    public void RegisterInSwitcher() => ExtensionsBase.Instance<ICameraSwitcher>(StaticType.CameraSwitcher)?.AddCamera(this);

    public void UnRegisterInSwitcher() => ExtensionsBase.Instance<ICameraSwitcher>(StaticType.CameraSwitcher)?.RemoveCamera(this);

    public void Activate(bool on) => Camera.Enabled = on;

    protected override void OnCreate() => Activate(false);

    protected override void OnStart() => RegisterInSwitcher();

    protected override void OnDisable() => Log.Info($"Camera {Object.Name} disabled!", this);

    protected override void OnDestroy() => UnRegisterInSwitcher();
}
