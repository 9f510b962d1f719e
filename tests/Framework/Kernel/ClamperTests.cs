/*
 * Checks the arithmetic, texts and serialization of Clamper, a changeable object with min, current
 * and max. Fields turns one into a tuple so that all three numbers are compared at once, and
 * Changed applies a void method and hands back the same object. The host is there for its error
 * log, which the serialization test counts.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class ClamperTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void OperationsKeepTheValueInsideAndAssignmentsDoNot()
    {
        Assert.Equal((0, 5, 5), Fields(new Clamper(5)));
        Assert.Equal((0, 5, 5), Fields(Changed(new Clamper(0, 3, 5), c => c.Set(7))));
        Assert.Equal((0, 7, 9), Fields(Changed(new Clamper(0, 3, 5), c => c.Set(7, 9))));
        // With min 10 above max 5 the lower bound wins.
        Assert.Equal((10, 10, 5), Fields(Changed(new Clamper(10, 7, 5), c => c.Clamp())));
        Assert.Equal((0, 5, 5), Fields(new Clamper(0, 3, 5) + 10));
        Assert.Equal((0, 0, 5), Fields(new Clamper(0, 3, 5) - 10));
        // All three fields are rounded up: 0.2 to 1 and 1.1 to 2.
        Assert.Equal((1, 2, 3), Fields(Changed(new Clamper(0.2f, 1.1f, 3), c => c.ToInt())));
    }

    /// <summary>
    /// An operator alters and returns its left operand instead of making a new object, so whoever
    /// shares it sees the change. Clone is the way to keep the old numbers.
    /// </summary>
    [Fact]
    public void OperatorsChangeTheirLeftSide()
    {
        var a = new Clamper(1, 2, 3);
        Assert.Same(a, a * 2);
        Assert.Equal((2, 4, 6), Fields(a));
        Assert.Equal((2, 4, 6), Fields(a.Clone()));
    }

    /// <summary>
    /// The place is (current - min) / (max - min) and is not limited to 1: 15 of 10 gives 1.5. An
    /// empty range gives 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(2, 2, 2, 0)]
    [InlineData(0, 5, 10, 0.5)]
    [InlineData(0, 15, 10, 1.5)]
    public void PercentIsThePlaceInTheRange(float min, float current, float max, float percent) =>
        Assert.Equal(percent, new Clamper(min, current, max).Percent);

    [Fact]
    public void SettingsHaveTheirOwnTexts()
    {
        // The speed is cut to whole units before it is converted: 10.9 becomes 10, and 10 * 3.6 is
        // 36. Converting first would give 39.
        Assert.Equal("36 km/h", new Clamper(0, 5, 10.9f).ToString(SettingName.Speed));
        Assert.Equal("1 - 10.5", new Clamper(1.9f, 5, 10.5f).ToString(SettingName.Damage));
        Assert.Equal("2.5 | 3", new Clamper(0, 2.5f, 3).ToString());
    }

    [Fact]
    public void ItsOwnMapGivesItBackButOneFromTextDoesNot()
    {
        var map = new Clamper(1, 2.5f, 3).Serialize();
        Assert.Equal((1, 2.5f, 3), Fields(new Clamper(map)));
        // Numbers read from text are doubles, not the floats the map held, so each of the three
        // fields is refused with an error and stays 0.
        Assert.Equal((0, 0, 0), Fields(new Clamper(JsonHelper.FromJSON(JsonHelper.ToJSON(map)))));
        Assert.Equal(3, _host.Errors.Count());
    }

    private static (float, float, float) Fields(Clamper value) => (value.min, value.current, value.max);

    private static Clamper Changed(Clamper value, Action<Clamper> change)
    {
        change(value);
        return value;
    }
}
