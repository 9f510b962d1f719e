/*
 * Finds its ally's row by allyId when first asked, and keeps the figure gently swaying.
 */
using Varnok.Engine;

namespace Varnok;

/// <summary>Waits on a boss's island to be saved.</summary>
public class Ally : VelmoreBase
{
    [ContentKey("row")]
    public string allyId = "";

    private ReferenceAllyVennic? _row;

    public ReferenceAllyVennic? Row => _row ??= GetRef<ReferenceAllyVennic>(ReferenceType.Allies, allyId);

    /// <summary>
    /// The sine moves Rest between 0.97 and 1.03.
    /// </summary>
    protected override void OnFrame() => GetComponent<Figure>()?.Rest = 1 + (0.03f * MathF.Sin((float)World.Time.Now * 5));
}
