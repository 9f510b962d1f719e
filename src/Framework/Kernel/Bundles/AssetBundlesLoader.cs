/*
 * Opens content bundles and hands out their assets and scenes by bundle type. OnStart creates the
 * table and starts the OpenAll routine, which takes the entries in order and tries the folder,
 * then Download when there is an address. The look-ups all pass through Find, which reads that
 * same table, so an entry can be used only once the routine has got past it. Download leaves its
 * file with a version mark beside it, and a later start opens that file again while the mark still
 * matches.
 */
using System.Collections;
using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Opens the listed bundles one after another when the game starts: from the player's folder, else by download. Without
/// an address they are those that ship with the game. Until
/// then, and where that fails, look-ups give nothing and say so.
/// </summary>
public class AssetBundlesLoader : StaticBehaviour, IAssetBundlesLoader
{
    private const string VersionFile = ".version";

    /// <summary>
    /// Null until OnStart. An entry comes in after its attempt to open, and of two entries with the
    /// same type the later one stays.
    /// </summary>
    private Dictionary<AssetBundleType, AssetBundleData>? _dictionary;

    /// <summary>Address of the server that has the bundles; empty for a game that brings all with it.</summary>
    public string url = "";

    public AssetBundleData[] bundles = [];

    /// <summary>Report every look-up.</summary>
    public bool debug = true;

    /// <summary>
    /// Part of both the download address and the version mark, so a change makes the kept file of
    /// every bundle out of date.
    /// </summary>
    public uint bundleVersion;

    public override StaticType StaticType => StaticType.AssetBundlesLoader;

    private string Folder => Path.Combine(World.Device.DataFolder, "assetbundles");

    protected override void OnStart()
    {
        // OpenAll writes into this table, so it has to exist before the routine starts.
        _dictionary = [];
        StartRoutine(OpenAll());
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
    }

    private IEnumerator OpenAll()
    {
        foreach (var data in bundles)
        {
            // Setting a bundle that is not null also marks the entry as loaded with progress 1;
            // null leaves both as they were.
            data.Bundle = OpenLocal(data);
            if (data.Bundle == null && url.Length > 0) yield return Download(data);
            // Entered even when nothing opened, so that Find can tell a bundle that failed from a
            // type that is not listed.
            _dictionary![data.Type] = data;
        }
    }

    private AssetBundle? OpenLocal(AssetBundleData data)
    {
        if (data.Path.Length == 0) return null;
        var file = Path.Combine(Folder, data.Path);
        Trace($"Try to load from file '{data.Path}': '{file}'");
        // The shipped bundle is tried only without an address; with one, null here leads on to
        // Download.
        return AssetBundle.Open(World, file) ?? (url.Length == 0 ? AssetBundle.Shipped(World, data.Path) : null);
    }

    private IEnumerator Download(AssetBundleData data)
    {
        if (DevelopmentInfo is not { } info)
        {
            Log.Error($"Put 'DevelopmentData' into 'SystemInstantiator' folder! {Object.Name}", this);
            yield break;
        }

        yield return null;
        var address = string.Create(CultureInfo.InvariantCulture, $"{url}/{bundleVersion}/{info.Platform}/{data.Path}");
        var kept = Path.Combine(Folder, ".downloaded", data.Path);
        // With bundleVersion 3 and an entry of version 7 the mark reads "3/7"; a change of either
        // number causes a new download.
        var version = string.Create(CultureInfo.InvariantCulture, $"{bundleVersion}/{data.Version}");
        if (IsKept(kept, version))
        {
            // A kept file that does not open falls through to the download.
            data.Bundle = AssetBundle.Open(World, kept);
            if (data.Bundle != null) yield break;
        }

        Trace($"Try to load asset from server '{data.Type}', '{address}'");
        // Written under another name, so a download that breaks off leaves the earlier file whole.
        var arrived = kept + ".new";
        var request = new BundleDownload(address, arrived);
        while (!request.IsDone)
        {
            yield return null;
            // Progress is negative while the length is unknown, and the end is reported once,
            // after the loop.
            if (request.Progress >= 0 && !request.IsDone) Report(data, request.Progress);
        }

        Report(data, 1);
        if (request.NetworkError != null) Log.Error($"Network Error on load '{data.Type}' from '{address}' is '{request.NetworkError}'", this);
        if (request.HttpError != null) Log.Error($"HTTP Error on load '{data.Type}' from '{address}' is '{request.HttpError}'", this);
        if (request.Succeeded) Keep(arrived, kept, version);

        // After a failed download the one of an earlier time is better than none.
        data.Bundle = AssetBundle.Open(World, kept);
        if (data.Bundle == null) Log.Error($"Bundle is null on load '{data.Type}' from '{address}' is '!'", this);
        else Trace($"Loading done! asset from server '{data.Type}', '{address}'".FormatString("color:green"));
    }

    private static bool IsKept(string file, string version) =>
        File.Exists(file) && File.Exists(file + VersionFile) && File.ReadAllText(file + VersionFile) == version;

    /// <summary>Puts a download in place of the one before. What goes wrong here keeps no other bundle away.</summary>
    private void Keep(string arrived, string file, string version)
    {
        try
        {
            // A download can succeed and still not be a bundle; it is then deleted and the earlier
            // file stays.
            if (!AssetBundle.IsBundle(arrived))
            {
                File.Delete(arrived);
                return;
            }

            File.Move(arrived, file, overwrite: true);
            // Written after the move: if this fails, the earlier mark or none remains, and the
            // next start downloads again.
            File.WriteAllText(file + VersionFile, version);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{Description}: {fault.Message}", this);
        }
    }

    private void Report(AssetBundleData data, float progress)
    {
        data.Progress = progress;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{data.Type}: {(int)(progress * 100)}%"), this);
    }

    public void LoadScene(AssetBundleType type, string scene)
    {
        // The extension may be written with or without its dot: scene "Dock" with ".unity" or
        // "unity" ends in "Dock.unity".
        if (Find(type) is { } data) Show(data, $"{AssetBundle.ScenesFolder}{scene}.{data.Extension.TrimStart('.')}");
    }

    public void LoadSceneFullPath(AssetBundleType type, string scene)
    {
        if (Find(type) is { } data) Show(data, scene);
    }

    public string[]? GetAllScenesPath(AssetBundleType type) => Find(type)?.Bundle!.ScenePaths;

    public T[]? GetAll<T>(AssetBundleType type) where T : class
    {
        if (Find(type) is not { } data) return null;
        Trace($"Try to loadAll '{type}'");
        return data.Bundle!.LoadAll<T>();
    }

    public T? Get<T>(AssetBundleType type, string path) where T : class
    {
        if (Find(type) is not { } data) return null;
        // Only the path is put into lower case. Folder part "ships/", path "Frigate" and ".prefab"
        // give "ships/frigate.prefab" below the assets folder, so the folder part needs its own
        // slash at the end.
        var name = AssetBundle.AssetsFolder + data.AdditionalPath + path.ToLowerInvariant() + data.Extension;
        Trace($"Try to load '{type}': '{name}'");
        return data.Bundle!.Load<T>(name);
    }

    private AssetBundleData? Find(AssetBundleType type)
    {
        // What comes back always has an open bundle, which is why the callers use it without a
        // check.
        if (_dictionary == null) Log.Error("Dicionary is null", this);
        else if (!_dictionary.TryGetValue(type, out var data)) Log.Warning($"Bundles data '{type}' is not found!", this);
        else if (!data.Loaded || data.Bundle == null) Log.Error($"Bundles data '{type}' is not loaded yet!", this);
        else return data;
        return null;
    }

    private void Show(AssetBundleData data, string scene)
    {
        var scenes = data.Bundle!.ScenePaths;
        for (var i = 0; i < scenes.Length; i++) Log.Info($"[{i}]: {scenes[i]}", this);
        if (data.Bundle.Contains(scene)) data.Bundle.LoadScene(scene);
        else Log.Error($"Bundle '{data.Type}' does not contain scene '{scene}'!", this);
    }

    private void Trace(string line)
    {
        if (debug) Log.Info(line, this);
    }
}
