/*
 * Acts as the device of a world and gives it a temporary content folder, which tests fill through
 * Write before they load anything. Clock and culture are fixed, so results do not depend on the
 * machine. Dispose closes the world first and then deletes the folder.
 */
using System.Globalization;
using Varnok.Engine;

namespace Varnok.Tests.Content;

/// <summary>A world whose content is written by the test.</summary>
public sealed class ContentFixture : IDevice, IDisposable
{
    public ContentFixture()
    {
        // Set before the world is made, because the world receives this object as its device.
        ContentFolder = Directory.CreateTempSubdirectory("content").FullName;
        ContentTypes.Register(typeof(ContentFixture).Assembly);
        World = new World(this);
        World.Content.Use("game");
    }

    public World World { get; }
    public DateTime UtcNow => DateTime.UnixEpoch;
    public DateTime LocalNow => DateTime.UnixEpoch;
    public CultureInfo Culture => CultureInfo.InvariantCulture;
    public string DataFolder => "";
    public string ContentFolder { get; }

    public void OpenAddress(string address) { }

    public void Write(string path, string text)
    {
        var file = Path.Combine(ContentFolder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// Uses the template name Test each time, so faults name game/templates/Test.xml and a later
    /// call overwrites the file.
    /// </summary>
    public SceneObject Create(string xml)
    {
        Write("game/templates/Test.xml", xml);
        return World.Templates.Create("Test");
    }

    public void Dispose()
    {
        World.Close();
        Directory.Delete(ContentFolder, recursive: true);
    }
}
