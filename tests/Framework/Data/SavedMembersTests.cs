/*
 * Checks how a Data record turns its members into a map and back, with the private Garden class as
 * the sample. One test sends a filled record through JSON text and compares both ends, the other
 * feeds a map with missing and ill-typed values. The HeadlessHost collects the errors that loading
 * reports, and xUnit builds the class anew for each test, so errors from one test don't show in
 * the other.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

/// <summary>Rows and records that name no field of theirs.</summary>
public sealed class SavedMembersTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ARecordComesBackFromItsFileAsItWas()
    {
        var record = new Garden
        {
            Id = "1",
            ReferenceId = "garden",
            Level = 3,
            Kind = QuestState.Completed,
            Place = new Vector2(1.5f, -2),
            LastTS = 1e20,
            Steps = [4, 5],
            Seeds = { ["oak"] = 6 },
            Ripe = [QuestState.Completed],
            Range = new Clamper(1, 2.5f, 3),
            Visitor = "somebody",
            Watered = 7,
        };
        record.Hide("x");
        var text = JsonHelper.ToJSON(record.Serialize());
        // Keys come in a fixed order: the base ones first, then the private field, then the
        // properties as declared. A name given in Saved wins, otherwise the first letter is
        // lowered, so LastTS becomes lastTS. A null list still gets its key.
        Assert.Equal(["id", "refId", "type", "secret", "level", "kind", "place", "lastTS", "steps", "seeds", "ripe", "range", "none", "water"], JsonHelper.FromJSON(text)!.Keys);

        var copy = new Garden(JsonHelper.FromJSON(text));
        Assert.Equal(text, JsonHelper.ToJSON(copy.Serialize()));
        Assert.Equal(("", 7, new Vector2(1.5f, -2), 6), (copy.Visitor, copy.Watered, copy.Place, copy.Seeds["oak"]));
        Assert.Empty(_host.Errors);
    }

    /// <summary>Older files lack what a newer version keeps, and call some things otherwise.</summary>
    [Fact]
    public void WhatAFileLacksOrHasWronglyStaysAsItWasMade()
    {
        // Four values have the wrong form: text for a number, a fraction for an enum, a number for
        // a list and a map for text. Each gives one error and leaves the default, while absent
        // keys such as place are silent.
        var garden = new Garden(new JsonMap { ["id"] = "1", ["referenceId"] = "garden", ["type"] = 1L, ["level"] = "high", ["kind"] = 2.5, ["steps"] = 4L, ["secret"] = new JsonMap() });
        Assert.Equal(("garden", -1, QuestState.Started), (garden.ReferenceId, garden.Level, garden.Kind));
        Assert.Contains("Can't convert 'level' to format 'Int32', it 'String'", _host.Errors);
        Assert.Equal(4, _host.Errors.Count());
    }

    private sealed class Garden : Data
    {
        [Saved("secret")]
        private string _secret = "";

        public Garden() { }

        /// <summary>
        /// Property initializers run before this body, so whatever the map lacks keeps its default,
        /// such as -1 for Level.
        /// </summary>
        public Garden(JsonMap? map) => Deserealize(map);

        public int Level { get; set; } = -1;
        public QuestState Kind { get; set; } = QuestState.Started;
        public Vector2 Place { get; set; }
        public double LastTS { get; set; }
        public long[] Steps { get; set; } = [];
        public Dictionary<string, int> Seeds { get; } = [];
        public HashSet<QuestState> Ripe { get; set; } = [];
        public Clamper Range { get; set; } = new();
        public List<string>? None { get; set; }

        [NotSaved]
        public string Visitor { get; set; } = "";

        [Saved("water")]
        public long Watered { get; set; }

        /// <summary>
        /// Neither this nor Row appears among the saved keys, although they carry no NotSaved mark.
        /// </summary>
        public Garden? Neighbour { get; set; }
        public ReferenceLong? Row { get; set; }

        public void Hide(string text) => _secret = text;
    }
}
