using System.Globalization;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>
/// In place of a sound card: writes down what would be heard, for tools/Sounds. A line has the second, a number for the
/// voice and what happens to it.
/// </summary>
internal sealed class SoundLog(string file, double secondsAFrame) : IAudioOutput, IDisposable
{
    private readonly StreamWriter _lines = new(file);
    private int _frames;
    private int _voices;

    public IAudioVoice? Start(AudioClip clip, bool loop, float volume, float pitch)
    {
        var voice = new Voice(this, ++_voices);
        voice.Write($"start\t{clip.File}\t{Text(volume)}\t{Text(pitch)}{(loop ? "\tloop" : "")}");
        return voice;
    }

    private double Now => _frames * secondsAFrame;

    public void Step() => _frames++;

    public void Dispose() => _lines.Dispose();

    private static string Text(double value) => value.ToString("0.####", CultureInfo.InvariantCulture);

    private sealed class Voice(SoundLog log, int number) : IAudioVoice
    {
        private float _volume;
        private float _pitch = 1;

        public void Write(string what) => log._lines.WriteLine($"{Text(log.Now)}\t{number}\t{what}");

        public void Set(float volume, float pitch)
        {
            (_volume, _pitch) = (volume, pitch);
            Write($"set\t{Text(volume)}\t{Text(pitch)}");
        }

        public void Pause() => Write("set\t0\t1");

        public void Resume() => Set(_volume, _pitch);

        public void Stop() => Write("stop");
    }
}
