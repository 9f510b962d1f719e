using Varnok.Engine;

namespace Varnok.Tests.UI;

/// <summary>A running interface whose content is written by the test, with an ear on the hub.</summary>
internal sealed class Stage : IDisposable, ISubscriber
{
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-content-").FullName;

    public Stage()
    {
        ContentTypes.Register(typeof(UIMain).Assembly);
        ContentTypes.Register(typeof(Stage).Assembly);
        Host = new HeadlessHost(content: _content);
        Hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>();
        Hub.AddSubscriber(this);
        new SceneObject("Items").AddComponent<ItemsFactory>();
    }

    public HeadlessHost Host { get; }
    public UIMain Hub { get; }

    /// <summary>Every message that went over the hub, as "message first-parameter second-parameter".</summary>
    public List<string> Heard { get; } = [];

    public string Description { get; set; } = "ear";

    public void Reaction(Message message, object?[] parameters) => Heard.Add(string.Join(' ', [message, .. parameters]));

    public void Write(string path, string text)
    {
        var file = Path.Combine(_content, "common", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void WriteTemplate(string path, string xml) => Write($"templates/{path}.xml", xml);

    public void Request(params object?[] parameters)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, parameters);
        Host.Step();
    }

    public Probe Add(Action<Probe>? setUp = null)
    {
        var window = new SceneObject("Window", Hub.Object, rect: true).AddComponent(setUp);
        Host.Step();
        return window;
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_content, recursive: true);
    }
}

/// <summary>A window that counts how often it was filled.</summary>
public sealed class Probe : Window
{
    public int Shown { get; private set; }

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Shown++;
    }
}

public sealed class Entry : UIBase, IUIItem
{
    public object?[] Parameters { get; private set; } = [];

    public UIItemType ItemType => UIItemType.ItemTop;

    public void Initialize(params object?[] parameters) => Parameters = parameters;

    public void DestroySelf() => Object.Destroy();
}
