using System.Diagnostics;
using System.Text;

namespace Varnok.Sounds;

/// <summary>Reads finished files as the games hear them.</summary>
internal static class SoundFile
{
    /// <summary>A WAV with 16 bits, or an OGG, at the rate of all recordings. Both loudspeakers play what has one channel.</summary>
    public static Take Read(string file)
    {
        if (!file.EndsWith(".ogg", StringComparison.Ordinal)) return ReadWav(File.ReadAllBytes(file), loops: false);
        using var decoder = Process.Start(new ProcessStartInfo("oggdec", ["--quiet", "--output", "-", file]) { RedirectStandardOutput = true })!;
        using var sound = new MemoryStream();
        decoder.StandardOutput.BaseStream.CopyTo(sound);
        decoder.WaitForExit();
        return ReadWav(sound.ToArray(), loops: true);
    }

    private static Take ReadWav(byte[] bytes, bool loops)
    {
        int channels = BitConverter.ToInt16(bytes, 22), rate = BitConverter.ToInt32(bytes, 24), every = Take.Rate / rate;
        var start = bytes.AsSpan().IndexOf(Encoding.ASCII.GetBytes("data")) + 8;
        var count = (bytes.Length - start) / 2 / channels;
        var take = new Take((double)count * every / Take.Rate, loops);
        for (var i = 0; i < take.Length; i++)
        {
            // A lower rate is filled up in straight lines.
            var (place, part) = (i / every, (double)(i % every) / every);
            take.Left[i] = At(place, 0) * (1 - part) + At(place + 1, 0) * part;
            take.Right[i] = At(place, channels - 1) * (1 - part) + At(place + 1, channels - 1) * part;
        }

        return take;

        double At(int place, int channel) => BitConverter.ToInt16(bytes, start + 2 * (Math.Min(place, count - 1) * channels + channel)) / 32768.0;
    }
}
