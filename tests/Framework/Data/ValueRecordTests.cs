/*
 * Checks the records that hold a value: resources, whole numbers, strings and the choice among
 * several objects. Tests give the player its rows by With or WithResource before Start, since the
 * records are made from them. Where a value must outlast a restart, the host runs for a while
 * first so that it gets saved.
 */
using Xunit;

namespace Varnok.Tests.Records;

public sealed class ValueRecordTests : IDisposable
{
    private readonly Player _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void AResourceKnowsWhereItCameFrom()
    {
        var gold = _player.WithResource("gold", 10).Start().Resource("gold");
        var heard = 0;
        gold.OnChangedItem += () => heard++;
        gold.Increment(5);
        Assert.Equal((15, 10, 15), (gold.Value, gold.PrevValue, gold.Score));
        gold.Increment(-3);
        // Spending moves Value and PrevValue, while Score stays at 15. Setting the value it
        // already has raises no event, so only two are heard.
        Assert.Equal((12, 15, 15), (gold.Value, gold.PrevValue, gold.Score));
        gold.Set(12);
        Assert.Equal(2, heard);
    }

    [Fact]
    public void ATotalGrowsWithItsSourcesWhateverTheirOrder()
    {
        // The total is listed before the gold it depends on, so it must find its source whichever
        // is loaded first. The second source doesn't exist, which is reported once at each start.
        _player.With(new ReferenceResource { id = "total", incrementSources = [new(ReferenceType.Resources, "gold"), new(ReferenceType.Resources, "none")] })
            .WithResource("gold", 10);
        for (var start = 1; start <= 2; start++)
        {
            if (start == 1) _player.Start();
            else _player.Restart();
            _player.Resource("gold").Increment(5);
            _player.Resource("gold").Increment(-2);
            // Only gains count: +5 and -2 add 5 to the total. It is saved, so the second start
            // ends at 10.
            Assert.Equal(5 * start, _player.Resource("total").Value);
            _player.Host.Run(11);
        }

        Assert.Equal(["total has null increment source: '1:none'", "total has null increment source: '1:none'"], _player.Host.Errors);
    }

    /// <summary>
    /// A cap of 0 means none, and a cap doesn't stop negative values. 9007199254740993 is 2^53 + 1,
    /// which a double can't hold, so a detour through one would end in 992.
    /// </summary>
    [Theory]
    [InlineData(100, 150, 100)]
    [InlineData(0, 150, 150)]
    [InlineData(9007199254740993, long.MaxValue, 9007199254740993)]
    [InlineData(100, -5, -5)]
    public void AWholeNumberHasACap(long cap, long value, long expected)
    {
        var record = _player.With(new ReferenceLong { id = "n", maxValue = cap }).Start().Record<DataLong>(ReferenceType.Longs, "n");
        record.Set(value);
        Assert.Equal(expected, record.Value);
    }

    [Fact]
    public void ANewVersionTagStartsANumberAfreshOnce()
    {
        var row = new ReferenceLong { id = "n", defaultValue = 3, clearVersion = "1" };
        _player.With(row).Start().Record<DataLong>(ReferenceType.Longs, "n").Set(8);
        _player.Host.Run(11);
        _player.Restart();
        Assert.Equal(8, _player.Record<DataLong>(ReferenceType.Longs, "n").Value);

        // The tables keep this same row object, so the next start sees the new tag. It differs
        // from the saved one, and the value goes back to the default of 3.
        row.clearVersion = "2";
        _player.Restart();
        var record = _player.Record<DataLong>(ReferenceType.Longs, "n");
        Assert.Equal((3, "2"), (record.Value, record.ClearVersion));
        record.Set(9);
        _player.Host.Run(11);
        _player.Restart();
        // The tag was stored with the value, so this start finds them equal and keeps the 9.
        Assert.Equal(9, _player.Record<DataLong>(ReferenceType.Longs, "n").Value);
    }

    [Fact]
    public void NewPlayersGetNamesOfTheirOwn()
    {
        _player.With(new ReferenceString { id = "name", defaultValue = "Player" }).Start();
        // The default is only the beginning of the name; something is added after the underscore.
        Assert.StartsWith("Player_", _player.Record<DataString>(ReferenceType.Strings, "name").Value);
    }

    [Fact]
    public void OneOfSeveralThingsIsTheCurrentOne()
    {
        var skins = new Skins { items = [new() { id = "a", isDefault = true }, new() { id = "b" }, new() { id = "c" }] };
        var owned = new DataSelectableObjects { Reference = skins };
        // With nothing saved, the row marked isDefault becomes the current one. The table has to
        // be set before this call.
        owned.Load(document: null);
        Assert.Equal("a", owned.Current!.ReferenceId);
        owned.Current = owned.GetItem<DataSelectableObject>("c");
        Assert.Equal([false, false, true], owned.Items.Cast<DataSelectableObject>().Select(item => item.IsCurrent));
        Assert.Null(owned.GetRandom([.. owned.Items.Cast<DataSelectableObject>()]));
        // Clearing the choice leaves none; it doesn't fall back to the default.
        owned.Current = null;
        Assert.Null(owned.Current);
    }

    [Fact]
    public void ABrokenViewDoesNotStopAChange()
    {
        var gold = _player.WithResource("gold", 10).Start().Resource("gold");
        var heard = false;
        // The broken handler must come first. In a plain event call its exception would keep the
        // second one from being reached and come out of Increment.
        gold.OnChangedItem += () => throw new InvalidOperationException("broken view");
        gold.OnChangedItem += () => heard = true;
        gold.Increment(1);
        Assert.True(heard);
    }

    private sealed class Skins() : ReferenceTable<ReferenceSelectableObject>(ReferenceType.Selectable);
}
