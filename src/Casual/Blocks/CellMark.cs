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

    /// <summary>The lines of the lowest layer. On the others there are some around the pointer only, and a post down to the table.</summary>
    public ModelRenderer? lines;
    public ModelRenderer? nearLines;
    public ModelRenderer? post;

    public Color free = Color.White;
    public Color taken = Color.White;

    protected override void OnFrame()
    {
        if (field == null || view == null || mark == null) return;
        var pointer = World.Input.PointerPosition;
        var isHigh = field.Stage > 0;
        lines?.IsVisible = !isHigh;
        mark.IsVisible = false;
        post?.IsVisible = false;
        if (World.Input.PointerHeld(0)) return;
        var isShown = UI?.CurrentPage == Page.Base && view.TryFind(pointer, out var hit) && Show(hit);
        // Who has just built wants to see the block, not that another tap would take it away.
        mark.IsVisible = isShown && view.HasStrayed(pointer);
        nearLines?.IsVisible = isHigh && isShown;
        post?.IsVisible = isHigh && mark.IsVisible;
    }

    private bool Show(RayHit hit)
    {
        var isTaken = hit.Object.Tag == "Block";
        var cell = isTaken ? hit.Object.Transform.Position : field!.GetPosition(hit.Point) with { Y = field.Transform.Position.Y };
        mark!.Transform.Position = cell + new Vector3(field!.size / 2, isTaken ? field.size : 0, field.size / 2);
        var middle = cell + new Vector3(field.size / 2, 0, field.size / 2);
        nearLines?.Transform.Position = middle;
        post?.Transform.Position = middle with { Y = 0 };
        post?.Transform.LocalScale = new Vector3(1, MathF.Max(field.Transform.Position.Y, 0.01f), 1);
        mark.Color = isTaken ? taken : free;
        return true;
    }
}
