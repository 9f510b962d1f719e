using System.Numerics;

namespace Varnok.Engine;

/// <summary>What the pointer does now. The same object is used for every event: copy what must last.</summary>
public sealed class PointerEvent
{
    /// <summary>In pixels, y up, like everything here.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>How far it moved since the last frame.</summary>
    public Vector2 Delta { get; internal set; }

    /// <summary>Where it was pressed.</summary>
    public Vector2 PressPosition { get; internal set; }

    /// <summary>Notches of the wheel.</summary>
    public Vector2 Wheel { get; internal set; }

    /// <summary>The object whose handler got the press.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>The object that is dragged.</summary>
    public SceneObject? Dragged { get; internal set; }
}
