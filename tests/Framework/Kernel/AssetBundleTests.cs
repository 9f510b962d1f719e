/*
 * Checks asset bundles, which are zip archives, in three respects: finding their content by name,
 * refusing a faulty one while the one opened earlier keeps serving, and downloading. The tests
 * either put an archive into Folder with Write or have Serve send one from memory, and then build
 * a loader with Open. A loader has nothing to give until the host has made frames, so local tests
 * step the host themselves and download tests leave that to Wait. The fixture belongs to one test,
 * because xunit makes a new instance of the class for each case.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class AssetBundleTests : IDisposable
{
    /// <summary>
    /// The entry's name as it stands in the archive, in lower case, although the tests ask for
    /// "Tank" with a capital: lookup must not depend on case. The entry holds XML in spite of its
    /// extension.
    /// </summary>
    private const string Tank = "assets/varnok/_assetbundles/models/tank.prefab";
    private const string Harbour = "Assets/Varnok/_Scenes/Harbour.xml";

    private readonly GameFixture _game = new();

    public void Dispose() => _game.Dispose();

    private string Folder => Path.Combine(_game.Host.Device.DataFolder, "assetbundles");

    [Fact]
    public void TemplatesAndScenesOfALocalBundleAreFoundByName()
    {
        Write(Path.Combine(Folder, "units"), (Tank, """<Node name="Tank"/>"""), (Harbour, """<Scene><Use template="bundles/units/models/tank"/></Scene>"""));
        var loader = Open(new AssetBundleData { path = "units", type = AssetBundleType.Units, additionalPath = "models/" });
        // The loader has not run yet, so it answers null and logs one error. That error is the one
        // the last assertion of this test still counts.
        Assert.Null(loader.Get<Template>(AssetBundleType.Units, "Tank"));
        Assert.Equal(["Dicionary is null"], _game.Host.Errors);
        _game.Host.Step();

        // The bundle's additionalPath "models/" completes the short name. Wait opens its bundles
        // without it and has to ask for "models/Tank".
        Assert.Equal("Tank", loader.Get<Template>(AssetBundleType.Units, "Tank")!.Create().Name);
        Assert.Single(loader.GetAll<Template>(AssetBundleType.Units)!);
        Assert.Equal([Harbour], loader.GetAllScenesPath(AssetBundleType.Units)!);
        // The scene places the tank by "bundles/units/models/tank", so this also proves that a
        // scene can reach templates of a bundle. It becomes active only after some frames, under
        // its file name in lower case.
        loader.LoadSceneFullPath(AssetBundleType.Units, Harbour);
        _game.Host.Step(5);
        Assert.Equal("harbour", _game.World.Scenes.ActiveName);
        Assert.Single(_game.Host.Errors);
    }

    /// <summary>
    /// The first name climbs four folders from a place three deep, so it would end one above the
    /// root. The null row stands for a file that is no archive at all. Its reason is "", which
    /// every text contains, so there only the single error counts.
    /// </summary>
    [Theory]
    [InlineData("assets/varnok/_assetbundles/../../../../out.xml", "leads out of its folder")]
    [InlineData("assets/varnok/_assetbundles/a\0b.xml", "is no content")]
    [InlineData("assets/varnok/_assetbundles/code.dll", "is no content")]
    [InlineData("elsewhere/tank.xml", "lies in no known folder")]
    [InlineData(null, "")]
    public void AForeignOrBrokenFileIsRefusedAndTheEarlierOneStays(string? name, string reason)
    {
        var file = Path.Combine(Folder, "units");
        if (name == null) WriteText(file, "no zip");
        else Write(file, (name, "<Node/>"));
        Assert.Null(AssetBundle.Open(_game.World, file));
        Assert.Contains(reason, Assert.Single(_game.Host.Errors));

        // A good archive replaces the refused one and is opened, then its file is spoilt. The next
        // Open must still give the tank from the earlier archive. The two errors are the refusal
        // above and the one for "broken".
        Write(file, (Tank, """<Node name="Tank"/>"""));
        Assert.NotNull(AssetBundle.Open(_game.World, file));
        WriteText(file, "broken");
        Assert.Equal("Tank", AssetBundle.Open(_game.World, file)!.Load<Template>(Tank)!.Name);
        Assert.Equal(2, _game.Host.Errors.Count());
    }

    [Fact]
    public void ABundleIsDownloadedOnceForEachVersion()
    {
        var sent = new MemoryStream();
        // The archive writes its directory only when it is disposed, so this using has to end
        // before the bytes are taken from the stream.
        using (var zip = new ZipArchive(sent, ZipArchiveMode.Create, leaveOpen: true)) Fill(zip, (Tank, """<Node name="Tank"/>"""));
        var asked = new List<string>();
        using var server = Serve(sent.ToArray(), asked, out var address);
        // Supplies "Test", the middle part of the requested path "/12/Test/units". The 12 is the
        // bundleVersion set by Open.
        _game.Add<PlatformStandIn>();

        Wait(Open(new AssetBundleData { path = "units", type = AssetBundleType.Units }, address));
        // A second loader for the same version has to live on what the first one kept, so the
        // server sees no second request.
        Wait(Open(new AssetBundleData { path = "units", type = AssetBundleType.Units }, address));
        Assert.Equal(["/12/Test/units"], asked);

        // The server has no such version: what was there before goes on serving.
        server.Stop();
        // Version 1 differs from what was loaded before, so the loader has to try the server
        // again. That attempt gives the one error, and Wait still finds the tank.
        Wait(Open(new AssetBundleData { path = "units", type = AssetBundleType.Units, version = 1 }, address));
        Assert.StartsWith("Network Error on load 'Units'", Assert.Single(_game.Host.Errors));
    }

    [Fact]
    public void ADownloadThatCannotBeKeptKeepsNoOtherBundleAway()
    {
        var sent = new MemoryStream();
        using (var zip = new ZipArchive(sent, ZipArchiveMode.Create, leaveOpen: true)) Fill(zip, (Tank, "<Node/>"));
        using var server = Serve(sent.ToArray(), [], out var address);
        _game.Add<PlatformStandIn>();
        // Folders with the bundle's name take its place among the downloads, so the received
        // archive cannot be stored there.
        Directory.CreateDirectory(Path.Combine(Folder, ".downloaded", "lost", "lost"));
        Write(Path.Combine(Folder, "units"), (Tank, """<Node name="Tank"/>"""));
        // The order matters: the bundle that fails comes first, and Wait looks at the last one,
        // which must load all the same.
        Wait(Open(address, new AssetBundleData { path = "lost", type = AssetBundleType.Sounds }, new AssetBundleData { path = "units", type = AssetBundleType.Units }));
        Assert.NotEmpty(_game.Host.Errors);
    }

    /// <summary>
    /// Makes frames until the last bundle is loaded, at most 1000 with 5 ms of sleep each, thus
    /// about five seconds. The sleep gives the transfer real time, which frames alone would not.
    /// Running out of turns raises nothing here; the lookup at the end then fails the test.
    /// </summary>
    private void Wait(AssetBundlesLoader loader)
    {
        var data = loader.bundles[^1];
        for (var i = 0; i < 1000 && !data.Loaded; i++)
        {
            _game.Host.Step();
            Thread.Sleep(5);
        }

        _game.Host.Step();
        Assert.Equal("Tank", loader.Get<Template>(AssetBundleType.Units, "models/Tank")!.Name);
    }

    private AssetBundlesLoader Open(AssetBundleData data, string url = "") => Open(url, data);

    /// <summary>
    /// Returns the loader before it has loaded anything; the caller must step the host.
    /// </summary>
    private AssetBundlesLoader Open(string url, params AssetBundleData[] bundles) =>
        new SceneObject("bundles").AddComponent<AssetBundlesLoader>(loader =>
        {
            loader.bundles = bundles;
            loader.url = url;
            loader.bundleVersion = 12;
        });

    /// <summary>
    /// Answers every request with the same bytes, whatever its path, and notes the path in the
    /// caller's list. The caller owns the returned listener and has to dispose it.
    /// </summary>
    private static HttpListener Serve(byte[] content, List<string> asked, out string address)
    {
        // Port 0 lets the system choose a free port, which the probe reads and then releases,
        // because the listener's prefix needs a definite number.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            address = $"http://localhost:{((IPEndPoint)probe.LocalEndpoint).Port}";
        }

        var server = new HttpListener { Prefixes = { address + "/" } };
        server.Start();
        // Nobody awaits this task. Stopping the listener makes the pending GetContextAsync throw,
        // which ends the loop without touching the test.
        _ = Task.Run(async () =>
        {
            while (server.IsListening)
            {
                var call = await server.GetContextAsync();
                asked.Add(call.Request.Url!.AbsolutePath);
                call.Response.ContentLength64 = content.Length;
                await call.Response.OutputStream.WriteAsync(content);
                call.Response.Close();
            }
        });
        return server;
    }

    private static void WriteText(string file, string text)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private static void Write(string file, params (string Name, string Text)[] entries)
    {
        // Writing an empty text creates the folder, and deleting the file makes room:
        // ZipArchiveMode.Create fails if the file already exists.
        WriteText(file, "");
        File.Delete(file);
        using var zip = ZipFile.Open(file, ZipArchiveMode.Create);
        Fill(zip, entries);
    }

    private static void Fill(ZipArchive zip, params (string Name, string Text)[] entries)
    {
        foreach (var (name, text) in entries)
        {
            // The writer is closed within each turn, since an archive being created allows only
            // one open entry at a time.
            using var writer = new StreamWriter(zip.CreateEntry(name).Open());
            writer.Write(text);
        }
    }

    public sealed class PlatformStandIn : StaticBehaviour, IDevelopmentInfo
    {
        public override StaticType StaticType => StaticType.DevelopmentInfo;
        public float AvgFPS => 0;
        public string NetVersion => "";
        public string Version => "";
        public PlatformType PlatformType => PlatformType.Standalone;
        public string Platform => "Test";
        public void StartAVG() { }
        public void EndAVG() { }
    }
}
