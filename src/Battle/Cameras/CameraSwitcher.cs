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

    private readonly List<ICamera> cameras = [];
    private ICamera? currentCamera;
    private ICamera? mainCamera;

    public override StaticType StaticType => StaticType.CameraSwitcher;

    public override string Description
    {
        get => $"[CameraSwitcher] {Object.Name}";
        set => Object.Name = value;
    }

    public List<ICamera> Cameras => cameras;

    public void AddCamera(ICamera camera)
    {
        if (cameras.Contains(camera)) return;
        cameras.Add(camera);
        if (camera.IsMain) currentCamera = mainCamera = camera;
    }

    public void RemoveCamera(ICamera camera)
    {
        cameras.Remove(camera);
        if (currentCamera == camera) currentCamera = null;
        if (mainCamera == camera) mainCamera = cameras.FindLast(static other => other.IsMain);
    }

    public void NextCamera(int direction)
    {
        if (!Object.ActiveInHierarchy || cameras.Count == 0) return;
        var index = currentCamera == null ? -1 : cameras.IndexOf(currentCamera);
        Log.Info($"Camera current: [{index}] {currentCamera?.Name}", this);
        SwitchCameras(index + direction);
    }

    public void SwitchCameras(int index)
    {
        if (cameras.Count == 0) return;
        if (index >= cameras.Count) index = 0;
        if (index < 0) index = cameras.Count - 1;
        Log.Info($"Camera next: [{index}] {cameras[index].Name}", this);
        SwitchCameras(cameras[index]);
    }

    public void SwitchCameras(ICamera? camera)
    {
        if (currentCamera != null)
        {
            Log.Info($"Dectivate camera {currentCamera.Name}", this);
            currentCamera.Activate(false);
        }

        currentCamera = camera;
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
        ExtensionsBase.AddSubscriber(StaticType.Input, this);
        ExtensionsBase.AddSubscriber(StaticType.SceneManager, this);
        FindSlots();
        // Nobody is dead yet.
        Object.SetActive(false);
    }

    protected override void OnEnable() => ColoredDebug.Log($"{Object.Name} enable!", this, RichColor.Lime);

    protected override void OnDisable()
    {
        ColoredDebug.Log($"{Object.Name} disable!", this, RichColor.Lime);
        SwitchCameras(mainCamera);
    }

    protected override void OnDestroy()
    {
        DeleteInstance();
        ExtensionsBase.RemoveSubscriber(StaticType.Input, this);
        ExtensionsBase.RemoveSubscriber(StaticType.SceneManager, this);
    }

    private void FindSlots(SceneObject item)
    {
        if (item.Tag == slotsTag) CreateCameraInSlot(item);
        foreach (var child in item.Children) FindSlots(child);
    }
}
