/*
 * Plays the driving game in a headless host: a test lets game time pass with Run, sends presses
 * and taps through the hand or by a button's name, then reads pages, saved data and objects of the
 * world. xUnit builds a new instance for each test, so each starts with a host of its own, and
 * Dispose closes it. The shortcuts for levels, money, cars and game look their target up on each
 * use, so after a restart they don't hold on to an old object. Rides are driven by Driver where
 * the test needs somebody who looks, and by a button that is just held down where it doesn't.
 */
using System.Numerics;
using Varnok.DROMLET;
using Varnok.Engine;
using Varnok.UI.DROMLET;
using Wimbre.UI;
using Xunit;

namespace Varnok.Tests;

public sealed class DrivingTests : IDisposable
{
    /// <summary>
    /// Not readonly, because one test swaps hosts to act out a sudden end. Dispose closes only the
    /// host that is here last, so whoever replaces it must dispose the one before.
    /// </summary>
    private HeadlessHost _host = new("driving");

    private World World => _host.World;

    /// <summary>
    /// Current counts from zero and goes up by one with a won ride, so 3 means that three rides are
    /// won and the fourth is next.
    /// </summary>
    private static DataLevels Levels => ExtensionsBase.GetDatas<DataLevels>(ReferenceType.Scenes)!;

    private static Page CurrentPage => VelmoreBase.UI!.CurrentPage;

    private static double Money => ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Value;

    public void Dispose() => _host.Dispose();

    /// <summary>Somebody who looks earns the second car, drives it, and finds it again after a restart.</summary>
    [Fact]
    public void TheFirstLevelsFromAnEmptyFolder()
    {
        _host.Run(3);
        // A lost ride leaves Current as it is and costs one of the twelve tries. The loop also
        // ends when the tries run out, so the assertion behind it decides whether three rides were
        // won.
        for (var tries = 0; Levels.Current < 3 && tries < 12; tries++)
        {
            Ride();
            _host.Run(1.5);
            _host.Tap("ok");
            Assert.Equal(Page.Base, CurrentPage);
        }

        Assert.Equal(3, Levels.Current);
        Assert.True(Money >= 300);
        _host.Tap("garage");
        Assert.Equal(Page.Shop, CurrentPage);
        // Leaves the shop from its films page. On the next visit the test taps buy without
        // choosing a page, so the shop must open where that button is.
        _host.Tap("films");
        _host.Tap("close");
        _host.Run(1);
        _host.Tap("garage");
        _host.Run(0.5);
        _host.Tap("buy");
        _host.Run(8);
        var bought = Cars.Current!;
        Assert.True(bought is { Bought: true, ReferenceId: not "units.taxi" });
        // Money was at least 300 before, so falling below it proves that the car was paid for,
        // without the test knowing the price.
        Assert.True(Money < 300);
        _host.Restart();
        _host.Run(3);
        // The object in bought dates from before the restart, so only its id is compared with the
        // car that was loaded again.
        Assert.Equal((3, bought.ReferenceId), (Levels.Current, Cars.Current!.ReferenceId));
        Ride();
        Assert.Empty(_host.Errors);
    }

    /// <summary>From the third ride on whoever only holds crashes.</summary>
    [Fact]
    public void WhoNeverLetsGoSeldomArrives()
    {
        _host.Run(3);
        var won = new List<int>();
        // The index counts from zero, so 2 is the third ride.
        for (var ride = 2; ride < Levels.Items.Count; ride++)
        {
            Levels.Current = ride;
            // The index alone doesn't change the road. This message brings the game back to its
            // base page with the ride at that index, and Defeat doesn't move the index on.
            ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
            _host.Run(1);
            _host.Hand.Hold(Key.MouseLeft);
            for (var second = 0; second < 90 && CurrentPage == Page.GameMode; second++) _host.Run(1);
            _host.Hand.Release(Key.MouseLeft);
            // Only the result page is a win. A crash, or a ride that still goes on after 90
            // seconds, doesn't count.
            if (CurrentPage == Page.Result) won.Add(ride + 1);
            _host.Run(1.5);
            _host.Hand.Press(Key.Escape);
            // The way back may lead through an advertisement, which has to be gone before the next
            // ride is set up.
            for (var wait = 0; wait < 90 && World.Find<AdsCard>() != null; wait++) _host.Run(1);
            if (CurrentPage != Page.Base) _host.Hand.Press(Key.Escape);
            _host.Run(1);
        }

        Assert.True(won.Count <= 3, $"won {string.Join(", ", won)}");
    }

    /// <summary>A host that is only disposed is a power cut: nobody is told.</summary>
    [Fact]
    public void ARideIsPaidAlsoIfTheGameDiesOnItsResult()
    {
        var folder = Directory.CreateTempSubdirectory("varnok-").FullName;
        // The host of the field initializer has to be closed here, as the next line overwrites the
        // only reference to it.
        _host.Dispose();
        _host = new HeadlessHost("driving", data: folder);
        _host.Run(3);
        Ride();
        _host.Run(1.5);
        // The result is shown while the index is still 0: the win is not booked yet, and in this
        // gap the host is going to die.
        Assert.Equal((Page.Result, 0), (CurrentPage, Levels.Current));
        // Close calls are luck.
        var pay = ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, WindowResultDromlet.Unpaid)!.Value;
        // The exact sum varies, so only its lower bound is checked here. The value itself is kept
        // in pay for the comparison after the next start.
        Assert.True(pay >= 100);
        Assert.True(World.FindAll<LevelDromlet>()[0].Passenger!.ActiveInHierarchy, "still in the car");
        _host.Dispose();
        _host = new HeadlessHost("driving", profile: folder);
        // The new host must have taken over all it needs in its constructor, since the folder is
        // gone before its first frame.
        Directory.Delete(folder, recursive: true);
        _host.Run(3);
        // The player began without money, so the sum must be exactly pay: neither lost nor paid
        // twice.
        Assert.Equal((1, pay), (Levels.Current, Money));
        // A second start shows that the open payment was cleared. If it were still noted, 110
        // coins would turn into 220.
        _host.Restart();
        _host.Run(3);
        Assert.Equal((1, pay), (Levels.Current, Money));
    }

    /// <summary>Who crashes behind the middle may go on: from before the crossing, on an empty road, once for each film.</summary>
    [Fact]
    public void ARevivalGoesOnWhereTheCarCrashed()
    {
        _host.Run(3);
        // Taken once and used for all tries, which works only as long as each ride uses the same
        // vehicle object.
        var car = Game.Vehicle!;
        for (var tries = 0; CurrentPage != Page.Fail && tries < 20; tries++)
        {
            _host.Hand.Hold(Key.MouseLeft);
            // Drives with care up to 42 percent of the way; from there the button is simply held
            // until the ride ends in a crash or at its goal.
            new Driver(_host).Drive(until: () => car.DistancePercent > 0.42f);
            while (CurrentPage == Page.GameMode) _host.Hand.Hold(Key.MouseLeft);
            _host.Hand.Release(Key.MouseLeft);
            // Only a crash well behind the middle is of use: one at 0.47 is dismissed with ok and
            // tried again, one at 0.6 is kept.
            if (CurrentPage == Page.Fail && car.DistancePercent > 0.51f) break;
            _host.Run(1.5);
            _host.Tap("ok");
        }

        Assert.Equal(Page.Fail, CurrentPage);
        // Noted before more time passes, because the wreck may still slide.
        var (place, percent) = (car.Transform.Position, car.DistancePercent);
        _host.Run(1.5);
        // The wreck lies on the road, not in the next house.
        Assert.InRange(Vector3.Distance(place, car.Transform.Position), 0, 5.5);
        _host.Hand.Tap(World.FindByName("revive")!.Find("button")!);
        _host.Run(0.5);
        Assert.NotNull(World.Find<AdsCard>());
        // Tapping the button is not enough: while the film runs, the page stays and nobody is
        // revived.
        Assert.Equal(Page.Fail, CurrentPage);
        // Goes frame by frame, at most 3600 of them, so that the position is read in the very
        // frame in which the ride goes on. Whole seconds would let the car crawl away first.
        for (var frame = 0; frame < 60 * 60 && CurrentPage == Page.Fail; frame++) _host.Step();
        Assert.Equal(Page.GameMode, CurrentPage);
        Assert.False(car.IsCrashed);
        var revived = car.Transform.Position;
        _host.Run(2);
        // Until the player presses, the car crawls.
        Assert.Equal(Page.GameMode, CurrentPage);
        Assert.InRange(car.Transform.Position.Z - revived.Z, 1, 2);
        // Z grows along the road, so the car may stand up to 22 behind the crash or up to 14 ahead
        // of it, crawling included.
        Assert.InRange(place.Z - car.Transform.Position.Z, -14, 22);
        Assert.InRange(car.DistancePercent, percent - 0.25f, percent + 0.15f);
        Assert.True(new Driver(_host).Drive() is Page.Result or Page.Fail);
        Assert.Empty(_host.Errors);
    }

    /// <summary>Wherever the car crashes, it goes on from a place that nobody drives over.</summary>
    [Fact]
    public void NobodyIsRevivedAmongTheTraffic()
    {
        _host.Run(3);
        for (var ride = 0; ride < Levels.Items.Count; ride++)
        {
            Levels.Current = ride;
            ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
            _host.Run(0.2);
            var car = Game.Vehicle!;
            var road = car.Way!.Waypoints;
            var traffic = Game.CurrentLevel!.spawns.Where(static spawn => spawn.team == 1).Select(static spawn => spawn.Way!.Waypoints).ToList();
            // Needs a road of at least four waypoints whose Z grows. The first three and the last
            // are left out, and a crash is tried every 2 units between.
            for (var z = road[3].Position.Z; z < road[^2].Position.Z; z += 2)
            {
                // Takes the nearest waypoint and replaces only its Z. With waypoints at Z 10 and
                // 20, a crash at 14 gets X and Y of the first.
                car.Transform.Position = road.MinBy(point => Math.Abs(point.Position.Z - z))!.Position with { Z = z };
                // No frame runs between crash and revival, so the place read below comes from
                // Revive alone.
                car.Crash();
                car.Revive();
                var place = car.Transform.Position;
                // Pairs each waypoint with the next and takes the shortest distance over all parts
                // of all ways. Min throws on an empty sequence, so each ride needs traffic, and
                // each way two waypoints.
                var free = traffic.Min(way => way.Zip(way[1..]).Min(part => Distance(place, part.First.Position, part.Second.Position)));
                Assert.True(free > 6, $"ride {ride + 1}: a crash at {z} leads to {place}, {free} from the traffic");
            }
        }

        // Distance to a stretch of road, not to the endless line through it. From (0,0,0) to
        // (0,0,10), the place (3,0,14) gives a share of 140 / 100, clamped to 1, so it is measured
        // to the end: 5. Both ends must differ, as their distance is the divisor.
        static float Distance(Vector3 place, Vector3 from, Vector3 to)
        {
            var share = Math.Clamp(Vector3.Dot(place - from, to - from) / Vector3.DistanceSquared(from, to), 0, 1);
            return Vector3.Distance(place, Vector3.Lerp(from, to, share));
        }
    }

    /// <summary>Whoever holds before the road is there, or while an advertisement lies over it, drives as soon as it is free.</summary>
    [Fact]
    public void APressThatCameTooEarlyCounts()
    {
        _host.Run(3);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
        // No time passes between the message and this press, so it comes before the new road is
        // there.
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(0.5);
        Assert.Equal(Page.GameMode, CurrentPage);
        // Who still holds when the run is given up doesn't start the next one by it.
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Equal(Page.Base, CurrentPage);
        // The second half needs a fresh press, so the old one has to end first.
        _host.Hand.Release(Key.MouseLeft);
        var card = World.Templates.Create<AdsCard>("Ads/Card");
        card.Begin(AdType.Interstitial, float.MaxValue, static _ => { });
        _host.Run(0.5);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(1);
        Assert.Equal(Page.Base, CurrentPage);
        // The whole length comes on top of the time already spent, so the card is surely over; the
        // button, held all along, must then start the ride.
        _host.Run(card.length);
        Assert.Equal(Page.GameMode, CurrentPage);
        _host.Hand.Release(Key.MouseLeft);
    }

    /// <summary>Each costs a film, and is still there after a restart.</summary>
    [Fact]
    public void AFilmBuysAPaint()
    {
        _host.Run(3);
        Pages.Open(Page.Shop);
        _host.Run(1);
        _host.Hand.Tap(World.FindAll<ItemColorDromlet>()[2].Object);
        _host.Run(0.5);
        for (var wait = 0; wait < 90 && World.Find<AdsCard>() != null; wait++) _host.Run(1);
        Assert.Equal("taxi.violet", Cars.Current!.Colors!.Current!.ReferenceId);
        _host.Restart();
        _host.Run(3);
        Assert.Equal("taxi.violet", Cars.Current!.Colors!.Current!.ReferenceId);
    }

    /// <summary>Whoever can pay a car sees those for coins, all others the car that they drive.</summary>
    [Theory]
    [InlineData("units.taxi", 0, "units.taxi")]
    [InlineData("units.rocket", 0, "units.rocket")]
    [InlineData("units.ladybird", 0, "units.ladybird")]
    [InlineData("units.ladybird", 300, "units.taxi")]
    public void TheGarageOpensOnThePageThatMatters(string driven, int money, string seen)
    {
        _host.Run(3);
        var car = Cars.All.First(car => car.ReferenceId == driven);
        car.SetBought(true);
        Cars.Current = car;
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.vehicles")!.Set(1);
        // Set before the shop opens, as the page is chosen on opening. Who drives the ladybird
        // sees it with 0 coins, but with 300 the page where the taxi stands.
        ExtensionsBase.GetData<DataResource>(ReferenceType.Resources, "resources.money")!.Set(money);
        Pages.Open(Page.Shop);
        _host.Run(1);
        // One cell for each paint of the driven car, and one more.
        Assert.Equal(car.Colors!.Items.Count + 1, World.FindAll<ItemColorDromlet>().Count);
        var view = World.Find<DragSnapper>()!.Object.Rect;
        var cell = World.FindAll<ItemUnitDromlet>().Single(cell => cell.DataUnit!.ReferenceId == seen).Object;
        // That the cell exists proves little, since it may lie on a page beside the visible one.
        // Its middle has to be inside the snapping view.
        Assert.True(view.Hit(ScriptedHand.MiddleOf(cell), out _), $"{seen} is out of sight");
    }

    /// <summary>It counts as soon as the other car is too close, and is taken back if that one hits after all.</summary>
    [Fact]
    public void WhoIsHitHadNoNearMiss()
    {
        _host.Run(3);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(3);
        _host.Hand.Release(Key.MouseLeft);
        var car = Game.Vehicle!;
        var other = World.FindAll<VehicleDromlet>().First(other => other != car);
        // 3.4 to the side is close enough to count but doesn't touch; 1 to the side, further down,
        // is a crash.
        other.Transform.Position = car.Transform.Position + new Vector3(3.4f, 0, 0);
        _host.Run(0.05);
        Assert.Equal(1, Game.CurrentLevel!.NearMissCount);
        other.Transform.Position = car.Transform.Position + new Vector3(1, 0, 0);
        _host.Run(0.1);
        Assert.Equal((true, 0), (car.IsCrashed, Game.CurrentLevel!.NearMissCount));
    }

    /// <summary>
    /// The numbers fit a tenth of the reward for each near miss, rounded half to even only after
    /// multiplying. 25 gives 2.5, so 2 for one, and 7.5, so 8 for three instead of 3 × 2 = 6; 15
    /// gives 1.5 and 4.5, so 2 and 4.
    /// </summary>
    [Theory]
    [InlineData(25, 2, 8)]
    [InlineData(15, 2, 4)]
    public void NearMissesAreRoundedTogether(double reward, double one, double three)
    {
        _host.Run(3);
        var level = Game.CurrentLevel!;
        level.StartGame(new ReferenceRewardUniversal(ReferenceType.Resources, "resources.money", reward));
        level.NearMissCount = 3;
        Assert.Equal((one, three), (level.RewardNearMissOnce!.amount, level.RewardNearMiss!.amount));
    }

    /// <summary>
    /// Index and counter are set to where an advertisement is due, so that only the defeat is left
    /// to prove.
    /// </summary>
    [Fact]
    public void AnAdvertisementIsDueAlsoAfterADefeat()
    {
        _host.Run(3);
        Levels.Current = 11;
        ExtensionsBase.GetData<DataLong>(ReferenceType.Longs, "longs.ads.currentrequestnumber")!.Set(5);
        ExtensionsBase.Reaction(StaticType.UI, Message.ToHangar, BattleResult.Defeat);
        _host.Run(0.5);
        Assert.NotNull(World.Find<AdsCard>());
    }

    /// <summary>
    /// Space has to do both: begin the ride from the base page and keep the car moving.
    /// </summary>
    [Fact]
    public void KeysDriveAsWell()
    {
        _host.Run(3);
        _host.Hand.Hold(Key.Space);
        _host.Run(3);
        Assert.Equal(Page.GameMode, CurrentPage);
        Assert.True(Game.Vehicle!.DistancePercent > 0.1f);
        _host.Hand.Release(Key.Space);
    }

    [Fact]
    public void EscapeGivesTheRunUpAndTheCarWaitsAgain()
    {
        _host.Run(3);
        _host.Hand.Hold(Key.MouseLeft);
        _host.Run(1);
        // Found while it plays and kept, because this search would miss it once it has stopped.
        var engine = World.FindAll<AudioSource>().Find(static source => source is { IsPlaying: true, Loop: true, Clip.Name: "engine" })!;
        Assert.True(engine.Volume > 0.5f);
        _host.Hand.Release(Key.MouseLeft);
        _host.Hand.Press(Key.Escape);
        _host.Run(1);
        Assert.Equal(Page.Base, CurrentPage);
        var place = Game.Vehicle!.Transform.Position;
        _host.Run(5);
        // Compared exactly: a waiting car may not even creep.
        Assert.Equal(place, Game.Vehicle.Transform.Position);
        Assert.Equal(0, engine.Volume, 0.01f);
        Assert.Equal(0, Levels.Current);
    }

    private static GameControllerDromlet Game => (GameControllerDromlet)ExtensionsBase.Instance(StaticType.GameManager)!;

    private static DataUnitsDromlet Cars => ExtensionsBase.GetDatas<DataUnitsDromlet>(ReferenceType.Units)!;

    private void Ride() => new Driver(_host).Ride();
}
