using System.Text;

namespace Varnok.Sounds;

internal static class WavFile
{
    /// <summary>
    /// Writes 16-bit stereo, or a small file: one channel at half the rate. The last bit is dithered, so that quiet tails fade
    /// into air and not into steps.
    /// </summary>
    public static void Write(string file, Take take, bool isSmall = false)
    {
        var (channels, every) = isSmall ? (1, 2) : (2, 1);
        // What the lower rate can't hold would come back as other tones.
        if (isSmall) take.Filter(static side => Filters.LowPass(Filters.LowPass(side, 9000), 9000));
        var random = new Random(1);
        using var writer = new BinaryWriter(File.Create(file));
        var bytes = take.Length / every * channels * 2;
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + bytes);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(Take.Rate / every);
        writer.Write(Take.Rate / every * channels * 2);
        writer.Write((short)(channels * 2));
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(bytes);
        for (var i = 0; i + every <= take.Length; i += every)
        {
            if (isSmall)
            {
                writer.Write(Round((take.Left[i] + take.Right[i]) / 2));
                continue;
            }

            writer.Write(Round(take.Left[i]));
            writer.Write(Round(take.Right[i]));
        }

        short Round(double value) => (short)Math.Clamp(Math.Round(value * 32767 + random.NextDouble() - random.NextDouble()), -32768, 32767);
    }
}
