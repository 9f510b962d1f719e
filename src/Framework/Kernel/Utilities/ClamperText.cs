/*
 * Teaches TextValues to read a Clamper from text: exactly three numbers parted by blanks become
 * min, current and max, and any other text gives null.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Runtime.CompilerServices;
using Varnok.Engine;

namespace Varnok;

/// <summary>Content may write a bounded value as its three numbers: [min, current, max].</summary>
internal static class ClamperText
{
    [ModuleInitializer]
    [SuppressMessage("Usage", "CA2255", Justification = "the engine runs it when a game names this assembly")]
    internal static void Register() => TextValues.Register<Clamper>(static (_, text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var min, var current, var max] && Read(min, out var a) && Read(current, out var b) && Read(max, out var c) ? new Clamper(a, b, c) : null);

    /// <summary>
    /// The invariant culture makes "0.5" read alike on every device; a comma only groups digits
    /// there.
    /// </summary>
    private static bool Read(string text, out float number) => float.TryParse(text, CultureInfo.InvariantCulture, out number);
}
