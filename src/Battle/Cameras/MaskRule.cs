/*
 * Adds to the content check, as the module loads, a rule that reports a component whose layer mask
 * is 0, under the name of the field to fill.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.CompilerServices;
using Varnok.Engine;
using Varnok.HIGHLIGHTING;

namespace Varnok;

/// <summary>What the check of content says about views that see and aim at nothing, as nobody has named their layers.</summary>
internal static class MaskRule
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the check knows the rule as soon as content can name a camera")]
    internal static void Register() => ContentCheck.AddRule(static component => MaskOf(component) is (var name, 0) ? [$"{name} is empty: it needs the layers that count"] : []);

    /// <summary>
    /// Null, for a type without an arm, fails the rule's pattern just as a nonzero mask does: a new
    /// component with a mask goes unreported until it is listed here.
    /// </summary>
    private static (string Name, int Mask)? MaskOf(Component component) => component switch
    {
        ThirdPersonCamera rig => (nameof(rig.mask), rig.mask),
        FirstPersonCamera rig => (nameof(rig.mask), rig.mask),
        FixedCamera rig => (nameof(rig.mask), rig.mask),
        CameraSwitcher switcher => (nameof(switcher.cullingMask), switcher.cullingMask),
        Transparenter view => (nameof(view.mask), view.mask),
        RaycastHighlighter view => (nameof(view.mask), view.mask),
        TopDownCar car => (nameof(car.gravityMask), car.gravityMask),
        _ => null,
    };
}
