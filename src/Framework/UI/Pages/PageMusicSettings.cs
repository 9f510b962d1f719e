namespace Varnok;

/// <summary>The music of a page.</summary>
public sealed class PageMusicSettings
{
    public Page page = Page.Base;

    /// <summary>Name of the track.</summary>
    public string music = "menu";

    public Page Page => page;
    public string Music => music;
}
