/*
 * Plays an AudioSource in a headless host whose sound output is a fake card, so that the tests can
 * read what a real card would have been told. The constructor writes the sound files first, opens
 * the host on them, puts in the card and then makes the source with its clip. Time passes only
 * when a test calls Run or Step.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Headless;

public sealed class AudioTests : IDisposable
{
    private readonly string _content = Directory.CreateTempSubdirectory("varnok-").FullName;
    private readonly HeadlessHost _host;
    private readonly FakeCard _card = new();
    private readonly AudioSource _source;

    public AudioTests()
    {
        var sounds = Directory.CreateDirectory(Path.Combine(_content, "common", "sounds")).FullName;
        File.WriteAllBytes(Path.Combine(sounds, "bell.wav"), SilentSound.Wav(0.5));
        File.WriteAllText(Path.Combine(sounds, "broken.wav"), "no sound");
        _host = new HeadlessHost(content: _content);
        _host.World.Audio.Output = _card;
        _source = new SceneObject("Source").AddComponent<AudioSource>();
        _source.Clip = _host.World.Audio.Find("bell");
    }

    public void Dispose()
    {
        // The host goes first, so that it is closed before its content folder is deleted.
        _host.Dispose();
        Directory.Delete(_content, recursive: true);
    }

    [Fact]
    public void PlaysAsLongAsTheClipAndItsPitchSay()
    {
        Assert.Equal(0.5f, _source.Clip!.Length);
        _source.Play();
        _host.Run(0.4);
        Assert.True(_source.IsPlaying);
        // That makes 0.6 seconds of a clip that lasts 0.5.
        _host.Run(0.2);
        Assert.False(_source.IsPlaying);

        _source.Pitch = 2;
        _source.Play();
        // Pitch 2 halves the length to 0.25 seconds, so 0.3 is enough to end it.
        _host.Run(0.3);
        Assert.False(_source.IsPlaying);

        _source.Loop = true;
        _source.Play();
        _host.Run(3);
        Assert.True(_source.IsPlaying);
    }

    /// <summary>Services play first and say "without end" after it.</summary>
    [Fact]
    public void ALoopMayBeSwitchedOnWhileItPlays()
    {
        _source.Play();
        _host.Run(0.2);
        // The card hears of looping only through Start. The source therefore has to start a second
        // voice and stop the first, and a count of 1 shows that it did both.
        _source.Loop = true;
        Assert.True(_card.Loops);
        Assert.Equal(1, _card.Sounding);
    }

    [Fact]
    public void HidingSilencesAndShowingPlaysAgain()
    {
        _source.PlayOnActivate = true;
        _source.Loop = true;
        _source.Play();

        _source.Object.SetActive(false);
        Assert.False(_source.IsPlaying);
        Assert.Equal(0, _card.Sounding);

        _source.Object.SetActive(true);
        Assert.True(_source.IsPlaying);
        Assert.Equal(1, _card.Sounding);
    }

    [Fact]
    public void GroupsTurnDecibelsIntoVolume()
    {
        _source.Group = _host.World.Audio.Group("Music");
        _source.Volume = 0.5f;
        _source.Loop = true;
        _source.Play();

        // Minus 20 decibels is a factor of 0.1, which with the source's own 0.5 makes 0.05.
        _source.Group.Decibels = -20;
        _host.Step();

        Assert.Equal(0.05f, _card.Volume, 0.0001f);
    }

    [Fact]
    public void FileThatIsNoSoundIsReportedOnceAndSilent()
    {
        Assert.Null(_host.World.Audio.Find("broken"));
        // The second request must give null again without adding a second error.
        Assert.Null(_host.World.Audio.Find("broken"));
        Assert.Contains("broken.wav", Assert.Single(_host.Errors));
    }

    /// <summary>
    /// Output and voice in one: Start hands out the card itself, so its voices share these fields
    /// and the latest call wins. Stop only counts down, so a voice stopped twice shows up as a
    /// wrong count.
    /// </summary>
    private sealed class FakeCard : IAudioOutput, IAudioVoice
    {
        public int Sounding { get; private set; }
        public float Volume { get; private set; }
        public bool Loops { get; private set; }

        public IAudioVoice Start(AudioClip clip, bool loop, float volume, float pitch)
        {
            Sounding++;
            Volume = volume;
            Loops = loop;
            return this;
        }

        public void Set(float volume, float pitch) => Volume = volume;
        public void Stop() => Sounding--;
        public void Pause() { }
        public void Resume() { }
        public void Step() { }
    }
}
