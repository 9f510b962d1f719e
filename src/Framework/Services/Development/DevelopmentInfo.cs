/*
 * Measures the frame rate and keeps the developers' labels. OnStart writes the texts that are set
 * once, while OnFrame counts frames and rewrites the frame rate and memory texts every 20 frames.
 * The list infos decides which labels are visible: ShowLabels applies it at the start and again
 * after Reaction has switched an entry by a function key, so a change made to the list from
 * outside shows only at the next such call. Version, platform and ids are there for others to ask.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Knows the game's version and the machine, counts frames, and fills labels for developers, where there are any.
/// </summary>
public class DevelopmentInfo : StaticBehaviour, IDevelopmentInfo
{
    private const int FramesPerUpdate = 20;
    private const double Megabyte = 1 << 20;

    /// <summary>
    /// No key leads to GPUInfo or Ram. Ram is not in the default list either, so its label stays
    /// hidden until the list is given it.
    /// </summary>
    private static readonly Dictionary<ButtonKey, DevelopmentInfoType> Keys = new()
    {
        [ButtonKey.F8] = DevelopmentInfoType.Version,
        [ButtonKey.F9] = DevelopmentInfoType.FPS,
        [ButtonKey.F10] = DevelopmentInfoType.Ping,
        [ButtonKey.F11] = DevelopmentInfoType.CPUInfo,
    };

    /// <summary>The version that players see.</summary>
    public string version = "0.01.00221";

    /// <summary>Version of the network's protocol.</summary>
    public string netVersion = "0.01.00221";

    /// <summary>What is shown, where there is a label for it.</summary>
    public List<DevelopmentInfoType> infos =
        [DevelopmentInfoType.FPS, DevelopmentInfoType.Version, DevelopmentInfoType.Ping, DevelopmentInfoType.CPUInfo, DevelopmentInfoType.GPUInfo];

    public Text? textVersion;
    public Text? textFPS;
    public Text? textCPU;
    public Text? textGPU;
    public Text? textRAM;
    public Text? textPing;

    /// <summary>
    /// Taken over once in OnCreate, so a later change does not reach the window.
    /// </summary>
    public int targetFrameRate = 60;
    public bool runInBackground;

    /// <summary>Ids that differ from platform to platform.</summary>
    public IdSetting[] ids = [];

    private PlatformType _platformType;
    private float _summFrames;
    private int _summStep;
    private float _frames;
    private float _time;
    private int _framesAll;

    /// <summary>Frames a second over all full seconds since the start; 0 in the first.</summary>
    public virtual float AvgFPS => _summStep == 0 ? 0 : _summFrames / _summStep;

    public virtual string NetVersion => netVersion;

    public virtual string Version => version;

    /// <summary>
    /// None means not yet determined. TypeOf never gives None, so the platform is looked up once
    /// and then kept.
    /// </summary>
    public virtual PlatformType PlatformType => _platformType == PlatformType.None ? _platformType = TypeOf(Platform) : _platformType;

    public virtual string Platform => World.Device.Machine.Platform;

    /// <summary>True between the two calls of somebody who measures. The average goes on all the time.</summary>
    public bool IsMeasured { get; private set; }

    public override StaticType StaticType => StaticType.DevelopmentInfo;

    public virtual void StartAVG() => IsMeasured = true;

    public virtual void EndAVG() => IsMeasured = false;

    /// <summary>An id by its name; empty where there is none for the platform.</summary>
    public string GetID(string name, string platform) => ids.IdOf(name, platform);

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message != Message.Button || parameters.Get<ButtonMode>() != ButtonMode.Down) return;
        if (!Keys.TryGetValue(parameters.Get<ButtonKey>(), out var info)) return;
        // Remove tells whether the entry was there, which makes this a switch: the first F9 hides
        // the frame rate, listed by default, and the next one adds it again.
        if (!infos.Remove(info)) infos.Add(info);
        ShowLabels();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Window.FrameRate = targetFrameRate;
    }

    protected override void OnStart()
    {
        var machine = World.Device.Machine;
        Fill(textCPU, $"{machine.Processor} x{machine.Cores} {machine.Speed:0.0#}GHz");
        Fill(textGPU, World.Renderer.CardName);
        Fill(textVersion, version);
        ShowLabels();
        World.Window.RunsInBackground = runInBackground;
    }

    protected override void OnFrame()
    {
        // A full second is closed before the present frame is counted, so the new second already
        // holds one frame and its time when the rate is worked out below. What runs over is
        // dropped: 61 frames in 1.01 s add 61 to the sum and 1 to the steps.
        if (_time >= 1)
        {
            _summFrames += _frames;
            _summStep++;
            _frames = 0;
            _time = 0;
        }

        _frames++;
        _framesAll++;
        _time += World.Time.UnscaledDelta;
        if (_framesAll % FramesPerUpdate != 0) return;
        // The rate of the running second, not the average: 30 frames in 0.5 s give 60. Hidden
        // labels are passed over, which saves building their text.
        if (textFPS is { IsActive: true }) Fill(textFPS, $"{_frames / _time:f2}");
        // The managed heap, then the whole process, both cut to whole megabytes, then the
        // machine's memory as the device reports it.
        if (textRAM is { IsActive: true })
            Fill(textRAM, $"{(int)(GC.GetTotalMemory(false) / Megabyte)}/{(int)(Environment.WorkingSet / Megabyte)}/{World.Device.Machine.Memory}");
    }

    private static PlatformType TypeOf(string platform) => platform switch
    {
        "Android" or "iOS" => PlatformType.Mobile,
        "Browser" => PlatformType.WebGL,
        _ => PlatformType.Standalone,
    };

    private void ShowLabels()
    {
        Show(textVersion, DevelopmentInfoType.Version);
        Show(textFPS, DevelopmentInfoType.FPS);
        Show(textPing, DevelopmentInfoType.Ping);
        Show(textCPU, DevelopmentInfoType.CPUInfo);
        Show(textGPU, DevelopmentInfoType.GPUInfo);
        Show(textRAM, DevelopmentInfoType.Ram);
    }

    private void Show(Text? label, DevelopmentInfoType info) => label?.Object.SetActive(infos.Contains(info));

    private static void Fill(Text? label, FormattableString text)
    {
        label?.Value = text.ToString(CultureInfo.InvariantCulture);
    }

    private static void Fill(Text? label, string text)
    {
        label?.Value = text;
    }
}
