using System.Numerics;
using Varnok.Engine;
using Varnok.WEAPONS;
using Xunit;

namespace Varnok.Tests.Weapons;

/// <summary>The ways to work out damage that no unit takes by itself.</summary>
public sealed class DamageRulesTests
{
    /// <summary>Damage 5 to 5, usually 9: heads count ten times unless the plain number holds; the own team is spared.</summary>
    [Theory]
    [InlineData("Local", "Head", 2, 50f)]
    [InlineData("Local", "Front", 2, 5f)]
    [InlineData("Local", "Front", 1, 0f)]
    [InlineData("My", "Head", 2, 9f)]
    [InlineData("My", "Head", 1, 0f)]
    public void TheOwnTeamIsSparedAndEachHitIsTold(string rules, string part, int team, float lost)
    {
        using var lane = new Lane();
        var unit = lane.Unit("unit", default, team: 1);
        var ear = new Ear("animation");
        unit.HitPoints.AddSubscriber(ear);
        HPSystemProcessor processor = rules == "My" ? new MyHPSystemProcessor() : new LocalHPSystemProcessor();
        processor.Init(unit.HitPoints);
        var settings = new Settings(new Dictionary<SettingName, Clamper> { [SettingName.Damage] = new(5, 9, 5) });
        var collider = unit.Object.FindDeep(part)!.GetComponent<Collider>();
        processor.Process(7, collider, settings, team);
        Assert.Equal(100 - lost, unit.Health);
        if (lost == 0)
        {
            Assert.Empty(ear.Heard);
            return;
        }

        Assert.Equal([HitType.None, lost], ear.Last(Message.Hit));
        while (unit.Health > 0) processor.Process(7, collider, settings, team);
        processor.Process(7, collider, settings, team);
        Assert.Equal([1, unit.ViewID, 7, false, DestroyType.HPSystem], ear.Last(Message.Destroy));
        Assert.Equal(1, ear.Count(Message.Destroy));
        processor.Respawn();
        Assert.Equal(100, unit.Health);
    }

    [Fact]
    public void AHitOnSomebodyKeptElsewhereIsReportedByItsOwnerOnly()
    {
        using var lane = new Lane();
        var unit = lane.Unit("unit", default, team: 1);
        var friend = lane.Unit("friend", new Vector3(5, 0, 0), team: 1, isMine: true);
        var enemy = lane.Unit("enemy", new Vector3(9, 0, 0), team: 2, isMine: true);
        var remote = lane.Unit("remote", new Vector3(12, 0, 0), team: 2);
        var judge = new Judge { Players = [friend, enemy, remote] };
        StaticContainer.Set(StaticType.Master, judge);
        var processor = new RemoteHPSystemProcessor();
        processor.Init(unit.HitPoints);
        var settings = new Settings(new Dictionary<SettingName, Clamper> { [SettingName.Damage] = new(30, 30, 30) });
        var body = unit.Object.FindDeep("Front")!.GetComponent<Collider>();
        foreach (var shooter in judge.Players) processor.Process(shooter.ViewID, body, settings, shooter.TeamID);
        Assert.Equal(100, unit.Health);
        Assert.Equal([(enemy.ViewID, unit.ViewID, 30f)], judge.Told);
        Assert.Equal(2, lane.UI.Count(Message.BattleAchieveRequest));
    }

    [Fact]
    public void AStrokeSparesFriends()
    {
        using var lane = new Lane();
        StaticContainer.Set(StaticType.Master, new Judge());
        var user = lane.Unit("user", default, team: 2);
        var friend = lane.Unit("friend", new Vector3(-0.6f, 0, 2), team: 2);
        var enemy = lane.Unit("enemy", new Vector3(0.6f, 0, 2));
        Assert.True(lane.Weapon(WeaponType.Melee, new Vector3(0, 1.4f, 1), user, null, (SettingName.Damage, 5), (SettingName.Scope, 2)).Use());
        Assert.Equal(100, friend.Health);
        Assert.True(enemy.Health < 100);
    }

    private sealed class Judge : IMaster, IStatic
    {
        public List<Fighter> Players { get; init; } = [];
        public List<(int Performer, int Target, float Damage)> Told { get; } = [];
        public bool TeamDamage => false;
        public bool IsEmpty => false;
        public StaticType StaticType => StaticType.Master;

        public INetPlayer? GetPlayerByOwnerID(int id) => Players.Find(player => player.ViewID == id);

        public void Damage(int performerId, int targetId, float damage, ColliderType colliderType) => Told.Add((performerId, targetId, damage));

        public void RemoveHPSystem(IHitPointsSystem hitPoints) { }

        public void SaveInstance() { }

        public void DeleteInstance() { }
    }
}
