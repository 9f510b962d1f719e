using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>Waits on its island, wakes when the hero lands beside it, and walks to him. His feet on its head are its end.</summary>
public class Enemy : VelmoreBase
{
    private const float WalkRoom = 0.3f;
    private const float FallGravity = 28;
    private const float GoneAfter = 1.6f;
    private const float HeartSize = 0.5f;

    /// <summary>So near its middle, as a share of its height, a hero is caught.</summary>
    internal const float Reach = 0.45f;

    /// <summary>From the middle of the hero to his side: the glow shows where that may not be.</summary>
    private const float HeroSide = 0.3f;

    private static readonly Color Danger = new(1, 0.25f, 0.2f);

    /// <summary>The row, where the template is that of one enemy.</summary>
    [ContentKey("row")]
    public string enemyId = "";

    private readonly List<SceneObject> _hearts = [];
    private ReferenceEnemyVennic? _row;
    private Vector2 _fling;
    private float _ground;
    private float _wait = -1;
    private float _gone;
    private float _time;
    private BossMoves? _moves;
    private PictureRenderer? _ring;
    private float _rouses;
    private bool _cheers;

    public ReferenceEnemyVennic Row => _row ??= GetRefs<ReferenceEnemiesVennic>(ReferenceType.Enemies)!.GetEnemy(enemyId)!;

    public Figure Figure => GetComponent<Figure>()!;

    /// <summary>Its feet.</summary>
    public Vector2 Place { get; private set; }

    public float HitPoints { get; private set; } = 1;

    public bool IsGone => HitPoints <= 0;

    public bool IsAwake => _wait == 0 && !IsGone;

    /// <summary>Whoever stands beside it is caught.</summary>
    public bool Catches => IsAwake && !IsBomb && _moves?.IsHarmless != true;

    /// <summary>Sits below its helmet: a hit does nothing.</summary>
    public bool IsShielded => IsAwake && _moves?.IsShielded == true;

    /// <summary>Height of the head that the hero lands on.</summary>
    public float Head => Figure.height * 0.62f;

    /// <summary>Sits there with a burning fuse: the island goes, not the enemy.</summary>
    public bool IsBomb => Row.EnemyType is ReferenceEnemiesVennic.EnemyTypeVennic.Bomber or ReferenceEnemiesVennic.EnemyTypeVennic.Bomb or ReferenceEnemiesVennic.EnemyTypeVennic.Kamikaze;

    /// <summary>Hovers over the gap before its island.</summary>
    public bool Hovers => Row.EnemyType == ReferenceEnemiesVennic.EnemyTypeVennic.Zinger;

    public void Appear(ReferenceEnemyVennic? row, Vector2 place)
    {
        if (row != null)
        {
            _row = row;
            Figure.Show(World.Sprites.Get(row.Icon));
        }

        HitPoints = Math.Max(1, Row.Settings[SettingName.HP].current);
        Place = place;
        _ground = place.Y;
        _moves = BossMoves.For(Row.EnemyType);
        if (Row.IsBoss) ShowHearts();
        Put();
    }

    /// <summary>Starts to walk after a moment.</summary>
    public void Wake(float after)
    {
        if (_wait < 0) _wait = _rouses = Math.Max(after, 0.02f);
    }

    /// <summary>It has caught the hero, and everybody sees who it was.</summary>
    public void Cheer()
    {
        _cheers = true;
        Figure.Squash(9);
    }

    /// <summary>Stands still for a moment.</summary>
    public void Stun(float time)
    {
        _cheers = false;
        _wait = _rouses = Math.Max(_wait, time);
        Place = Place with { Y = _ground };
        _moves?.Reset(Figure);
    }

    public void Push(float way) => Place += new Vector2(way, 0);

    /// <summary>Returns whether that was its end.</summary>
    public bool Hit(float damage, float fling = 3)
    {
        HitPoints -= damage;
        Figure.Squash(-9);
        if (Row.IsBoss) ShowHearts();
        if (!IsGone) return false;
        _ring?.Object.SetActive(false);
        Figure.Color = Color.White;
        _fling = new Vector2(fling, 7);
        Transform.Position = Transform.Position with { Z = -3 };
        return true;
    }

    /// <summary>One step of the physics: towards the hero, as long as there is ground.</summary>
    public void Step(Island island, float hero, float speed, float time)
    {
        _time += time;
        if (IsGone) return;
        if (Hovers)
        {
            Put(0.25f * MathF.Sin(_time * 2.6f));
            return;
        }

        // A boss that was pushed into the sea would leave no way on.
        if (Row.IsBoss) Place = Place with { X = Math.Clamp(Place.X, island.Left + WalkRoom, island.Right - WalkRoom) };
        if (!island.Carries(Place.X, 0.1f))
        {
            Hit(HitPoints, 0);
            _fling = default;
            return;
        }

        if (_wait > 0) _wait = Math.Max(0, _wait - time);
        ShowReach();
        if (_cheers)
        {
            Put(MathF.Abs(MathF.Sin(_time * 9)) * 0.35f);
            return;
        }

        Figure.IsMirrored = hero > Place.X;
        if (!IsAwake || IsBomb)
        {
            if (IsBomb && _wait >= 0) Figure.Size = 1 + (0.06f * MathF.Sin(_time * 30));
            Put();
            return;
        }

        if (_moves != null)
        {
            var next = Place + _moves.Step(Figure, Place, _ground, hero - Place.X, speed * (1 - Row.Settings[SettingName.MovementDecreaser].current), time);
            Place = next with { X = Math.Clamp(next.X, island.Left + WalkRoom, island.Right - WalkRoom) };
            Put();
            return;
        }

        var way = Math.Clamp(hero - Place.X, -speed * time, speed * time) * (1 - Row.Settings[SettingName.MovementDecreaser].current);
        Place = Place with { X = Math.Max(island.Left + WalkRoom, Math.Min(Place.X + way, island.Right - WalkRoom)) };
        Figure.Lean = MathF.Sin(_time * 11) * 5;
        Put(MathF.Abs(MathF.Sin(_time * 11)) * 0.07f);
    }

    protected override void OnFrame()
    {
        if (!IsGone) return;
        var time = World.Time.Delta;
        _gone += time;
        _fling.Y -= FallGravity * time;
        Transform.Position += new Vector3(_fling * time, 0);
        Figure.Lean -= 300 * time;
        if (_gone > GoneAfter) Object.Destroy();
    }

    /// <summary>The ground where it catches the hero glows; while it comes to its senses the glow grows.</summary>
    private void ShowReach()
    {
        if (IsBomb || _wait < 0) return;
        _ring ??= MakeRing();
        _ring.Object.SetActive(!_cheers && _moves is not { IsHarmless: true, Mark: null });
        var grown = _wait > 0 ? 0.25f + (0.6f * (1 - (_wait / _rouses))) : 1;
        _ring.Transform.LocalPosition = new Vector3((_moves?.Mark ?? Place.X) - Place.X, _ground - Place.Y + 0.03f, 0.05f);
        _ring.Transform.LocalScale = new Vector3(grown, 1, 1);
        _ring.Color = Danger.WithAlpha(_wait > 0 ? 0.45f : 0.72f + (0.2f * MathF.Sin(_time * 10)));
    }

    private PictureRenderer MakeRing() => new SceneObject("reach", Object).AddComponent<PictureRenderer>(picture =>
        (picture.Facing, picture.Size, picture.Sprite) = (Facing.Object, 2 * ((Reach * Figure.height) + HeroSide), World.Sprites.Get("scene/reach")));

    /// <summary>How many hits a boss still takes, on the cake below its feet: its bubbles cover what stands over its head.</summary>
    private void ShowHearts()
    {
        foreach (var heart in _hearts) heart.Destroy();
        _hearts.Clear();
        for (var i = 0; i < HitPoints; i++)
        {
            var heart = new SceneObject("heart", Object);
            heart.AddComponent<PictureRenderer>(picture => (picture.Facing, picture.Size, picture.Sprite) = (Facing.Object, HeartSize, World.Sprites.Get("enemies/life")));
            heart.Transform.LocalPosition = new Vector3((i - ((HitPoints - 1) / 2)) * HeartSize, -0.5f, -0.1f);
            _hearts.Add(heart);
        }
    }

    private void Put(float higher = 0) => Transform.Position = new Vector3(Place.X, Place.Y + higher, -1);
}
