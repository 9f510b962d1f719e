/*
 * Yields a sentence for each reason why a component cannot work on its object: the wrong kind of
 * transform, a missing neighbour or an empty layer mask. Look judges by the object itself and the
 * one above it; LookInScene adds the test for a Canvas. Both are iterators, so nothing is checked
 * until the result is walked through.
 */
namespace Varnok.Engine;

/// <summary>Says which components can do nothing where and as they stand. Part of the check of content.</summary>
internal static class PlacementCheck
{
    public static IEnumerable<string> Look(Component component)
    {
        var name = component.GetType().Name;
        var isFlat = component.Transform is RectTransform;
        if (!isFlat && IsFlat(component) && component is not IStagePicture) yield return $"{name} works only in the interface: on an Object, not on a Node";
        if (isFlat && IsSolid(component)) yield return $"{name} works only in the world: on a Node, not on an Object";
        if (component is IAnimated && component.GetComponent<ModelRenderer>() == null) yield return $"{name} moves the ModelRenderer of its object, and there is none";
        // An object without a parent is reported too, as a null parent gives no renderer.
        if (component is OnBone && component.Object.Parent?.GetComponent<ModelRenderer>() == null) yield return $"{name} follows the ModelRenderer of the object above, and there is none";
        if (component is Camera { Mask.Bits: 0 }) yield return $"{name}: mask names no layer, so it sees nothing";
        // Covers public fields, inherited ones too. Static ones are left out, as they do not
        // belong to one component.
        foreach (var field in component.GetType().GetFields())
            if (field.FieldType == typeof(LayerMask) && !field.IsStatic && field.GetValue(component) is LayerMask { Bits: 0 }) yield return $"{name}: {field.Name} names no layer, so it meets nothing";
        if (component is Outline && component.GetComponent<Graphic>() == null) yield return $"{name} surrounds the picture or text of its object, and there is none";
    }

    /// <summary>In a scene nothing comes above its objects any more.</summary>
    public static IEnumerable<string> LookInScene(Component component)
    {
        // A picture without a RectTransform is passed over: that is for Look to judge.
        if (component is IDrawable && component.Transform is RectTransform && component.Object.GetComponentInParent<Canvas>() == null)
            yield return $"{component.GetType().Name} is drawn only below a Canvas";
    }

    /// <summary>Particles are drawn in both.</summary>
    private static bool IsFlat(Component component) => component
        is (IDrawable and not IStagePicture) or IDrawScope or ILayoutRule or ILayoutSource or Selectable or Canvas or ScrollView or LayoutElement or CoverParent or SafeArea or SquareInParent;

    /// <summary>
    /// Being both IDrawable and IStagePicture makes a component neither solid nor flat, so it may
    /// stand on an Object or a Node.
    /// </summary>
    private static bool IsSolid(Component component) => component is StageBody or (IStagePicture and not IDrawable) or Camera or DirectionalLight or Collider or Body;
}
