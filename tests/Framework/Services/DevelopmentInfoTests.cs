/*
 * Covers DevelopmentInfo, which measures the frame rate, tells the platform and looks up ids, and
 * the settings behind a table view of files. The tests feed it frames of chosen length, a changed
 * device or button messages, then read its properties and label. The table view test goes through
 * a file on disk and back.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class DevelopmentInfoTests : IDisposable
{
    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OnlyFullSecondsCountForTheAverage()
    {
        var info = _game.Add<DevelopmentInfo>();
        foreach (var rate in (int[])[30, 60, 45])
        {
            // The extra millionth makes each batch slightly longer than a second, 30 frames giving
            // 1.00003, so rounding errors cannot leave it short. After the first batch the average
            // is still 0.
            for (var i = 0; i < rate; i++) _game.World.Step(1.0 / rate + 1e-6);
            Assert.Equal(rate == 30, info.AvgFPS == 0);
        }

        _game.Host.Step();
        // The mean of 30, 60 and 45 is 45.
        Assert.Equal(45, info.AvgFPS);
    }

    [Theory]
    [InlineData("Android", PlatformType.Mobile, "7")]
    [InlineData("Linux", PlatformType.Standalone, "")]
    public void ThePlatformDecidesWhatIsFound(string platform, PlatformType type, string id)
    {
        // The platform is changed before the component is added, so it starts out on the new one.
        _game.Host.Device.Machine = _game.Host.Device.Machine with { Platform = platform };
        var info = _game.Add<DevelopmentInfo>();
        info.ids = [new IdSetting { name = "store", idPlatforms = [new IdPlatform { id = "7" }] }];
        // The id entry names no platform, and its default fits Android but not Linux, where the
        // lookup gives an empty text.
        Assert.Equal((type, id), (info.PlatformType, info.GetID("store", info.Platform)));
    }

    [Fact]
    public void LabelsCanBeSwitchedByKey()
    {
        var label = new SceneObject("label", null, rect: true).AddComponent<Text>();
        var info = new SceneObject("info").AddComponent<DevelopmentInfo>(info => info.textFPS = label);
        _game.Host.Step(20);
        Assert.Equal("60.00", label.Value);
        // Releasing the key must change nothing; each press toggles the label.
        info.Reaction(Message.Button, [ButtonMode.Up, ButtonKey.F9]);
        Assert.True(label.Object.ActiveSelf);
        info.Reaction(Message.Button, [ButtonMode.Down, ButtonKey.F9]);
        Assert.False(label.Object.ActiveSelf);
        info.Reaction(Message.Button, [ButtonMode.Down, ButtonKey.F9]);
        Assert.True(label.Object.ActiveSelf);
    }

    [Fact]
    public void ATableViewReadsAndWritesItsFiles()
    {
        var settings = new EditorWindowSettings
        {
            files = [new FileSettings { path = "units.json", type = FileType.Profile }],
            settings = [new FieldSettings("name", FieldType.Label, 10), new FieldSettings("name", FieldType.Label, 20)],
        };
        // The name occurs twice, and the later width replaces the earlier instead of causing a
        // duplicate key error.
        Assert.Equal(20, settings.Sizes["name"]);
        settings.files[0].Save(_game.World.Files, new JsonMap { ["level"] = 2L });
        settings.Dictionaries[FileType.Profile].Dictionary!["level"] = 3L;
        settings.Save();
        // Fresh file settings hold nothing in memory, so the 3 can come only from what Save wrote
        // over the 2.
        settings.files = [new FileSettings { path = "units.json", type = FileType.Profile }];
        settings.Refresh();
        Assert.Equal(3L, settings.Dictionaries[FileType.Profile].Dictionary!["level"]);
    }
}
