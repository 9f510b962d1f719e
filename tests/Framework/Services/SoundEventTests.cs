/*
 * Exercises the tree of sound events, in which a one-shot plays a numbered sound and other nodes
 * choose among events or wrap an output to change, delay, repeat or refuse it. Play returns the
 * audio source, or null where nothing is to be heard, so the tests look at that source and at the
 * stage's running ones. The numbers refer to the table in SoundStage, whose Sounds service has to
 * be up before a node plays.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class SoundEventTests : IDisposable
{
    private readonly SoundStage _stage = new();

    /// <summary>
    /// Builds a new node at each use, so no two places share one; the bell lasts half a second and
    /// the song three.
    /// </summary>
    private static SoundEventOneShot Bell => new() { soundId = 1 };
    private static SoundEventOneShot Song => new() { soundId = 3 };

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void ListsPlayInTurnOrAtRandomWithoutRepetition()
    {
        var turns = new SoundEventList { events = [Bell, Song, Song] };
        // The fourth play goes back to the first of the three events.
        Assert.Equal(["bell", "song", "song", "bell"], Enumerable.Range(0, 4).Select(_ => turns.Play()!.Clip!.Name));

        // With two events and a count of two, an event may not follow itself, so the six plays
        // must alternate whichever comes first.
        var random = new SoundEventRandomList { events = [Bell, Song], uniqueRandomElementsCount = 2 };
        var heard = Enumerable.Range(0, 6).Select(_ => random.Play()!.Clip!.Name).ToList();
        Assert.All(heard.Zip(heard.Skip(1)), static pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void TheOuterNodeHasTheLastWord()
    {
        var boat = new SceneObject("boat");
        boat.Transform.Position = new Vector3(7, 0, 0);
        // Equal bounds take the chance out of the random range, here and in the volumes below.
        SoundEventBase node = new SoundEventRandomPitch { output = Song, pitch = new(2, 2) };
        // The inner volume of 0.1 is set first and the outer 0.9 afterwards, so 0.9 is what
        // remains.
        node = new SoundEventVolume { output = new SoundEventVolume { output = node, volume = new(0.1f, 0.1f) }, volume = new(0.9f, 0.9f) };
        node = new SoundEventLoop { output = new SoundEventTranform { output = node } };

        var source = node.Play(boat.Transform, new Vector3(1, 0, 0))!;
        Assert.Equal((2, 0.9f, true), (source.Pitch, source.Volume, source.Loop));
        // The sound sits on the boat at 7 and not at the position of 1 passed to Play, as the
        // transform node attaches it to its object.
        Assert.Equal((boat, 7), (source.Object.Parent, source.Transform.Position.X));
    }

    [Fact]
    public void GatesRefuseWhatIsTooFarTooOftenOrNotDue()
    {
        var near = new SoundEventListenerDistance { name = "gulls", output = Bell };
        Assert.Null(near.Play());
        Assert.Equal("gulls listener is null!", Assert.Single(_stage.Host.Errors));
        SoundStage.Add<AudioListener>("ear");
        // The limit lies between 49, which is heard, and 60, which is refused.
        Assert.NotNull(near.Play(new Vector3(49, 0, 0)));
        Assert.Null(near.Play(new Vector3(60, 0, 0)));

        var rare = new SoundEventTimeAccess { output = Bell };
        Assert.NotNull(rare.Play());
        Assert.Null(rare.Play());
        _stage.Host.Device.UtcNow += TimeSpan.FromSeconds(1);
        _stage.Host.Step();
        Assert.NotNull(rare.Play());

        // A probability below zero makes the refusal certain, so nothing here depends on luck.
        Assert.Null(new SoundEventProbability { output = Bell, probability = -1 }.Play());
    }

    [Fact]
    public void EachDelayedSoundStartsAfterItsOwnWait()
    {
        var delayed = new SoundEventDelay { output = Song, delay = new(0.1f, 0.1f) };
        // The source is handed out at once, although it starts only when the wait is over.
        var first = delayed.Play()!;
        // The second wait begins two frames after the first, so both are pending together and
        // neither may replace the other.
        _stage.Host.Step(2);
        var second = delayed.Play()!;
        Assert.NotSame(first, second);
        Assert.Empty(_stage.Playing);
        _stage.Host.Run(0.2);
        Assert.True(first.IsPlaying && second.IsPlaying);
    }

    [Fact]
    public void ARepeatedSoundEndsWhenNoneComes()
    {
        var gate = new SoundEventProbability { output = Bell };
        new SoundEventRepeater { output = gate }.Play();
        // The bell lasts half a second, so one still running after 2.2 seconds must be a repeat.
        _stage.Host.Run(2.2);
        Assert.Single(_stage.Playing);
        // From now on the output gives null, which ends the repeating once the current bell has
        // run out.
        gate.probability = -1;
        _stage.Host.Run(1);
        Assert.Empty(_stage.Playing);
    }

    [Fact]
    public void EventsAreFoundByIdAndWhatIsMissingIsNamed()
    {
        // Two entries share an id, and the later one wins.
        var container = new SoundEventsContainer { name = "port", settingsList = [new() { id = "horn", soundEvent = Song }, new() { id = "horn", soundEvent = Bell }] };
        Assert.Equal("bell", container.Play("horn", Vector3.Zero)!.Clip!.Name);
        Assert.Null(container.Play("bell"));
        Assert.Null(new SoundEventOneShot { name = "a" }.Play());
        Assert.Null(new SoundEventDelay { name = "b" }.Play());
        Assert.Null(new SoundEventList { name = "c" }.Play());
        // The errors stand in the order of the calls, and each opens with the name of the
        // container or node that failed. A one-shot without an id reports -1.
        Assert.Equal(["port event 'bell' is not found!", "a sound is -1!", "b sound event is null!", "c events is null!"], _stage.Host.Errors);
    }

    [Fact]
    public void APlayerSSoundFadesWhenItsObjectGoes()
    {
        var player = SoundStage.Add<SoundEventPlayer>("player", player => player.soundEvent = new SoundEventTranform { output = Song });
        _stage.Host.Step(2);
        player.Reaction(Message.ProfileLoaded, []);
        var source = Assert.Single(_stage.Playing);
        // Detached first, so that the source is not destroyed along with the player and its fade
        // can be seen.
        source.Object.SetParent(null);
        player.Object.Destroy();
        _stage.Host.Run(0.25);
        // The fade takes about half a second: half the volume is left at 0.25, and the source
        // itself is gone by 0.55.
        Assert.InRange(source.Volume, 0.4f, 0.6f);
        _stage.Host.Run(0.3);
        Assert.False(source.Exists());
    }
}
