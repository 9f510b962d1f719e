namespace Varnok.Sounds;

/// <summary>
/// A small soft room: eight echo lines that feed each other and lose their treble on the way. Odd lines are heard on the
/// left, even ones on the right.
/// </summary>
internal static class Room
{
    private static readonly int[] Delays = [1103, 1277, 1433, 1601, 1787, 1951, 2143, 2339];

    /// <summary>Adds the room's answer. It dies away within <paramref name="seconds"/>.</summary>
    public static void Add(Take take, double amount, double seconds, double treble = 4200)
    {
        if (amount <= 0) return;
        var lines = Delays.Select(static delay => new double[delay]).ToArray();
        var damped = new double[lines.Length];
        var keep = Delays.Select(delay => Math.Pow(0.001, delay / (seconds * Take.Rate))).ToArray();
        var damping = 1 - Math.Exp(-2 * Math.PI * treble / Take.Rate);
        var before = Take.Samples(0.012);
        double[] left = [.. take.Left], right = [.. take.Right];

        // A loop needs a first round that only fills the room.
        for (var i = take.Loops ? -take.Length : 0; i < take.Length; i++)
        {
            var source = i - before;
            if (take.Loops) source = (source % take.Length + take.Length) % take.Length;
            var (inLeft, inRight) = source < 0 ? (0, 0) : (left[source], right[source]);
            double sum = 0, outLeft = 0, outRight = 0;
            for (var n = 0; n < lines.Length; n++)
            {
                var place = (i + take.Length) % Delays[n];
                damped[n] += (lines[n][place] - damped[n]) * damping;
                sum += damped[n];
                if (n % 2 == 0) outLeft += n % 4 == 0 ? damped[n] : -damped[n];
                else outRight += n % 4 == 1 ? damped[n] : -damped[n];
            }

            for (var n = 0; n < lines.Length; n++)
            {
                var place = (i + take.Length) % Delays[n];
                lines[n][place] = (damped[n] - sum / 4) * keep[n] + (n % 2 == 0 ? inLeft : inRight);
            }

            if (i < 0) continue;
            take.Left[i] += outLeft * amount * 0.5;
            take.Right[i] += outRight * amount * 0.5;
        }
    }
}
