using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>The way: islands are made ahead of the hero and taken away behind him.</summary>
public partial class HopperRun
{
    private const float Ahead = 26;
    private const float Behind = 22;
    private const float HighestTop = 1.2f;
    private const int BossBricks = 18;
    private const float BossHomeWidth = 8.4f;
    private const int StartBricks = 16;
    private const float StartLeft = -6.5f;
    private const int FirstEnemy = 3;
    private const float BombFuse = 1.5f;

    /// <summary>Where those whom the player has freed stand on the start island: never between the hero and the edge he hops from.</summary>
    private static readonly float[] HomePlaces = [-0.95f, -1.85f, -3.85f, -4.6f, -5.3f];

    private readonly List<Island> _islands = [];
    private readonly Queue<IslandPatterns.Step> _pattern = new();

    /// <summary>Islands of earlier stages, which are not walked again.</summary>
    private long _firstStep;

    private void Clear()
    {
        foreach (var island in _islands) Remove(island);
        _islands.Clear();
        _pattern.Clear();
        _firstStep = _stages?.Current?.Reference is { } row ? _stages.NextBossStep - row.stepsToBoss : 0;
    }

    private static void Remove(Island island)
    {
        island.Object.Destroy();
        if (island.Enemy?.Object is { IsDestroyed: false } enemy) enemy.Destroy();
        if (island.Chest?.Object is { IsDestroyed: false } chest) chest.Destroy();
    }

    /// <summary>At home: the tower, and everybody who is free.</summary>
    private Island AddStart()
    {
        var island = Add(0, StartLeft, 0, StartBricks, rises: false);
        island.IsSolid = island.IsVisited = true;
        var places = HomePlaces.AsEnumerable().GetEnumerator();
        foreach (var (stage, _, isFree) in _stages?.Friends ?? [])
        {
            if (!isFree || !places.MoveNext() || ResourcesLoader?.Load<Template>(stage.allyPrephPath) is not { } friend) continue;
            friend.Create(island.Object).Transform.Position = new Vector3(places.Current, 0, 0.4f);
        }

        return island;
    }

    private Island Add(int number, float start, float top, int bricks, bool rises)
    {
        var island = islandTemplate!.Create<Island>(Object);
        island.Build(number, start, top, bricks, (int)(_stages?.ChanceStage?.order ?? 0) % 5, rises);
        _islands.Add(island);
        if (World.Random.Value < Rules.cloudGenerationChance) AddCloud(island);
        return island;
    }

    private void AddCloud(Island island)
    {
        var cloud = new SceneObject("cloud", island.Object);
        cloud.AddComponent<PictureRenderer>(picture =>
        {
            picture.Facing = Facing.Object;
            picture.Sprite = World.Sprites.Get("scene/cloud_1");
            picture.Size = 1.7f;
            picture.Color = Color.White.WithAlpha(0.7f);
        });
        cloud.Transform.LocalPosition = new Vector3((island.Right - island.Start) * 0.6f, World.Random.Range(0.9f, 2.2f), 10);
    }

    /// <summary>A boss's island comes up only when the hero stands before it, and what follows when the boss is beaten.</summary>
    private void Extend(bool rises = true)
    {
        while (_islands[^1] is var last && last.Right < hero!.Place.X + Ahead && last.Boss is null or { Object.ActiveSelf: false })
        {
            var isBoss = _firstStep + last.Number + 1 == _stages!.NextBossStep;
            if (isBoss && _at != last) break;
            AddAfter(last, isBoss, rises);
        }

        while (_islands[0].Right < hero!.Place.X - Behind && _islands[0] != _at)
        {
            Remove(_islands[0]);
            _islands.RemoveAt(0);
        }
    }

    private void AddAfter(Island last, bool isBoss, bool rises)
    {
        var settings = _stages!.ChanceStage!.Settings;
        var random = World.Random;
        var longest = Rules.minDistBetweenIslands + (settings[SettingName.Scope].current * (Rules.maxDistBetweenIslands - Rules.minDistBetweenIslands));
        if (_pattern.Count == 0 && last.Number > FirstEnemy && random.Value < Rules.patternGenerationChance)
            foreach (var step in IslandPatterns.All[random.Range(0, IslandPatterns.All.Length)]) _pattern.Enqueue(step);
        var rise = settings[SettingName.Jump].current;
        var count = settings[SettingName.Count];
        if (isBoss) _pattern.Clear();
        if (!_pattern.TryDequeue(out var next)) next = new IslandPatterns.Step(random.Value, random.Range(-rise, rise), random.Range((int)count.min, (int)count.max + 1));

        var gap = Rules.minDistBetweenIslands + ((isBoss ? 0.3f : next.Gap) * (longest - Rules.minDistBetweenIslands));
        var top = isBoss ? 0 : Math.Clamp(last.Top + next.Rise, -HighestTop, HighestTop);
        var island = Add(last.Number + 1, last.Right + gap, top, isBoss ? BossBricks : next.Bricks, rises);
        if (isBoss) AddBoss(island);
        else Populate(island, gap);
        island.Carry(island.Enemy);
        island.Carry(island.Chest);
    }

    private void AddBoss(Island island)
    {
        island.IsSolid = true;
        var place = bossIslandTemplate!.Create(island.Object);
        place.Transform.LocalPosition = new Vector3(island.Middle - island.Start, 0, 0);
        island.Boss = place.GetComponentInChildren<BossIsland>();
        if (World.Sprites.Get($"islands/place_{_stages!.ChanceStage!.order}") is not { } picture) return;
        // Where the boss is at home: it stands on the ground, behind everybody.
        var home = new SceneObject("home", place);
        home.AddComponent<PictureRenderer>(paper => (paper.Facing, paper.Size, paper.Sprite) = (Facing.Object, BossHomeWidth, picture));
        home.Transform.LocalPosition = new Vector3(0, BossHomeWidth * picture.Size.Y / picture.Size.X / 2, 0.6f);
    }

    private void Populate(Island island, float gap)
    {
        var random = World.Random;
        var row = _stages!.ChanceStage!;
        if (island.Number >= FirstEnemy && _stages.GetOneEnemyId() is { } id
            && random.Value < row.enemyChances.items.Find(chance => chance.enemyId == id)?.chanceValue
            && GetRefs<ReferenceEnemiesVennic>(ReferenceType.Enemies)?.GetEnemy(id) is { } enemy)
        {
            island.Enemy = enemyTemplate!.Create<Enemy>(Object);
            var place = new Vector2(island.Start + ((island.Right - island.Start) * random.Range(0.4f, 0.85f)), island.Top);
            island.Enemy.Appear(enemy, place);
            if (island.Enemy.Hovers) island.Enemy.Appear(enemy, new Vector2(island.Start - (gap / 2), island.Top + 1.3f));
        }

        var chestId = _stages.GetNextSpawnChestId();
        if (island.Enemy != null || island.Number < 2 || GetRefs<ReferenceChestsVennic>(ReferenceType.Chests)?.GetChest(chestId) is not { } chest) return;
        island.Chest = chestTemplate!.Create<Chest>(Object);
        island.Chest.Appear(chest, new Vector2(island.Middle, island.Top));
    }

    private void StepIslands(float time)
    {
        var speed = _stages!.ChanceStage?.Settings[SettingName.Speed].current ?? 1;
        var next = Next(_at);
        foreach (var island in _islands)
        {
            if (island.Step(time * _pace, Rules.bricksFallDelay, Rules.bricksGravityScale) && island == _at) Sounds?.Play(SoundOfBrick);
            if (island.Boss is { starter.boss: { IsDestroyed: false, ActiveSelf: true } boss } && island.Enemy == null) MeetBoss(island, boss);
            island.Chest = Living(island.Chest);
            island.Enemy = Living(island.Enemy);
            island.Chest?.Step(island, time);
            island.Carry(island.Chest);
            if (island.Enemy == null) continue;
            // The way to a boss is long enough: it keeps its own pace, however late in the run it comes.
            island.Enemy.Step(island, hero!.Place.X, island.Enemy.Row.IsBoss ? speed : speed * _pace, time);
            if (!island.Enemy.IsGone) island.Carry(island.Enemy);
            if (island == _at || island == next) Touch(island.Enemy);
        }
    }

    /// <summary>The hero has come to the boss's island, and its starter has woken the two.</summary>
    private void MeetBoss(Island island, SceneObject boss)
    {
        if (boss.GetComponent<Enemy>() is not { } enemy || enemy.IsGone) return;
        island.Enemy = enemy;
        enemy.Appear(null, new Vector2(boss.Transform.Position.X, island.Top));
        enemy.Wake(1.2f);
        Sounds?.Play(SoundOfBoss);
        if (island.Boss!.starter!.salvableUnit is { } ally) Say(ally, ReferenceAllyVennic.SayTextTypeVennic.SaveMe);
    }

    /// <summary>They lie in the list as they follow each other.</summary>
    private Island? Next(Island island) => _islands.ElementAtOrDefault(island.Number - _islands[0].Number + 1);

    /// <summary>Keeps the next island, or the whole of a boss's, in sight.</summary>
    private void Look()
    {
        var next = Next(_at);
        view!.MustSee = (_at.Boss != null || next == null ? _at.Right : next.Right) + 0.7f;
        view.Level = (_at.Top * 0.4f) + 0.7f;
    }

    private static T? Living<T>(T? item) where T : Component => item is { IsDestroyed: false, Object.IsDestroyed: false } ? item : null;
}
