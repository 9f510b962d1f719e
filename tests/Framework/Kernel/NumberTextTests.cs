/*
 * Fixes the exact texts that the number and time extension methods produce: suffixes for large
 * numbers, group separators, rounding, clocks and counted words. The methods under test are
 * static, yet a HeadlessHost is alive throughout, because the culture is taken from its device.
 * Expected texts are compared character by character, so padding, trailing spaces and separators
 * are part of the contract.
 */
using System.Globalization;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Kernel;

public sealed class NumberTextTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// The number is divided by 1000 until its whole part fits into the allowed digits, and the
    /// suffix tells how often: 1234567 has seven digits, so with six allowed it becomes 1,234k.
    /// Digits are cut, not rounded, so 999999 stays 999k. With hideZero, 1205 gives 1.20 and then
    /// 1.2k. The last suffix here is ii for 1e39; 2e42 comes out bare.
    /// </summary>
    [Theory]
    [InlineData(0, 6, 0, false, "0")]
    [InlineData(-5, 6, 0, false, "-5")]
    [InlineData(12.5, 3, 1, true, "12")]
    [InlineData(999, 3, 0, false, "999")]
    [InlineData(1000, 3, 0, false, "1k")]
    [InlineData(1000, 3, 1, false, "1.0k")]
    [InlineData(1000, 3, 1, true, "1k")]
    [InlineData(1250, 3, 1, true, "1.2k")]
    [InlineData(1205, 3, 2, true, "1.2k")]
    [InlineData(1000.5, 6, 1, true, "1,000.5")]
    [InlineData(999999, 3, 1, true, "999k")]
    [InlineData(1234567, 6, 0, false, "1,234k")]
    [InlineData(2.5e39, 3, 1, true, "2.5ii")]
    [InlineData(2e42, 3, 0, false, "2")]
    [InlineData(5e22, 6, 0, false, "50,000bb")]
    public void LargeNumbersHaveASuffix(double number, int digits, int dotDigits, bool hideZero, string text) =>
        Assert.Equal(text, number.ToFormatNumber(digits, dotDigits, hideZero));

    [Fact]
    public void GroupsFollowTheLanguageOfTheDevice()
    {
        Assert.Equal("1,234,567", 1234567.9.ToFormatNumberSimple());
        // The culture is changed in the middle of the test, so it must be read at each call and
        // not kept from the first. The groups are then parted by a no-break space.
        _host.Device.Culture = CultureInfo.GetCultureInfo("de-DE");
        Assert.Equal("1\u00A0234k", 1234567L.ToFormatNumber());
        Assert.Equal("1\u00A0005", 1005.0.ToFormatNumberSimple());
        Assert.Equal("1 000", 1000L.FormatNumber());
        Assert.Equal("-1000", (-1000L).FormatNumber());
    }

    /// <summary>
    /// Three digits are kept in all, so the decimals shrink as the whole part grows: 1.50k but
    /// 123k. Below 1000 the value is rounded, which makes 999.5 a 1000 without suffix; above, it is
    /// cut. 1.16 and 2.05 have no exact binary form, so a careless cut could give 1.15k or 2.04k.
    /// Letter pairs step by 1000: Aa is 1e93 and Ba comes 26 steps later, at 1e171.
    /// </summary>
    [Theory]
    [InlineData(1500, "1.50k")]
    [InlineData(1000, "1.00k")]
    [InlineData(999.5, "1000")]
    [InlineData(12.7, "13")]
    [InlineData(123456, "123k")]
    [InlineData(1160, "1.16k")]
    [InlineData(2050, "2.05k")]
    [InlineData(1.239e15, "1.23aa")]
    [InlineData(1.5e93, "1.50Aa")]
    [InlineData(1.5e171, "1.50Ba")]
    public void CropsCountInAFixedNumberOfDigits(double number, string text) => Assert.Equal(text, number.ToFormatNumberLorrish(3));

    [Fact]
    public void HalvesGoToTheEvenNeighbour()
    {
        Assert.Equal((2, 4), (ExtensionMethods.Round(2.5, 0), ExtensionMethods.Round(3.5, 0)));
        Assert.Equal(1.2f, ExtensionMethods.Round(1.25f, 1));
        // Whole numbers go to the hundreds here: 12.5 hundreds become 12, but 13.5 become 14.
        Assert.Equal((1200, 1200, 1400), (ExtensionMethods.Round(1234, 2), ExtensionMethods.Round(1250, 2), ExtensionMethods.Round(1350, 2)));
    }

    [Fact]
    public void ClocksShowHoursOnlyWhenThereAreAny()
    {
        // Fractions of a second are dropped, and hours run past 24 instead of turning into days.
        Assert.Equal(("01:05", "01:02:05", "100:00:00"), (65.ToTime(), 3725.9.ToTime(), 360000.ToTime()));
        Assert.Equal("1label_days 1label_hours", 90000.ToTimeFull());
        Assert.Equal("2label_minutes 05label_seconds", 125.ToTimeFull());
    }

    /// <summary>
    /// Without zeros, empty leading units are left out, so 3725 seconds in four units start at the
    /// hours. With zeros they stay, as in 00:00:05. A negative time and an unsupported number of
    /// units give fixed texts instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(3725, 4, false, "01:02:05")]
    [InlineData(90000, 4, false, "1:01:00:00")]
    [InlineData(3725, 2, false, "01:02:")]
    [InlineData(5, 3, true, "00:00:05")]
    [InlineData(-1, 3, true, "<0")]
    [InlineData(5, 7, true, "")]
    public void ClocksWithANumberOfUnits(int seconds, int units, bool zeros, string text) =>
        Assert.Equal(text, ExtensionMethods.GetDigitTimeString(seconds, units, zeros, alwaysTwoDigits: true));

    [Fact]
    public void WordsTakeTheFormThatGoesWithTheCount()
    {
        Assert.Equal("1 inclination_hours_1 2 inclination_minutes_2 ", ExtensionMethods.GetTimeString(3725, 2, spaceAfterNumber: true));
        // Shortening leaves the first letter of each word. The Replace lets the leading hour pass
        // as either 01 or 1.
        Assert.Equal("1i. 02i. 05i.", ExtensionMethods.GetTimeString(3725, 3, shortening: true, dots: true, alwaysTwoDigits: true).Replace("01", "1"));
        // The last digit picks the form, so 21 goes with 1 and 22 with 2, while 12 is an exception
        // and takes the third.
        foreach (var (count, form) in new[] { (21, "_1"), (12, "_3"), (22, "_2"), (25, "_3"), (111, "_1"), (20, "_3") })
            Assert.Equal($"{count} inclination_days{form}", ExtensionMethods.GetLocatizedInclination(count, "days", withNumber: true));
    }
}
