/*
 * Checks the helpers of the toolkit one by one: number formats, text colouring, random draws, the
 * UTParams bag, the UTDebug log and the UTDictionary map. The tests share no data; the log test
 * starts a second host with content because it needs the settings in UTDebug.instance. The map is
 * also written out field by field with FieldsOnly and read back through JsonByField.
 */
using System.Text.Json;
using UTTools;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

public sealed class ToolsTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The short form cuts after one decimal instead of rounding: 1099 is 1.0 thousands and becomes
    /// "1k", and -123456 becomes "-123.4k". The largest long shows that no digit is lost on the
    /// way.
    /// </summary>
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(1099, "1k", "1 099")]
    [InlineData(12500, "12.5k", "12 500")]
    [InlineData(-123456, "-123.4k", "-123 456")]
    [InlineData(long.MaxValue, "9223372036854775.8k", "9 223 372 036 854 775 807")]
    public void AmountsAreShortOrGrouped(long amount, string brief, string grouped) =>
        Assert.Equal((brief, grouped), (UTToolBox.CurrencyFormat(amount, true), UTToolBox.CurrencyFormat(amount, false)));

    /// <summary>
    /// Brackets in the expected text stand for the colour tags. The 30 inside the size tag must
    /// stay plain, or the tag would be broken.
    /// </summary>
    [Theory]
    [InlineData("12 apples, 3.5 kg", "[12] apples, [3.5] kg")]
    [InlineData("<size=30>7</size>8", "<size=30>[7]</size>[8]")]
    [InlineData("none", "none")]
    public void NumbersInATextAreColoured(string text, string colored) =>
        Assert.Equal(colored.Replace("[", "<color=#ff0000>").Replace("]", "</color>"), UTToolBox.ColorText(text, new Color(1, 0, 0)));

    [Fact]
    public void DrawsStayWithinTheirBounds()
    {
        List<int> five = [0, 1, 2, 3, 4];
        for (var i = 0; i < 50; i++)
        {
            Assert.InRange(UTToolBox.GetRandom(5, 8), 5, 7);
            // The upper bound is left out, so 1 to 3 draws from the places 1 and 2; each number in
            // the list equals its place.
            Assert.InRange(UTToolBox.GetAtRandom(five, 1, 3), 1, 2);
        }

        // The edges: a negative bound gives 0, a range from 2 to 2 gives the item at 2, and a
        // start behind the last item gives the default, 0.
        Assert.Equal((0, 2, 0), (UTToolBox.GetRandom(-4, true), UTToolBox.GetAtRandom(five, 2, 2), UTToolBox.GetAtRandom(five, 5)));
        // Enum steps wrap around: one after Saturday, 6, is Sunday, 0.
        Assert.Equal((4, 0), (UTToolBox.EnumMath(typeof(DayOfWeek), 5, -1), UTToolBox.EnumMath(typeof(DayOfWeek), 6, 1)));
    }

    [Fact]
    public void BagGivesValuesByTypeAndByName()
    {
        var bag = UTParams.New(1, null, "a", 2, UTParams.New(3).AddByID("k", 1));
        // Null is dropped and the inner bag is unfolded, so the ints are 1, 2 and 3, counted from
        // 0. There is none at 3: the fallback 7 is used, but 7f isn't an int and gives 0.
        Assert.Equal((2, 0, 7, 0), (bag.Get<int>(1), bag.Get<int>(3), bag.Get<int>(3, 7), bag.Get<int>(3, 7f)));
        Assert.Equal((1, 0), (bag.GetByID<int>("k"), bag.GetByID<int>("missing")));
        Assert.False(bag.TryGetByID<bool>("k", out _));
        // The bag holds 1, "a", 2 and 3, and adding it to itself doubles these four. Set then
        // removes the ints and puts a single 9 at the end.
        Assert.Equal(8, bag.Add(bag).Count);
        Assert.Equal(["a", "a", 9], bag.Set(9).GetParam());

        var empty = UTParams.Empty.AddByID("k", 1);
        // The empty bag takes no named value, yet Add on it gives a bag with the one item.
        Assert.False(empty.ContainsByID("k"));
        Assert.Equal(1, empty.Add(5).Count);
    }

    [Fact]
    public void LogWritesWhatItsSettingsLetThrough()
    {
        using var host = new HeadlessHost("brain");
        var settings = UTDebug.instance!;
        settings.filter = ["Link"];
        settings.items.Find(static item => item.type == DebugType.Widget)!.enabled = true;
        // Drops what the start of the host has written, so that the comparison below sees the
        // test's own lines alone.
        host.Lines.Clear();
        UTDebug.Log(DebugType.Widget, "plain");
        // The ending >>> carries a line past the filter and is cut off in the output.
        UTDebug.Log(DebugType.Widget, "forced>>>");
        UTDebug.Log(DebugType.Widget, "Link {0}", 1);
        UTDebug.Log(DebugType.Temp, "Link of a silent kind");
        // An error is written although its kind is silent. The text asks for argument 3 and has
        // one, so the failure of the format itself is logged, in two lines.
        UTDebug.Error(DebugType.Temp, "broken {3}", 1);
        Assert.Equal(
            [
                "<color=#007F7F>UTWidget: </color><color=#909090>forced</color>",
                "<color=#007F7F>UTWidget: </color><color=#909090>Link 1</color>",
                "<color=#007F7F>UTCore: </color><color=#FF0000>UTDebug format exception</color>",
                "<color=#007F7F>UTTemp: </color><color=#909090>UTDebug format exception</color>",
            ],
            host.Lines.ConvertAll(static line => line.Text));
    }

    [Fact]
    public void MapKeepsItsOrderGrowsAndCanBeStored()
    {
        var map = new UTDictionary<string, int> { ["a"] = 1, ["b"] = 2, ["c"] = 3 };
        map.Remove("b");
        // The new entry takes the room that "b" left, so "d" comes before "c" in the order of the
        // keys.
        map.Add("d", 4);
        for (var i = 0; i < 20; i++) map.Add($"n{i}", i);
        Assert.Equal(["a", "d", "c", "n0"], map.Keys.Take(4));
        Assert.Equal((23, 4, 7), (map.Count, map["d"], map["missing", 7]));
        Assert.Throws<ArgumentException>(() => map.Add("a", 1));
        // Removing while the map is being walked must end the walk with an exception.
        Assert.Throws<InvalidOperationException>(() =>
        {
            foreach (var (key, _) in map) map.Remove(key);
        });

        // In another run of the program the hashes differ.
        map._HashCodes = Array.ConvertAll(map._HashCodes, static hash => hash < 0 ? hash : 5);
        var stored = JsonSerializer.Serialize(map, map.GetType(), new JsonSerializerOptions { IncludeFields = true, Converters = { new FieldsOnly() } });
        var read = JsonByField.Read<UTDictionary<string, int>>(stored, "map");
        // Compares the entries in order, so the reused place and the later growth must both
        // survive.
        Assert.Equal(map.ToArray(), read.ToArray());
        // The stored hashes were overwritten with 5, so this lookup succeeds only if reading works
        // them out again from the keys.
        Assert.Equal(19, read["n19"]);
    }

    /// <summary>Writes the map as an object of fields, not as a map.</summary>
    private sealed class FieldsOnly : System.Text.Json.Serialization.JsonConverter<UTDictionary<string, int>>
    {
        public override UTDictionary<string, int> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => throw new NotSupportedException();

        public override void Write(Utf8JsonWriter writer, UTDictionary<string, int> value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            // GetFields returns public fields, so whatever the map keeps private is left out of
            // the stored form.
            foreach (var field in value.GetType().GetFields())
            {
                writer.WritePropertyName(field.Name);
                JsonSerializer.Serialize(writer, field.GetValue(value), field.FieldType, options);
            }

            writer.WriteEndObject();
        }
    }
}
