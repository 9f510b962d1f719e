using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>
/// Each land has roads of its own; somebody who looks gets through all of them, also with clumsy hands. Those win the
/// hardest rides every other time: who loses twenty times in a row had no chance.
/// </summary>
public abstract class EveryRideTests(float margin, int lateFrames, float clumsiness, bool isFar) : IDisposable
{
    private readonly HeadlessHost _host = new("driving");

    public void Dispose() => _host.Dispose();

    [Fact]
    public void CanBeWon()
    {
        _host.Run(3);
        var levels = ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;
        var middle = levels.Items.Count / 2;
        if (isFar)
        {
            levels.Current = middle;
            ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
            _host.Run(1);
        }

        var story = new List<string>();
        for (var ride = isFar ? middle : 0; ride < (isFar ? levels.Items.Count : middle); ride++)
        {
            var tries = 0;
            for (; levels.Current == ride && tries < 20; tries++)
            {
                new Driver(_host, margin, lateFrames, clumsiness, seed: (ride * 20) + tries).Ride();
                _host.Run(1.5);
                _host.Tap("ok");
                for (var wait = 0; wait < 90 && _host.World.Find<AdsCard>() != null; wait++) _host.Run(1);
                if (VelmoreBase.UI!.CurrentPage != Page.Base) _host.Hand.Press(Key.Escape);
                _host.Run(1);
            }

            story.Add($"{ride + 1}: {tries}");
            Assert.True(levels.Current == ride + 1, string.Join(", ", story));
        }

        Assert.Empty(_host.Errors);
    }
}

/// <summary>They take long, so they are classes of their own, which run side by side.</summary>
public sealed class SteadyHandTests() : EveryRideTests(0.6f, 12, 0, isFar: false);

public sealed class SteadyHandFarAwayTests() : EveryRideTests(0.6f, 12, 0, isFar: true);

public sealed class ClumsyHandTests() : EveryRideTests(0.2f, 20, 0.3f, isFar: false);

public sealed class ClumsyHandFarAwayTests() : EveryRideTests(0.2f, 20, 0.3f, isFar: true);
