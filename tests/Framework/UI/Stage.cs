using Varnok.Engine;

namespace Varnok.Tests.UI;

/// <summary>A running interface whose content is written by the test, with an ear on the hub.</summary>
internal sealed class Stage : IDisposable
{
    private readonly GameFixture _game = new();
    private readonly Listener _ear = new();

    public Stage()
    {
        Hub = new SceneObject("Interface", null, rect: true).AddComponent<UIMain>();
        Hub.AddSubscriber(_ear);
        _game.Add<ItemsFactory>("Items");
    }

    public HeadlessHost Host => _game.Host;
    public UIMain Hub { get; }

    /// <summary>Every message that went over the hub, as "message first-parameter second-parameter".</summary>
    public IEnumerable<string> Heard => _ear.Heard.Select(static heard => string.Join(' ', [heard.Message, .. heard.Parameters]));

    public IEnumerable<(Message Message, object?[] Parameters)> Ear => _ear.Heard;

    public T Service<T>() where T : Component, new() => _game.Add<T>();

    public void WriteTemplate(string path, string xml) => Write($"templates/{path}.xml", xml);

    public void Write(string path, string text) => _game.Write(path, text);

    public void Request(params object?[] parameters)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.RequestPage, parameters);
        Host.Step();
    }

    /// <summary>A component on an interface object of its own, which has started.</summary>
    public T Add<T>(Action<T>? setUp = null) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, Hub.Object, rect: true).AddComponent(setUp);
        Host.Step();
        return made;
    }

    /// <summary>A widget that can be pressed.</summary>
    public Button AddButton(SceneObject? parent = null)
    {
        var item = new SceneObject("Button", parent ?? Hub.Object, rect: true);
        item.AddComponent<Image>();
        return item.AddComponent<Button>();
    }

    public void Dispose() => _game.Dispose();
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

/// <summary>A window that follows one thing for life and while it is open.</summary>
public sealed class Reader : Window
{
    public DataBonusSummary Book { get; } = new();

    public int Always { get; private set; }

    public int WhileOpen { get; private set; }

    public override void Init() => Follow(Book, () => Always++);

    public override void AfterShow(object?[] parameters)
    {
        base.AfterShow(parameters);
        Follow(Book, () => WhileOpen++);
    }
}

public sealed class Entry : UIBase, IUIItem
{
    public object?[] Parameters { get; private set; } = [];

    public UIItemType ItemType => UIItemType.ItemTop;

    public void Initialize(params object?[] parameters) => Parameters = parameters;

    public void DestroySelf() => Object.Destroy();
}
