namespace Varnok.Sounds;

/// <summary>Plays tunes and chords into a looping recording, with the small unevenness of hands.</summary>
internal sealed class Band(int bars, double eighth, int seed)
{
    /// <summary>The recording starts this long before the first beat: its seam then lies in the quietest moment of a bar.</summary>
    private const double Upbeat = 0.09;

    private readonly Random _random = new(seed);

    public Take Take { get; } = new(bars * Line.Bar * eighth, loops: true);

    public void Play(Instrument instrument, Note[] tune, int bar, double gain, double pan = 0, int higher = 0, double force = 0.75)
    {
        foreach (var note in tune) Sound(instrument, note.Key + higher, bar * Line.Bar + note.At, note.Length, gain, pan, force);
    }

    /// <summary>Plays one note at an eighth; the first and the fourth of a bar weigh more.</summary>
    public void Sound(Instrument instrument, int key, double at, double eighths, double gain, double pan, double force)
    {
        var weight = (at % Line.Bar) switch { 0 => 1, 3 => 0.93, _ => 0.84 };
        var velocity = Math.Clamp(force * weight * (0.95 + 0.1 * _random.NextDouble()), 0.05, 1);
        Take.Add(instrument(Pitch.Hertz(key), eighths * eighth, velocity, _random), Time(at), gain, pan);
    }

    /// <summary>Lets the chord's notes rise and fall like a boat at its rope.</summary>
    public void Rock(Instrument instrument, Chord[] chords, int bar, double gain, double pan, double force = 0.6)
    {
        int[] way = [0, 2, 3, 4, 3, 2];
        for (var i = 0; i < chords.Length * 3; i++)
        {
            var notes = chords[i / 3].Upwards(50, 5);
            Sound(instrument, notes[way[i % way.Length]], bar * Line.Bar + i, 2, gain, pan, force);
        }
    }

    /// <summary>Strums four strings, each as low as the chord allows, on the eighths of the pattern ('.' is silence).</summary>
    public void Strum(Chord[] chords, int bar, string pattern, double gain, double pan)
    {
        int[] open = [67, 60, 64, 69];
        for (var i = 0; i < chords.Length * 3; i++)
        {
            var stroke = pattern[i % pattern.Length];
            if (stroke == '.') continue;
            var down = stroke == 'D';
            for (var n = 0; n < open.Length; n++)
            {
                var key = chords[i / 3].From(open[down ? n : open.Length - 1 - n]);
                Sound(Strings.Ukulele, key, bar * Line.Bar + i + n * 0.011 / eighth, down ? 2 : 1, gain * (down ? 1 : 0.7), pan, down ? 0.6 : 0.5);
            }
        }
    }

    /// <summary>Holds each chord with many soft voices.</summary>
    public void Hold(Chord[] chords, int bar, double gain)
    {
        for (var i = 0; i < chords.Length; i += 2)
        {
            var notes = chords[i].Upwards(57, 3);
            for (var n = 0; n < notes.Length; n++)
            {
                Sound(Winds.Pad, notes[n], bar * Line.Bar + i * 3, 6, gain, -0.7, 0.6);
                Sound(Winds.Pad, notes[n], bar * Line.Bar + i * 3, 6, gain, 0.7, 0.6);
            }
        }
    }

    public void Bass(Chord[] chords, int bar, double gain, bool lively)
    {
        for (var i = 0; i < chords.Length; i++)
        {
            var low = 38 + (chords[i].Bass - 2 + 12) % 12;
            if (low > 45) low -= 12;
            var repeated = i % 2 == 1 && chords[i].Bass == chords[i - 1].Bass;
            if (repeated && !lively) continue;
            // The second half of a bar leans on the fifth.
            if (repeated) low = chords[i].From(low + 5);
            Sound(Strings.Bass, low, bar * Line.Bar + i * 3, repeated || lively ? 2.5 : 5, gain, 0, 0.7);
        }
    }

    /// <summary>Plays a drum on the eighths of a pattern of bars: digits are its force, '.' is silence.</summary>
    public void Beat(Func<double, Random, double[]> drum, int bar, int count, string pattern, double gain, double pan = 0)
    {
        for (var i = 0; i < count * Line.Bar; i++)
        {
            var stroke = pattern[i % pattern.Length];
            if (stroke == '.') continue;
            var velocity = (stroke - '0') / 9.0 * (0.9 + 0.2 * _random.NextDouble());
            Take.Add(drum(velocity, _random), Time(bar * Line.Bar + i), gain, pan);
        }
    }

    /// <summary>Waves on sand, far off, that come and go with the bars.</summary>
    public void Surf(double gain, int barsPerWave)
    {
        for (var bar = 0; bar < bars; bar += barsPerWave)
        {
            var seconds = barsPerWave * Line.Bar * eighth * 1.3;
            var wave = Filters.MovingBand(Noise.Swell(seconds, 0.45, _random), static part => 420 + 900 * Math.Sin(Math.PI * part), 0.6);
            Take.Add(Filters.LowPass(wave, 2000), Time(bar * Line.Bar), gain, bar / barsPerWave % 2 == 0 ? -0.4 : 0.4);
        }
    }

    public Take Finish(double loudness, double echo)
    {
        Room.Add(Take, echo, 1.5);
        Take.Filter(static side => Filters.HighPass(side, 35));
        Loudness.Set(Take, loudness);
        return Take;
    }

    private double Time(double at) => Upbeat + at * eighth + (_random.NextDouble() - 0.5) * 0.012;
}
