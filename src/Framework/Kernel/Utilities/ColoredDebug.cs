namespace Varnok;

/// <summary>Log lines with coloured pieces.</summary>
public static class ColoredDebug
{
    /// <summary>Logs a whole message in one colour.</summary>
    public static void Log(object message, object? context, RichColor color) => Log($"[{message}]", context, [color.ToStringColor()]);

    /// <summary>Gives each piece in square brackets the next colour and drops the brackets.</summary>
    public static void Log(object message, object? context, string[] colors)
    {
        var text = message.ToString() ?? "";
        var parts = text.Split('[');
        if (colors.Length < parts.Length - 1)
        {
            Engine.Log.Info($"Parts: {parts.Length}; Colors: {colors.Length}", context);
            Engine.Log.Info(colors.Length > 0 ? text.Color(colors[0]) : text, context);
            return;
        }

        for (var i = 1; i < parts.Length; i++)
        {
            var pieces = parts[i].Split(']');
            parts[i] = pieces[0].Color(colors[i - 1]) + (pieces.Length > 1 ? pieces[1] : "");
        }

        Engine.Log.Info(string.Concat(parts), context);
    }
}
