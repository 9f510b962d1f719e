/*
 * Holds the values of one map in public fields and hands them out through IMapEntity; Scenes loads
 * such maps from the content only when the design table yields none.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>A map as it is described in the content folder "Entities/Maps".</summary>
public class MapEntity : IMapEntity
{
    private const string Pictures = "Textures/UI/Maps/";

    public string title = "";
    public int id;
    public UIItemType type = UIItemType.None;
    public string description = "";
    public string icon = "";
    public string picture = "";
    /// <summary>
    /// Scenes uses it in lower case as the key and matches it against the active scene's name.
    /// </summary>
    public string path = "";
    public List<MapTheme> themes = [];
    public bool isBattle;
    public MapType mapType;
    /// <summary>
    /// False keeps the map out of Scenes.GetRandomMap, yet it can still be requested by path.
    /// </summary>
    public bool isAvailable = true;
    public string location = "iHarbour";

    public virtual bool IsAvailable { get => isAvailable; set => isAvailable = value; }
    public virtual bool IsBattle => isBattle;
    public virtual string Path => path;
    public virtual string Location => location;
    public virtual List<MapTheme> Themes => themes;
    public virtual MapType MapType => mapType;
    /// <summary>
    /// Asks the loader at each read and gives null without one; icon "a" is loaded from
    /// "Textures/UI/Maps/a".
    /// </summary>
    public virtual Sprite? IconSprite => VelmoreBase.ResourcesLoader?.Load<Sprite>(Pictures + icon);
    public virtual Sprite? PictureSprite => VelmoreBase.ResourcesLoader?.Load<Sprite>(Pictures + picture);
    public virtual int ID { get => id; set => id = value; }
    public virtual string Name { get => title; set => title = value; }
    public virtual string Description { get => description; set => description = value; }
    public virtual string Icon { get => icon; set => icon = value; }
    public virtual UIItemType ItemType { get => type; set => type = value; }
}
