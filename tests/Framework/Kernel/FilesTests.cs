/*
 * Checks how documents are stored under a key, recovered from a copy when their file is damaged,
 * and how single objects are filed by bundle and name. Create sets up the Files component with its
 * known paths, and Document and Value build and read the smallest document used here. Saved files
 * outlast Restart, which renews both the host and the component, so what is read afterwards comes
 * from storage and not from memory. The damage is done by writing to the same files directly
 * through the world.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class FilesTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    /// <summary>
    /// Replaced by Restart; a reference kept from before would belong to the old world.
    /// </summary>
    private Files _files;

    public FilesTests() => _files = Create();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ADocumentIsFoundByItsKey()
    {
        Assert.Null(_files.GetFromFile(ReferenceType.Resources));
        Assert.False(_files.Exists(ReferenceType.Resources));
        Assert.True(_files.PutIntoFile(ReferenceType.Resources, Document(5)));
        Assert.True(_files.PutIntoFile(FileType.Localization, new() { ["key"] = "text" }));
        Restart();
        Assert.True(_files.Exists(ReferenceType.Resources));
        Assert.Equal(5L, Value(_files.GetFromFile(ReferenceType.Resources)));
        Assert.Equal("text", _files.GetFromFile(FileType.Localization)!["key"]);

        // After Clear the document no longer counts as existing but can still be read, so Exists
        // does not tell whether GetFromFile will give something.
        _files.Clear();
        Assert.False(_files.Exists(ReferenceType.Resources));
        Assert.Equal(5L, Value(_files.GetFromFile(ReferenceType.Resources)));
        Assert.Empty(_host.Errors);
    }

    /// <summary>
    /// Neither Units nor Profile has an entry in the settings made by Create. Reading and writing
    /// report this and give null or false instead of throwing.
    /// </summary>
    [Fact]
    public void AnUnknownKeyIsReportedAndNothingIsWritten()
    {
        Assert.Null(_files.GetFromFile(ReferenceType.Units));
        Assert.False(_files.PutIntoFile(ReferenceType.Units, Document(1)));
        Assert.False(_files.PutIntoFile(FileType.Profile, []));
        Assert.Equal(
            [
                "File ref type 'Units' does not exist! Add it to Files prefab!",
                "File ref type 'Units' does not exist!",
                "File 'Profile' does not exist!",
            ],
            _host.Errors);
    }

    /// <summary>
    /// The rows are an empty file, one cut off in the middle, one without items, one whose items
    /// are no list, and one whose entry belongs to units although the file is for resources. The
    /// last three are valid JSON, so parsing alone is not enough to accept a file.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"items": [{"id": "0", "refId": "resources.go""")]
    [InlineData("""{"player": "of another game"}""")]
    [InlineData("""{"items": {"version": 9}}""")]
    [InlineData("""{"items": [{"id": "0", "refId": "units.ship001", "type": 101}]}""")]
    public void ADamagedFileIsSetAsideAndTheCopyIsRead(string damaged)
    {
        // Saving also leaves the copy "resources.json.good", from which the 5 is read back after
        // the file itself is spoilt.
        _files.PutIntoFile(ReferenceType.Resources, Document(5));
        _host.World.Files.Write("player/resources.json", damaged);
        Restart();
        Assert.Equal(5L, Value(_files.GetFromFile(ReferenceType.Resources)));
        Assert.Equal(damaged, _host.World.Files.Read("player/resources.json.damaged"));
        Assert.Single(_host.Errors);

        // With nothing left to read it still counts as saved, so that nobody starts a migration.
        _host.World.Files.Write("player/resources.json", damaged);
        // Now the copy is spoilt as well. This round sets two more files aside, which with the one
        // from before makes three: an earlier damaged file is not overwritten.
        _host.World.Files.Write("player/resources.json.good", "");
        Restart();
        Assert.Null(_files.GetFromFile(ReferenceType.Resources));
        Assert.True(_files.Exists(ReferenceType.Resources));
        Assert.Equal(3, _host.World.Files.List("player", "*.damaged*").Count);
    }

    /// <summary>
    /// An empty list lacks the saved entry, and "much" is no number, so both give way to the copy's
    /// 5. The 7.5 is of another kind than the saved long but still a number, so the file is kept.
    /// </summary>
    [Theory]
    [InlineData("""{"items": []}""", 5L)]
    [InlineData("""{"items": [{"id": "0", "type": 1, "value": "much"}]}""", 5L)]
    [InlineData("""{"items": [{"id": "0", "type": 1, "value": 7.5}]}""", 7.5)]
    public void AFileThatLacksWhatItsCopyHasGivesWayToIt(string written, object value)
    {
        _files.PutIntoFile(ReferenceType.Resources, Document(5));
        _host.World.Files.Write("player/resources.json", written);
        Restart();
        Assert.Equal(value, Value(_files.GetFromFile(ReferenceType.Resources)));
        // Only the copy holds a long, so the type of the expected value tells whether the written
        // file should have been set aside.
        Assert.Equal(value is long, _host.World.Files.Read("player/resources.json.damaged") == written);
    }

    [Fact]
    public void ObjectsAreFiledByBundleAndName()
    {
        var parcer = new SceneObject("parcer").AddComponent<JsonParcer>();
        parcer.SaveData(new ParameterValue { key = "long one", value = 1.5 }, AssetBundleType.Weapons, "Rifle");
        // The second text is shorter than the first; the file must hold it alone, without a rest
        // of the longer one.
        parcer.SaveData(new ParameterValue { key = "a", value = 2 }, AssetBundleType.Weapons, "Rifle");
        Assert.Equal("""{"key":"a","value":2}""", _host.World.Files.Read("assetbundles/Weapons/json/weapons/Rifle.json"));
        Assert.Equal(2, parcer.GetData<ParameterValue>(AssetBundleType.Weapons, "Rifle")!.value);

        Assert.Null(parcer.GetData<ParameterValue>(AssetBundleType.Weapons, "Bow"));
        // A name that leads out of the bundle's folder is refused. This and the missing Bow make
        // the two errors.
        parcer.SaveData(new ParameterValue(), AssetBundleType.Weapons, "../../../../../elsewhere");
        Assert.Equal(2, _host.Errors.Count());
    }

    /// <summary>
    /// Numbers are longs because that is what whole numbers are after reading.
    /// </summary>
    private static JsonMap Document(long value) =>
        new() { ["items"] = new List<object?> { new JsonMap { ["id"] = "0", ["type"] = 1L, ["value"] = value } } };

    private static object? Value(JsonMap? document) => ((JsonMap)((List<object?>)document!["items"]!)[0]!)["value"];

    /// <summary>
    /// Resources has two entries, and the later one counts: the tests find the document in
    /// "player/resources.json".
    /// </summary>
    private static Files Create() => new SceneObject("files").AddComponent<Files>(files => files.settings =
    [
        new FileSettings { path = "old.json", referenceType = ReferenceType.Resources },
        new FileSettings { path = "player/resources.json", referenceType = ReferenceType.Resources },
        new FileSettings { path = "localization.json", type = FileType.Localization },
    ]);

    /// <summary>
    /// The host goes first, so that the new component is created in the new world.
    /// </summary>
    private void Restart()
    {
        _host.Restart();
        _files = Create();
    }
}
