using System.Numerics;

namespace Varnok;

/// <summary>Short ways to the clock, to small saved values and to positions on the screen.</summary>
public static partial class ExtensionMethods
{
    /// <summary>Seconds since 1970, the same for the whole frame.</summary>
    public static double CurrentTime() => ExtensionsBase.CurrentTime(false);

    public static string Get(this SaveKey key, string without) => Saves.Get(key, without);

    public static int Get(this SaveKey key, int without) => Saves.Get(key, without);

    public static float Get(this SaveKey key, float without) => Saves.Get(key, without);

    public static void Set(this SaveKey key, object value) => Saves.Set(key, value);

    /// <summary>A position in window pixels as one on the canvas.</summary>
    public static Vector3 ToUI(this Vector3 position) => position / (VelmoreBase.UI?.K ?? 1);

    /// <summary>Where the rig's camera sees a point of the world: 0 to 1 across the screen.</summary>
    public static Vector2 From3DToUI(this Vector3 position, IMainCamera camera, IUI? ui = null)
    {
        var seen = camera.Camera.ToViewport(position);
        return new Vector2(seen.X, seen.Y);
    }
}
