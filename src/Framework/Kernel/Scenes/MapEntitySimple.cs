using Varnok.Engine;

namespace Varnok;

/// <summary>Stands for a scene that no map describes. It counts as a battle map and is never picked at random.</summary>
public class MapEntitySimple : IMapEntity
{
    public MapEntitySimple(string path)
    {
        Path = path;
        Log.Warning($"Create map: {path}");
    }

    public virtual bool IsAvailable { get; set; }
    public virtual bool IsBattle => true;
    public virtual string Path { get; set; }
    public virtual string Location { get; set; } = "";
    public virtual List<MapTheme> Themes { get; set; } = [];
    public virtual MapType MapType => MapType.Battle;
    public virtual Sprite? IconSprite { get; set; }
    public virtual Sprite? PictureSprite { get; set; }
    public virtual int ID { get; set; }
    public virtual string Name { get; set; } = "";
    public virtual string Description { get; set; } = "";
    public virtual string Icon { get; set; } = "";
    public virtual UIItemType ItemType => UIItemType.ItemMap;
}
