namespace Varnok;

/// <summary>A bundle that the game uses, and how its names are written.</summary>
public class AssetBundleData
{
    private AssetBundle? _bundle;

    /// <summary>File below the folder of bundles, and the end of its address.</summary>
    public string path = "";

    public AssetBundleType type;

    /// <summary>Put behind the names of assets and scenes.</summary>
    public string extension = ".prefab";

    /// <summary>A download of the same version is used again.</summary>
    public uint version;

    /// <summary>Folder part before an asset's name.</summary>
    public string additionalPath = "";

    public string Path => path;
    public AssetBundleType Type => type;
    public string Extension => extension;
    public uint Version => version;
    public string AdditionalPath => additionalPath;
    public bool Loaded { get; set; }

    /// <summary>How much has been downloaded, from 0 to 1.</summary>
    public float Progress { get; set; }

    public AssetBundle? Bundle
    {
        get => _bundle;
        set
        {
            _bundle = value;
            if (value == null) return;
            Progress = 1;
            Loaded = true;
        }
    }
}
