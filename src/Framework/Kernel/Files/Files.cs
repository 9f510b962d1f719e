/*
 * Connects the game's collections and fixed documents with the save files listed in settings. Each
 * request looks its key up in one of two indexes, built on first use, and then reads through the
 * entry found or turns the data into text for World.Files. All texts of one call go into a single
 * commit, without those that equal what the entry has as Stored. The returned flags tell only
 * whether an entry was configured; a failed write comes back through the Failed event, on which
 * TellPlayer starts the routine that warns the player.
 */
using System.Collections;
using Varnok.Engine;

namespace Varnok;

/// <summary>The files service: finds the configured file of a key, reads it and writes it.</summary>
public class Files : StaticBehaviour, IFiles
{
    /// <summary>
    /// An index that is already built doesn't see entries added here later, though Clear does.
    /// </summary>
    public List<FileSettings> settings = [];

    /// <summary>Logs every write.</summary>
    public bool debug;

    private const int WarningSeconds = 10;
    private const int SecondsToNextWarning = 300;

    /// <summary>
    /// Tell sends this with the warning and then looks for it as the strip's caption, so both uses
    /// must stay the same.
    /// </summary>
    private const string FailedSave = "save_failed";

    /// <summary>
    /// World.Files.Written and the unscaled time at the last warning that was found on screen; null
    /// until there was one.
    /// </summary>
    private (int Written, double Time)? _told;
    private Routine? _telling;
    private Dictionary<FileType, FileSettings>? _allFiles;
    private Dictionary<ReferenceType, FileSettings>? _references;

    public override StaticType StaticType => StaticType.Files;

    private Dictionary<FileType, FileSettings> AllFiles => _allFiles ??= Index(entry => entry.type);

    private Dictionary<ReferenceType, FileSettings> References => _references ??= Index(entry => entry.referenceType);

    public bool PutIntoFile(ReferenceType referenceType, JsonMap data) =>
        PutIntoFiles(new Dictionary<ReferenceType, JsonMap> { [referenceType] = data });

    public bool PutIntoFile(FileType file, JsonMap data)
    {
        if (AllFiles.TryGetValue(file, out var entry))
        {
            Write([(entry, file.ToString(), data)]);
            return true;
        }

        Log.Error($"File '{file}' does not exist!", this);
        return false;
    }

    /// <summary>
    /// A type without an entry is logged and skipped while the others are still written: of three
    /// documents with one unknown, two are committed together and the result is false.
    /// </summary>
    public bool PutIntoFiles(IReadOnlyDictionary<ReferenceType, JsonMap> documents)
    {
        var found = new List<(FileSettings, string, JsonMap)>(documents.Count);
        var all = true;
        foreach (var (type, data) in documents)
        {
            if (References.TryGetValue(type, out var entry))
            {
                found.Add((entry, type.ToString(), data));
                continue;
            }

            Log.Error($"File ref type '{type}' does not exist!", this);
            all = false;
        }

        Write(found);
        return all;
    }

    public bool Exists(ReferenceType referenceType)
    {
        if (References.TryGetValue(referenceType, out var entry)) return entry.Exists(World.Files);
        Log.Error($"File ref type '{referenceType}' does not exist!", this);
        return false;
    }

    public bool Exists(FileType file)
    {
        if (AllFiles.TryGetValue(file, out var entry)) return entry.Exists(World.Files);
        if (debug) Log.Error($"File '{file}' does not exist!", this);
        return false;
    }

    /// <summary>
    /// Where the file is missing, the entry keeps its content, so this returns what was last read
    /// or handed in, and null only if there was nothing.
    /// </summary>
    public JsonMap? GetFromFile(ReferenceType file)
    {
        if (References.TryGetValue(file, out var entry)) return Read(entry);
        Log.Error($"File ref type '{file}' does not exist! Add it to Files prefab!", this);
        return null;
    }

    public JsonMap? GetFromFile(FileType file)
    {
        if (AllFiles.TryGetValue(file, out var entry)) return Read(entry);
        Log.Error($"File '{file}' does not exist!", this);
        return null;
    }

    public void KeepCopy(ReferenceType file)
    {
        // Text is set by a successful read alone, so before one there is nothing to copy, and
        // later writes don't change what is copied.
        if (References.TryGetValue(file, out var entry) && entry.Text is { } text)
            Guarded(() => StoredDocument.KeepAside(World.Files, entry.path, text));
    }

    public JsonMap? FromJSON(string json) => JsonHelper.FromJSON(json);

    public string ToJSON(JsonMap dictionary) => JsonHelper.ToJSON(dictionary);

    /// <summary>Deletes the file of every entry.</summary>
    public void Clear()
    {
        foreach (var entry in settings)
        {
            // Without this, saving the same text again after the deletion would be skipped as
            // already stored, and the file would stay away.
            entry.Stored = null;
            Guarded(() => StoredDocument.Delete(World.Files, entry.path));
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        World.Files.Failed += TellPlayer;
    }

    protected override void OnDestroy()
    {
        // World.Files would otherwise go on calling this object after its end.
        World.Files.Failed -= TellPlayer;
        base.OnDestroy();
    }

    private JsonMap? Read(FileSettings entry)
    {
        entry.Load(World.Files);
        return entry.Dictionary;
    }

    private void Write(List<(FileSettings Entry, string Key, JsonMap Data)> documents)
    {
        var texts = new Dictionary<string, string>();
        foreach (var (entry, key, data) in documents)
        {
            if (debug) Log.Info($"Save {key.FormatString("color:cyan")} tp {World.Files.PathOf(entry.path).FormatString("color:yellow")}", this);
            entry.Dictionary = data;
            var text = JsonHelper.ToJSON(data);
            // Only the writing is skipped; the entry has already taken the new map as its content.
            if (text == entry.Stored) continue;
            entry.Stored = text;
            // One document may give several named parts; they are gathered over all documents, so
            // that the commit below gets everything at once.
            foreach (var (name, part) in StoredDocument.Write(entry.path, text)) texts[name] = part;
        }

        World.Files.Commit(texts);
    }

    /// <summary>The game goes on trying every few seconds; the player is told now and then until all is written again.</summary>
    private void TellPlayer(Exception fault)
    {
        if (World.IsLoading || _telling is { IsDone: false }) return;
        // Told at second 100, the player hears nothing more before second 400, unless Written has
        // changed since; then the next failure is told at once.
        if (_told is var (written, time) && written == World.Files.Written && World.Time.UnscaledNow < time + SecondsToNextWarning) return;
        _telling = StartRoutine(Tell());
    }

    /// <summary>It counts only if it could be read: a new player's first screen has no place for it, and a new page takes it away.</summary>
    private IEnumerator Tell()
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowWarning, FailedSave, WarningSeconds);
        yield return new WaitInterfaceSeconds(WarningSeconds / 2f);
        // Checked after 5 of the 10 seconds. If no such strip is shown, _told stays as it was and
        // the next failure may warn again.
        if (World.FindAll<PanelWarning>().Exists(static strip => strip is { IsShown: true, caption: FailedSave })) _told = (World.Files.Written, World.Time.UnscaledNow);
    }

    /// <summary>A full disk or a file held open ends no game.</summary>
    private void Guarded(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"[Files] {fault.Message}", this);
        }
    }

    private Dictionary<TKey, FileSettings> Index<TKey>(Func<FileSettings, TKey> keyOf) where TKey : notnull
    {
        var index = new Dictionary<TKey, FileSettings>();
        // Entries with the same key replace one another; the last in settings wins.
        foreach (var entry in settings) index[keyOf(entry)] = entry;
        return index;
    }
}
