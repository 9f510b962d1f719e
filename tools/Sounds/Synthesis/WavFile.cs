using System.Text;

namespace Varnok.Sounds;

internal static class WavFile
{
    /// <summary>Writes 16-bit stereo. The last bit is dithered, so that quiet tails fade into air and not into steps.</summary>
    public static void Write(string file, Take take)
    {
        var random = new Random(1);
        using var writer = new BinaryWriter(File.Create(file));
        var bytes = take.Length * 4;
        writer.Write(Encoding.ASCII.GetBytes("RIFF"));
        writer.Write(36 + bytes);
        writer.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)2);
        writer.Write(Take.Rate);
        writer.Write(Take.Rate * 4);
        writer.Write((short)4);
        writer.Write((short)16);
        writer.Write(Encoding.ASCII.GetBytes("data"));
        writer.Write(bytes);
        for (var i = 0; i < take.Length; i++)
        {
            writer.Write(Round(take.Left[i]));
            writer.Write(Round(take.Right[i]));
        }

        short Round(double value) => (short)Math.Clamp(Math.Round(value * 32767 + random.NextDouble() - random.NextDouble()), -32768, 32767);
    }
}
