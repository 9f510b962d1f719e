namespace Varnok.Sounds;

/// <summary>
/// Plays tunes and chords into a looping recording, with the small unevenness of hands. A bar has six eighths or eight; with
/// swing every second one comes late, by this part of an eighth.
/// </summary>
internal sealed class Band(int bars, double eighth, int seed, int meter = Line.SixEight, double swing = 0)
{
    /// <summary>The recording starts this long before the first beat: its seam then lies in the quietest moment of a bar.</summary>
    private const double Upbeat = 0.09;

    private readonly Random _random = new(seed);
    private readonly List<Note> _tunes = [];

    /// <summary>What the bass plays, by half bars: the tunes are compared with it.</summary>
    private readonly Chord?[] _harmony = new Chord?[bars * 2];

    public Take Take { get; } = new(bars * meter * eighth, loops: true);

    private int Half => meter / 2;

    public void Play(Instrument instrument, Note[] tune, int bar, double gain, double pan = 0, int higher = 0, double force = 0.75)
    {
        foreach (var note in tune)
        {
            Sound(instrument, note.Key + higher, bar * meter + note.At, note.Length, gain, pan, force);
            _tunes.Add(note with { At = bar * meter + note.At });
        }
    }

    /// <summary>Plays one note at an eighth; those that begin a half bar weigh more.</summary>
    public void Sound(Instrument instrument, int key, double at, double eighths, double gain, double pan, double force)
    {
        var weight = at % meter == 0 ? 1 : at % Half == 0 ? 0.93 : 0.84;
        var velocity = Math.Clamp(force * weight * (0.95 + 0.1 * _random.NextDouble()), 0.05, 1);
        Take.Add(instrument(Pitch.Hertz(key), eighths * eighth, velocity, _random), Time(at), gain, pan);
    }

    /// <summary>Lets the chord's notes rise and fall like a boat at its rope.</summary>
    public void Rock(Instrument instrument, Chord[] chords, int bar, double gain, double pan, double force = 0.6)
    {
        int[] way = meter == Line.SixEight ? [0, 2, 3, 4, 3, 2] : [0, 2, 3, 4, 0, 3, 4, 2];
        for (var i = 0; i < chords.Length * Half; i++)
        {
            var notes = chords[i / Half].Upwards(50, 5);
            Sound(instrument, notes[way[i % way.Length]], bar * meter + i, 2, gain, pan, force);
        }
    }

    /// <summary>Strums four strings, each as low as the chord allows, on the eighths of the pattern ('.' is silence).</summary>
    public void Strum(Chord[] chords, int bar, string pattern, double gain, double pan)
    {
        int[] open = [67, 60, 64, 69];
        for (var i = 0; i < chords.Length * Half; i++)
        {
            var stroke = pattern[i % pattern.Length];
            if (stroke == '.') continue;
            var down = stroke == 'D';
            for (var n = 0; n < open.Length; n++)
            {
                var key = chords[i / Half].From(open[down ? n : open.Length - 1 - n]);
                Sound(Strings.Ukulele, key, bar * meter + i + n * 0.011 / eighth, down ? 2 : 1, gain * (down ? 1 : 0.7), pan, down ? 0.6 : 0.5);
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
                Sound(Winds.Pad, notes[n], bar * meter + i * Half, meter, gain, -0.7, 0.6);
                Sound(Winds.Pad, notes[n], bar * meter + i * Half, meter, gain, 0.7, 0.6);
            }
        }
    }

    public void Bass(Chord[] chords, int bar, double gain, bool lively)
    {
        chords.CopyTo(_harmony, bar * 2);
        for (var i = 0; i < chords.Length; i++)
        {
            var low = Low(chords[i]);
            var repeated = i % 2 == 1 && chords[i].Bass == chords[i - 1].Bass;
            if (repeated && !lively) continue;
            // The second half of a bar leans on the fifth.
            if (repeated) low = chords[i].From(low + 5);
            Sound(Strings.Bass, low, bar * meter + i * Half, repeated || lively ? Half - 0.5 : meter - 1, gain, 0, 0.7);
        }
    }

    /// <summary>Walks on each quarter of a 4/4: the chord's own note, another one of it, and on to the next chord.</summary>
    public void Walk(Chord[] chords, int bar, double gain)
    {
        chords.CopyTo(_harmony, bar * 2);
        for (var i = 0; i < chords.Length; i++)
        {
            var low = Low(chords[i]);
            var next = Low(chords[(i + 1) % chords.Length]);
            var second = next == low ? chords[i].From(low + 5) : i % 2 == 0 ? chords[i].From(low + 2) : Beside(next, next > low ? -1 : 1);
            Sound(Strings.Bass, low, bar * meter + i * Half, 1.9, gain, 0, 0.75);
            Sound(Strings.Bass, second, bar * meter + i * Half + 2, 1.7, gain * 0.9, 0, 0.65);
        }
    }

    /// <summary>Plays a drum on the eighths of a pattern of bars: digits are its force, '.' is silence.</summary>
    public void Beat(Func<double, Random, double[]> drum, int bar, int count, string pattern, double gain, double pan = 0)
    {
        for (var i = 0; i < count * meter; i++)
        {
            var stroke = pattern[i % pattern.Length];
            if (stroke == '.') continue;
            var velocity = (stroke - '0') / 9.0 * (0.9 + 0.2 * _random.NextDouble());
            Take.Add(drum(velocity, _random), Time(bar * meter + i), gain, pan);
        }
    }

    /// <summary>Waves on sand, far off, that come and go with the bars.</summary>
    public void Surf(double gain, int barsPerWave)
    {
        for (var bar = 0; bar < bars; bar += barsPerWave)
        {
            var seconds = barsPerWave * meter * eighth * 1.3;
            var wave = Filters.MovingBand(Noise.Swell(seconds, 0.45, _random), static part => 420 + 900 * Math.Sin(Math.PI * part), 0.6);
            Take.Add(Filters.LowPass(wave, 2000), Time(bar * meter), gain, bar / barsPerWave % 2 == 0 ? -0.4 : 0.4);
        }
    }

    /// <summary>Brings the piece into its room and to its loudness; a lower peak lets a busy piece lie more quietly below the game.</summary>
    public Take Finish(double loudness, double echo, double peak = Loudness.Ceiling)
    {
        Room.Add(Take, echo, 1.5);
        Take.Filter(static side => Filters.HighPass(side, 35));
        Loudness.Set(Take, loudness, peak);
        for (var i = 0; i < _tunes.Count; i++)
            if (Quarrels(_tunes[i], _tunes[(i + 1) % _tunes.Count])) Console.Error.WriteLine($"Bar {_tunes[i].At / meter + 1}: {Pitch.Name(_tunes[i].Key)} is no note of its chord");
        return Take;
    }

    /// <summary>Notes that last from one half bar to the next belong to its chord, or step into it with the next note.</summary>
    private bool Quarrels(Note note, Note next)
    {
        if (note.At % Half != 0 || note.Length < Half || _harmony[note.At / Half] is not { } chord || chord.Has(note.Key)) return false;
        return Math.Abs(next.Key - note.Key) > 2 || !chord.Has(next.Key);
    }

    /// <summary>The next note of D major up or down.</summary>
    private static int Beside(int key, int step)
    {
        do key += step;
        while (key % 12 is 0 or 3 or 5 or 8 or 10);
        return key;
    }

    private static int Low(Chord chord)
    {
        var low = 38 + (chord.Bass - 2 + 12) % 12;
        return low > 45 ? low - 12 : low;
    }

    private double Time(double at)
    {
        var late = (int)at % 2 == 1 ? swing : 0;
        return Upbeat + (at + late) * eighth + (_random.NextDouble() - 0.5) * 0.012;
    }
}
