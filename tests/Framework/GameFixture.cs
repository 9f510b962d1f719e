using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>A running game without a window, whose content is written by the test.</summary>
public sealed class GameFixture : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-content-").FullName;

    public GameFixture()
    {
        ContentTypes.Register(typeof(StaticBehaviour).Assembly);
        ContentTypes.Register(typeof(GameFixture).Assembly);
        Host = new HeadlessHost(content: _content);
    }

    public HeadlessHost Host { get; }
    public World World => Host.World;

    /// <summary>The texts of all log lines so far.</summary>
    public IEnumerable<string> Log => Host.Lines.Select(static line => line.Text);

    /// <summary>A component on an object of its own.</summary>
    public T Add<T>(string name = "object") where T : Component, new() => new SceneObject(name).AddComponent<T>();

    /// <summary>Writes a file of the common content, such as "templates/Boat.xml".</summary>
    public void Write(string path, string text)
    {
        var file = Path.Combine(_content, ContentFolders.Common, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    public void Dispose()
    {
        Host.Dispose();
        Directory.Delete(_content, recursive: true);
    }
}
