using System.Numerics;

namespace Varnok.Engine;

/// <summary>Does what a player's hand does, frame by frame. Places are window pixels, y up.</summary>
public sealed class ScriptedHand(World world, Action step)
{
    private const int DragFrames = 12;

    public void Tap(float x, float y) => Tap(new Vector2(x, y));

    public void Tap(Vector2 at)
    {
        Down(at);
        Up();
    }

    /// <summary>Taps the middle of a rectangle.</summary>
    public void Tap(SceneObject target) => Tap(MiddleOf(target));

    public void Down(Vector2 at)
    {
        Move(at);
        world.Input.SetPointer(0, true);
        step();
    }

    public void Move(Vector2 to)
    {
        world.Input.MovePointer(to);
        step();
    }

    public void Up()
    {
        world.Input.SetPointer(0, false);
        step();
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Down(from);
        for (var i = 1; i <= DragFrames; i++) Move(Vector2.Lerp(from, to, i / (float)DragFrames));
        Up();
    }

    public void Drag(SceneObject from, SceneObject to) => Drag(MiddleOf(from), MiddleOf(to));

    public void Wheel(float steps)
    {
        world.Input.TurnWheel(new Vector2(0, steps));
        step();
    }

    /// <summary>Presses a key and lets it go, while others may be held.</summary>
    public void Press(Key key, params Key[] held)
    {
        foreach (var other in held) world.Input.SetKey(other, true);
        world.Input.SetKey(key, true);
        step();
        world.Input.SetKey(key, false);
        foreach (var other in held) world.Input.SetKey(other, false);
        step();
    }

    /// <summary>Presses a key, or a button of the mouse, and keeps it down.</summary>
    public void Hold(Key key)
    {
        world.Input.SetKey(key, true);
        step();
    }

    public void Release(Key key)
    {
        world.Input.SetKey(key, false);
        step();
    }

    /// <summary>Moves the mouse by so many pixels, right and up, as while the cursor is locked.</summary>
    public void Look(float x, float y)
    {
        world.Input.Look(new Vector2(x, y));
        step();
    }

    public void Type(string text)
    {
        world.Input.Type(text);
        step();
    }

    public static Vector2 MiddleOf(SceneObject target)
    {
        var rect = target.Rect;
        var middle = rect.ToWorld(new Vector3(rect.Rect.Center, 0));
        return new Vector2(middle.X, middle.Y);
    }
}
