using System.Numerics;
using UTTools;
using Varnok.Engine;

namespace Varnok;

/// <summary>The interface hub, as other code sees it.</summary>
public interface IUI
{
    /// <summary>What all windows hang below.</summary>
    Transform Root { get; }

    Page CurrentPage { get; }

    /// <summary>Pixels for each unit of the canvas.</summary>
    float K { get; }

    Canvas Canvas { get; }

    /// <summary>The size for which the interface is laid out.</summary>
    Vector2 ReferencedResolution { get; }

    /// <summary>How the screen relates to that size; worked out when the hub starts.</summary>
    UTResolutionParams ResolutionParameters { get; }
}
