using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>What the hero lands on, runs into and meets, and what he gets for it.</summary>
public partial class HopperRun
{
    private const float EdgeTolerance = 0.2f;
    private const float StepUp = 0.25f;
    private const float HitReach = 0.65f;

    /// <summary>What hovers over a gap leaves room to slip past, wherever the hero hops off.</summary>
    private const float HoverReach = 0.3f;

    private const float TouchHeight = 0.38f;
    private const float ChestReach = 0.75f;
    private const float WakeTime = 0.8f;
    private const float Sea = -3.4f;
    private const float BossThrow = 2.5f;
    private const float BossStun = 1;
    private const int MostForCombo = 10;
    private const float BannerRest = 2;

    private const int SoundOfHop = 1;
    private const int SoundOfLanding = 2;
    private const int SoundOfHit = 3;
    private const int SoundOfBrick = 4;
    private const int SoundOfSplash = 5;
    private const int SoundOfCoins = 6;
    private const int SoundOfChest = 7;
    private const int SoundOfBoss = 8;
    private const int SoundOfVictory = 9;
    private const int SoundOfDefeat = 10;
    private const int SoundOfBomb = 11;

    private const int Dust = 0;
    private const int Pock = 1;
    private const int Splash = 2;
    private const int Confetti = 3;

    private float _travelled;
    private long _bonus;
    private int _combo;
    private bool _hadBest;
    private bool _wasTop;
    private double _bannerAt = -100;

    private void StepHero(float time)
    {
        var before = hero!.Place;
        if (hero.Step(time, !_isBlocked && (_isPressed || (!_isKeyStale && World.Input.KeyHeld(Key.Space)))))
        {
            _isBack = false;
            Sounds?.Play(SoundOfHop);
            PlayEffect(Dust, before);
        }

        if (hero.Ground is { } ground)
        {
            if (!ground.Carries(hero.Place.X, EdgeTolerance)) hero.Drop();
            // Some bosses turn up behind him.
            if (!hero.IsCharging) hero.Direction = ground.Boss != null && ground.Enemy is { IsGone: false } boss && boss.Place.X < hero.Place.X ? -1 : 1;
            return;
        }

        if (hero.Place.Y < Sea && before.Y >= Sea)
        {
            PlayEffect(Splash, hero.Place);
            Sounds?.Play(SoundOfSplash);
        }

        if (hero.IsLost) return;
        if (hero.Place.Y < Sea || hero.FlightTime > hero.Rules.jumpFlightDuration)
        {
            hero.Lose(hero.Speed * 0.2f, hit: false);
            Die();
            return;
        }

        foreach (var island in _islands)
        {
            if (island.Enemy is { IsGone: false } enemy && IsOnHead(enemy, before)) Hit(island, enemy, hero.Speed.X);
            else if (island.Chest is { IsOpen: false } chest) Reach(chest);
            if (hero.Speed.Y > 0 || hero.Place.Y > island.Top) continue;
            if (island.Carries(hero.Place.X, EdgeTolerance) && (before.Y >= island.Top || hero.Place.Y > island.Top - StepUp))
            {
                Land(island);
                return;
            }

            // Into the side of it.
            if (hero.Place.X > island.Left - EdgeTolerance && before.X <= island.Left && before.Y < island.Top) hero.Drop();
        }
    }

    /// <summary>Whoever comes down on an enemy hits it. Only what hovers must be met from above.</summary>
    private bool IsOnHead(Enemy enemy, Vector2 before)
    {
        var head = enemy.Place.Y + enemy.Head;
        var isAbove = !enemy.Hovers || before.Y >= head - StepUp;
        return hero!.Speed.Y < 0 && isAbove && hero.Place.Y <= head && hero.Place.Y > enemy.Place.Y - StepUp && MathF.Abs(hero.Place.X - enemy.Place.X) < HitReach * enemy.Figure.height;
    }

    private void Land(Island island)
    {
        hero!.Land(island);
        Sounds?.Play(SoundOfLanding);
        PlayEffect(Dust, hero.Place);
        var isNew = island != _at;
        if (isNew)
        {
            if (_at.Enemy is { IsGone: false }) _combo = 0;
            _at = island;
        }

        LostTo = null;
        _travelled = Math.Max(_travelled, hero.Place.X);
        Score();
        if (island.Enemy is { IsGone: false } enemy)
        {
            if (enemy.IsBomb) StartRoutine(Explode(island, enemy));
            enemy.Wake(WakeTime / _pace);
            Feel(enemy);
        }

        if (island.Chest is { IsOpen: false } chest) Reach(chest);
        if (!island.IsVisited) island.Crumble(Rules.firstBrickFallDelay);
        island.IsVisited = true;
        Extend();
        Look();
    }

    private IEnumerator Explode(Island island, Enemy enemy)
    {
        enemy.Wake(BombFuse);
        for (var left = BombFuse / _pace; left > 0; left -= World.Time.Delta)
        {
            // The fuse waits with the game.
            do yield return null;
            while (!IsPlaying);
            if (enemy.IsDestroyed || enemy.IsGone || island.IsDestroyed) yield break;
        }

        PlayEffect(Pock, enemy.Place + new Vector2(0, 0.5f));
        Sounds?.Play(SoundOfBomb);
        view!.Shake(0.5f);
        if (island == _at) LostTo = enemy.Row;
        island.Collapse();
        enemy.Hit(enemy.HitPoints);
    }

    /// <summary>From above: the hero springs off again, until nobody is below him.</summary>
    private void Hit(Island island, Enemy enemy, float speed)
    {
        if (enemy.IsShielded)
        {
            Sounds?.Play(SoundOfBrick);
            enemy.Figure.Squash(-4);
            hero!.Bounce(BounceWay(island, enemy));
            return;
        }

        var isOver = enemy.Hit(_weapon?.WeaponType == ReferenceWeaponVennic.WeaponVennicType.Axe ? 3 : 1);
        _combo++;
        _bonus += Math.Min(_combo, MostForCombo);
        Struck(enemy, isOver);
        Score();
        if (_combo >= 2) Inform(Page.ComboInfo, _combo);
        if (enemy.Hovers) hero!.Bounce(speed * 0.45f, 1.5f);
        else if (enemy.Row.IsBoss) ThrowOff(island, enemy);
        else hero!.Bounce();
        if (isOver && island.Boss is { } boss) boss.GetComponent<Collider>()!.Enabled = true;
    }

    private void Struck(Enemy enemy, bool isOver)
    {
        PlayEffect(Pock, enemy.Place + new Vector2(0, enemy.Head));
        Sounds?.Play(SoundOfHit);
        VibrationSystem?.Vibrate(30);
        view!.Shake(enemy.Row.IsBoss ? 0.4f : 0.2f);
        if (isOver) Coins(enemy.Place, World.Random.Range((int)Rules.minCoinsFromEnemy, (int)Rules.maxCoinsFromEnemy + 1));
    }

    /// <summary>A boss shakes the hero off, to where there is more room.</summary>
    private void ThrowOff(Island island, Enemy boss)
    {
        boss.Stun(BossStun);
        hero!.Bounce(BounceWay(island, boss));
    }

    private static float BounceWay(Island island, Enemy boss) => 0.75f * (island.Right - boss.Place.X > boss.Place.X - island.Left ? BossThrow : -BossThrow);

    private void Touch(Enemy enemy)
    {
        if (enemy.IsGone || hero!.IsLost || _safe > 0 || (hero.Ground == null && hero.Speed.Y < 0 && !enemy.Hovers)) return;
        var way = hero.Place - enemy.Place;
        if (MathF.Abs(way.X) > (enemy.Hovers ? HoverReach : Enemy.Reach) * enemy.Figure.height || MathF.Abs(way.Y) > TouchHeight * enemy.Figure.height) return;
        if (!enemy.Hovers && !enemy.Catches) return;
        if (Protects(enemy)) return;
        LostTo = enemy.Row;
        enemy.Cheer();
        if (!enemy.Hovers) ExtensionsBase.Reaction(StaticType.UI, Message.ShowEmotion, "enemy_caught", enemy.Transform, 1.2f);
        PlayEffect(Pock, hero.Place + new Vector2(0, 0.5f));
        Sounds?.Play(SoundOfDefeat);
        view!.Shake(0.6f);
        hero.Lose(enemy.Hovers ? new Vector2(-1, 0) : new Vector2(Math.Sign(way.X) * 3, 8), hit: true);
        Die();
    }

    private void Reach(Chest chest)
    {
        if (MathF.Abs(chest.Place.X - hero!.Place.X) > ChestReach || MathF.Abs(chest.Place.Y - hero.Place.Y) > 1) return;
        chest.Open();
        Sounds?.Play(SoundOfChest);
        Coins(chest.Place, World.Random.Range((int)Rules.minCoinsFromChest, (int)Rules.maxCoinsFromChest + 1));
        if (chest.Row!.LootBoxes.items.RandomElement()?.rewards.GetOne() is not { } reward) return;
        Give(reward, chest.Place);
        Inform(Page.NewThing, reward);
    }

    /// <summary>A drawn reward: a weapon is taken up, everything else goes to the player's records.</summary>
    private void Give(ReferenceRewardWeight reward, Vector2 place)
    {
        if (reward.ResourceType == ReferenceType.Weapons) TakeWeapon(reward.ResourceId);
        else if (Payer is { } payer && reward.Pay(payer)) ShowCoins(place, (int)reward.GetAmount(payer));
    }

    /// <summary>The tower makes more of every coin.</summary>
    private void Coins(Vector2 place, int amount)
    {
        _gold?.Increment(Math.Round(amount * (1 + (0.1 * (_tower?.Level ?? 0)))));
        ShowCoins(place, amount);
    }

    private void ShowCoins(Vector2 place, int amount)
    {
        Sounds?.Play(SoundOfCoins);
        for (var i = 0; i < Math.Min(amount, 20); i++) coinTemplate!.Create<Coin>(Object).Burst(place + new Vector2(0, 0.6f), _at.Top, Rules);
    }

    private void Score()
    {
        var score = (long)(_travelled * Rules.movementPointsRate) + _bonus;
        if (_score == null || _best == null || score <= _score.Value) return;
        _score.Set(score);
        if (score <= _best.Value) return;
        _best.Set(score);
        if (!_hadBest || _wasTop) return;
        _wasTop = true;
        Inform(Page.NewTop, null);
    }

    /// <summary>One banner at a time: a combo waits for the others.</summary>
    private void Inform(Page page, object? payload)
    {
        if (!_isRunning || UI?.CurrentPage != Page.Battle || (page == Page.ComboInfo && World.Time.Now - _bannerAt < BannerRest)) return;
        if (page != Page.ComboInfo) _bannerAt = World.Time.Now;
        ExtensionsBase.Reaction(StaticType.UI, Message.InformerShow, page, payload);
    }

    private void Feel(Enemy enemy)
    {
        if (World.Random.Value >= enemy.Row.EmotionShowPosibility) return;
        var mood = enemy.IsBomb || (!enemy.Row.IsBoss && World.Random.Value < 0.4f) ? "moods/fear" : "moods/angry";
        ExtensionsBase.Reaction(StaticType.UI, Message.ShowEmotion, enemy.Transform, World.Sprites.Get(mood), 1.5f);
    }

    private static void Say(SceneObject ally, ReferenceAllyVennic.SayTextTypeVennic what)
    {
        if (ally.GetComponent<Ally>() is { Row: { } row }) ExtensionsBase.Reaction(StaticType.UI, Message.ShowEmotion, row.TextOf(what), ally.Transform, 2.5f);
    }

    /// <summary>The message comes before the stage has saved its reward.</summary>
    private IEnumerator TakeReward(Vector3 place)
    {
        yield return null;
        _stages?.TakeSavedReward(place);
    }

    private void FinishStage(ReferenceLootBox? box, Vector3 place)
    {
        if (box?.rewards.GetOne() is not { } reward) return;
        Sounds?.Play(SoundOfVictory);
        var at = new Vector2(place.X, place.Y);
        PlayEffect(Confetti, at + new Vector2(0, 1.5f));
        Give(reward, at);
        if (_at.Boss?.starter?.salvableUnit is { IsDestroyed: false } ally) Say(ally, ReferenceAllyVennic.SayTextTypeVennic.Thanks);
        Inform(Page.NewIsland, _stages?.Current == null ? "all_saved" : "new_island");
        backdrop?.SetHour((int)(_stages?.ChanceStage?.order ?? 0));
        _at.IsSolid = true;
        Extend();
        Look();
    }

    private static void PlayEffect(int id, Vector2 place) => Effects?.Play(id, new Vector3(place, -4), Quaternion.Identity);
}
