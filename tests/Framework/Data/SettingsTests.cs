/*
 * Checks Settings, a table of Clamper values looked up by SettingName: reading from JSON,
 * arithmetic between two tables, and the map it is saved as. The tests care as much about object
 * identity as about numbers, because some operations change a table in place and some share its
 * rows. Most build their input with the Table helper, which fills names in the order of the Names
 * array.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class SettingsTests
{
    private static readonly SettingName[] Names = [SettingName.Earning, SettingName.Speed, SettingName.Cage];

    [Fact]
    public void ATableGivesItsOwnValuesAndZerosForTheRest()
    {
        var table = JsonByField.Read<Settings>("""{"Earning": 2, "Speed": {"min": 1, "current": 2, "max": 4}}""", "a.json");
        Assert.Same(table[SettingName.Speed], table[SettingName.Speed]);
        Assert.Equal((2, 4f), (table[SettingName.Earning].current, table[SettingName.Speed].max));
        // Damage is not in the JSON, so reading it gives zeros. The count of 2 that follows shows
        // that the lookup adds no row.
        Assert.Equal(0, table[SettingName.Damage].max);
        Assert.Equal(2, table.Count);

        var speed = table[SettingName.Speed];
        // Assigning through the indexer writes into the Clamper that is already there, so a
        // reference taken earlier sees the 9.
        table[SettingName.Speed] = new Clamper(9);
        Assert.Equal((9, true), (speed.current, ReferenceEquals(speed, table[SettingName.Speed])));
        table.Remove(SettingName.Speed);
        Assert.Equal("Earning: 2 | 2\n", table.ToString());
    }

    [Fact]
    public void ArithmeticChangesTheLeftTableWhereBothHaveAName()
    {
        var a = Table(1, 2);
        var b = Table(10);
        Assert.Same(a, a + b);
        Assert.Equal((11, 2), (a[SettingName.Earning].current, a[SettingName.Speed].current));
        // Earning goes from 1 + 10 = 11 to 11 * 10 = 110. Speed has no partner in b and stays at 2
        // throughout.
        a.Multyply(b);
        Assert.Equal(110, a[SettingName.Earning].current);
        var copy = b.Clone();
        copy.Contact(a);
        // Contact brings in the Speed row that the copy lacks and shares the object with a, so
        // setting it to 1 here shows in the copy. Clone makes rows of its own, so the 3 set next
        // doesn't reach b.
        a[SettingName.Speed].Set(1);
        copy[SettingName.Earning].Set(3);
        Assert.Equal((1, 10), (copy[SettingName.Speed].current, b[SettingName.Earning].current));
    }

    [Fact]
    public void AShareOfTheMaximumIsAddedAndTheCageStaysWhole()
    {
        var table = new Settings();
        table.Set(SettingName.Cage, new Clamper(5, 10));
        var share = new Settings();
        share.Set(SettingName.Cage, new Clamper(37, 100));
        // 37 of 100, taken from the maximum of 10, is 3.7, and 5 + 3.7 = 8.7. The cage ends at 8,
        // so the fraction is cut and not rounded.
        table.Koef(share);
        Assert.Equal(8, table[SettingName.Cage].current);
    }

    [Fact]
    public void ItsMapNamesTheRows()
    {
        var copy = new Settings(Table(1, 2).Serialize());
        Assert.Equal(["settings.Earning", "settings.Speed"], copy.Items.Select(row => row.Id));
        Assert.Equal(2, copy[SettingName.Speed].current);
    }

    /// <summary>
    /// Gives the first value to Earning, the second to Speed and the third to Cage; a fourth would
    /// run past the end of Names.
    /// </summary>
    private static Settings Table(params float[] values)
    {
        var table = new Settings();
        for (var i = 0; i < values.Length; i++) table.Set(Names[i], new Clamper(values[i]));
        return table;
    }
}
