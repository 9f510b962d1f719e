/*
 * Checks how JsonByField turns JSON into objects by matching names to fields, properties and
 * constructor parameters. The static constructor registers the types of this assembly once, which
 * lets a "kind" such as Gold be found by name. Row gathers the different kinds of member, Fleet
 * shows when OnFilled is called, and Weights is a class built from a whole JSON object. Faults
 * must arrive as a ContentException with file and line.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Content;

public sealed class JsonByFieldTests
{
    static JsonByFieldTests() => ContentTypes.Register(typeof(Row).Assembly);

    public sealed class Row
    {
        public string id = "";
        public long? Big { get; set; }
        public Rig rig;
        public Vector2 place;
        public Span span = new();
        public Span earning = new();
        public Cargo? cargo;
        public Dictionary<Rig, double> weights = [];
        public List<Row> rows = [];
        public object? loose;
    }

    public sealed class Fleet : IFilled
    {
        public string id = "";
        public List<Fleet> parts = [];

        /// <summary>
        /// Builds on the ids of the parts, so it gives the right text only if their own OnFilled
        /// has already run.
        /// </summary>
        public void OnFilled()
        {
            if (parts.Count > 0) id += ": " + string.Join(", ", parts.Select(part => part.id));
        }
    }

    /// <summary>
    /// The input also carries a comment and trailing commas, which must be accepted, and a number
    /// too large for an Int32.
    /// </summary>
    [Fact]
    public void ReadsRowsByFieldName()
    {
        var row = Assert.Single(JsonByField.Read<List<Row>>("""
            [{
              // the first
              "id": "a", "big": 12000000000, "rig": "Oars", "place": [1, 2.5], "span": {"max": 20, "min": 1, "current": 15},
              "earning": 7, "cargo": {"amount": 3, "kind": "Gold"}, "weights": {"Mast": 0.5}, "rows": [{"id": "b"}],
              "loose": {"n": 1, "x": 1.5},
            }]
            """, "a.json"));
        Assert.Equal(("a", 12000000000, Rig.Oars, new Vector2(1, 2.5f)), (row.id, row.Big, row.rig, row.place));
        // The JSON names max before min, so values must reach the constructor of Span by name and
        // not by position.
        Assert.Equal((1, 15, 20), (row.span.Min, row.span.Current, row.span.Max));
        // A bare number goes to the constructor with one parameter, which makes 7 both the current
        // value and the maximum.
        Assert.Equal(7, row.earning.Max);
        Assert.Equal(3, Assert.IsType<Gold>(row.cargo).amount);
        Assert.Equal(0.5, row.weights[Rig.Mast]);
        Assert.Equal("b", row.rows[0].id);
        // With no declared type to go by, a whole number becomes a long and one with a fraction a
        // double.
        Assert.Equal(new Dictionary<string, object> { ["n"] = 1L, ["x"] = 1.5 }, row.loose);
    }

    /// <summary>
    /// Has no member called Mast or Oars: the JSON object as a whole becomes the dictionary its
    /// constructor takes, with keys read as Rig.
    /// </summary>
    public sealed class Weights(Dictionary<Rig, double> values)
    {
        public double Sum => values.Values.Sum();
    }

    [Fact]
    public void NamedValuesMakeTheClassThatTakesThem()
    {
        Assert.Equal(2.5, JsonByField.Read<Weights>("""{"Mast": 0.5, "Oars": 2}""", "a.json").Sum);
        Assert.Throws<ContentException>(() => JsonByField.Read<Weights>("""{"Anchor": 1}""", "a.json"));
    }

    /// <summary>
    /// The order is c, then b, which becomes "b: c", then west. If the outer object went first, the
    /// result would end in "b".
    /// </summary>
    [Fact]
    public void AnObjectCompletesItselfAfterWhatLiesInside()
    {
        var fleet = JsonByField.Read<Fleet>("""{"id": "west", "parts": [{"id": "a"}, {"id": "b", "parts": [{"id": "c"}]}]}""", "a.json");
        Assert.Equal("west: a, b: c", fleet.id);
    }

    [Theory]
    [InlineData("\"idd\": \"a\"", "Row has no 'idd'")]
    [InlineData("\"id\": 5", "'5' is no String")]
    [InlineData("\"big\": \"5\"", "'5' is no Int64")]
    [InlineData("\"big\": 1.5", "'1.5' is no Int64")]
    [InlineData("\"rig\": null", "a Rig is needed")]
    [InlineData("\"cargo\": {\"amount\": 3}", "a Cargo needs its \"kind\"")]
    [InlineData("\"cargo\": {\"kind\": \"Row\"}", "there is no Cargo called 'Row'")]
    [InlineData("\"id\": \"a\", \"id\": \"b\"", "'id' stands here twice")]
    [InlineData("\"id\" \"a\"", "")]
    public void FaultNamesFileAndLine(string field, string expected)
    {
        var fault = Assert.Throws<ContentException>(() => JsonByField.Read<List<Row>>("[\n{},\n{" + field + "}\n]", "tables/a.json"));
        var error = Assert.Single(fault.Errors);
        Assert.Equal(("tables/a.json", 3), (error.File, error.Line));
        Assert.Contains(expected, error.Text);
    }
}
