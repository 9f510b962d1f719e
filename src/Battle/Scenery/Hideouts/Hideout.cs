namespace Varnok.SCENE;

public enum HideoutSize
{
    Small = 0,
    Medium = 1,
    Big = 2,
}

/// <summary>A piece of cover that levels of its theme can have.</summary>
public class Hideout : Resource
{
    public HideoutSize size;
    public MapTheme theme = MapTheme.Military;
}
