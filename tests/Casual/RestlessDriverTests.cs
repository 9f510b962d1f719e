/*
 * Plays the driving game at random: 300 times Act draws and does one thing, after which there must
 * be no errors, no debts and no car that isn't bought. Each act's name goes to _done, and Story
 * puts the last twelve before a failure message, so that one can see what led there. The seed
 * decides all draws, so a failing case draws the same numbers again. At the end the game must
 * still find back to its base page and begin a ride.
 */
using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>A child at the wheel: presses whatever is there, in the middle of everything, sets the clock, pulls the plug.</summary>
public sealed class RestlessDriverTests : IDisposable
{
    private readonly HeadlessHost _host = new("driving");
    private readonly List<string> _done = [];
    private Random _random = new(0);

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void NothingBreaksAndTheNextRideCanAlwaysBegin(int seed)
    {
        _random = new Random(seed);
        _host.Run(3);
        // So far that advertisements come between the rides
        for (var i = 0; i < 15; i++) ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!.EndLevel(false, 0);
        // Coins to spend, so that random taps can really buy something.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Set(3000);
        for (var i = 0; i < 300; i++)
        {
            _done.Add(Act());
            Assert.True(!_host.Errors.Any(), Story(string.Join('\n', _host.Errors)));
            var cars = ExtensionsBase.GetDatas<DataUnitsDromlet>(ReferenceType.Units)!;
            Assert.True(cars.Current is { Bought: true }, Story("drives a car of somebody else"));
            Assert.True(ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value >= 0, Story("debts"));
        }

        for (var i = 0; i < 20 && VelmoreBase.UI!.CurrentPage != Page.Base; i++)
        {
            _host.Hand.Press(Key.Escape);
            _host.Run(6);
        }

        _host.Run(30);
        // Pressed and not let go, so the car must have moved two seconds later.
        _host.Hand.Down(new Vector2(960, 540));
        _host.Run(0.1);
        Assert.True(VelmoreBase.UI!.CurrentPage == Page.GameMode, Story($"{VelmoreBase.UI.CurrentPage} instead of a ride"));
        _host.Run(2);
        Assert.True(((GameControllerDromlet)ExtensionsBase.Instance(StaticType.GameManager)!).Vehicle!.DistancePercent > 0, Story("the car stands"));
    }

    private string Act()
    {
        var hand = _host.Hand;
        // Out of 100 draws about 40 tap, 30 drive, 10 press Escape, 14 wait, 3 change the clock
        // and 3 restart.
        switch (_random.Next(100))
        {
            case < 40:
                var buttons = _host.World.FindAll<Selectable>().FindAll(static button => button.IsUsable);
                if (buttons.Count == 0) return "nothing";
                var at = buttons[_random.Next(buttons.Count)].Object;
                // One to three taps with no time between them, so the later ones may hit a button
                // whose page is already closing.
                for (var taps = _random.Next(1, 4); taps > 0; taps--) hand.Tap(at);
                _host.Run(_random.NextDouble());
                return $"tap {at.Name}";
            case < 70:
                hand.Hold(Key.MouseLeft);
                _host.Run(_random.NextDouble() * 8);
                hand.Release(Key.MouseLeft);
                return "drive";
            case < 80:
                hand.Press(Key.Escape);
                return "Escape";
            case < 94:
                _host.Run(_random.NextDouble() * 8);
                return "wait";
            case < 97:
                // Between 40 hours back and 39 ahead; a clock set back must do no harm either.
                _host.Device.UtcNow += TimeSpan.FromHours(_random.Next(-40, 40));
                return "clock";
            default:
                _host.Restart(TimeSpan.FromMinutes(_random.Next(300)));
                _host.Run(2);
                return "restart";
        }
    }

    private string Story(string end) => $"{string.Join(", ", _done.TakeLast(12))}: {end}";
}
