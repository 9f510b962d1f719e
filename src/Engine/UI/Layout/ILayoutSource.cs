namespace Varnok.Engine;

/// <summary>A component that knows how large its object would like to be.</summary>
public interface ILayoutSource
{
    float PreferredWidth { get; }

    /// <summary>The height that it wants at a given width.</summary>
    float PreferredHeight(float width);
}
