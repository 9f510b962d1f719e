using System.Collections;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Flies straight ahead, and ends at the first snowman or after its time.</summary>
public class BulletKelbrin : Component
{
    [ContentKey("row")]
    public string weaponID = "";

    /// <summary>Seconds.</summary>
    public float lifeTime = 3;

    /// <summary>Goes on through whomever it hits.</summary>
    public bool pierces;

    /// <summary>Counts for so many hits.</summary>
    public int power = 1;

    /// <summary>One of several from one shot: nobody laughs when it misses.</summary>
    public bool isExtra;

    private readonly HashSet<Snowman> _met = [];

    /// <summary>Snowmen and walls that it has touched since the last frame, in turn.</summary>
    private readonly List<(Component Item, bool IsHead)> _touched = [];

    private SnowBattle? _battle;
    private Body? _body;

    public ReferenceWeaponKelbrin? Weapon { get; private set; }

    public float Speed { get; set; }

    protected override void OnStart()
    {
        _battle = ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager);
        Weapon = ExtensionsBase.GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, weaponID);
        Speed = Weapon?.settings[SettingName.Speed].current ?? 0;
        _body = GetComponent<Body>();
        _body?.Velocity = Transform.Forward * Speed;
        StartRoutine(Live());
    }

    /// <summary>Whoever is hit in head and body at once is hit in the head.</summary>
    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.GetComponent<IceWall>() is { } wall) _touched.Add((wall, false));
        var isHead = other.Object.Tag == "head";
        if (!isHead && other.Object.Tag != "body") return;
        if (other.Object.GetComponentInParent<Snowman>() is not { } snowman || _met.Contains(snowman)) return;
        var known = _touched.FindIndex(touch => touch.Item == snowman);
        if (known < 0) _touched.Add((snowman, isHead));
        else if (isHead) _touched[known] = (snowman, true);
    }

    protected override void OnFrame()
    {
        var isPaused = _battle is { IsPaused: true };
        _body?.Velocity = isPaused ? default : Transform.Forward * Speed;
        if (isPaused) return;
        foreach (var (item, isHead) in _touched)
        {
            if (item is Snowman snowman)
            {
                _met.Add(snowman);
                snowman.Hit(isHead, Transform.Forward, power);
            }
            else if (item is IceWall wall)
            {
                wall.Hit(pierces);
                if (!pierces) _battle?.Block();
            }

            if (pierces) continue;
            Object.Destroy();
            return;
        }

        _touched.Clear();
        if (_battle == null || isExtra || _met.Count > 0 || _battle.Sees(Transform.Position)) return;
        isExtra = true;
        _battle.Miss();
    }

    private IEnumerator Live()
    {
        for (var left = lifeTime; left > 0;)
        {
            yield return null;
            if (_battle is not { IsPaused: true }) left -= World.Time.Delta;
        }

        Object.Destroy();
    }
}
