using Varnok.Engine;

namespace Varnok;

/// <summary>One configured save file: where it lies, and by which key it is asked for.</summary>
public sealed class FileSettings
{
    public string path = "";
    public FileType type;
    public ReferenceType referenceType;

    public string Path => path;
    public FileType Type => type;
    public ReferenceType Reference => referenceType;

    /// <summary>The text of the last successful read.</summary>
    public string? Text { get; private set; }

    /// <summary>The content that was last read or handed in.</summary>
    public JsonMap? Dictionary { get; internal set; }

    /// <summary>What the disk holds, as far as this run knows: the same text need not be written again.</summary>
    internal string? Stored { get; set; }

    public bool Exists(GameFiles files) => StoredDocument.Exists(files, path);

    /// <summary>Reads the file; a missing one leaves the content as it was.</summary>
    public void Load(GameFiles files)
    {
        if (!files.Exists(path)) Log.Info($"File '{files.PathOf(path).Color("blue")}' is not found!");
        if (StoredDocument.Read(files, path, Fits) is not var (text, content, isWhole)) return;
        Text = text;
        Stored = isWhole ? text : null;
        Dictionary = content;
    }

    public void Save(GameFiles files)
    {
        Stored = null;
        files.Commit(StoredDocument.Write(path, JsonHelper.ToJSON(Dictionary)));
    }

    public void Save(GameFiles files, JsonMap dictionary)
    {
        Dictionary = dictionary;
        Save(files);
    }

    /// <summary>A collection's file holds a list of records, and they are not all those of another collection.</summary>
    private bool Fits(JsonMap content)
    {
        if (referenceType == ReferenceType.None) return true;
        if (!content.TryGetValue("items", out var items) || items is not List<object?> records) return false;
        if (records.Exists(record => record is not JsonMap)) return false;
        return records.Count == 0 || records.Exists(record =>
            ((JsonMap)record!).GetValueOrDefault("type") is not long type || type == 0 || type == (long)referenceType);
    }
}
