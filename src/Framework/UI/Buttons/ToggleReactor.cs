using Varnok.Engine;

namespace Varnok;

/// <summary>Tells the container of a toggle that it went on; the toggle's template binds <see cref="Select"/>.</summary>
public class ToggleReactor : UIBase
{
    public int index;
    public ToggleContainer? container;

    /// <summary>The one on the same object if none is given.</summary>
    public Toggle? toggle;

    public int Index
    {
        get => index;
        set => index = value;
    }

    public ToggleContainer? Container
    {
        get => container;
        set => container = value;
    }

    public void Select()
    {
        toggle ??= GetComponent<Toggle>();
        if (toggle is { IsOn: true }) container?.Select(index);
    }
}
