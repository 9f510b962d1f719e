using Varnok.Engine;

namespace Varnok;

/// <summary>A map that the player can choose.</summary>
public class ReferenceScene : Reference, IMapEntity
{
    public string picture = "";
    public string path = "";
    public List<MapTheme> themes = [];
    public bool isBattle;
    public MapType mapType;
    public bool isAvailable = true;
    public string location = "iHarbour";

    /// <summary>In a row's map "id" is the row's own.</summary>
    [NotSaved]
    public int ID { get; set; }

    public UIItemType ItemType => UIItemType.ItemMap;
    public bool IsBattle => isBattle;
    public string Path => path;
    public string Location => location;
    public List<MapTheme> Themes => themes;
    public MapType MapType => mapType;
    public Sprite? IconSprite => VelmoreBase.ResourcesLoader?.Load<Sprite>(Icon);
    public Sprite? PictureSprite => VelmoreBase.ResourcesLoader?.Load<Sprite>(picture);

    /// <summary>Whether battles may take place there. The player's choice is kept on this device.</summary>
    public bool IsAvailable
    {
        get => World.Current.Preferences.Get(ChoiceKey, isAvailable ? 1 : 0) != 0;
        set => World.Current.Preferences.Set(ChoiceKey, value ? 1 : 0);
    }

    private string ChoiceKey => $"_Map_{path}";
}

/// <summary>All maps that the player can choose.</summary>
public class ReferenceScenes() : ReferenceTable<ReferenceScene>(ReferenceType.Scenes);
