using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Finding things in the scene and among the pictures.</summary>
public static partial class UTToolBox
{
    /// <summary>The target of an animation that moves the view itself and not one of its widgets.</summary>
    public const string WholeViewAnimationTarget = "Entire";

    private const string Elements = "UI/Icons/Elements/";

    public static IResourcesLoader? ResourcesLoader => VelmoreBase.ResourcesLoader;

    /// <summary>How the screen relates to the size for which the interface is laid out.</summary>
    public static UTResolutionParams? ResolutionParameters => ExtensionsBase.Instance<IUI>(StaticType.UI)?.ResolutionParameters;

    /// <summary>An object of this name below another; on each level the own children come first.</summary>
    public static SceneObject? FindDeepChild(SceneObject aParent, string aName)
    {
        foreach (var child in aParent.Children)
            if (child.Name == aName) return child;
        foreach (var child in aParent.Children)
            if (FindDeepChild(child, aName) is { } found) return found;
        return null;
    }

    /// <summary>Adds the components of a kind below an object: the topmost one of each branch, or all of them.</summary>
    public static void GetChildObjects<T>(SceneObject transform, List<T> list, bool allOfThem) where T : class
    {
        foreach (var child in transform.Children)
        {
            if (child.GetComponent<T>() is { } found)
            {
                list.Add(found);
                if (!allOfThem) continue;
            }

            GetChildObjects(child, list, allOfThem);
        }
    }

    /// <summary>The component of the nearest object above that has one.</summary>
    public static T? GetParentObject<T>(SceneObject transform) where T : class => transform.Parent?.GetComponentInParent<T>();

    /// <summary>Adds the pictures and texts below an object that belong to no other view.</summary>
    public static void GetFreeWidgets(SceneObject node, List<UTWidget> list)
    {
        foreach (var child in node.Children)
        {
            if (child.GetComponent<UTView>() != null) continue;
            if (child.GetComponent<Image>() is { } image) list.Add(new UTWidget(image));
            if (child.GetComponent<Text>() is { } text) list.Add(new UTWidget(text));
            GetFreeWidgets(child, list);
        }
    }

    /// <summary>What the main camera sees at a point of the screen; nothing where there is no body.</summary>
    public static RayHit? RayCastHit(Vector3 input)
    {
        if (VelmoreBase.MainCamera?.Camera is not { } camera) return null;
        var (start, way) = camera.LineThrough(new Vector2(input.X, input.Y));
        return camera.World.Physics.Ray(start, way, out var hit) ? hit : null;
    }

    /// <summary>Whether that is this object.</summary>
    public static bool RayCastHit(Vector3 input, SceneObject go) => RayCastHit(input)?.Object == go;

    /// <summary>A picture of the toolkit's own folder; nothing where there is none.</summary>
    public static Sprite? LoadSprite(string name) => World.Current.Sprites.Has(Elements + name) ? ResourcesLoader?.Load<Sprite>(Elements + name) : null;

    public static bool GetResourceSprite(string name, [NotNullWhen(true)] out Sprite? sprite) => (sprite = LoadSprite(name)) != null;

    /// <summary>A picture that shows nothing.</summary>
    public static Sprite? GetEmptySprite() => LoadSprite("Stuff_Square_Empty");
}
