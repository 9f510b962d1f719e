using System.Numerics;
using Varnok.Engine;

namespace Varnok.KELBRIN;

/// <summary>Whoever shoots: holds the weapon, which swings up and down by itself.</summary>
public class PlayerControllerKelbrin : VelmoreBase, ISubscriber
{
    private const float StaggerTime = 0.5f;

    [ContentKey("row")]
    public string weaponID = "";

    /// <summary>The mount that swings. The weapon's model hangs below it.</summary>
    public Transform? weaponPoint;

    /// <summary>The one who stands behind it.</summary>
    public Transform? body;

    /// <summary>Degrees per second.</summary>
    public float angularSpeed;

    public float direction = 1;
    public float maxAngle;
    public float minAngle = -90;

    /// <summary>The mount's turn. Only x changes.</summary>
    public Vector3 eulerAngles;

    private float _squash;
    private float _staggers;

    public ReferenceWeaponKelbrin? Weapon { get; private set; }

    /// <summary>The weapon's model.</summary>
    public SceneObject? Gun { get; private set; }

    public void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.ProfileLoaded) CreateModels();
    }

    /// <summary>Takes the weapon of <see cref="weaponID"/> in hand.</summary>
    public void CreateModels()
    {
        Gun?.Destroy();
        Gun = null;
        Weapon = GetRef<ReferenceWeaponKelbrin>(ReferenceType.Weapons, weaponID);
        angularSpeed = Weapon?.settings[SettingName.AngularSpeed].current ?? 0;
        if (Weapon != null) Gun = ResourcesLoader?.Load<Template>(Weapon.prefab)?.Create(weaponPoint?.Object);
    }

    public void Take(string id)
    {
        if (id == weaponID && Gun != null) return;
        weaponID = id;
        CreateModels();
    }

    public void Rotate(float speed)
    {
        eulerAngles.X += direction * speed * World.Time.Delta;
        if (eulerAngles.X > maxAngle)
        {
            eulerAngles.X = maxAngle;
            direction = -direction;
        }
        else if (eulerAngles.X < minAngle)
        {
            eulerAngles.X = minAngle;
            direction = -direction;
        }

        weaponPoint?.LocalEuler = eulerAngles;
    }

    /// <summary>A shot presses him down for a moment.</summary>
    public void Recoil() => _squash = 1;

    /// <summary>A snowball in the face.</summary>
    public void Stagger() => _staggers = StaggerTime;

    protected override void OnStart()
    {
        Listen(StaticType.ProfileCommon);
        // In a later scene the profile has told its news already.
        if (GetDatas<DataCollection>(ReferenceType.Weapons) is { Items.Count: > 0 }) CreateModels();
    }

    protected override void OnFrame()
    {
        if (ExtensionsBase.Instance<SnowBattle>(StaticType.GameManager) is { IsPaused: true }) return;
        Rotate(angularSpeed);
        var time = World.Time.Delta;
        _squash = Math.Max(0, _squash - (time * 6));
        _staggers = Math.Max(0, _staggers - time);
        if (body == null) return;
        var breath = MathF.Sin((float)World.Time.Now * 2.4f) * 0.015f;
        var low = 1 - (0.16f * _squash) + breath;
        body.LocalScale = new Vector3(2 - low, low, 2 - low);
        body.LocalEuler = body.LocalEuler with { Z = MathF.Sin(_staggers * 30) * 24 * _staggers / StaggerTime };
    }
}
