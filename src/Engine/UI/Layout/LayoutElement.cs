namespace Varnok.Engine;

/// <summary>What an object asks of the row, column or fitter that sizes it. A value below 0 leaves it to the content.</summary>
public sealed class LayoutElement : Component
{
    public float MinWidth { get; set; } = -1;
    public float MinHeight { get; set; } = -1;
    public float PreferredWidth { get; set; } = -1;
    public float PreferredHeight { get; set; } = -1;

    /// <summary>Share of the room that is left over.</summary>
    public float FlexibleWidth { get; set; }
    public float FlexibleHeight { get; set; }

    /// <summary>Stays where it is, whatever the layout above does.</summary>
    public bool IgnoreLayout { get; set; }
}
