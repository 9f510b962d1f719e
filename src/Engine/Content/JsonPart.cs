/*
 * Parses UTF-8 JSON into a tree whose parts keep their byte offsets. Parse runs the recursive Read
 * over a single forward-only reader and turns faults of syntax into a ContentException with a
 * line. LineOf works out a line from an offset, so none need to be counted while reading.
 */
using System.Text;
using System.Text.Json;

namespace Varnok.Engine;

/// <summary>A piece of JSON text that still knows where it stands, for errors with a line.</summary>
internal sealed class JsonPart
{
    public JsonTokenType Type { get; private init; }
    /// <summary>
    /// Numbers stay as written, so whoever reads the value picks its type. Null, arrays and objects
    /// have empty text.
    /// </summary>
    public string Text { get; private init; } = "";
    public int Offset { get; private init; }
    public List<KeyValuePair<string, JsonPart>> Fields { get; } = [];
    public List<JsonPart> Items { get; } = [];

    /// <summary>Reads a whole text; comments and commas at the end of a list are allowed.</summary>
    public static JsonPart Parse(byte[] utf8, string file)
    {
        // Utf8JsonReader refuses a byte order mark, so its three bytes are skipped; Read adds them
        // back to each offset.
        var start = utf8.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? 3 : 0;
        var reader = new Utf8JsonReader(utf8.AsSpan(start), new JsonReaderOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true, MaxDepth = 64 });
        try
        {
            reader.Read();
            var part = Read(ref reader, utf8, start, file);
            // Returns false at the end of the text, but throws if more follows the value, as in
            // "{} x".
            reader.Read();
            return part;
        }
        catch (JsonException fault)
        {
            // The message ends with a position whose lines count from 0. It is cut off, and the
            // line is given counting from 1.
            var text = fault.Message;
            var cut = text.IndexOf(" LineNumber", StringComparison.Ordinal);
            throw new ContentException(file, (int)(fault.LineNumber ?? 0) + 1, cut > 0 ? text[..cut] : text);
        }
    }

    public static int LineOf(byte[] utf8, int offset) => utf8.AsSpan(0, Math.Min(offset, utf8.Length)).Count((byte)'\n') + 1;

    /// <summary>
    /// Starts on the first token of a value and stops on its last, so the loops below move on with
    /// their own reader.Read.
    /// </summary>
    private static JsonPart Read(ref Utf8JsonReader reader, byte[] utf8, int start, string file)
    {
        var part = new JsonPart
        {
            Type = reader.TokenType,
            Offset = start + (int)reader.TokenStartIndex,
            Text = reader.TokenType switch
            {
                JsonTokenType.String => reader.GetString()!,
                JsonTokenType.Number => Encoding.ASCII.GetString(reader.ValueSpan),
                JsonTokenType.True => "true",
                JsonTokenType.False => "false",
                _ => "",
            },
        };

        if (part.Type == JsonTokenType.StartArray)
        {
            while (reader.Read() && reader.TokenType != JsonTokenType.EndArray) part.Items.Add(Read(ref reader, utf8, start, file));
        }
        else if (part.Type == JsonTokenType.StartObject)
        {
            while (reader.Read() && reader.TokenType != JsonTokenType.EndObject)
            {
                var name = reader.GetString()!;
                // Case counts, so "a" and "A" may stand together.
                foreach (var field in part.Fields)
                    if (field.Key == name) throw new ContentException(file, LineOf(utf8, start + (int)reader.TokenStartIndex), $"'{name}' stands here twice");
                reader.Read();
                part.Fields.Add(new(name, Read(ref reader, utf8, start, file)));
            }
        }

        return part;
    }
}
