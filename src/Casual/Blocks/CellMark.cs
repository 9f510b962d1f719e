using System.Numerics;
using Varnok.Engine;

namespace Varnok.ZANTHE;

/// <summary>Shows the cell below the pointer: where a block would stand, or the block that a tap would take away.</summary>
public class CellMark : VelmoreBase
{
    public FieldController? field;
    public FixedCamera? view;

    /// <summary>What lies on the cell, or on the block that stands there.</summary>
    public ModelRenderer? mark;

    public Color free = Color.White;
    public Color taken = Color.White;

    protected override void OnFrame()
    {
        if (field == null || view == null || mark == null) return;
        var input = World.Input;
        mark.IsVisible = UI?.CurrentPage == Page.Base && !input.PointerHeld(0) && view.TryFind(input.PointerPosition, out var hit) && Show(hit);
    }

    private bool Show(RayHit hit)
    {
        var isTaken = hit.Object.Tag == "Block";
        var cell = isTaken ? hit.Object.Transform.Position : field!.GetPosition(hit.Point) with { Y = field.Transform.Position.Y };
        mark!.Transform.Position = cell + new Vector3(field!.size / 2, isTaken ? field.size : 0, field.size / 2);
        mark.Color = isTaken ? taken : free;
        return true;
    }
}
