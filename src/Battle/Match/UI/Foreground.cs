using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>Something at the screen's edge that is there to be read: names over heads make way for it.</summary>
public class Foreground : UIBase
{
    /// <summary>Where only letters are to be kept clear.</summary>
    public Text? text;

    /// <summary>True if a thing of this size, which stands on its own point, would lie over it.</summary>
    public bool IsCoveredBy(RectTransform other, Vector2 size)
    {
        if (!Object.ActiveInHierarchy || text is { Value.Length: 0 } or { Object.ActiveInHierarchy: false }) return false;
        var own = text == null ? Rect.Rect : new Rect(text.Rect.Rect.Center - (text.Layout.Size / 2), text.Layout.Size);
        var place = (text?.Rect ?? Rect).ToLocal(other.Position);
        return own.Overlaps(new Rect(place.X - (size.X / 2), place.Y, size.X, size.Y));
    }
}
