/*
 * Tests the Sounds service and two components that play sounds for an object. Sounds are asked for
 * by their number in SoundStage's table, either through Play, which returns the source or null, or
 * by messages, which are judged by what is running afterwards. The host's clock is run on past a
 * clip's length wherever a source has to become free again. Volumes, mixer gains and log lines
 * show the effect of the player's switch, the options and failures.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class SoundTests : IDisposable
{
    private readonly SoundStage _stage = new();

    private HeadlessHost Host => _stage.Host;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ASourceIsUsedAgainOnceItsSoundIsOver()
    {
        var first = _stage.Sounds.Play(1, new Vector3(1, 2, 3))!;
        Assert.Equal((0.5f, new Vector3(1, 2, 3)), (first.Volume, first.Transform.Position));
        Assert.Equal("Taps", first.Group!.Name);
        var second = _stage.Sounds.Play(1)!;
        Assert.NotSame(first, second);
        // Changed by hand so that the reuse below can show the pitch being reset to 1.
        first.Pitch = 2;

        // Well over the bell's half second, so both sources have ended and gone back to the
        // service.
        Host.Run(1.1);
        Assert.False(first.Object.ActiveSelf);
        Assert.Same(first, _stage.Sounds.Play(3));
        Assert.Equal((1, 1), (first.Volume, first.Pitch));

        // The source is destroyed while it waits for reuse; the service has to pass it over
        // without an error.
        second.Object.Destroy();
        Host.Run(1.1);
        Assert.NotSame(second, _stage.Sounds.Play(1));
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void OnlyTheServiceSOwnSourcesGoBackToIt()
    {
        var horn = SoundStage.Source("horn");
        // Playing on an inactive source must switch it on, as the next check of IsPlaying needs.
        horn.Object.SetActive(false);
        Assert.Same(horn, _stage.Sounds.Play(1, horn));
        Assert.True(horn.IsPlaying);
        // The flag keeps the source with the caller: it stays active after its sound has ended and
        // is not handed out again.
        var kept = _stage.Sounds.Play(1, true)!;
        Host.Run(2.2);
        Assert.True(horn.Object.ActiveSelf && kept.Object.ActiveSelf);

        var next = _stage.Sounds.Play(1);
        Assert.NotSame(horn, next);
        Assert.NotSame(kept, next);
    }

    [Fact]
    public void TooManyOfTheSameSoundAreLeftOutAndTheOthersMakeATune()
    {
        Assert.Equal(1, _stage.Sounds.Play(2)!.Pitch);
        Host.Run(0.3);
        // Sound 2 may come once in half a second, so 0.3 is too soon and 0.55 is enough. The
        // refused request does not use up a pitch: the next one heard is still the second, 1.5.
        Assert.Null(_stage.Sounds.Play(2));
        Host.Run(0.25);
        Assert.Equal(1.5f, _stage.Sounds.Play(2)!.Pitch);
    }

    [Fact]
    public void AScaleBeginsAnewAfterASilence()
    {
        var pitches = new List<float>();
        // Each wait follows its play, so the plays come at 0, 0.1 and 0.5 seconds. The gap of 0.1
        // moves on to pitch 1.1, while the gap of 0.4 exceeds the pause of 0.3 and goes back to 1.
        foreach (var wait in (float[])[0.1f, 0.4f, 0.1f])
        {
            pitches.Add(_stage.Sounds.Play(5)!.Pitch);
            Host.Run(wait);
        }

        Assert.Equal([1, 1.1f, 1], pitches);
    }

    /// <summary>
    /// Number 9 has no row at all, while 4 has a row whose file is missing. Both are warnings and
    /// not errors.
    /// </summary>
    [Theory]
    [InlineData(9, "Sound: 9 - not found")]
    [InlineData(4, "Clip lost did not found!")]
    public void WhatCannotBePlayedIsReportedAndSilent(int id, string line)
    {
        Assert.Null(_stage.Sounds.Play(id));
        Assert.Contains(Host.Lines, written => written.Level == LogLevel.Warning && written.Text == line);
        Assert.Empty(_stage.Playing);
    }

    [Fact]
    public void ARequestCutsTheSoundBeforeItOnTheSameChannel()
    {
        Request(3);
        Request(1);
        // A negative id leaves the channel as it is, so the bell goes on.
        Request(-1);
        var source = Assert.Single(_stage.Playing);
        Assert.Equal(("taps", "bell"), (source.Object.Name, source.Clip!.Name));
        // With the stop flag the channel only falls silent; the song named in the request does not
        // start.
        Request(3, true);
        Assert.Empty(_stage.Playing);
        Assert.Empty(Host.Errors);
        Request(2);
        Assert.Equal("Source with mixer 'Shot' - not found", Assert.Single(Host.Errors));
    }

    [Fact]
    public void ThePlayerSSwitchSilencesEverything()
    {
        _stage.Load();
        var running = _stage.Sounds.Play(3)!;
        var record = _stage.Player.Record<DataBool>(ReferenceType.Bools, SoundStage.Switch);

        record.Set(false);
        // A sound begun while the switch is off still gets a source, only a silent one, so callers
        // need not expect null.
        var later = _stage.Sounds.Play(1)!;
        Assert.Equal((0, 0), (running.Volume, later.Volume));
        // Raising the volume by hand must not get round the switch, which is why the source is
        // muted as well.
        later.Volume = 1;
        Assert.True(later.IsMuted);

        record.Set(true);
        // The running song gets back its own volume of 1, while a new bell starts at the 0.5 of
        // its row.
        Assert.Equal((1, 0.5f), (running.Volume, _stage.Sounds.Play(1)!.Volume));
        Assert.False(later.IsMuted);
    }

    /// <summary>
    /// The gain does not follow the option in a straight line: 50 of 100 gives about 0.45, not 0.5.
    /// </summary>
    [Theory]
    [InlineData(100, 1)]
    [InlineData(50, 0.45f)]
    [InlineData(0, 0)]
    public void AnOptionSetsTheVolumeOfItsGroups(float value, float heard)
    {
        var group = Host.World.Audio.Group("Taps");
        _stage.Sounds.Reaction(Message.OptionChanged, [value, OptionType.CommonSound]);
        // The stage ties no group to the music option, so this must leave the gain as it was.
        _stage.Sounds.Reaction(Message.OptionChanged, [1f, OptionType.MusicSound]);
        Assert.Equal(heard, group.Gain, 0.01f);

        // What was changed and taken back is told for the whole group.
        var before = new OptionEntity { Type = OptionType.CommonSound, Value = new Clamper(0, 100, 100) };
        // The value told here is 100, so the gain returns to 1 from whatever the case had set.
        _stage.Sounds.Reaction(Message.OptionApply, [OptionsGroupType.Sound, new Dictionary<OptionType, IOptionEntity> { [OptionType.CommonSound] = before }]);
        Assert.Equal(1, group.Gain);
    }

    [Fact]
    public void AnObjectSMomentPlaysOneOfItsSounds()
    {
        var settings = SoundStage.Add<SoundSettingsSimple>("boat", boat =>
        {
            // The hit chooses between two sounds and may come once in 0.25 seconds. The step has
            // one sound but asks for five different ones in a row, which cannot be met, and starts
            // after 0.2 seconds.
            boat.selectors =
            [
                new SoundPositioner { target = EffectTarget.Hit, randomSounds = [1, 3], uniqueRandomElementsCount = 2, offset = 0.25f },
                new SoundPositioner { target = EffectTarget.Step, randomSounds = [1], uniqueRandomElementsCount = 5, offset = 0, delay = 0.2f },
            ];
            boat.Transform.Position = new Vector3(5, 0, 0);
        });

        var heard = new List<string>();
        for (var i = 0; i < 4; i++)
        {
            settings.Reaction(Message.SoundRequest, [EffectTarget.Hit]);
            // Comes at the same moment as the request above and is dropped, so one source is
            // running.
            settings.Reaction(Message.SoundRequest, [EffectTarget.Hit]);
            var source = Assert.Single(_stage.Playing);
            Assert.Equal(5, source.Transform.Position.X);
            heard.Add(source.Clip!.Name);
            // Stopped by hand so that the next round finds only its own sound; the 0.3 seconds
            // that follow outlast the offset.
            source.Stop();
            Host.Run(0.3);
        }

        Assert.NotEqual(heard[0], heard[1]);
        // With two sounds that may not repeat, the first two rounds fix the order of the rest.
        Assert.Equal([heard[0], heard[1], heard[0], heard[1]], heard);

        // A sound that may not repeat but has no other to take its place does repeat.
        for (var i = 0; i < 2; i++)
        {
            settings.Play(EffectTarget.Step);
            // Nothing is heard before the delay of 0.2 seconds, and the run of 0.25 takes it past
            // that.
            Assert.Empty(_stage.Playing);
            Host.Run(0.25);
            Assert.Single(_stage.Playing).Stop();
        }
    }

    [Fact]
    public void AValueSSoundFadesInAndOutWithItsBand()
    {
        // The band runs from 1 to 5 with its lower end left out: 1 is silent, 2 and 3 sound, and 7
        // lies outside.
        var engine = SoundStage.Add<SoundSettingsContinuous>("engine", engine => engine.sounds =
            [new SoundContinuous { loop = true, states = [new SoundContinuousState { value = new Clamper(1, 1, 5), clips = [3] }] }]);
        engine.Play(1, SoundContinuousType.None);
        Assert.Empty(_stage.Playing);

        engine.Play(2, SoundContinuousType.None);
        Host.Run(0.25);
        var source = Assert.Single(_stage.Playing);
        Assert.InRange(source.Volume, 0.4f, 0.6f);
        // Longer than the song's three seconds, so only a looping source is still playing.
        Host.Run(4);
        Assert.Equal((1, true), (source.Volume, source.IsPlaying));

        engine.Play(7, SoundContinuousType.None);
        Host.Run(0.6);
        Assert.False(source.IsPlaying);
        engine.Play(3, SoundContinuousType.None);
        // Coming back into the band starts the same source again and does not take a second one.
        Assert.Same(source, Assert.Single(_stage.Playing));
    }

    /// <summary>
    /// Goes by message instead of calling the service, with the id first and the stop flag second.
    /// </summary>
    private void Request(int id, bool stop = false) => ExtensionsBase.Reaction(StaticType.UI, Message.SoundRequest, id, stop);
}
