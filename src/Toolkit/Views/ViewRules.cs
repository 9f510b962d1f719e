/*
 * Adds two rules to ContentCheck, each of which takes a component and yields its complaints as
 * texts. Targets compares the animation items of a view with its widgets; Missing compares the
 * PlaysAttribute on a component's fields with the animations of the view each field holds.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace UTTools;

/// <summary>What the check of content says about views: animations of what is not there, and animations that are missing.</summary>
internal static class ViewRules
{
    /// <summary>
    /// The runtime calls this when the module is initialised, so no other code has to.
    /// </summary>
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the check knows the rule as soon as content can name a view")]
    internal static void Register()
    {
        ContentCheck.AddRule(static component => component is UTView view ? Targets(view) : []);
        ContentCheck.AddRule(Missing);
    }

    private static IEnumerable<string> Targets(UTView view)
    {
        foreach (var set in view.sets)
        {
            foreach (var item in set.items)
            {
                // A whole view passes with the other types; a named target must match a widget's
                // name exactly.
                if (item.IsWhole && item.type is UTAnimation.Type.Color or UTAnimation.Type.Size)
                    yield return $"{set.evnt}: {item.type} needs a picture or a text as its target, not the whole view";
                else if (!item.IsWhole && !view.Widgets.Exists(widget => widget.Name == item.target))
                    yield return $"{set.evnt}: the view has no picture or text '{item.target}'";
            }
        }
    }

    private static IEnumerable<string> Missing(Component component)
    {
        foreach (var field in component.GetType().GetFields())
        {
            // A marked field that is null gives no complaint.
            if (field.GetCustomAttribute<PlaysAttribute>() is not { } plays || field.GetValue(component) is not UTView view) continue;
            // GetSet also sets the view of the set it finds.
            foreach (var anim in plays.Animations)
                if (view.GetSet(anim) == null) yield return $"{field.Name}: the view '{view.Name}' has no animation {anim}";
        }
    }
}
