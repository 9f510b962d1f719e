/*
 * Checks that maps survive the way to JSON text and back, and what happens to input that is no
 * map. Reading knows whole numbers as long and others as double, so writing has to keep the two
 * apart in the text. The helpers are static and need neither a host nor a fixture.
 */
using Xunit;

namespace Varnok.Tests.Kernel;

public class JsonHelperTests
{
    [Fact]
    public void EveryNumberReadsBackAsItsKind()
    {
        // 5.0 is written with its ".0", otherwise it would come back as a long. The float 0.1 is
        // written in its short form and gives the double 0.1. Infinity has no JSON form and
        // becomes the largest double.
        var map = new Dictionary<string, object?>
        {
            ["long"] = 5L, ["int"] = 5, ["whole real"] = 5.0, ["small"] = 0.1f, ["big"] = 1e300, ["gold"] = 1234567890123456789.0,
            ["max"] = long.MaxValue, ["overflown"] = double.PositiveInfinity,
        };
        var text = JsonHelper.ToJSON(map);
        var read = JsonHelper.FromJSON(text)!;

        Assert.Contains("\"long\": 5,", text);
        Assert.Contains("\"whole real\": 5.0", text);
        Assert.Equal(5L, read["long"]);
        Assert.Equal(5L, read["int"]);
        Assert.Equal(5.0, read["whole real"]);
        Assert.Equal(0.1, read["small"]);
        Assert.Equal(1e300, read["big"]);
        Assert.Equal(1234567890123456789.0, read["gold"]);
        Assert.Equal(long.MaxValue, read["max"]);
        Assert.Equal(double.MaxValue, read["overflown"]);
    }

    /// <summary>
    /// A text that looks like a date must stay a string, since a converted one would be written
    /// differently the next time.
    /// </summary>
    [Fact]
    public void NestedValuesKeepTheirOrderAndTextsStayTexts()
    {
        const string json = """{"b": [1, [2.5, null]], "a": {"date": "2026-01-02T03:04:05Z", "name": "Ко́рабль \"x\" 船"}, "flag": true}""";
        var read = JsonHelper.FromJSON(JsonHelper.ToJSON(JsonHelper.FromJSON(json)))!;

        Assert.Equal(["b", "a", "flag"], read.Keys);
        Assert.Equal([1L, new List<object?> { 2.5, null }], (List<object?>)read["b"]!);
        var inner = (Dictionary<string, object?>)read["a"]!;
        Assert.Equal("2026-01-02T03:04:05Z", inner["date"]);
        Assert.Equal("Ко́рабль \"x\" 船", inner["name"]);
    }

    /// <summary>
    /// Besides broken text, a valid array, a bare null, text after the map and half of a surrogate
    /// pair are refused too. The answer is null, not an exception.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"items": [""")]
    [InlineData("[1]")]
    [InlineData("""{"a": 1} x""")]
    [InlineData("""{"a": "\ud800"}""")]
    [InlineData("null")]
    public void TextThatIsNoMapGivesNothing(string json) => Assert.Null(JsonHelper.FromJSON(json));

    [Fact]
    public void ANameCutInsideACharacterDoesNotBreakTheFile()
    {
        // Ends with the first half of a pair, as when a name is cut by length. It is written as
        // the replacement character, because the half itself would make the whole text unreadable.
        var text = JsonHelper.ToJSON(new() { ["name"] = "Ann \ud83d" });
        Assert.Equal("Ann \ufffd", JsonHelper.FromJSON(text)!["name"]);
    }

    /// <summary>
    /// The walk ends at the first missing key and does not try the later ones: with "x", "b" it
    /// returns the map it began with. A result that is not null therefore does not prove that the
    /// path exists.
    /// </summary>
    [Fact]
    public void WalkStopsAtTheLastMapBeforeAMissingKey()
    {
        var map = JsonHelper.FromJSON("""{"a": {"b": {"c": 1}}}""")!;
        Assert.Equal(1L, JsonHelper.GetByKeys(map, "a", "b")!["c"]);
        Assert.Same(map, JsonHelper.GetByKeys(map, "x", "b"));
        Assert.Same(map["a"], JsonHelper.GetByKeys(map, "a", "x"));
    }
}
