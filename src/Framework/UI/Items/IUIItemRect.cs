using Varnok.Engine;

namespace Varnok;

/// <summary>An item that its screen places.</summary>
public interface IUIItemRect
{
    RectTransform Rect { get; }
}
