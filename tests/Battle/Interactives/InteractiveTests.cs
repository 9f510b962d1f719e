using System.Numerics;
using Varnok.Engine;
using Varnok.INTERACTIVES;
using Xunit;

namespace Varnok.Tests.Interactives;

public sealed class InteractiveTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly InteractiveContainer _container;
    private readonly SceneObject _unit;

    public InteractiveTests()
    {
        _host.World.Open(GameInfo.Find("battle"));
        _container = _host.World.Templates.Create("SystemInstantiator/InteractiveContainer").GetComponent<InteractiveContainer>()!;
        _unit = new SceneObject("unit");
        _host.Step();
        _container.SetController(_unit.Transform);
    }

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(4, true)]
    [InlineData(4.01f, false)]
    public void TheKeyUsesWhatIsWithinReach(float distance, bool expected)
    {
        var (lever, page) = Lever(distance);
        Press();
        Assert.Equal(expected, page.Used);
        lever.Destroy();
        _host.Run(0.1);
        Assert.Empty(_container.Interactives);
        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void WhatWorksOnceLeavesTheOthersAlone()
    {
        var (_, near) = Lever(1);
        var (_, far) = Lever(2);
        near.oneTime = true;
        Press();
        Assert.True(near.Used);
        Assert.False(far.Used);
        Press();
        Assert.True(far.Used);
    }

    private void Press()
    {
        _host.Run(0.1);
        _container.Reaction(Message.Button, [ButtonKey.Use, ButtonMode.Down]);
    }

    private static (SceneObject Lever, Noted Reactor) Lever(float distance)
    {
        var lever = new SceneObject("lever");
        lever.Transform.Position = new Vector3(distance, 0, 0);
        lever.AddComponent<InteractiveBehavior>();
        return (lever, lever.AddComponent<Noted>());
    }

    private sealed class Noted : InteractiveReactor
    {
        public bool Used { get; private set; }

        public override void Use(int playerId)
        {
            base.Use(playerId);
            Used = true;
        }
    }
}
