/*
 * Keeps a list of cameras and which of them is current and which is main. Cameras come in through
 * AddCamera, from rigs or from tagged slots that are searched at the start and after each level
 * load. Messages wake and put to sleep the object itself, and its going to sleep is what brings
 * the main camera back. Reactions must therefore reach it while it is inactive, as one of them
 * wakes it.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Lets somebody whose unit is dead watch through the cameras of the level, one after the other. It is awake from the unit's
/// end to its return; then the main camera shows again.
/// </summary>
public class CameraSwitcher : StaticComponent, ICameraSwitcher
{
    /// <summary>Marks the objects of a level that are places for a camera.</summary>
    public string slotsTag = "CameraSlot";

    /// <summary>What cameras see that are made for such a place.</summary>
    public LayerMask cullingMask;

    private readonly List<ICamera> _cameras = [];
    private ICamera? _currentCamera;
    private ICamera? _mainCamera;

    public override StaticType StaticType => StaticType.CameraSwitcher;

    public List<ICamera> Cameras => _cameras;

    public void AddCamera(ICamera camera)
    {
        if (_cameras.Contains(camera)) return;
        _cameras.Add(camera);
        // The newest main camera takes both places; this only records it and calls no Activate.
        if (camera.IsMain) _currentCamera = _mainCamera = camera;
    }

    public void RemoveCamera(ICamera camera)
    {
        _cameras.Remove(camera);
        if (_currentCamera == camera) _currentCamera = null;
        // With mains A and then B, removing B makes A main again; without another main it becomes
        // null.
        if (_mainCamera == camera) _mainCamera = _cameras.FindLast(static other => other.IsMain);
    }

    public void NextCamera(int direction)
    {
        if (!Object.ActiveInHierarchy || _cameras.Count == 0) return;
        // Without a current camera the index is -1, so a step of 1 begins at the first.
        var index = _currentCamera == null ? -1 : _cameras.IndexOf(_currentCamera);
        Log.Info($"Camera current: [{index}] {_currentCamera?.Name}", this);
        SwitchCameras(index + direction);
    }

    public void SwitchCameras(int index)
    {
        if (_cameras.Count == 0) return;
        // Wraps to the ends: of three cameras, 3 leads to 0 and -1 to 2.
        if (index >= _cameras.Count) index = 0;
        if (index < 0) index = _cameras.Count - 1;
        Log.Info($"Camera next: [{index}] {_cameras[index].Name}", this);
        SwitchCameras(_cameras[index]);
    }

    /// <summary>
    /// The old camera goes off before the new one comes on, so passing the current one leaves it
    /// on. Null leaves none current.
    /// </summary>
    public void SwitchCameras(ICamera? camera)
    {
        if (_currentCamera != null)
        {
            Log.Info($"Dectivate camera {_currentCamera.Name}", this);
            _currentCamera.Activate(false);
        }

        _currentCamera = camera;
        if (camera == null) return;
        Log.Info($"Activate camera {camera.Name}", this);
        camera.Activate(true);
    }

    public void FindSlots()
    {
        foreach (var root in World.Roots) FindSlots(root);
    }

    public void CreateCameraInSlot(SceneObject slot)
    {
        if (slot.GetComponent<Camera>() == null) slot.AddComponent<Camera>(camera => camera.Mask = cullingMask);
        // Slots are searched repeatedly; this check keeps one from getting a second SimpleCamera.
        if (slot.GetComponent<SimpleCamera>() == null) AddCamera(slot.AddComponent<SimpleCamera>());
    }

    public override void Reaction(Message message, object?[] parameters)
    {
        switch (message)
        {
            case Message.Button when parameters.Get<ButtonMode>() == ButtonMode.Down && parameters.Get<ButtonKey>() == ButtonKey.SwitchCamera:
                NextCamera(1);
                break;
            case Message.Destroy:
                Object.SetActive(true);
                break;
            case Message.LevelLoaded:
                FindSlots();
                // Slots are found first; going inactive then runs OnDisable, which shows the main
                // camera.
                Object.SetActive(false);
                break;
            case Message.Respawn:
                Object.SetActive(false);
                break;
        }
    }

    protected override void OnCreate()
    {
        Object.SurviveScenes();
        SaveInstance();
    }

    protected override void OnStart()
    {
        Listen(StaticType.Input);
        Listen(StaticType.SceneManager);
        FindSlots();
        // Nobody is dead yet.
        Object.SetActive(false);
    }

    protected override void OnEnable() => ColoredDebug.Log($"{Object.Name} enable!", this, RichColor.Lime);

    protected override void OnDisable()
    {
        ColoredDebug.Log($"{Object.Name} disable!", this, RichColor.Lime);
        SwitchCameras(_mainCamera);
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
    }

    private void FindSlots(SceneObject item)
    {
        if (item.Tag == slotsTag) CreateCameraInSlot(item);
        foreach (var child in item.Children) FindSlots(child);
    }
}
