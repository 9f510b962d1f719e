using System.Globalization;
using Varnok.Engine;

namespace Varnok;

/// <summary>Numbers for texts that the player sees, written as the language of these texts writes them.</summary>
public static class DeviceText
{
    /// <summary>That of the language in which the game speaks; the device's own in a game without texts.</summary>
    public static CultureInfo Culture => !World.Exists ? CultureInfo.InvariantCulture : ExtensionMethods.Texts?.Culture ?? World.Current.Device.Culture;

    /// <summary>The general form: up to 7 significant digits, no trailing zeros.</summary>
    public static string Real(float value) => value.ToString("G7", Culture);

    /// <summary>The general form of a double: as many digits as tell it from its neighbours.</summary>
    public static string Real(double value) => value.ToString(Culture);

    /// <summary>The part before the decimal point.</summary>
    public static string Whole(float value) => ((long)value).ToString(CultureInfo.InvariantCulture);

    /// <summary>Integer digits are grouped by "," in English and by a hard blank elsewhere.</summary>
    public static string GroupSeparator => Culture.TwoLetterISOLanguageName == "en" ? "," : "\u00A0";
}
