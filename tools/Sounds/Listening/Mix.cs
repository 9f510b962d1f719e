using System.Globalization;

namespace Varnok.Sounds;

/// <summary>Mixes again what a run has played, and compares each sound with all that was heard at the same time.</summary>
internal sealed class Mix
{
    /// <summary>The games leave this much room above one sound at full volume.</summary>
    private const double Headroom = 1 / 0.7;

    private readonly List<Voice> _voices = [];
    private readonly Dictionary<string, Take> _files = [];
    private double _end;

    /// <summary>
    /// Each line has the second, a voice's number and what happens to it: "start FILE VOLUME PITCH", with "loop" at the end
    /// for what comes round, "set VOLUME PITCH", or "stop".
    /// </summary>
    public static Mix Read(string log)
    {
        var mix = new Mix();
        var voices = new Dictionary<string, Voice>();
        foreach (var line in File.ReadLines(log))
        {
            var words = line.Split('\t');
            var time = Number(words[0]);
            mix._end = Math.Max(mix._end, time);
            switch (words[2])
            {
                case "start":
                    var voice = new Voice(words[3], time, words is [.., "loop"]);
                    voice.Changes.Add((time, Number(words[4]), Number(words[5])));
                    mix._voices.Add(voices[words[1]] = voice);
                    break;
                case "set":
                    voices[words[1]].Changes.Add((time, Number(words[3]), Number(words[4])));
                    break;
                case "stop":
                    voices[words[1]].Changes.Add((time, 0, 0));
                    break;
            }
        }

        return mix;

        static double Number(string word) => double.Parse(word, CultureInfo.InvariantCulture);
    }

    public void Print()
    {
        // Everything is laid into one channel, as most files have one; it comes out of two loudspeakers.
        var all = new double[Take.Samples(_end + 4)];
        var heard = new List<(Voice Voice, int Start, double[] Sound)>();
        foreach (var voice in _voices)
        {
            if (!_files.TryGetValue(voice.File, out var take)) _files[voice.File] = take = SoundFile.Read(voice.File);
            var (start, sound) = (Take.Samples(voice.Start), voice.Play(take, _end));
            for (var i = 0; i < sound.Length && start + i < all.Length; i++) all[start + i] += sound[i];
            heard.Add((voice, start, sound));
        }

        var (full, small) = (Loudness.Weigh(all, onLaptop: false), Loudness.Weigh(all, onLaptop: true));
        Console.WriteLine($"{"",-28}{"plays",6}{"dB(A)",8}{"against the rest",26}{"on a laptop",26}");
        foreach (var sounds in heard.GroupBy(static one => one.Voice.File).OrderByDescending(static sounds => sounds.Count()))
        {
            // What many plays have in common shows in some of them.
            var plays = sounds.Take(60).Where(static one => one.Sound.Length > 0).ToArray();
            var onDesk = plays.Select(one => Compare(full, one.Start, one.Sound, onLaptop: false)).ToArray();
            var onLap = plays.Select(one => Compare(small, one.Start, one.Sound, onLaptop: true)).ToArray();
            if (plays.Length == 0) continue;
            var name = $"{Path.GetFileName(Path.GetDirectoryName(Path.GetDirectoryName(sounds.Key)))}/{Path.GetFileNameWithoutExtension(sounds.Key)}";
            Console.WriteLine($"{name,-28}{sounds.Count(),6}{Middle(onDesk.Select(static one => one.Own)),8:0}{Spread(onDesk),26}{Spread(onLap),26}");
        }

        var tenth = Take.Samples(0.1);
        var loud = all.Chunk(tenth).Count(static part => part.Max(Math.Abs) > Headroom);
        Console.WriteLine($"Highest peak {20 * Math.Log10(all.Max(Math.Abs) / Headroom + 1e-9):+0.0;-0.0} dB; {100.0 * loud * tenth / all.Length:0.0} % of all tenths of a second clip.");
    }

    /// <summary>The sound's loudest fifth of a second, by itself and against all else that is heard in it.</summary>
    private static (double Own, double Above) Compare(double[] all, int start, double[] sound, bool onLaptop)
    {
        var own = Loudness.Weigh(sound, onLaptop);
        var window = Math.Min(own.Length, Take.Samples(0.2));
        double sum = 0, most = 0;
        var end = window;
        for (var i = 0; i < own.Length; i++)
        {
            sum += own[i] * own[i];
            if (i >= window) sum -= own[i - window] * own[i - window];
            if (sum <= most) continue;
            most = sum;
            end = Math.Max(window, i + 1);
        }

        double rest = 0;
        for (var i = end - window; i < end && start + i < all.Length; i++)
        {
            var other = all[start + i] - own[i];
            rest += other * other;
        }

        var length = Take.Samples(0.2);
        return (Loudness.Decibels(2 * most / length), Loudness.Decibels(2 * most / length) - Loudness.Decibels(2 * rest / length));
    }

    private static string Spread((double Own, double Above)[] plays)
    {
        var sorted = plays.Select(static one => one.Above).Order().ToArray();
        return sorted[sorted.Length / 2] > 60 ? "alone" : $"{sorted[sorted.Length / 2]:+0;-0;0} ({sorted[sorted.Length / 10]:+0;-0;0} to {sorted[sorted.Length * 9 / 10]:+0;-0;0})";
    }

    private static double Middle(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }

    /// <summary>One play of a file, with each change of its volume and pitch.</summary>
    private sealed record Voice(string File, double Start, bool Loops)
    {
        public List<(double Time, double Volume, double Pitch)> Changes { get; } = [];

        public double[] Play(Take take, double end)
        {
            var sound = new List<double>();
            var (place, next) = (0.0, 0);
            var (volume, pitch) = (0.0, 1.0);
            for (var i = 0; Start + (double)i / Take.Rate < end + 2; i++)
            {
                while (next < Changes.Count && Changes[next].Time <= Start + (double)i / Take.Rate) (_, volume, pitch) = Changes[next++];
                if (pitch == 0 || (int)place >= take.Length) break;
                sound.Add(volume * (take.Left[(int)place] + take.Right[(int)place]) / 2);
                place += pitch;
                if (Loops && place >= take.Length) place -= take.Length;
            }

            return [.. sound];
        }
    }
}
