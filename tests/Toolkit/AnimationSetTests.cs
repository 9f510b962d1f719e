/*
 * Checks what the items of one animation set do to the position, scale, angle, size and colour of
 * their targets. Play puts a single Open set on the shared Stand, starts it and runs the host for
 * the given time, after which the tests read the icon or the label. Times are chosen so that a
 * reading falls clearly before or after the end of an item.
 */
using System.Numerics;
using UTTools;
using Varnok.Engine;
using Xunit;
using Item = UTTools.UTAnimation.Item;
using Type = UTTools.UTAnimation.Type;

namespace Varnok.Tests;

public sealed class AnimationSetTests : IDisposable
{
    private readonly Stand _stand = new(Superposition.Merge);

    public void Dispose() => _stand.Dispose();

    private void Play(double seconds, params Item[] items)
    {
        // Old sets go first, so that a test can call Play repeatedly and Open still means the
        // newest items.
        _stand.View.sets.Clear();
        _stand.Add(UIAnimationEvent.Open, false, items);
        _stand.View.PlayAnimation(UIAnimationEvent.Open);
        _stand.Host.Run(seconds);
    }

    [Fact]
    public void ChangesOfOnePropertyFollowOneAnotherAndOthersRunBeside()
    {
        Play(
            0.25,
            new Item { type = Type.Move, target = "icon", newValue = new Vector4(100, 0, 0, 0), time = 0.2f },
            new Item { type = Type.Move, target = "icon", newValue = new Vector4(0, 50, 0, 0), time = 0.2f, relative = true },
            new Item { type = Type.Alpha, target = "icon", newValue = new Vector4(0.5f, 0, 0, 0), time = 0.2f });
        Assert.Equal((100f, 0.5f), (_stand.Icon.Rect.AnchoredPosition.X, _stand.Icon.Color.A));
        // The second move began at 0.2 and is 0.05 seconds into its 0.2, a quarter of the way to
        // 50. The wide range leaves room for easing and for the length of a step.
        Assert.InRange(_stand.Icon.Rect.AnchoredPosition.Y, 5, 30);
        _stand.Host.Run(0.2);
        Assert.Equal(new Vector2(100, 50), _stand.Icon.Rect.AnchoredPosition);
    }

    /// <summary>
    /// An odd number of loops ends at the new value and an even one back at the start, while 0
    /// counts as a single way. The time covers the loops together: three of them must be over
    /// within 0.4 seconds although time is 0.3.
    /// </summary>
    [Theory]
    [InlineData(Type.Scale, 3, 1.2f, 1.2f)]
    [InlineData(Type.Scale, 2, 1.2f, 1)]
    [InlineData(Type.Spin, 2, 30, 0)]
    [InlineData(Type.Move, 0, 30, 30)]
    public void WaysThereAndBackEndWhereTheyShould(Type type, int loops, float value, float end)
    {
        // The parent stands turned by 90 degrees, so a spin reckoned from world angles instead of
        // local ones would end in the wrong place.
        _stand.View.Rect.LocalEuler = new Vector3(0, 0, 90);
        Play(0.4, new Item { type = type, target = "icon", newValue = new Vector4(value, value, type == Type.Spin ? value : 0, 0), time = 0.3f, loops = loops });
        var icon = _stand.Icon.Rect;
        Assert.Equal(end, type switch { Type.Scale => icon.LocalScale.X, Type.Spin => icon.LocalEuler.Z, _ => icon.AnchoredPosition.X }, 3);
    }

    [Fact]
    public void LaterChangeGoesBackToWhereTheEarlierOneReallyEnded()
    {
        // The first item takes the scale from 1 to 1 + 1 = 2. Both ways back must lead to that 2;
        // a start noted before the set began to play would give 1.
        Play(
            0.5,
            new Item { type = Type.Scale, target = "icon", newValue = new Vector4(1, 1, 0, 0), time = 0.1f, relative = true },
            new Item { type = Type.Scale, target = "icon", newValue = new Vector4(5, 5, 0, 0), time = 0.1f, loops = 2 },
            new Item { type = Type.Scale, target = "icon", newValue = new Vector4(7, 7, 0, 0), time = 0.1f, loops = 2 });
        Assert.Equal(new Vector3(2, 2, 1), _stand.Icon.Rect.LocalScale);
    }

    [Fact]
    public void LaterViewsOfARowStartLater()
    {
        // An index of 3 times 0.1 seconds delays the start to 0.3: nothing has changed at 0.25,
        // and at 0.45 the change, over at 0.4, is complete.
        _stand.View.index = 3;
        Play(0.25, new Item { type = Type.Size, target = "label", newValue = new Vector4(300, 40, 0, 0), time = 0.1f, indexBasedDelay = 0.1f });
        Assert.Equal(new Vector2(100, 100), _stand.Label.Rect.SizeDelta);
        _stand.Host.Run(0.2);
        Assert.Equal(new Vector2(300, 40), _stand.Label.Rect.SizeDelta);
    }

    [Fact]
    public void RandomEndsLieBetweenStartAndEnd()
    {
        for (var i = 0; i < 20; i++)
        {
            // Play leaves the icon wherever the draw ended, so each round starts again from (10,
            // 10) to keep the lower bound valid.
            _stand.Icon.Rect.AnchoredPosition = new Vector2(10, 10);
            Play(0.05, new Item { type = Type.Move, target = "icon", newValue = new Vector4(20, 30, 0, 0), time = 0.01f, random = true });
            Assert.InRange(_stand.Icon.Rect.AnchoredPosition.X, 10, 20);
            Assert.InRange(_stand.Icon.Rect.AnchoredPosition.Y, 10, 30);
        }
    }
}
