using System.Globalization;
using System.Text;
using Varnok.Engine;

namespace Varnok;

/// <summary>Reading the parameters of a message.</summary>
public static partial class ExtensionMethods
{
    /// <summary>
    /// The n-th parameter that fits the type, or the type's neutral value. A value fits exactly its own type: an int is
    /// no long, a page no int. Missing parameters (null) are not counted.
    /// </summary>
    public static T? Get<T>(this object?[] parameters, int index = 0)
    {
        foreach (var parameter in parameters)
        {
            if (parameter is T fitting)
            {
                if (index-- == 0) return fitting;
            }
            else if (parameter != null && !typeof(T).IsValueType && parameter.GetType().IsAssignableFrom(typeof(T)))
            {
                // A plainer object than the one asked for takes a place but cannot be handed out.
                if (index-- == 0) return default;
            }
        }

        return default;
    }

    public static int Int(this object?[] parameters) => parameters.Get<int>();

    public static string? Str(this object?[] parameters) => parameters.Get<string>();

    /// <summary>The parameters with their positions and types, for log lines.</summary>
    public static string ToStringDebug(this object?[] parameters)
    {
        var text = new StringBuilder("\n");
        for (var i = 0; i < parameters.Length; i++)
            if (parameters[i] is { } parameter) Describe(text, i, parameter);
        return text.ToString();
    }

    public static string ToStringDebug<T>(this List<T> items) where T : notnull
    {
        var text = new StringBuilder("\n");
        for (var i = 0; i < items.Count; i++) Describe(text, i, items[i]);
        return text.ToString();
    }

    private static void Describe(StringBuilder text, int index, object item) =>
        text.Append(CultureInfo.InvariantCulture, $"[{index}]{item} ({item.GetType().FullName})\n");

    /// <summary>Subscribes the first component of a kind on this object or below.</summary>
    public static void AddSubscriberFromChildren<T>(this Component component, ISender sender) where T : class, ISubscriber
    {
        if (component.Object.GetComponentInChildren<T>() is { } found) sender.AddSubscriber(found);
    }
}
