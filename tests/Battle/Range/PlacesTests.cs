/*
 * Walks, sails and drives through the places of the "range" world and checks how they answer to
 * keys and positions. Most tests call Enter first, which loads a place and opens the battle page,
 * so that CurrentTransform is there to be moved. They then set the player or a vehicle right where
 * something should happen, hold or press keys, and let the host run before they look. The time
 * between a key and a check is part of the test, as with the fuse of the barrel.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.RANGE;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests.Range;

public sealed class PlacesTests : IDisposable
{
    private readonly HeadlessHost _range = new("range");

    public void Dispose() => _range.Dispose();

    /// <summary>The lobby's camera is for the list of places only.</summary>
    [Fact]
    public void WhoComesThroughAPortalSeesAsEverywhere()
    {
        _range.Run(2);
        Pages.Open(Page.Battle);
        // Goes from place to place with the battle page open and never returns to the list, so no
        // lobby camera may be left.
        foreach (var place in new[] { "finds", "start" })
        {
            ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, place, true);
            _range.Run(2);
        }

        Assert.Empty(_range.World.FindAll<CameraInBase>());
    }

    [Theory]
    [InlineData(Key.A)]
    [InlineData(Key.S)]
    [InlineData(Key.W)]
    public void AShipThatRanAgroundComesFreeAgain(Key away)
    {
        Enter("bay");
        // Sailing makes the ship the current transform, which is why it is fetched only after the
        // second that follows.
        _range.World.Find<Harbour>()!.sail!.Press();
        _range.Run(1);
        var ship = VelmoreBase.GameManager!.CurrentTransform!;
        ship.Position = new Vector3(54, 0, 74);
        ship.Rotation = Angles.LookAlong(Vector3.UnitX);
        _range.Hand.Hold(Key.D);
        _range.Run(2);
        // Makes sure that the ship really is stuck: with D still held it may move less than 1 in a
        // further second. Otherwise the test would prove nothing about coming free.
        var shore = ship.Position;
        _range.Run(1);
        Assert.True(Vector3.Distance(shore, ship.Position) < 1, "it is not aground");
        _range.Hand.Release(Key.D);
        _range.Hand.Hold(away);
        _range.Run(6);
        // Each of the three keys alone must bring the ship more than 12 away from the shore within
        // six seconds.
        Assert.True(Vector3.Distance(shore, ship.Position) > 12);
    }

    [Fact]
    public void ALitBarrelBurstsWithWhatStandsBesideItAsOftenAsItIsSetUp()
    {
        Enter("finds");
        var barrel = _range.World.FindByName("charge0")!;
        var crate = _range.World.FindByName("crate10")!;
        // Beside the barrel and near enough to light it with E.
        VelmoreBase.GameManager!.CurrentTransform!.Position = barrel.Transform.Position + new Vector3(0, 0.1f, -1.2f);
        _range.Run(0.2);
        _range.Hand.Press(Key.E);
        _range.Run(1);
        Assert.Equal("2", _range.World.Find<InteractiveItemController>()!.grenadeCount!.Value);
        Assert.NotNull(_range.World.Find<InteractiveTimer>());
        // One second after lighting, the timer runs and the crate still stands. After four seconds
        // both the crate and the timer must be gone.
        Assert.True(crate.ActiveSelf);
        _range.Run(3);
        Assert.False(crate.ActiveSelf);
        Assert.Null(_range.World.Find<InteractiveTimer>());

        // Brings back the barrel and the crate, so that the second round also shows that they can
        // burst again.
        _range.World.Find<SetUpAgain>()!.Use(0);
        _range.Run(1);
        Assert.True(barrel.ActiveSelf && crate.ActiveSelf);
        _range.Hand.Press(Key.E);
        _range.Run(1);
        // The menu is opened while the fuse burns. The barrel must burst all the same, and no
        // timer may be left once the menu is closed.
        _range.Hand.Press(Key.Escape);
        _range.Run(3);
        Assert.False(barrel.ActiveSelf);
        _range.Hand.Press(Key.Escape);
        _range.Run(0.5);
        Assert.Null(_range.World.Find<InteractiveTimer>());
        Assert.Empty(_range.Errors);
    }

    [Fact]
    public void BootsMakeOneFasterAtOnce()
    {
        Enter("finds");
        var unit = VelmoreBase.GameManager!.CurrentTransform!;
        _range.Hand.Hold(Key.W);
        // Time to reach full speed before it is measured. W stays down to the end, so the rise
        // from 4.2 to 5.1 comes from the boots alone.
        _range.Run(0.3);
        var body = unit.Object.GetComponent<Body>()!;
        Assert.Equal(4.2f, body.Velocity.Length(), 0.1f);
        unit.Position = _range.World.FindByName("Boots")!.Transform.Position;
        _range.Run(0.3);
        Assert.Equal(5.1f, body.Velocity.Length(), 0.1f);
    }

    [Fact]
    public void NoWordsOfThePlaceStandBehindTheMenu()
    {
        Enter("finds");
        var words = _range.World.FindByName("again")!.GetComponentInChildren<WorldText>()!;
        // The first Escape opens the menu and hides the words, the second closes it and must bring
        // them back.
        foreach (var isOpen in (bool[])[true, false])
        {
            _range.Hand.Press(Key.Escape);
            _range.Run(0.5);
            Assert.Equal(!isOpen, words.Enabled);
        }
    }

    [Fact]
    public void AnObstacleTellsTheKeyThatLeadsOverIt()
    {
        Enter("start");
        var hints = _range.World.Find<KeyHints>()!;
        // The obstacle near z = 20 asks for crouching, the one near z = 9 for a jump. After the
        // jump its hint must no longer stand there.
        Stand(20);
        Assert.Equal("hint_crouch".Translate(), hints.text!.Value);
        Stand(9);
        Assert.Equal("hint_jump".Translate(), hints.text!.Value);
        _range.Hand.Press(Key.Space);
        _range.Run(3);
        Assert.NotEqual("hint_jump".Translate(), hints.text!.Value);

        void Stand(float at)
        {
            VelmoreBase.GameManager!.CurrentTransform!.Position = new Vector3(0, 0.1f, at);
            _range.Run(2);
        }
    }

    [Fact]
    public void NoShipLeavesTheBay()
    {
        Enter("bay");
        _range.World.Find<Harbour>()!.sail!.Press();
        _range.Run(1);
        var ship = VelmoreBase.GameManager!.CurrentTransform!;
        ship.Position = new Vector3(135, 0, 100);
        _range.Hand.Hold(Key.D);
        _range.Run(12);
        // The ship starts at 135, so the lower bound shows that it did sail on, and the upper one
        // that something stopped it within the twelve seconds.
        Assert.InRange(ship.Position.X, 140, 150);
        Assert.Equal("bay_end".Translate(), _range.World.Find<HintLine>()!.text!.Value);
    }

    [Fact]
    public void AnEmptyTankStaysOnTheSlope()
    {
        Enter("start");
        var tank = _range.World.FindByName("tank")!.Transform;
        // A spot on the slope: a tank that slid would be more than 0.1 away after three seconds.
        var place = new Vector3(44.3f, 0.3f, -6.8f);
        tank.Position = place;
        _range.Run(3);
        Assert.True(Vector3.Distance(place, tank.Position) < 0.1f);
    }

    [Fact]
    public void NobodyGetsOutIntoAHouse()
    {
        Enter("start");
        var car = _range.World.FindByName("car")!.Transform;
        var player = VelmoreBase.GameManager!.CurrentTransform!;
        player.Position = car.Position + new Vector3(0, 0.1f, 3);
        _range.Run(0.2);
        // The player gets in while the car stands free; only then is the car moved beside the
        // barn, and the second E lets him out there.
        _range.Hand.Press(Key.E);
        // The barn is on the driver's side.
        (car.Position, car.Rotation) = (new Vector3(30, 0.1f, 13), Quaternion.Identity);
        _range.Run(0.5);
        _range.Hand.Press(Key.E);
        _range.Run(0.5);
        // The car stands at x = 30, so he must have got out on the side away from the barn.
        Assert.True(player.Position.X > 31);
    }

    /// <summary>
    /// The order matters: the first place has to be up before another is requested, and that one
    /// loaded before the battle page brings in the player.
    /// </summary>
    private void Enter(string place)
    {
        _range.Run(2);
        ExtensionsBase.Reaction(StaticType.SceneManager, Message.LoadLevelRequest, place, true);
        _range.Run(2);
        Pages.Open(Page.Battle);
        _range.Run(1);
    }
}
