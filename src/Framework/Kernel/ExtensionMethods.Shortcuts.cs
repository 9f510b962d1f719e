using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Short ways to the item factory, to small saved values and to canvas positions.</summary>
public static partial class ExtensionMethods
{
    public static string Get(this SaveKey key, string without) => Saves.Get(key, without);

    public static int Get(this SaveKey key, int without) => Saves.Get(key, without);

    public static float Get(this SaveKey key, float without) => Saves.Get(key, without);

    public static void Set(this SaveKey key, object value) => Saves.Set(key, value);

    /// <summary>A position in window pixels as one on the canvas.</summary>
    public static Vector3 ToUI(this Vector3 position) => position / (VelmoreBase.UI?.K ?? 1);
}
