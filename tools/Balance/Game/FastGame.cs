using Varnok.Engine;

namespace Varnok.Balance;

/// <summary>
/// A game without its screens: its own services, records and tables, on a clock that goes as fast as the machine.
/// </summary>
public abstract class FastGame : IDisposable
{
    /// <summary>The longest step that the game counts in full.</summary>
    private const double Frame = GameTime.LongestFrame;

    private readonly HeadlessDevice _device;
    private readonly string _variant;
    private readonly string[] _services;
    private readonly bool _isKept;
    private int _seed;
    private World? _world;

    /// <summary>
    /// Begins some days before the moment in which scripted runs of the game begin, so that these can go on with the
    /// player's files. Without a folder for them the files go when the game ends.
    /// </summary>
    protected FastGame(string variant, string[] services, double days, string? folder, int seed = 1)
    {
        _variant = variant;
        _services = services;
        _isKept = folder != null;
        _seed = seed;
        _device = new HeadlessDevice(folder ?? Directory.CreateTempSubdirectory("varnok-balance-").FullName, ContentFolders.FindRoot());
        _device.UtcNow -= TimeSpan.FromDays(Math.Ceiling(days));
        Log.Written += Listen;
        Begin = _device.UtcNow;
    }

    /// <summary>When the player first started the game.</summary>
    public DateTime Begin { get; }

    public DateTime Now => _device.UtcNow;

    /// <summary>Seconds of play, over all sessions.</summary>
    public double Played { get; private set; }

    public Screens Screens { get; private set; } = null!;
    public Videos Videos { get; private set; } = null!;

    public static IProfileCommon Payer => VelmoreBase.Profile!;

    /// <summary>Faults that the game has logged.</summary>
    public List<string> Errors { get; } = [];

    public static T Datas<T>(ReferenceType type) where T : DataCollection => ExtensionsBase.GetDatas<T>(type)!;

    public static DataResource Resource(string id) => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, id)!;

    /// <summary>Lets the game run while somebody plays.</summary>
    public void Run(double seconds)
    {
        Played += seconds;
        for (var left = seconds; left > 0.001; left -= Frame) Step(Math.Min(left, Frame));
    }

    /// <summary>Ends the game, lets time pass, and starts it again.</summary>
    public void Leave(DateTime until)
    {
        Close();
        if (until > _device.UtcNow) _device.UtcNow = until;
        Open();
    }

    public void Dispose()
    {
        Close();
        Log.Written -= Listen;
        if (!_isKept) Directory.Delete(_device.DataFolder, recursive: true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Open()
    {
        // Each visit has luck of its own.
        _world = new World(_device, _seed++);
        _world.Open(GameInfo.Find(_variant));
        Screens = new SceneObject("Screens").AddComponent<Screens>();
        Videos = new SceneObject("Videos").AddComponent<Videos>();
        foreach (var service in _services) _world.Templates.Create("SystemInstantiator/" + service);
        // What a session has changed is written when it ends; more often would only take time.
        _world.Find<ProfileBase>()!.autoSaveInterval = 1e6f;
        for (var i = 0; !Screens.IsLoaded; i++)
        {
            if (i > 1000) throw new InvalidOperationException("The game does not start: " + string.Join("; ", Errors));
            Step(0.01);
        }
    }

    private void Close()
    {
        _world!.Quit();
        _world.Close();
    }

    private void Step(double seconds)
    {
        _device.UtcNow += TimeSpan.FromSeconds(seconds);
        _world!.Step(seconds);
    }

    private void Listen(LogLine line)
    {
        if (line.Level == LogLevel.Error) Errors.Add(line.Text);
    }
}
