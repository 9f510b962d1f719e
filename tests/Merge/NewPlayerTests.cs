using Varnok.Engine;
using Xunit;

namespace Varnok.Tests;

/// <summary>The game's main test: what a new player sees, played with the pointer from an empty folder.</summary>
public sealed class NewPlayerTests : IDisposable
{
    private readonly Game _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ANewPlayerLearnsTheGameEarnsShipsAndRanksAndIsPaidForTheTimeAway()
    {
        Assert.Equal(Page.PrivacyPolicy, _game.Arrive());
        _game.Tap("agree");
        Assert.Equal([0, 0, 0, 0], _game.Levels[1..].Prepend(0));
        Assert.Equal(250, _game.Gold);
        Assert.DoesNotContain(_game.Slots.Units, slot => slot.State == UnitState.Busy);

        // A box falls, lands and opens with a tap; a second one follows.
        OpenBox(0);
        OpenBox(1);

        // Two equal ships become the next one, which is celebrated.
        _game.Host.Run(1);
        _game.Drag(_game.Cell(0), _game.Cell(1));
        Assert.Equal([0, 2, 0, 0], _game.Levels);
        _game.Host.Run(1);
        Assert.Equal(Page.NewResearch, VelmoreBase.UI!.CurrentPage);
        _game.Host.Run(2);
        _game.Tap("great");
        _game.Host.Run(1);
        Assert.Equal(Page.CharacterMessage, VelmoreBase.UI!.CurrentPage);

        // At sea it earns at both ends, and sooner after a tap.
        _game.Drag(_game.Cell(1), Track);
        Assert.Equal(UnitState.Busy, _game.Slot(1).State);
        var usual = SecondsToPay();
        Assert.Equal(250 + (usual * 4), _game.Gold, 2);
        SecondsToPay();
        _game.Host.Hand.Tap(_game.World.Find<ItemUnitSpawnSarvanes>()!.Object);
        Assert.True(SecondsToPay() < usual * 0.8);

        // The button beside the board sells the first ship, a little dearer each time.
        Assert.Equal("100", Price);
        BuyFast();
        Assert.Equal("106", Price);
        BuyFast();
        Assert.Equal("111", Price);
        _game.Host.Run(1);
        _game.Drag(_game.Cell(2), _game.Cell(0));
        _game.Host.Run(1);
        Assert.True(_game.Tutorial.IsCompleted);

        new Captain(_game).Play(TimeSpan.FromMinutes(10) - TimeSpan.FromSeconds(_game.World.Time.Now));
        Assert.InRange(_game.Units.MaxLevel, 7, 11);
        Assert.InRange(VelmoreBase.RankSystem!.Current!.Level, 6, 10);
        Assert.InRange(_game.Slots.Items.Count, 8, 10);
        Assert.Empty(_game.Host.Errors);

        // Every opened ship earns while the game is closed.
        var gold = _game.Gold;
        _game.Restart(TimeSpan.FromHours(1));
        _game.Arrive();
        _game.Host.Run(0.5);
        Assert.Equal(Page.OfflineEarning, VelmoreBase.UI!.CurrentPage);
        var earned = _game.Slots.OfflineEarned;
        Assert.True(earned > 0);
        _game.Tap("take");
        Assert.Equal(gold + earned, _game.Gold, 0);
        Assert.Empty(_game.Host.Errors);
    }

    private SceneObject Track => _game.World.Find<PanelTrack>()!.Object;

    private string Price => _game.World.Find<ButtonFastBuyUnitSarvanes>()!.price!.Value;

    private void OpenBox(int place)
    {
        for (var i = 0; i < 120 && _game.Slot(place).UnitId.Length == 0; i++) _game.Host.Step();
        _game.Host.Hand.Tap(_game.Cell(place));
        Assert.Equal(UnitState.Hidden, _game.Slot(place).State);
        _game.Host.Run(1.2);
        _game.Host.Hand.Tap(_game.Cell(place));
        Assert.Equal(UnitState.Normal, _game.Slot(place).State);
    }

    private void BuyFast()
    {
        _game.Tap("FastBuy");
        _game.Host.Run(0.5);
    }

    private double SecondsToPay()
    {
        var start = _game.World.Time.Now;
        var gold = _game.Gold;
        for (var i = 0; i < 3000 && _game.Gold == gold; i++) _game.Host.Step();
        return _game.World.Time.Now - start;
    }
}
