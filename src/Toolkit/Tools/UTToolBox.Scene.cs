using Varnok.Engine;

namespace UTTools;

/// <summary>Finding things in the scene tree.</summary>
public static partial class UTToolBox
{
    /// <summary>The target of an animation that moves the view itself and not one of its widgets.</summary>
    public const string WholeViewAnimationTarget = "Entire";

    /// <summary>An object of this name below another; on each level the own children come first.</summary>
    public static SceneObject? FindDeepChild(SceneObject aParent, string aName)
    {
        foreach (var child in aParent.Children)
            if (child.Name == aName) return child;
        foreach (var child in aParent.Children)
            if (FindDeepChild(child, aName) is { } found) return found;
        return null;
    }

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
}
