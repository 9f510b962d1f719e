using Varnok.Engine;

namespace Varnok;

/// <summary>A scene that the game can switch to.</summary>
public interface IMapEntity : IEntity
{
    /// <summary>Whether it may be picked at random.</summary>
    bool IsAvailable { get; set; }

    bool IsBattle { get; }

    /// <summary>The scene's name.</summary>
    string Path { get; }

    string Location { get; }
    List<MapTheme> Themes { get; }
    MapType MapType { get; }
    Sprite? IconSprite { get; }
    Sprite? PictureSprite { get; }
}
