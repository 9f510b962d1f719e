namespace Varnok;

/// <summary>The settings tab that an option belongs to.</summary>
public enum OptionsGroupType
{
    Empty = -1,
    Game = 0,
    Sound = 1,
    Video = 2,
    About = 3,
    Controls = 4,
}
