using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// JSON text to and from loosely typed maps: a <c>JsonMap</c> is keyed by texts, and its values are
/// such maps, lists, 64-bit integers, doubles, texts, flags or null. Every number reads back as the kind it was
/// written as.
/// </summary>
public static class JsonHelper
{
    private static readonly JsonWriterOptions Layout = new()
    {
        Indented = true,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        MaxDepth = MaxDepth,
    };

    private const int MaxDepth = 256;

    /// <summary>Indented text of a map; reals always carry a fraction or an exponent.</summary>
    public static string ToJSON(JsonMap? dictionary)
    {
        using var buffer = new MemoryStream();
        using (var writer = new Utf8JsonWriter(buffer, Layout)) Write(writer, dictionary);
        return Encoding.UTF8.GetString(buffer.GetBuffer(), 0, (int)buffer.Length);
    }

    /// <summary>The map that a text holds; null for the literal null and, with an error line, for any other text.</summary>
    public static JsonMap? FromJSON(string? json)
    {
        if (!TryRead(json, out var value, out var fault))
        {
            Log.Error($"[JsonHelper] {fault}");
            return null;
        }

        if (value is null or JsonMap) return (JsonMap?)value;
        Log.Error("[JsonHelper] the text is no JSON object");
        return null;
    }

    /// <summary>The value of any JSON text; null, with an error line, for a text that is none.</summary>
    public static object? Deserealize(string? json)
    {
        if (TryRead(json, out var value, out var fault)) return value;
        Log.Error($"[JsonHelper] {fault}");
        return null;
    }

    /// <summary>Reads a text without logging; <paramref name="fault"/> says what is wrong with it.</summary>
    public static bool TryRead(string? json, out object? value, out string fault)
    {
        value = null;
        fault = "";
        try
        {
            var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json ?? ""), new JsonReaderOptions { MaxDepth = MaxDepth });
            reader.Read();
            value = Read(ref reader);
            reader.Read();
            return true;
        }
        catch (Exception broken) when (broken is JsonException or InvalidOperationException)
        {
            value = null;
            fault = broken.Message;
            return false;
        }
    }

    /// <summary>Walks nested maps; stops at the last map that was reached when a key is missing.</summary>
    public static JsonMap? GetByKeys(JsonMap? dictionary, params object[] keys)
    {
        var path = "";
        var current = dictionary;
        foreach (var key in keys)
        {
            var name = Convert.ToString(key, CultureInfo.InvariantCulture) ?? "";
            path += name + " -> ";
            if (current != null && current.TryGetValue(name, out var next) && next is null or JsonMap)
            {
                current = (JsonMap?)next;
                continue;
            }

            Log.Error($"Key not found: '{path}'");
            break;
        }

        return current;
    }

    /// <summary>A map as one line, for the log.</summary>
    public static string GetString(JsonMap? dictionary)
    {
        var text = new StringBuilder();
        foreach (var (key, value) in dictionary ?? [])
        {
            text.Append(key).Append(": ");
            text.Append(value is JsonMap inner ? GetString(inner) : Convert.ToString(value, CultureInfo.InvariantCulture));
            text.Append("; ");
        }

        return text.ToString();
    }

    private static object? Read(ref Utf8JsonReader reader)
    {
        switch (reader.TokenType)
        {
            case JsonTokenType.StartObject:
                var map = new JsonMap();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
                {
                    var key = reader.GetString()!;
                    reader.Read();
                    map[key] = Read(ref reader);
                }

                return map;
            case JsonTokenType.StartArray:
                var list = new List<object?>();
                while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) list.Add(Read(ref reader));
                return list;
            case JsonTokenType.Number:
                var whole = reader.ValueSpan.IndexOfAny((byte)'.', (byte)'e', (byte)'E') < 0;
                return whole && reader.TryGetInt64(out var integer) ? (object)integer : reader.GetDouble();
            case JsonTokenType.String:
                return reader.GetString();
            case JsonTokenType.True:
                return true;
            case JsonTokenType.False:
                return false;
            default:
                return null;
        }
    }

    private static void Write(Utf8JsonWriter writer, object? value)
    {
        switch (value)
        {
            case null:
                writer.WriteNullValue();
                break;
            case string text:
                writer.WriteStringValue(Whole(text));
                break;
            case bool flag:
                writer.WriteBooleanValue(flag);
                break;
            case double real:
                writer.WriteRawValue(Real(Finite(real).ToString("R", CultureInfo.InvariantCulture)));
                break;
            case float real:
                writer.WriteRawValue(float.IsFinite(real) ? Real(real.ToString("R", CultureInfo.InvariantCulture)) : Real(Finite(real).ToString("R", CultureInfo.InvariantCulture)));
                break;
            case Enum or int or long or short or sbyte or byte or ushort or uint:
                writer.WriteNumberValue(Convert.ToInt64(value, CultureInfo.InvariantCulture));
                break;
            case IDictionary map:
                writer.WriteStartObject();
                foreach (DictionaryEntry entry in map)
                {
                    writer.WritePropertyName(Whole(Convert.ToString(entry.Key, CultureInfo.InvariantCulture)!));
                    Write(writer, entry.Value);
                }

                writer.WriteEndObject();
                break;
            case IEnumerable list:
                writer.WriteStartArray();
                foreach (var item in list) Write(writer, item);
                writer.WriteEndArray();
                break;
            default:
                Log.Error($"[JsonHelper] a {value.GetType().Name} has no JSON form");
                writer.WriteNullValue();
                break;
        }
    }

    private static string Real(string digits) => digits.AsSpan().IndexOfAny('.', 'E') < 0 ? digits + ".0" : digits;

    /// <summary>JSON has no infinity: an overflown amount is kept as the largest one, so the whole file stays readable.</summary>
    private static double Finite(double value) =>
        double.IsNaN(value) ? 0 : Math.Clamp(value, double.MinValue, double.MaxValue);

    /// <summary>Half a character pair, as a clipped name may end with, has no UTF-8 form.</summary>
    private static string Whole(string text)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (!char.IsSurrogate(text[i])) continue;
            if (i + 1 < text.Length && char.IsSurrogatePair(text[i], text[i + 1])) i++;
            else return Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(text));
        }

        return text;
    }
}
