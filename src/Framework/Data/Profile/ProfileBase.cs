using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Owns the player's records: loads them when the game starts, one collection a frame, and saves what has changed every
/// ten seconds, all together or not at all. A game derives its own profile and names its collections after the common
/// ones.
/// </summary>
public class ProfileBase : StaticBehaviour, IProfileCommon
{
    /// <summary>Seconds between two saves.</summary>
    public float autoSaveInterval = 10;

    /// <summary>Collections that <see cref="GetJSONValues"/> leaves out.</summary>
    public List<string> ignoreKeys = ["actions", "timeWarps", "roulettes", "features", "randomBonuses", "timeBonuses", "tops", "longs", "bools"];

    /// <summary>Seconds before loading begins.</summary>
    public float preLoadingInterval;

    /// <summary>Holds when the player first started the game.</summary>
    public ReferenceGetter registration = new(ReferenceType.Resources, "resources.time.registration");

    /// <summary>Holds when the player last started the game.</summary>
    public ReferenceGetter lastSession = new(ReferenceType.Resources, "resources.time.lastSession");

    /// <summary>Share of the progress bar that loading takes; the first save takes the rest.</summary>
    public float loadingProgressDivider = 0.5f;

    /// <summary>Writes what has changed when the game is closed, not only every few seconds.</summary>
    public bool savesOnQuitting;

    private List<(string Key, DataCollection Collection)>? _entries;
    private List<DataCollection>? _collections;
    private Dictionary<ReferenceType, DataCollection>? _byType;
    private bool _changed;

    public override StaticType StaticType => StaticType.ProfileCommon;

    public double RegistrationDate => registration.GetData<DataResource>()?.Value ?? 0;

    /// <summary>All collections, in the order in which they are loaded and saved.</summary>
    public virtual List<DataCollection> Collections => _collections ??= Entries.ConvertAll(entry => entry.Collection);

    /// <summary>A game that names a collection of a type that stands there already takes its place.</summary>
    private List<(string Key, DataCollection Collection)> Entries =>
        _entries ??= [.. GetCollections().GroupBy(entry => entry.Collection.ReferenceType).Select(same => same.Last())];

    public new T? GetDatas<T>(ReferenceType type) where T : class
    {
        _byType ??= Collections.ToDictionary(collection => collection.ReferenceType);
        return _byType.GetValueOrDefault(type) as T;
    }

    public long GetDependence(ReferenceType type, string id) =>
        GetDatas<DataCollection>(type)?.Dictionary.GetValueOrDefault(id)?.PriceDependenceValue ?? 0;

    /// <summary>Has the next autosave write.</summary>
    public void Save() => _changed = true;

    /// <summary>Writes all changed collections now, together or not at all.</summary>
    public virtual void SaveImmediate()
    {
        foreach (var collection in Collections) collection.BeforeSave();
        Write();
    }

    private void Write()
    {
        _changed = false;
        var changed = Collections.FindAll(collection => collection.NeedsSave);
        if (changed.Count == 0) return;
        _changed = Files?.PutIntoFiles(changed.ToDictionary(collection => collection.ReferenceType, collection => collection.Serialize())) != true;
        // Only now: if one of them can't be put into words, none was handed over.
        if (!_changed) changed.ForEach(collection => collection.Changed = false);
    }

    /// <summary>Everything as one document, the form of the first versions' only file.</summary>
    public virtual JsonMap Serialize()
    {
        var document = new JsonMap();
        foreach (var (key, collection) in Entries) document[key] = collection.Serialize();
        return document;
    }

    /// <summary>Takes over the one file of the first versions. The next save writes every collection into its own.</summary>
    public virtual void Deserealize(JsonMap dictionary)
    {
        foreach (var (key, collection) in Entries) collection.Load(key, dictionary);
        Loaded();
    }

    public virtual string GetJSON() => JsonHelper.ToJSON(Serialize());

    public virtual Dictionary<string, string> GetJSONValues() => Serialize()
        .Where(entry => !ignoreKeys.Contains(entry.Key))
        .ToDictionary(entry => entry.Key, entry => JsonHelper.ToJSON(entry.Value as JsonMap));

    public override void Reaction(Message message, object?[] parameters)
    {
        base.Reaction(message, parameters);
        if (message == Message.DestroyStatic && parameters.Get<StaticType>() == StaticType.Files) Save();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.Files);
        if (ExtensionsBase.Instance<ISubscriber>(StaticType.UI) is { } hub) AddSubscriber(hub);
        Progress(0);
        World.IsLoading = true;
        StartRoutine(StartUp());
        StartRoutine(AutoSave());
        if (savesOnQuitting) World.Quitting += SaveImmediate;
    }

    protected override void OnDestroy()
    {
        World.Quitting -= SaveImmediate;
        World.IsLoading = false;
        base.OnDestroy();
    }

    /// <summary>The collections with their keys in the one-file document. A game appends its own.</summary>
    protected virtual List<(string Key, DataCollection Collection)> GetCollections() =>
        [("resources", new DataResources()), ("strings", new DataStrings()), ("purchases", new DataPurchases()), ("bools", new DataBools()), ("longs", new DataLongs())];

    protected virtual IEnumerator LoadingRoutine()
    {
        Progress(0);
        var count = Collections.Count;
        for (var i = 0; i < count; i++)
        {
            Guard(Collections[i].Load);
            Progress(loadingProgressDivider * (i + 1) / count);
            yield return EndOfFrame.Wait;
        }

        Guard(Write);
        for (var i = 0; i < count; i++)
        {
            Progress(loadingProgressDivider + ((i + 1f) / count * (1 - loadingProgressDivider)));
            yield return EndOfFrame.Wait;
        }

        Progress(1f);
        yield return EndOfFrame.Wait;
        Loaded();
    }

    /// <summary>Stamps the start and tells everybody that the records are there.</summary>
    protected virtual void Loaded()
    {
        var now = ExtensionMethods.CurrentTime();
        // Who began while the clock was ahead begins now.
        if (registration.GetData<DataResource>() is { } first && (first.Value == 0 || first.Value > now)) first.Set(now);
        if (lastSession.GetData<DataResource>() is { } last)
        {
            if (last.Value > 0) Analytics?.SendEvent("user_return", new Dictionary<string, object> { ["time"] = now });
            last.Set(now);
        }

        Guard(() => Event(Message.ProfileLoaded));
    }

    /// <summary>An offer that was granted is written at once, with whatever it changed.</summary>
    protected virtual void Subscribe()
    {
        foreach (var collection in Collections) Follow(collection, Save);
        Follow(GetDatas<DataCollection>(ReferenceType.Purchases), SaveImmediate);
    }

    private IEnumerator StartUp()
    {
        yield return EndOfFrame.Wait;
        var files = Files;
        if (files?.Exists(FileType.Profile) == true && !files.Exists(ReferenceType.Resources) && files.GetFromFile(FileType.Profile) is { } old)
        {
            Deserealize(old);
        }
        else
        {
            yield return new WaitSeconds(preLoadingInterval);
            yield return LoadingRoutine();
        }

        World.IsLoading = false;
        Subscribe();
        Save();
    }

    private IEnumerator AutoSave()
    {
        while (true)
        {
            yield return new WaitInterfaceSeconds(autoSaveInterval);
            if (_changed) Guard(SaveImmediate);
        }
    }

    /// <summary>Whatever fails here, the player's progress goes on being saved.</summary>
    private void Guard(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            _changed = true;
            Log.Fault(fault, this);
        }
    }

    /// <summary>The loading screen follows; whole steps are the start, shares of the way are reals.</summary>
    private static void Progress<T>(T share) where T : struct => ExtensionsBase.Reaction(StaticType.UI, Message.LoadingProgress, share);
}
