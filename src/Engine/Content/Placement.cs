/*
 * Turns the placing attributes of a template's object into anchors, pivot, size, position,
 * rotation and scale, and sets these on objects. TemplateReader collects the attributes that Knows
 * accepts and hands them to Read, which keeps the results in the fields and returns the first
 * fault it meets. Read must come before Apply, which only copies the fields to a transform.
 * Rectangles take the longer way through ReadRect.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>
/// Where a template puts an object. A rectangle is placed by its anchors: "top left", "center", "stretch" (fills the
/// parent), "top stretch" (along the upper side). Unless a pivot is given, a position moves the named edge or corner
/// while the rectangle still grows and turns about its centre.
/// </summary>
internal sealed class Placement
{
    /// <summary>
    /// These values hold where no attribute says otherwise: a rectangle of 100 by 100 in the middle
    /// of its parent.
    /// </summary>
    private Vector2 _min = new(0.5f);
    private Vector2 _max = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _anchored;
    private Vector2 _size = new(100);
    private Vector3 _position;
    private Vector3 _scale = Vector3.One;
    private Quaternion _rotation = Quaternion.Identity;

    /// <summary>
    /// TemplateReader treats a name that is missing here as a flag such as tag or layer, so an
    /// attribute that Read learns must be added here too.
    /// </summary>
    public static bool Knows(string name) => name is "anchors" or "anchorMin" or "anchorMax" or "pivot" or "position" or "size" or "width" or "height" or "margins" or "scale" or "rotation";

    /// <summary>Works out the place from its attributes; null if all is well, else the fault's attribute and text.</summary>
    public (string Name, string Text)? Read(IReadOnlyDictionary<string, string> attributes, bool rect)
    {
        foreach (var name in attributes.Keys)
            if (!rect && name is not ("position" or "scale" or "rotation")) return (name, $"'{name}' is for rectangles: an object of the world has position, rotation and scale");

        if (attributes.TryGetValue("scale", out var scale))
        {
            if (!TextValues.Floats(scale, out var f) || f.Length is not (1 or 2 or 3)) return ("scale", $"'{scale}' is no scale");
            // One number scales all three axes, two leave the depth at 1: "2" gives (2, 2, 2), "2
            // 3" gives (2, 3, 1).
            _scale = f.Length == 1 ? new Vector3(f[0]) : new Vector3(f[0], f[1], f.Length == 3 ? f[2] : 1);
        }

        if (attributes.TryGetValue("rotation", out var rotation))
        {
            if (!TextValues.Floats(rotation, out var f) || f.Length is not (1 or 3)) return ("rotation", $"'{rotation}' is no rotation in degrees");
            _rotation = Angles.FromEuler(f.Length == 1 ? new Vector3(0, 0, f[0]) : new Vector3(f[0], f[1], f[2]));
        }

        if (!rect)
        {
            if (!attributes.TryGetValue("position", out var place)) return null;
            if (!TextValues.Floats(place, out var f) || f.Length != 3) return ("position", $"'{place}' is no position in the world (x y z)");
            _position = new Vector3(f[0], f[1], f[2]);
            return null;
        }

        return ReadRect(attributes);
    }

    /// <summary>
    /// The kind of transform decides here, so the rect flag given to Read has to match it.
    /// </summary>
    public void Apply(SceneObject item)
    {
        if (item.Transform is RectTransform rect)
        {
            rect.AnchorMin = _min;
            rect.AnchorMax = _max;
            rect.Pivot = _pivot;
            rect.SizeDelta = _size;
            rect.AnchoredPosition = _anchored;
        }
        else
        {
            item.Transform.LocalPosition = _position;
        }

        item.Transform.LocalRotation = _rotation;
        item.Transform.LocalScale = _scale;
    }

    /// <summary>
    /// Each step rests on those before it: anchors tell which axes stretch, this sets the starting
    /// size, and the size shifts the position. anchorMin and anchorMax are read after anchors and
    /// so override it.
    /// </summary>
    private (string, string)? ReadRect(IReadOnlyDictionary<string, string> attributes)
    {
        if (attributes.TryGetValue("anchors", out var anchors) && !ReadAnchors(anchors)) return ("anchors", $"'{anchors}' are no anchors: write for example \"top left\", \"center\", \"stretch\" or \"bottom stretch\"");
        if (!Pair("anchorMin", ref _min)) return ("anchorMin", "two numbers are needed");
        if (!Pair("anchorMax", ref _max)) return ("anchorMax", "two numbers are needed");
        if (!Pair("pivot", ref _pivot)) return ("pivot", "two numbers are needed");

        // An axis stretches when its two anchors differ. Its size is then added to the stretched
        // span, so it starts at 0 instead of 100; this also keeps margins from being subtracted
        // twice when the attributes are read again.
        var (wide, high) = (_min.X != _max.X, _min.Y != _max.Y);
        if (wide) _size.X = 0;
        if (high) _size.Y = 0;
        if (!Pair("size", ref _size)) return ("size", "two numbers are needed");
        if (!One("width", ref _size.X)) return ("width", "a number is needed");
        if (!One("height", ref _size.Y)) return ("height", "a number is needed");

        var position = Vector2.Zero;
        if (!Pair("position", ref position)) return ("position", "two numbers are needed");
        _anchored = position;
        if (!attributes.ContainsKey("pivot"))
        {
            // Half the size brings the named edge to the anchor: "top left" with 100 by 100 moves
            // by 100 * (0.5 - 0) = 50 and 100 * (0.5 - 1) = -50.
            if (!wide) _anchored.X += _size.X * (0.5f - _min.X);
            if (!high) _anchored.Y += _size.Y * (0.5f - _min.Y);
        }

        if (!attributes.TryGetValue("margins", out var margins)) return null;
        if (!TextValues.Floats(margins, out var m) || m.Length is not (1 or 4)) return ("margins", $"'{margins}' are no margins: one number, or left bottom right top");
        if (!wide && !high) return ("margins", "margins need anchors that stretch");
        if (m.Length == 1) m = [m[0], m[0], m[0], m[0]];
        if (wide)
        {
            // Margins of 10 left and 30 right take 40 off the width and, with the pivot at 0.5,
            // shift by 5 - 15 = -10. An axis that does not stretch ignores its margins.
            _size.X -= m[0] + m[2];
            _anchored.X += (m[0] * (1 - _pivot.X)) - (m[2] * _pivot.X);
        }

        if (high)
        {
            _size.Y -= m[1] + m[3];
            _anchored.Y += (m[1] * (1 - _pivot.Y)) - (m[3] * _pivot.Y);
        }

        return null;

        // A missing attribute is no fault and leaves the value as it is.
        bool Pair(string name, ref Vector2 value)
        {
            if (!attributes.TryGetValue(name, out var text)) return true;
            if (!TextValues.Floats(text, out var f) || f.Length != 2) return false;
            value = new Vector2(f[0], f[1]);
            return true;
        }

        bool One(string name, ref float value)
        {
            if (!attributes.TryGetValue(name, out var text)) return true;
            if (!TextValues.Floats(text, out var f) || f.Length != 1) return false;
            value = f[0];
            return true;
        }
    }

    /// <summary>
    /// Each axis takes one side: "left right" ends in the default case, as x is taken. An axis
    /// without a side spans 0 to 1 with stretch, else stays at 0.5: "top stretch" gives (0, 1) to
    /// (1, 1). Text without words is refused.
    /// </summary>
    private bool ReadAnchors(string text)
    {
        float? x = null, y = null;
        var (stretch, centers) = (false, 0);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left" when x == null: x = 0; break;
                case "right" when x == null: x = 1; break;
                case "bottom" when y == null: y = 0; break;
                case "top" when y == null: y = 1; break;
                case "center": centers++; break;
                case "stretch" when !stretch: stretch = true; break;
                default: return false;
            }
        }

        // "center stretch" cannot say which way it stretches.
        if (stretch && (centers > 0 || (x != null && y != null))) return false;
        _min = new Vector2(x ?? (stretch ? 0 : 0.5f), y ?? (stretch ? 0 : 0.5f));
        _max = new Vector2(x ?? (stretch ? 1 : 0.5f), y ?? (stretch ? 1 : 0.5f));
        return stretch || centers > 0 || x != null || y != null;
    }
}
