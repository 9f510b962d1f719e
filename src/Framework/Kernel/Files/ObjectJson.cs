using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Varnok.Engine;

namespace Varnok;

/// <summary>An object's public fields as compact JSON, and back into a new object.</summary>
public static class ObjectJson
{
    private static readonly JsonSerializerOptions Fields = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyFields } },
    };

    public static string Write<T>(T item) => JsonSerializer.Serialize(item, Fields);

    /// <summary>Nothing for an empty text; nothing, with an error line, for one that can't be read.</summary>
    public static T? Read<T>(string text)
    {
        if (text.Length == 0) return default;
        try
        {
            return JsonSerializer.Deserialize<T>(text, Fields);
        }
        catch (JsonException fault)
        {
            Log.Error($"[ObjectJson] no {typeof(T).Name}: {fault.Message}");
            return default;
        }
    }

    private static void OnlyFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].AttributeProvider is System.Reflection.PropertyInfo) type.Properties.RemoveAt(i);
    }
}
