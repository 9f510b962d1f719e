namespace Varnok;

/// <summary>
/// Reads the message `Axis` in both of its forms: one axis with its value, or all axes in a map. A scene's input service
/// sends one of them.
/// </summary>
public static class AxisValues
{
    /// <summary>
    /// The value of an axis; false if the message tells nothing about it. In the map, look axes are movements a second, in
    /// the other form those of one frame.
    /// </summary>
    public static bool TryGetAxis(this object?[] parameters, Axis axis, out float value)
    {
        if (parameters.Get<Dictionary<int, float>>() is { } map)
        {
            value = map.GetValueOrDefault((int)axis);
            return true;
        }

        foreach (var parameter in parameters)
        {
            if (parameter is not Axis named) continue;
            value = parameters.Get<float>();
            return named == axis;
        }

        value = 0;
        return false;
    }
}
