using Varnok.Engine;

namespace Varnok;

/// <summary>A table view over design data for an editor: which files, which rows, which columns and how large they are. No game uses it.</summary>
public class EditorWindowSettings
{
    /// <summary>The data files that are edited.</summary>
    public List<FileSettings> files = [];

    /// <summary>The table that is shown, and the row chosen in it.</summary>
    public ReferenceType type;
    public string referenceId = "";

    public string resourcePath = "SystemInstantiator/ReferencesContainer";

    // Sizes in pixels.
    public int height = 32;
    public int width = 256;
    public int offset = 8;
    public int startX = 16;
    public int symbolSize = 4;

    /// <summary>The columns that are shown.</summary>
    public List<string> fields = [];

    /// <summary>Where these settings lie.</summary>
    public string path = "EditorWindowSettings/units";

    public string title = "Units";

    /// <summary>The columns that are known.</summary>
    public FieldSettings[] settings = [];

    /// <summary>Top-level keys of the edited files.</summary>
    public string[] keys = ["items"];

    private Dictionary<FileType, FileSettings>? _dictionaries;

    public Dictionary<string, int> Sizes => Index(static setting => setting.size);

    public Dictionary<string, FieldSettings> FieldSettings => Index(static setting => setting);

    /// <summary>The files by what they hold, read on first use.</summary>
    public Dictionary<FileType, FileSettings> Dictionaries
    {
        get
        {
            if (_dictionaries != null) return _dictionaries;
            _dictionaries = [];
            foreach (var file in files)
            {
                file.Load(World.Current.Files);
                _dictionaries[file.Type] = file;
            }

            return _dictionaries;
        }
    }

    /// <summary>Reads the files anew at the next use.</summary>
    public void Refresh() => _dictionaries = null;

    public void Save()
    {
        foreach (var file in files) file.Save(World.Current.Files);
    }

    private Dictionary<string, T> Index<T>(Func<FieldSettings, T> valueOf)
    {
        var index = new Dictionary<string, T>();
        foreach (var setting in settings) index[setting.field] = valueOf(setting);
        return index;
    }
}
