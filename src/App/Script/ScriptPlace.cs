using System.Numerics;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>Finds what a script names: objects that can be seen, and points of the reference resolution.</summary>
internal sealed class ScriptPlace(World world)
{
    /// <summary>A point with its origin at the upper left, in units of the interface, as window pixels.</summary>
    public Vector2 Point(float x, float y)
    {
        var scale = Scale;
        return new Vector2(x * scale, world.Renderer.Size.Y - (y * scale));
    }

    /// <summary>A pixel of the window, counted from the lower left, as scripts write it.</summary>
    public (int X, int Y) Written(Vector2 pixel) => ((int)(pixel.X / Scale), (int)((world.Renderer.Size.Y - pixel.Y) / Scale));

    /// <summary>The console's canvas counts in pixels; it is not what the places of a screen are written for.</summary>
    private float Scale => world.FindAll<Canvas>().Find(canvas => canvas.IsRoot && canvas.Scaling != CanvasScaling.Pixels)?.ScaleFactor ?? 1;

    /// <summary>An object's rectangle as scripts write it: left, top, width, height.</summary>
    public (int X, int Y, int Width, int Height) Box(SceneObject item)
    {
        var rect = item.Rect.Rect;
        var a = item.Transform.ToWorld(new Vector3(rect.Min, 0));
        var b = item.Transform.ToWorld(new Vector3(rect.Max, 0));
        var scale = Scale;
        return ((int)(MathF.Min(a.X, b.X) / scale), (int)((world.Renderer.Size.Y - MathF.Max(a.Y, b.Y)) / scale),
            (int)(MathF.Abs(b.X - a.X) / scale), (int)(MathF.Abs(b.Y - a.Y) / scale));
    }

    /// <summary>All active rectangles with a name, with the end of a path ("Shop/Buy"), or with this very text.</summary>
    public List<SceneObject> All(string name)
    {
        var found = new List<SceneObject>();
        foreach (var root in world.Roots) Collect(root, name, found);
        return found;
    }

    /// <summary>The object that a player would mean: on the screen, and not below another one.</summary>
    public Vector2 Reachable(string name)
    {
        var all = All(name);
        if (all.Count == 0) throw new ScriptFault($"there is no visible '{name}'");
        var over = "";
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var middle = ScriptedHand.MiddleOf(all[i]);
            if (middle.X < 0 || middle.Y < 0 || middle.X >= world.Renderer.Size.X || middle.Y >= world.Renderer.Size.Y)
            {
                over = "it lies outside the window";
                continue;
            }

            var hit = world.UI.Hit(middle);
            if (hit != null && (IsBelow(hit, all[i]) || IsBelow(all[i], hit))) return middle;
            over = hit == null ? "nothing there takes the pointer" : $"'{hit.Path}' lies over it";
        }

        throw new ScriptFault($"'{name}' cannot be reached: {over}");
    }

    private static bool IsBelow(SceneObject item, SceneObject above)
    {
        for (var at = item; at != null; at = at.Parent)
            if (at == above) return true;
        return false;
    }

    private static void Collect(SceneObject at, string name, List<SceneObject> found)
    {
        if (!at.ActiveInHierarchy) return;
        if (at.Transform is RectTransform && Fits(at, name)) found.Add(at);
        foreach (var child in at.Children) Collect(child, name, found);
    }

    private static bool Fits(SceneObject item, string name)
    {
        if (item.Name == name || item.GetComponent<Text>()?.Value == name) return true;
        return name.Contains('/') && (item.Path == name || item.Path.EndsWith("/" + name, StringComparison.Ordinal));
    }
}
