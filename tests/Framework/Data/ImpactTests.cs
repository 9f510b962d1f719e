/*
 * Applies impacts to a ship with speed and health, and follows the speed over time. The
 * constructor gives the ship its values, the receiver of impacts and a factory; the host then
 * moves time on. The speed starts at 5 of at most 10, and each application adds 1.
 */
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests.Records;

public sealed class ImpactTests : IDisposable
{
    private readonly HeadlessHost _host = new();
    private readonly SceneObject _ship = new("ship");
    private readonly SettingsContainer _values;
    private readonly BuffInteractor _receiver;

    public ImpactTests()
    {
        _values = _ship.AddComponent<SettingsContainer>();
        _values.SetSetting(SettingName.Speed, new Clamper(0, 5, 10));
        _values.SetSetting(SettingName.HP, new Clamper(0, 1, 10));
        _receiver = _ship.AddComponent<BuffInteractor>();
        new SceneObject("factory").AddComponent<ImpactFactory>();
    }

    private float Speed => _values.GetSetting(SettingName.Speed).current;

    public void Dispose() => _host.Dispose();

    /// <summary>Each application adds a tenth of the maximum.</summary>
    [Theory]
    [InlineData(ImpactType.Permanent, 0, 6, 6, 6)]
    [InlineData(ImpactType.Timer, 0, 6, 6, 5)]
    [InlineData(ImpactType.Periodic, 3, 6, 7, 8)]
    [InlineData(ImpactType.Periodic, -1, 6, 7, 10)]
    [InlineData(ImpactType.Periodic, 0, 5, 5, 5)]
    public void ValuesChangeAtOnceForAWhileOrAgainAndAgain(ImpactType type, int count, float atOnce, float afterAPeriod, float inTheEnd)
    {
        var heard = new Listener();
        _receiver.AddSubscriber(heard);
        var delta = new Settings();
        delta.Set(SettingName.Speed, new Clamper(0.1f, 0.1f, 0.1f));
        // The ship has no armour value, so this part must be ignored: the ship still has two
        // settings at the end.
        delta.Set(SettingName.Armor, new Clamper(1));
        _receiver.Interact(ImpactFactory.CreateImpact(type, delta, 2f, count)!);
        Assert.Equal([Message.ImpactApplied], heard.Messages);
        Assert.Equal(atOnce, Speed);
        // The period is 2 seconds. A timer is read at 1.5, before it takes its change back; the
        // others at 2.5, after one repetition.
        _host.Run(type == ImpactType.Timer ? 1.5 : 2.5);
        Assert.Equal(afterAPeriod, Speed);
        _host.Run(30);
        // A count of 3 stops at 8, while -1 repeats until the upper limit of 10 holds it.
        Assert.Equal(inTheEnd, Speed);
        Assert.Equal((1, 2), (_values.GetSetting(SettingName.HP).current, _values.GetSettings().Count));
    }

    [Fact]
    public void WithoutAFactoryThereIsNoImpact()
    {
        Assert.Null(ImpactFactory.CreateImpact(ImpactType.None));
        // The restart removes the factory, so even a valid type now gives null.
        _host.Restart();
        Assert.Null(ImpactFactory.CreateImpact(ImpactType.Permanent, new Settings()));
    }
}
