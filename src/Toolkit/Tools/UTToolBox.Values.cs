using System.Numerics;
using Varnok;
using Varnok.Engine;

namespace UTTools;

/// <summary>Colours, vectors, numbers and times.</summary>
public static partial class UTToolBox
{
    private static readonly PerWorld<float> ClickTime = new();

    public static float ResolutionScale => 1;

    public static Color SetAlpha(Color color, float a) => color.WithAlpha(a);

    /// <summary>A colour from bytes: red, green, blue, alpha.</summary>
    public static Color GetColor(byte r, byte g, byte b, byte a) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    public static Vector3 GetV3(Vector2 v, int z) => new(v, z);

    /// <summary>To whole numbers; halves go to the even neighbour.</summary>
    public static Vector2 Round(Vector2 v) => Vector2.Round(v);

    public static Vector3 Round(Vector3 v) => Vector3.Round(v);

    /// <summary>Cuts off what lies behind the point.</summary>
    public static Vector2 Clamp(Vector2 v) => Vector2.Truncate(v);

    public static Vector3 Clamp(Vector3 v) => Vector3.Truncate(v);

    /// <summary>How often a value can be divided by 10 while it is above 10.</summary>
    public static int Value10Degree(float value)
    {
        var degree = 0;
        for (; float.IsFinite(value) && value > 10; value /= 10) degree++;
        return degree;
    }

    /// <summary>The place of one of several items in a row that is centred on 0.</summary>
    public static float GetCenteredItemPos(int itemsCount, int itemIndex, float itemSize, float spacing) =>
        ExtensionMethods.GetCenteredItemPos(itemsCount, itemIndex, itemSize, spacing);

    /// <summary>Seconds since 1970; a time that is not marked as universal counts as local.</summary>
    public static double GetUnixEpoch(DateTime dateTime) => GetUnixEpochDif(DateTime.UnixEpoch, dateTime);

    /// <summary>Seconds from the first time to the second.</summary>
    public static double GetUnixEpochDif(DateTime dateTime1, DateTime dateTime2) => (dateTime2.ToUniversalTime() - dateTime1.ToUniversalTime()).TotalSeconds;

    /// <summary>Notes the time of a click.</summary>
    public static void StoreClickTime() => ClickTime.Value = (float)World.Current.Time.UnscaledNow;
}
