using Varnok.Engine;

namespace Varnok;

/// <summary>An item with a part that its screen animates.</summary>
public interface IUIItemView
{
    Transform View { get; }
}
