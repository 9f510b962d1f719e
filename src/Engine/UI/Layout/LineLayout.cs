/*
 * Measures and places children along one axis, which _across selects, so rows and columns share
 * the same code. Arrange goes over the children twice: first it adds up what they want, then it
 * places them with the surplus shared out or the shortage taken from those that can shrink. SizeOf
 * serves both passes and must give the same answer in each, or the line would not add up.
 */
using System.Numerics;

namespace Varnok.Engine;

/// <summary>Children in a row or a column, one after the other.</summary>
public abstract class LineLayout : LayoutGroup
{
    /// <summary>
    /// True for a row, false for a column.
    /// </summary>
    private readonly bool _across;

    private protected LineLayout(bool across) => _across = across;

    public float Spacing { get; set; }

    /// <summary>Gives the children the width that they want; off: they keep their own.</summary>
    public bool ControlWidth { get; set; }
    public bool ControlHeight { get; set; }

    /// <summary>Along the line: shares out what is left over. Across it: children fill the whole width or height.</summary>
    public bool ExpandWidth { get; set; }
    public bool ExpandHeight { get; set; }

    public override float PreferredWidth
    {
        get
        {
            var total = 0f;
            var count = 0;
            foreach (var child in Object.Children)
            {
                if (!LayoutMeasure.TakesPart(child)) continue;
                var width = ControlWidth ? LayoutMeasure.Width(child) : child.Rect.Size.X;
                // A row adds the widths up; a column is as wide as its widest child.
                total = _across ? total + width : MathF.Max(total, width);
                count++;
            }

            return total + Padding.X + Padding.Z + (_across ? Spacing * Math.Max(count - 1, 0) : 0);
        }
    }

    public override float PreferredHeight(float width)
    {
        var inner = width - Padding.X - Padding.Z;
        var total = 0f;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!LayoutMeasure.TakesPart(child)) continue;
            // The height is asked at the width the child is expected to get: all of the inner
            // width in an expanding column, else its wanted width up to the inner one, or its
            // present width if that is not controlled.
            var childWidth = _across || !ExpandWidth ? ControlWidth ? MathF.Min(LayoutMeasure.Width(child), inner) : child.Rect.Size.X : inner;
            var height = ControlHeight ? LayoutMeasure.Height(child, childWidth) : child.Rect.Size.Y;
            total = _across ? MathF.Max(total, height) : total + height;
            count++;
        }

        return total + Padding.Y + Padding.W + (_across ? 0 : Spacing * Math.Max(count - 1, 0));
    }

    protected override void Arrange()
    {
        var inner = InnerSize;
        float used = 0, flexible = 0, yielding = 0;
        var count = 0;
        foreach (var child in Object.Children)
        {
            if (!LayoutMeasure.TakesPart(child)) continue;
            var wanted = Along(SizeOf(child, inner));
            used += wanted;
            if (GivesWay(child)) yielding += wanted;
            flexible += Flexible(child);
            count++;
        }

        if (count == 0) return;
        used += Spacing * (count - 1);
        var left = Along(inner) - used;
        // The shortage falls on the yielding children alone. With 60 too little and 120 yielding,
        // they shrink to 1 - 60 / 120 = 0.5. If the others already overfill the line, the factor
        // stops at 0.
        var squeeze = left < 0 && yielding > 0 ? MathF.Max(0, 1 + (left / yielding)) : 1;
        // Surplus for one unit of flexibility: 90 left over and 3 units give 30 each.
        var extra = flexible > 0 && left > 0 ? left / flexible : 0;
        // Without anyone who takes what is left, the whole line is shifted.
        var at = (_across ? Padding.X : Padding.W) + (extra > 0 || left < 0 ? 0 : left * Along(ChildAlign));
        foreach (var child in Object.Children)
        {
            if (!LayoutMeasure.TakesPart(child)) continue;
            // Read before Place writes this child's rectangle, so an uncontrolled size is still
            // the one counted in the first pass.
            var size = SizeOf(child, inner);
            // Only the width is scaled, since GivesWay is true in rows alone.
            if (squeeze < 1 && GivesWay(child)) size.X *= squeeze;
            var more = extra * Flexible(child);
            size += _across ? new Vector2(more, 0) : new Vector2(0, more);
            if (!_across && ControlHeight && more == 0 && ExpandWidth) size.Y = LayoutMeasure.Height(child, size.X);
            // Position across the line, counted from the top or left edge as Place expects: 40
            // spare units and an alignment of 0.5 shift the child by 20.
            var aside = _across ? Padding.W + ((inner.Y - size.Y) * ChildAlign.Y) : Padding.X + ((inner.X - size.X) * ChildAlign.X);
            LayoutMeasure.Place(child.Rect, _across ? new Vector2(at, aside) : new Vector2(aside, at), size);
            at += Along(size) + Spacing;
        }
    }

    private Vector2 SizeOf(SceneObject child, Vector2 inner)
    {
        // The width is settled first because the height is measured at that width. Expanding
        // across the line outranks the wanted size. A row does not cap the width, as Arrange deals
        // with the shortage.
        var size = child.Rect.Size;
        if (!_across && ExpandWidth) size.X = inner.X;
        else if (ControlWidth) size.X = _across ? LayoutMeasure.Width(child) : MathF.Min(LayoutMeasure.Width(child), inner.X);
        if (_across && ExpandHeight) size.Y = inner.Y;
        else if (ControlHeight) size.Y = LayoutMeasure.Height(child, size.X);
        return size;
    }

    /// <summary>Where a row lacks room, its texts get less of it and shrink; pictures keep their size.</summary>
    private bool GivesWay(SceneObject child) => _across && ControlWidth && LayoutMeasure.CanShrink(child);

    private float Flexible(SceneObject child)
    {
        // A size that the layout does not control along the line cannot grow.
        if (!(_across ? ControlWidth : ControlHeight)) return 0;
        var element = child.GetComponent<LayoutElement>();
        var own = (_across ? element?.FlexibleWidth : element?.FlexibleHeight) ?? 0;
        // Expanding gives each child at least one share, so one that asks for 2 gets twice as much
        // of the surplus as a plain one.
        return MathF.Max(own, (_across ? ExpandWidth : ExpandHeight) ? 1 : 0);
    }

    private float Along(Vector2 size) => _across ? size.X : size.Y;
}

/// <summary>Children side by side, from left to right.</summary>
public sealed class HorizontalLayout() : LineLayout(across: true);

/// <summary>Children below each other, from the top.</summary>
public sealed class VerticalLayout() : LineLayout(across: false);
