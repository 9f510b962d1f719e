using System.Numerics;
using Varnok.Engine;
using Varnok.Tests.Weapons;
using Xunit;

namespace Varnok.Tests.Characters;

public sealed class InputTests : IDisposable
{
    private readonly Lane _lane = new();
    private readonly Ear _ear = new("listener");

    public void Dispose() => _lane.Dispose();

    [Fact]
    public void AKeyIsHeardAsItGoesDownWhileItIsHeldAndAsItComesUp()
    {
        Make(isMap: true);
        _lane.Host.Hand.Hold(Key.Space);
        _lane.Host.Step();
        _lane.Host.Hand.Release(Key.Space);
        _lane.Host.Step();
        Assert.Equal([ButtonMode.Down, ButtonMode.Press, ButtonMode.Press, ButtonMode.Up], _ear.Heard.Where(line => line.Message == Message.Button).Select(line => line.Parameters.Get<ButtonMode>()));
    }

    /// <summary>The same movement of a hand, in a second, at two frame rates.</summary>
    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    public void AHandTurnsTheViewAlikeAtEveryFrameRate(int frames)
    {
        Make(isMap: true);
        var turned = 0f;
        for (var i = 0; i < frames; i++)
        {
            _lane.World.Input.Look(new Vector2(1200f / frames, 0));
            _lane.World.Step(1.0 / frames);
            turned += _ear.Last(Message.Axis).Get<Dictionary<int, float>>()![(int)Axis.Mouse_X] / frames;
        }

        Assert.Equal(1, turned, 0.06f);
    }

    [Fact]
    public void OneMessageForEachAxisIsReadLikeTheMap()
    {
        Make(isMap: false);
        _lane.Host.Hand.Hold(Key.W);
        _lane.Host.Run(0.1);
        var line = _ear.Heard.Last(line => line.Message == Message.Axis && line.Parameters.Get<Axis>() == Axis.Vertical);
        Assert.True(line.Parameters.TryGetAxis(Axis.Vertical, out var value));
        Assert.Equal(1, value);
        Assert.False(line.Parameters.TryGetAxis(Axis.Horizontal, out _));
    }

    [Fact]
    public void AFingerSteersTheUnitThatItBelongsTo()
    {
        var unit = new SceneObject("unit");
        unit.AddComponent<SettingsContainer>().SetSetting(SettingName.Speed, new Clamper(0, 2, 2));
        unit.AddComponent<Body>().UsesGravity = false;
        unit.AddComponent<TopDownPController>();
        unit.AddComponent<InputMono>();
        _lane.Host.Step(2);
        _lane.Host.Hand.Move(new Vector2(100, 100));
        Assert.Equal(Vector3.Zero, unit.Transform.Position);
        _lane.Host.Hand.Drag(new Vector2(100, 100), new Vector2(136, 100));
        _lane.Host.Step(2);
        var place = unit.Transform.Position;
        Assert.True(place.X > 0.5f);
        _lane.Host.Step(9);
        Assert.Equal(place, unit.Transform.Position);
    }

    [Fact]
    public void AnEvenMovementStaysEvenThroughUnevenFrames()
    {
        Make(isMap: true);
        for (var i = 0; i < 60; i++)
        {
            var seconds = i % 3 == 0 ? 0.025 : 0.009;
            _lane.World.Input.Look(new Vector2((float)(1200 * seconds), 0));
            _lane.World.Step(seconds);
            if (i > 12) Assert.Equal(1, _ear.Last(Message.Axis).Get<Dictionary<int, float>>()![(int)Axis.Mouse_X], 0.01f);
        }
    }

    private void Make(bool isMap)
    {
        var input = new SceneObject("input").AddComponent<InputController>(made =>
        {
            (made.debug, made.axisAsDictionary) = (false, isMap);
            made.AddButtons([ButtonKey.Jump]);
            made.AddAxises([Axis.Horizontal, Axis.Vertical, Axis.Mouse_X, Axis.Mouse_Y]);
        });
        input.AddSubscriber(_ear);
        _lane.Host.Step();
    }
}
