using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace UTTools;

/// <summary>The pictures and texts of a view. What is asked for and is not there is told to the log and changes nothing.</summary>
public sealed partial class UTView
{
    private List<UTWidget>? _widgets;

    /// <summary>What content lists, or else every picture and text below that belongs to no other view.</summary>
    public List<UTWidget> Widgets
    {
        get
        {
            if (_widgets == null) UTToolBox.GetFreeWidgets(Object, _widgets = []);
            return _widgets;
        }
        set => _widgets = value;
    }

    /// <summary>The same by name, as they were at the first look-up.</summary>
    [AllowNull]
    public Dictionary<string, UTWidget> WidgetsDict
    {
        get
        {
            if (field == null) FillWidgetsDict();
            return field!;
        }
        set;
    }

    /// <summary>Looks at the widgets anew. Of two with one name the later one is found.</summary>
    public void FillWidgetsDict()
    {
        var byName = new Dictionary<string, UTWidget>();
        foreach (var widget in Widgets) byName[widget.Name] = widget;
        WidgetsDict = byName;
    }

    public UTWidget? GetWidget(string name) => TryGetWidget(name, out var widget) ? widget : null;

    public bool TryGetWidget(string name, [NotNullWhen(true)] out UTWidget? widget)
    {
        if (WidgetsDict.TryGetValue(name, out widget)) return true;
        UTDebug.Warning(DebugType.Widget, this, "Can't find widget with name {0}", name);
        return false;
    }

    public void SetWidget(string name, WidgetAnimation anim, float time, int speed)
    {
        if (!TryGetWidget(name, out var widget)) return;
        widget.Anim = anim;
        widget.Speed = speed;
        widget.Time = time;
    }

    /// <summary>Fills a picture to a part, or writes the number.</summary>
    public void SetWidget(string name, float fill)
    {
        if (!TryGetWidget(name, out var widget)) return;
        if (widget.IsImage) widget.Fill = fill;
        else widget.SetText(fill.ToString(CultureInfo.InvariantCulture));
    }

    public void SetWidget(string name, Color color, bool withAlpha) => GetWidget(name)?.SetColor(color, withAlpha);

    public void SetWidget(string name, Vector2 size) => GetWidget(name)?.SetSize(size, false);

    public void SetWidget(string name, string text) => GetWidget(name)?.SetText(text);

    public void SetWidget(string name, Sprite? sprite, bool setNativeSize) => GetWidget(name)?.SetImage(sprite, setNativeSize);

    public void SetWidget(string name, byte[] bytes, bool setNativeSize) => GetWidget(name)?.SetImage(bytes, setNativeSize);

    /// <summary>Shows or hides the first widget of a name; without a name, the very first.</summary>
    public void EnableWidget(string name, bool enable) =>
        Widgets.Find(widget => name.Length == 0 || widget.Name == name)?.Widget.Object.SetActive(enable);
}
