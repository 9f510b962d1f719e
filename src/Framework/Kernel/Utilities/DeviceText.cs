using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Numbers in the device's own format, for texts that the player sees.</summary>
public static class DeviceText
{
    public static CultureInfo Culture => World.Exists ? World.Current.Device.Culture : CultureInfo.InvariantCulture;

    /// <summary>The general form: up to 7 significant digits, no trailing zeros.</summary>
    public static string Real(float value) => value.ToString("G7", Culture);

    /// <summary>The general form of a double: as many digits as tell it from its neighbours.</summary>
    public static string Real(double value) => value.ToString(Culture);

    /// <summary>The part before the decimal point.</summary>
    public static string Whole(float value) => ((long)value).ToString(CultureInfo.InvariantCulture);

    /// <summary>Integer digits are grouped by "," on an English device and by a blank elsewhere.</summary>
    public static string GroupSeparator => Culture.TwoLetterISOLanguageName == "en" ? "," : " ";
}
