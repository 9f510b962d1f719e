/*
 * Plays an arena match between the player's group and one rival, and checks who may take whom,
 * what rewards and power-ups do, where tags at the edge are placed and how the leader walks. The
 * constructor goes from the menu into the match, drops both shields and stops every PController.
 * From there tests set the sizes with Gather and take people by calling SetMine themselves; those
 * about walking switch the leader on again. _own and _rival belong to this first match, so what a
 * test needs of them is read before the match is left or the host restarted.
 */
using System.Numerics;
using Varnok.Engine;
using Varnok.UI;
using Xunit;

namespace Varnok.Tests;

/// <summary>Two groups in a match, and who can take whom.</summary>
public sealed class CrowdTests : IDisposable
{
    private readonly HeadlessHost _host = new("arena");
    private readonly PlayerHaslow _own;
    private readonly PlayerHaslow _rival;

    public CrowdTests()
    {
        _host.Run(4);
        // Both limits are set before play is tapped, so the match starts with one rival and
        // without neutral people who would blur the counts.
        Dispatcher.botsCount = 1;
        Dispatcher.maxNeutralsOnScene = new Clamper(0);
        _host.Hand.Tap(_host.World.FindByName("play")!);
        _host.Run(3);
        _own = _host.World.FindAll<PlayerHaslow>().Find(static group => group.IsMine)!;
        _rival = _host.World.FindAll<PlayerHaslow>().Find(static group => !group.IsMine)!;
        (_own.Shield, _rival.Shield) = (false, false);
        // Nobody walks: each test says who touches whom.
        foreach (var unit in _host.World.FindAll<PController>()) unit.Enabled = false;
    }

    private AIDispatcherSingle Dispatcher => _host.World.Find<AIDispatcherSingle>()!;

    public void Dispose() => _host.Dispose();

    /// <summary>So many follow the leader then.</summary>
    private List<ColliderInfoHaslow> Gather(PlayerHaslow group, int count)
    {
        // The people already there are noted first, so that Except leaves just the newly spawned
        // ones.
        var known = _host.World.FindAll<ColliderInfoHaslow>();
        // Count includes the leader, hence the one more: a lone leader who is to have 4 followers
        // gets 4 - 1 + 1 = 4 new people, and his group then counts 5.
        Dispatcher.SpawnBots(new Vector3(150, 0, 150), count - group.Count + 1);
        var people = _host.World.FindAll<ColliderInfoHaslow>().Except(known).ToList();
        // SetMine gives null when the person is not taken, so a group that stays too small fails
        // here already.
        foreach (var person in people) Assert.NotNull(group.Recruiter!.SetMine(person, attack: false));
        return people;
    }

    /// <summary>
    /// With the leaders the groups count 5 against 5, 6 against 5 and 10 against 5. Equals take
    /// nothing from each other, one person more is enough, and a shield holds even against twice
    /// the number.
    /// </summary>
    [Theory]
    [InlineData(4, 4, false, false)]
    [InlineData(5, 4, false, true)]
    [InlineData(9, 4, true, false)]
    public void OnlyASmallerGroupWithoutAShieldIsRobbed(int mine, int theirs, bool shield, bool isTaken)
    {
        Gather(_own, mine);
        var victim = Gather(_rival, theirs)[0];
        _rival.Shield = shield;
        var own = _own.Count;
        // Without attack a person of another group is refused at any of these sizes.
        Assert.Null(_own.Recruiter!.SetMine(victim, attack: false));
        Assert.Equal(isTaken, _own.Recruiter.SetMine(victim, attack: true) != null);
        Assert.Equal(own + (isTaken ? 1 : 0), _own.Count);
        Assert.Equal(theirs + (isTaken ? 0 : 1), _rival.Count);
        Assert.Equal(isTaken ? 0 : 1, _rival.Team == victim.PController!.Team ? 1 : 0);
    }

    [Fact]
    public void ALoneLeaderJoinsWhoTakesHimAndPeopleComeToSee()
    {
        Gather(_own, 3);
        // Teams[-1] counts the people who follow nobody; ten more of them appear when a leader is
        // taken.
        var free = Dispatcher.Teams[-1];
        Assert.NotNull(_own.Recruiter!.SetMine(_rival.ColliderInfo!, attack: true));
        Assert.True(_rival.IsDead);
        // Three followers and the leader make four, and the rival's leader is the fifth.
        Assert.Equal(5, _own.Count);
        Assert.Equal(free + 10, Dispatcher.Teams[-1]);
        Assert.Equal(0, Dispatcher.Teams[1]);
        Assert.Equal(1, _own.Position);
    }

    [Fact]
    public void WhoeverTakesThePlayersLeaderEndsTheMatchAndTheRewardIsPaidOnce()
    {
        Gather(_rival, 5);
        _rival.Recruiter!.SetMine(_own.ColliderInfo!, attack: true);
        _host.Run(1);
        // Read now, because leaving the match removes the groups.
        var reward = _own.Reward!.GetAmount(VelmoreBase.Payer!);
        // The second press follows without a frame between them. If each press paid, the gold
        // would be twice the reward.
        _host.Hand.Press(Key.Escape);
        _host.Hand.Press(Key.Escape);
        _host.Run(2);
        Assert.Equal(reward, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!.Value);
        Assert.Empty(_host.World.FindAll<PlayerHaslow>());
        Assert.Empty(_host.Errors);
    }

    /// <summary>
    /// The game is closed after the player's leader was taken, while the table of results is open,
    /// or shortly after a tap on double.
    /// </summary>
    [Theory]
    [InlineData("out")]
    [InlineData("table")]
    [InlineData("film")]
    public void WhoClosesTheGameBeforeHeTakesHisRewardHasItOnceAtTheNextStart(string moment)
    {
        Gather(_rival, 5);
        if (moment == "out")
        {
            _rival.Recruiter!.SetMine(_own.ColliderInfo!, attack: true);
        }
        else
        {
            // Goes straight to the table with the final standings instead of playing until the
            // match is over.
            ExtensionsBase.Reaction(StaticType.UI, Message.GamePhase, GamePhase.Result);
            Pages.Open(Page.Result, _host.World.Find<GameManagerHaslow>()!.GetPlayers(isFinal: true));
        }

        _host.Run(5);
        if (moment == "film") _host.Tap("double", 0.3);
        // The three amounts are taken from the old match, since the restart below replaces its
        // world.
        var gold = _own.Reward!.GetAmount(VelmoreBase.Payer!);
        var experience = _own.RewardPlace!.GetAmount(VelmoreBase.Payer!);
        Assert.True(gold > 0 && experience > 0);
        var largest = _own.Largest;
        // The first start has to pay what is owed. The second has to find the same amounts, which
        // shows that nothing is paid again.
        for (var start = 0; start < 2; start++)
        {
            _host.Restart();
            _host.Run(4);
            Assert.Equal(gold, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!.Value);
            Assert.Equal(experience, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.experience")!.Value);
            Assert.Equal(largest, ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.peoples.max")!.Value);
        }

        Assert.Empty(_host.Errors);
    }

    [Fact]
    public void APowerUpIsTakenAlsoRightAfterSomebodyWas()
    {
        var touch = _own.ColliderInfo!.Attacker!;
        // Makes it look as if somebody had been taken just now. Only half of the touch's time runs
        // afterwards, so the power-up has to be taken while that delay still lasts.
        touch.DelayTime = _host.World.Time.Now;
        var powerUp = _host.World.Templates.Find("Prefabs/Bonuses/speed")!.Create(null);
        powerUp.Transform.Position = _own.Transform.Position;
        _host.Run(touch.time / 2);
        Assert.True(powerUp.IsDestroyed);
    }

    [Fact]
    public void APurseIsPaidToThePlayerAndTakenAwayByOthers()
    {
        var gold = ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!;
        var before = gold.Value;
        var rival = _host.World.FindAll<PlayerHaslow>().Find(static group => !group.IsMine)!;
        // The rival's purse vanishes and leaves the player's gold as it was; the player's own adds
        // 20.
        foreach (var (taker, paid) in new[] { (rival, 0), (_own, 20) })
        {
            var purse = _host.World.Templates.Find("Prefabs/Bonuses/purse")!.Create(null);
            purse.GetComponent<BonusReward>()!.Get(taker.ColliderInfo!);
            Assert.True(purse.IsDestroyed);
            Assert.Equal(before + paid, gold.Value);
        }
    }

    [Fact]
    public void OfTwoPowerUpsThatWidenTheSphereTheWiderCountsUntilItEnds()
    {
        var sphere = _own.Recruiter!.Collider!;
        // The first bonus runs for 4 seconds with radius 16, the second for 2 seconds with 24, and
        // 8 is the radius without either. After 1 second both run and 24 wins, after 3 only the
        // first is left, after 5 neither.
        _own.StartBonus("radius", 4f, 16f, 8f, -1);
        _own.StartBonus("magnet", 2f, 24f, 8f, -1);
        _host.Run(1);
        Assert.Equal(24, sphere.Radius);
        _host.Run(2);
        Assert.Equal(16, sphere.Radius);
        _host.Run(2);
        Assert.Equal(8, sphere.Radius);
    }

    /// <summary>
    /// The middle of 1000 by 800 is 500, 400, and the last argument of Of lifts 400 to 464. At 1.2
    /// the tag would stand at 1200 and is held at 1000 - 128 = 872; at -1 its height is held at
    /// 128.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 500, 464, true, 0)]
    [InlineData(1.2f, 0.5f, 872, 464, false, 90)]
    [InlineData(0.5f, -1f, 500, 128, false, 0)]
    public void ATagWaitsAtTheEdgeAndPointsOut(float x, float y, float left, float up, bool isInside, float angle)
    {
        var place = EdgePlacement.Of(new Vector2(x, y), new Vector2(1000, 800), new Vector2(128), new Vector2(128), 64);
        Assert.Equal((new Vector2(left, up), isInside), (place.Position, place.OnScreen));
        Assert.Equal(angle, place.Angle, 0.01f);
    }

    /// <summary>
    /// The corner covers what is left of 400 and above 800 - 300 = 500. From 100, 640 it is 300 to
    /// the side but 140 down, so the tag goes down; from 350, 640 it is 50 to the side, so it goes
    /// there.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.8f, 100, 500)]
    [InlineData(0.35f, 0.8f, 400, 640)]
    public void ATagBehindTheBoardStepsOutOnTheShorterWay(float x, float y, float left, float up)
    {
        var place = EdgePlacement.Of(new Vector2(x, y), new Vector2(1000, 800), new Vector2(50), new Vector2(50), 0, corner: new Vector2(400, 300));
        Assert.Equal((new Vector2(left, up), false), (place.Position, place.OnScreen));
    }

    [Fact]
    public void ALeaderWhoRunsStraightIntoAHouseFindsHisWayRoundIt()
    {
        var house = _host.World.FindAll<BoxCollider>().First(static wall => wall.Object.Name == "house1");
        var middle = house.Transform.Position;
        var leader = _own.GetComponent<PController>()!;
        leader.Enabled = true;
        _host.Hand.Hold(Key.D);
        _host.Hand.Hold(Key.S);
        _host.Run(0.2);
        // The direction is measured from the walking leader, so the test need not know how keys
        // map to the board.
        var way = Vector3.Normalize(leader.Movement);
        // He is put 8 before the middle of the house and 1 to the side, as the second vector
        // stands at right angles to the way.
        _own.ColliderInfo!.Place(middle - (way * 8) + new Vector3(way.Z, 0, -way.X));
        _host.Run(2.5);
        // The product tells how far he is past the middle along the way. He begins at -8, so more
        // than 5 means that he got round.
        Assert.True(Vector3.Dot(_own.Transform.Position - middle, way) > 5, $"{_own.Transform.Position} at a house at {middle}, on the way to {way}");
    }

    [Theory]
    [InlineData(Key.D, 60, 0)]
    [InlineData(Key.W, 0, 60)]
    public void ADragLeadsWhereTheKeyDoes(Key key, float x, float y)
    {
        var leader = _own.GetComponent<PController>()!;
        leader.Enabled = true;
        _host.Hand.Hold(key);
        _host.Run(0.2);
        var way = Vector3.Normalize(leader.Movement);
        _host.Hand.Release(key);
        _host.Run(0.5);

        var (input, start) = (_host.World.Input, _host.World.Renderer.Size * 0.4f);
        input.MovePointer(start);
        input.SetPointer(0, true);
        _host.Run(0.1);
        input.MovePointer(start - new Vector2(x, y));
        _host.Run(0.2);
        // The product of two directions of length 1 is the cosine between them, so 0.9 allows
        // about 25 degrees. The drag first goes against the key and then, without letting go,
        // along with it.
        Assert.True(Vector3.Dot(Vector3.Normalize(leader.Movement), way) < -0.9f);
        input.MovePointer(start + new Vector2(x, y));
        _host.Run(0.2);
        Assert.True(Vector3.Dot(Vector3.Normalize(leader.Movement), way) > 0.9f);
    }

    [Fact]
    public void LeavingTheMatchPaysNothingAndLeadsToTheMenu()
    {
        // Two presses have to lead back to the match; after the third a WindowExit is open, and
        // its button is the way out.
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        Assert.Equal(Page.Battle, VelmoreBase.UI!.CurrentPage);
        _host.Hand.Press(Key.Escape);
        _host.Run(0.5);
        _host.Hand.Tap(_host.World.FindAll<HASLOW.WindowExit>().Find(static window => window.OnScreen)!.exitButton!.Object);
        _host.Run(2);
        Assert.Equal(Page.Base, VelmoreBase.UI!.CurrentPage);
        Assert.Equal(0, ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.gold")!.Value);
        Assert.True(_host.World.FindByName("play")!.ActiveInHierarchy);
        Assert.Empty(_host.Errors);
    }
}
