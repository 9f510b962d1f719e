/*
 * Checks how a tutorial record moves through its steps, when it reports its end and where it goes
 * on after a restart. The constructor puts the table in place before the player starts, because
 * records are made from it. The player gets a factory for Profile, the nested class that adds the
 * tutorial collection to the common ones. The three steps need 1, 2 and 1 increments.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class TutorialTests : IDisposable
{
    private readonly Player _player = new(profile: () => new Profile());
    private readonly ReferenceTutorialSteps _steps = new() { items = [new() { order = 0 }, new() { order = 1, count = 2, stepToSave = 0 }, new() { order = 2 }] };

    public TutorialTests()
    {
        _player.Tables[ReferenceType.Tutorials] = new ReferenceTutorials { items = [new() { id = "main", steps = _steps }] };
        _player.Start();
    }

    private DataTutorial Tutorial => _player.Record<DataTutorial>(ReferenceType.Tutorials, "main");

    public void Dispose() => _player.Dispose();

    [Fact]
    public void StepsFollowEachOtherAndTheEndIsToldOnce()
    {
        var hub = new SceneObject("hub").AddComponent<Hub>();
        var screen = new Listener();
        hub.AddSubscriber(screen);
        var steps = new List<(long, bool)>();
        for (var i = 0; i < 4; i++)
        {
            Tutorial.IncrementAmount();
            steps.Add((Tutorial.Step, Tutorial.IsCompleted));
        }

        // The second step needs two, so the second call only raises its amount. After the last one
        // the step equals the number of steps, which leaves no current step.
        Assert.Equal([(1, false), (1, false), (2, false), (3, true)], steps);
        Assert.Null(Tutorial.CurrentStep);
        Assert.Equal([Message.TutorialCompleted], screen.Messages);
    }

    [Fact]
    public void ARestartGoesOnAtTheCheckpoint()
    {
        void Restart()
        {
            // Lets the host run first so that the latest progress is in the save that the restart
            // reads.
            _player.Host.Run(11);
            _player.Restart();
        }

        Tutorial.IncrementAmount();
        Tutorial.IncrementAmount();
        Restart();
        // Progress within a step is kept: one of two is still done.
        Assert.Equal((1, 1), (Tutorial.Step, Tutorial.Amount));
        Tutorial.IncrementAmount();
        Assert.Equal(2, Tutorial.Step);
        Restart();
        // Finishing the second step led to step 2, but the next start goes back to 0, the number
        // which that step gives as its stepToSave.
        Assert.Equal(0, Tutorial.Step);

        // Who skips the tutorial does so at every start.
        Tutorial.IsCompleted = true;
        Assert.Equal(3, Tutorial.Step);
        Tutorial.Complete();
        // Complete moves on by one even past the end, from 3 to 4, so the step may exceed the
        // number of steps.
        Assert.Equal(4, Tutorial.Step);
        Restart();
        Assert.False(Tutorial.IsCompleted);
    }

    private sealed class Profile : ProfileBase
    {
        private readonly DataTutorials _tutorials = new();

        /// <summary>
        /// Keeps the common collections and adds the tutorials under their own key.
        /// </summary>
        protected override List<(string Key, DataCollection Collection)> GetCollections() => [.. base.GetCollections(), ("tutorials", _tutorials)];
    }
}
