using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// The running game: the scene tree, its clock and the order of one frame. Everything from outside (device, folders,
/// clock, random numbers) is handed in, so a run can be repeated to the bit.
/// </summary>
public sealed partial class World
{
    private static World? _current;

    private readonly Queue<Component> _starts = new();
    private readonly List<Component> _frames = [];
    private readonly List<Component> _physics = [];
    private readonly List<SceneObject> _endedObjects = [];
    private readonly List<Component> _endedComponents = [];
    private readonly Action _points;
    private readonly Action _physicsSteps;
    private readonly Action _tweens;
    private readonly Action _layOut;
    private readonly Action _draw;
    private GameFiles? _files;
    private Preferences? _preferences;

    public World(IDevice device, int seed = 1)
    {
        Device = device;
        Random = new SharedRandom(seed);
        Routines = new RoutineRunner(this);
        Content = new ContentFolders(device.ContentFolder);
        Input = new GameInput(this);
        Sprites = new SpriteLibrary(Content);
        Stage = new Stage(this);
        Models = new Models(this);
        Templates = new Templates(this);
        Resources = new ResourceLibrary(this);
        Scenes = new SceneLibrary(this);
        UI = new UISystem(this);
        Tweens = new Tweens(this);
        Layers = new Layers(this);
        Physics = new Physics(this);
        Audio = new GameAudio(this);
        Animation = new GameAnimation(this);
        Navigation = new Navigation(this);
        Window = new HeadlessWindow(this);
        // Kept, because making a delegate in each frame allocates.
        (_points, _physicsSteps, _tweens, _layOut, _draw) = (UI.Step, Physics.Run, Tweens.Step, UI.LayoutNow, UI.DrawFrame);
        _current = this;
    }

    /// <summary>The world that runs in this process; utilities without an object of their own use it.</summary>
    public static World Current => _current ?? throw new InvalidOperationException("no world runs");

    public static bool Exists => _current != null;

    public IDevice Device { get; }
    public GameTime Time { get; } = new();
    public SharedRandom Random { get; }
    public RoutineRunner Routines { get; }

    /// <summary>Pointer and keys of this frame; the host feeds it between frames.</summary>
    public GameInput Input { get; }

    public GameAudio Audio { get; }

    /// <summary>Clips and animators: what moves models.</summary>
    public GameAnimation Animation { get; }

    /// <summary>Ways on foot through the scene.</summary>
    public Navigation Navigation { get; }

    public IWindow Window { get; set; }

    /// <summary>The player's files.</summary>
    public GameFiles Files => _files ??= new GameFiles(Device.DataFolder, Device.ContentFolder);

    /// <summary>Settings of this device that outlive a run.</summary>
    public Preferences Preferences => _preferences ??= new Preferences(Files);

    /// <summary>The game's pictures.</summary>
    public SpriteLibrary Sprites { get; }

    /// <summary>The interface: layout, drawing, pointer events, the keyboard's focus.</summary>
    public UISystem UI { get; }

    /// <summary>The three-dimensional scene below the interface.</summary>
    public Stage Stage { get; }

    /// <summary>The bodies that the stage can show, made from their files.</summary>
    public Models Models { get; }

    /// <summary>What is solid, falls and touches.</summary>
    public Physics Physics { get; }

    /// <summary>The game's layers: who sees and meets whom.</summary>
    public Layers Layers { get; }

    /// <summary>What draws the frames: the window, or a counter where there is none.</summary>
    public IRenderer Renderer { get; set; } = new CountingRenderer(new Vector2(1920, 1080));

    /// <summary>The game that was opened; null in a world that has none, as for many tests.</summary>
    public GameInfo? Game { get; private set; }

    public ContentFolders Content { get; }
    public Templates Templates { get; }
    public ResourceLibrary Resources { get; }
    public SceneLibrary Scenes { get; }
    public Tweens Tweens { get; }
    public TreeList<SceneObject> Roots { get; } = new();

    /// <summary>
    /// The game sets this while it works through frames in which the player cannot do anything yet. The window then shows
    /// only some of them, and the others pass at once.
    /// </summary>
    public bool IsLoading { get; set; }

    /// <summary>Opens a page of the game by its name; false if there is none. The game sets it, tools and scripts use it.</summary>
    public Func<string, bool>? OpenPage { get; set; }

    /// <summary>The window is closing, or the run ends.</summary>
    public event Action? Quitting;

    /// <summary>The window gained (true) or lost (false) the keyboard.</summary>
    public event Action<bool>? FocusChanged;

    /// <summary>A gap without frames, in seconds: the machine slept. Counts as time away.</summary>
    public event Action<double>? Woke;

    /// <summary>Points the world at a game's content and code. Its first scene is still to be loaded.</summary>
    public void Open(GameInfo game)
    {
        Game = game;
        game.RegisterCode();
        Content.Use(game.Layers.Select(static layer => layer.Folder));
    }

    /// <summary>Runs one frame that lasted the given real time. One that nobody sees need not be drawn.</summary>
    public void Step(double seconds, bool draws = true)
    {
        if (seconds >= GameTime.SleepSeconds) Wake(seconds);
        Time.Advance(seconds);
        Input.BeginFrame(Time.UnscaledDelta);
        Audio.Step(Time.UnscaledDelta);
        Scenes.Advance();
        while (_starts.TryDequeue(out var component)) Lifecycle.Start(component);
        Guard(_points);
        Guard(_physicsSteps);
        RunHooks(_frames, LifeState.FrameListed, Lifecycle.Frame);
        Routines.Resume();
        Guard(_tweens);
        Animation.Step();
        Stage.FollowBones();
        Guard(_layOut);
        if (draws) Guard(_draw);
        Routines.ResumeAtEndOfFrame();
        EndDestroyed();
        Input.EndFrame();
        SavePreferences();
        _files?.Step(Time.UnscaledNow);
    }

    public void Quit()
    {
        Guard(() => Quitting?.Invoke());
        if (_preferences is { } preferences) Guard(preferences.Save);
    }

    /// <summary>Apart from the step, because the call for it allocates.</summary>
    private void Wake(double seconds) => Guard(() => Woke?.Invoke(seconds));

    private void SavePreferences()
    {
        if (_preferences is { HasChanges: true } preferences) Guard(preferences.Save);
    }

    public void SetFocus(bool focused) => Guard(() => FocusChanged?.Invoke(focused));

    /// <summary>Ends everything that lives, hooks included.</summary>
    public void EndScene()
    {
        foreach (var root in Roots) root.Destroy();
        EndDestroyed();
    }

    /// <summary>For the end of the program and of a test. It waits for the player's files, unless the disk hangs.</summary>
    public void Close()
    {
        EndScene();
        Physics.Close();
        if (_files is { } files) Guard(() => files.Settle());
        if (_current == this) _current = null;
    }

    internal void Destroy(SceneObject item)
    {
        if (item.IsDestroyed) return;
        item.Leave();
        _endedObjects.Add(item);
    }

    internal void Destroy(Component component)
    {
        if (component.IsDestroyed) return;
        component.IsDestroyed = true;
        component.Object.Changed();
        _endedComponents.Add(component);
    }

    internal void QueueStart(Component component)
    {
        if (component.WantsStart) return;
        component.WantsStart = true;
        _starts.Enqueue(component);
    }

    internal void ListFrame(Component component) => List(_frames, LifeState.FrameListed, component);

    internal void ListPhysics(Component component) => List(_physics, LifeState.PhysicsListed, component);

    internal void RunPhysicsHooks() => RunHooks(_physics, LifeState.PhysicsListed, Lifecycle.Physics);

    private static void List(List<Component> list, LifeState listed, Component component)
    {
        if ((component.Life & listed) != 0) return;
        component.Life |= listed;
        list.Add(component);
    }

    /// <summary>Walks by position: what is added meanwhile has not started yet, what has left makes a gap.</summary>
    private static void RunHooks(List<Component> list, LifeState listed, Action<Component> hook)
    {
        var kept = 0;
        for (var i = 0; i < list.Count; i++)
        {
            var component = list[i];
            if (component.IsActive)
            {
                if ((component.Life & LifeState.Started) != 0) hook(component);
                list[kept++] = component;
            }
            else
            {
                component.Life &= ~listed;
            }
        }

        list.RemoveRange(kept, list.Count - kept);
    }

    private void EndDestroyed()
    {
        for (var i = 0; i < _endedComponents.Count; i++)
        {
            var component = _endedComponents[i];
            Lifecycle.End(component);
            component.Object.Detach(component);
        }

        _endedComponents.Clear();
        for (var i = 0; i < _endedObjects.Count; i++) _endedObjects[i].End();
        _endedObjects.Clear();
    }

    private static void Guard(Action step)
    {
        WorkLog.Begin();
        try
        {
            step();
        }
        catch (Exception fault)
        {
            Log.Fault(fault, null);
        }

        WorkLog.End("runs", step);
    }
}
