/*
 * Plays two looping pieces through the music controllers and judges them by volume and by which
 * sources are running. Add builds a controller of the wanted type and maps the placements slow and
 * fast to the two sources held by the test. Fades advance with Host.Run, while Pass moves the
 * device clock along with the frames.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Services;

public sealed class MusicTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the stage and its world exist before Looping
    /// creates scene objects.
    /// </summary>
    private readonly SoundStage _stage = new();
    private readonly AudioSource _slow = Looping("slow");
    private readonly AudioSource _fast = Looping("fast");

    private HeadlessHost Host => _stage.Host;

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void OnePieceFadesIntoTheNext()
    {
        var music = Add<MusicController>();
        music.Play("slow");
        Assert.Equal(0, _slow.Volume, 0.1f);
        Host.Run(0.6);
        Assert.Equal((1, true), (_slow.Volume, _slow.IsPlaying));

        // Asking for the piece that is already playing must not begin its fade again, so the
        // volume is still full right after the call.
        music.Play("slow");
        Assert.Equal(1, _slow.Volume);
        music.Play("fast");
        Host.Run(0.6);
        Assert.Equal(1, _fast.Volume);
        // Fading out takes longer than fading in: after 0.6 seconds the new piece is at full
        // volume and the old one is still on its way down.
        Assert.InRange(_slow.Volume, 0.3f, 0.9f);
        Host.Run(1.6);
        Assert.Equal((false, true), (_slow.IsPlaying, _fast.IsPlaying));

        // An unknown placement is reported and leaves the current piece alone.
        music.Play("storm");
        Assert.True(_fast.IsPlaying);
        Assert.Equal("placement 'storm' was not found", Assert.Single(Host.Errors));
    }

    [Fact]
    public void TheMusicFollowsTheBoostAndTheSwitch()
    {
        Add<MusicControllerBase>();
        _stage.Load();
        Assert.Same(_slow, Assert.Single(_stage.Playing));

        _stage.Player.Record<DataTimeBonus>(ReferenceType.TimeBonuses, SoundStage.Boost).Activate();
        Pass(2.5);
        Assert.Same(_fast, Assert.Single(_stage.Playing));
        // With the 2.5 seconds before, this passes the boost's five. The check is for the slow
        // piece being among those playing, as the fast one may still be fading.
        Pass(3);
        Assert.Contains(_slow, _stage.Playing);

        var record = _stage.Player.Record<DataBool>(ReferenceType.Bools, SoundStage.MusicSwitch);
        record.Set(false);
        // No frame runs between the switch and this check, so the music has to stop at once and
        // not fade.
        Assert.Empty(_stage.Playing);
        record.Set(true);
        Assert.Contains(_slow, _stage.Playing);
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void APageWithoutAPieceKeepsTheMusic()
    {
        var music = Add<MusicControllerSetPage>(music => music.settingsPages = [new() { page = Page.Base, music = "slow" }, new() { page = Page.Battle, music = "fast" }]);
        music.Reaction(Message.SetPage, [Page.Battle]);
        // The shop has no row in settingsPages, so the battle piece goes on.
        music.Reaction(Message.SetPage, [Page.Shop]);
        Assert.Same(_fast, Assert.Single(_stage.Playing));
    }

    private static AudioSource Looping(string name)
    {
        var source = SoundStage.Source(name);
        source.Loop = true;
        return source;
    }

    /// <summary>Lets the calendar go on with the frames, as boosts are counted by it.</summary>
    private void Pass(double seconds)
    {
        for (var passed = 0.0; passed < seconds; passed += 0.1)
        {
            Host.Device.UtcNow += TimeSpan.FromSeconds(0.1);
            Host.Run(0.1);
        }
    }

    private T Add<T>(Action<T>? setUp = null) where T : MusicController, new() => SoundStage.Add<T>("Music", music =>
    {
        music.settings = [new() { placement = "slow", sounds = [3], source = _slow }, new() { placement = "fast", sounds = [3], source = _fast }];
        // Runs after the two placements are set, so a caller can add to them or replace them.
        setUp?.Invoke(music);
    });
}
