namespace Varnok.Engine;

/// <summary>A component that shows something inside a canvas, in hierarchy order.</summary>
public interface IDrawable
{
    void Draw(DrawList list);
}

/// <summary>A component that changes how everything on its object and below is drawn: fainter, or cut off.</summary>
internal interface IDrawScope
{
    /// <summary>Before the object; false leaves out the object with everything below.</summary>
    bool Enter(DrawList list);

    void Leave(DrawList list);

    /// <summary>Whether the pointer at this place reaches what is below.</summary>
    bool LetsPointer(System.Numerics.Vector2 screen);
}
