using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Shortcuts on the scene tree and between the scene and the interface.</summary>
public static partial class ExtensionMethods
{
    /// <summary>The component of a kind, added when the object has none.</summary>
    public static T GetOrAdd<T>(this SceneObject item) where T : Component, new() => item.GetComponent<T>() ?? item.AddComponent<T>();

    public static string GetName(this Component? component) => component.Exists() ? component.Object.Name : "NULL";

    public static string GetName(this SceneObject? item) => item.Exists() ? item.Name : "NULL";

    /// <summary>Moves an object below another, at a place and an angle of its own there, without a scale.</summary>
    public static void SetParent(this Transform transform, Transform? parent, Vector3 localPosition, Vector3 localEulerAngles)
    {
        transform.Object.SetParent(parent?.Object);
        transform.LocalScale = Vector3.One;
        transform.LocalPosition = localPosition;
        transform.LocalEuler = localEulerAngles;
    }

    public static void SetParentEmpty(this Transform transform, Transform? parent) =>
        transform.SetParent(parent, Vector3.Zero, Vector3.Zero);

    /// <summary>Sets the layer of an object and of all below it.</summary>
    public static void SetLayer(SceneObject? item, int layer) => item?.SetLayer(layer);

    /// <summary>A direct child by name or path, else the first one found further below.</summary>
    public static Transform? FindRecursively(this Transform? transform, string name)
    {
        if (transform == null) return null;
        if (transform.Object.Find(name) is { } found) return found.Transform;
        foreach (var child in transform.Object.Children)
            if (child.Transform.FindRecursively(name) is { } deeper) return deeper;
        return null;
    }

    /// <summary>The topmost objects of a name on every branch.</summary>
    public static List<Transform> FindRecursivelyArray(this Transform? transform, string name)
    {
        if (transform == null) return [];
        if (transform.Object.Find(name) is { } found) return [found.Transform];
        return [.. transform.Object.Children.SelectMany(child => child.Transform.FindRecursivelyArray(name))];
    }

    /// <summary>The angle between two vectors in degrees, signed by the side of the normal.</summary>
    public static float AngleSigned(Vector3 a, Vector3 b, Vector3 normal) =>
        MathF.Atan2(Vector3.Dot(normal, Vector3.Cross(a, b)), Vector3.Dot(a, b)) * 57.29578f;

    /// <summary>The place of one of several equally spaced items that are centred on 0.</summary>
    public static float GetCenteredItemPos(int count, int index, float size, float spacing)
    {
        var step = size + spacing;
        var half = count / 2;
        return count % 2 == 1 ? (step * index) - (step * half) : (-step / 2) - (step * (half - 1)) + (step * index);
    }
}
