/*
 * Drives the game with random moves and checks after each that nothing broke. One test mixes taps,
 * drags, waits, clock changes and restarts through Act, and Check compares the screen with the
 * records. The other drags ships hastily and follows their total worth. Both seed the random
 * numbers first, so a failing case can be played again, and note each move so that Story can quote
 * the last twelve.
 */
using System.Numerics;
using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>
/// A child plays: taps and drags whatever is there, several times and in the middle of everything, sets the clock, pulls
/// the plug.
/// </summary>
public sealed class RestlessTests
{
    private readonly Game _game = new();
    private readonly List<string> _done = [];
    private Random _random = new(0);

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    public void NothingBreaksAndTheBayCanBeReachedAgain(int seed, bool knowsGame)
    {
        _random = new Random(seed);
        using var game = _game.Enter(knowsGame);
        // Rich from the start, so that prices hold back few of the random taps.
        if (knowsGame) foreach (var id in new[] { "resources.gold", "resources.gems", "resources.premium" }) Game.Resource(id).Set(1e12);
        for (var i = 0; i < 200; i++)
        {
            _done.Add(Act());
            Check();
        }

        // Escape is tried first, then a button that closes the window; twenty rounds leave room
        // for windows that follow one another.
        for (var i = 0; i < 20 && !MainPage.IsOpen; i++)
        {
            game.Host.Hand.Press(Key.Escape);
            game.Host.Run(6);
            // The lessons leave only the buttons.
            if (!MainPage.IsOpen && (Find("great") ?? Find("close")) is { } way) game.Host.Hand.Tap(way);
            game.Host.Run(1);
        }

        Assert.True(MainPage.IsOpen, Story($"{VelmoreBase.UI!.CurrentPage} does not close"));

        SceneObject? Find(string name) => game.World.FindByName(name);
    }

    /// <summary>Two equal ships are worth one of the next level, so what stands on the board keeps its worth.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void HastyDragsNeitherLoseNorDoubleAShip(int seed)
    {
        _random = new Random(seed);
        using var game = _game.Enter();
        // Holds back the boxes, whose ships would add worth that the test does not count.
        game.World.Find<CaseGenerator>()!.minTutorialStep = int.MaxValue;
        game.Slots.IncrementSlots(5);
        // Levels run from 0 to 3, and 0 leaves the slot empty.
        game.Place([.. game.Slots.All.Select(_ => _random.Next(4))]);
        var worth = Worth();
        for (var i = 0; i < 300; i++)
        {
            var (from, to) = (Cell(), _random.Next(8) == 0 ? game.World.Find<PanelTrack>()!.Object : Cell());
            game.Host.Hand.Down(ScriptedHand.MiddleOf(from));
            game.Host.Hand.Move(ScriptedHand.MiddleOf(to));
            // This and the next line happen while the pointer is still down, so the board grows or
            // a window opens in the middle of a drag.
            if (_random.Next(20) == 0) game.Slots.IncrementSlots(1);
            if (_random.Next(40) == 0) Pages.Open(Page.Settings);
            game.Host.Hand.Up();
            _done.Add($"{from.Name} to {to.Name}");
            if (_random.Next(3) == 0) game.Host.Hand.Tap(ScriptedHand.MiddleOf(from));
            if (!MainPage.IsOpen && _random.Next(3) == 0) game.Close();
            if (_random.Next(20) == 0 && game.Slots.GetFree() is { } free)
            {
                free.SetUnit(game.Units.ItemsByLevel[1].ReferenceId, UnitAction.BoughtFast);
                // A ship of level 1 is worth 2, so the expected sum grows with the purchase.
                worth += 2;
            }

            Assert.True(Worth() == worth, Story($"{worth} became {Worth()}"));
        }

        game.Close();
        // Gives running merges and movements time to end, as the checks below want a board at
        // rest.
        game.Host.Run(1.5);
        Check();
        Assert.False(game.World.Find<PanelDrag>()!.icon!.Object.ActiveSelf);

        // Two ships of level 3 are worth 8 + 8 = 16, the same as one of level 4. Empty slots are
        // left out, because 2 to the power of 0 would count as 1.
        double Worth() => game.Levels.Sum(static level => level == 0 ? 0 : Math.Pow(2, level));
    }

    private string Act()
    {
        var hand = _game.Host.Hand;
        // Of a hundred moves about 45 are taps, 30 drags, 10 Escape and 9 waits; sleep, clock,
        // turn and restart share the last 6.
        switch (_random.Next(100))
        {
            case < 45:
                var buttons = _game.World.FindAll<Selectable>().FindAll(static button => button.IsUsable);
                if (buttons.Count == 0) return "nothing";
                var at = buttons[_random.Next(buttons.Count)].Object;
                for (var taps = _random.Next(1, 4); taps > 0; taps--) hand.Tap(at);
                _game.Host.Run(_random.NextDouble());
                return $"tap {at.Name}";
            case < 75:
                var (from, to) = (Cell(), _random.Next(3) == 0 ? _game.World.Find<PanelTrack>()!.Object : Cell());
                _game.Drag(from, to);
                return $"drag {from.Name} to {to.Name}";
            case < 85:
                hand.Press(Key.Escape);
                return "Escape";
            case < 94:
                _game.Host.Run(_random.NextDouble() * 8);
                return "wait";
            case < 95:
                _game.Host.Sleep(TimeSpan.FromHours(_random.Next(1, 30)));
                return "sleep";
            case < 97:
                // The clock may also jump back, by up to 40 hours.
                _game.Host.Device.UtcNow += TimeSpan.FromHours(_random.Next(-40, 40));
                return "clock";
            case < 98:
                _game.World.Renderer = new CountingRenderer(_random.Next(2) == 0 ? new Vector2(1080, 1920) : new Vector2(1920, 1080));
                _game.Host.Run(0.2);
                return "turn";
            default:
                _game.Restart(TimeSpan.FromMinutes(_random.Next(300)));
                _game.Enter(knowsGame: false);
                return "restart";
        }
    }

    private SceneObject Cell()
    {
        var cells = _game.Board.Dictionary.Values.ToArray();
        return cells[_random.Next(cells.Length)].Object;
    }

    /// <summary>What is seen is what the records say.</summary>
    private void Check()
    {
        // The picture may lag behind the records, so two steps pass before they are compared.
        _game.Host.Step(2);
        Assert.True(!_game.Host.Errors.Any(), Story(string.Join('\n', _game.Host.Errors)));
        foreach (var id in new[] { "resources.gold", "resources.gems", "resources.premium" }) Assert.True(Game.Resource(id).Value >= 0, Story(id));
        var busy = _game.Slots.Units.Count(static slot => slot.State == UnitState.Busy);
        Assert.True(busy <= _game.Slots.Spawns && busy == _game.World.FindAll<ItemUnitSpawnSarvanes>().Count, Story($"{busy} ships at sea"));
        // A ship that is merging may differ from its record for a moment and is passed over; a
        // cell without a ship must match an empty id.
        foreach (var (slot, cell) in _game.Board.Dictionary)
            Assert.True(cell.ItemUnit is { IsMerging: true } || (cell.ItemUnit?.UnitId ?? "") == slot.UnitId, Story($"{cell.Object.Name} shows another ship"));
    }

    private string Story(string end) => $"{string.Join(", ", _done.TakeLast(12))}: {end}";
}
