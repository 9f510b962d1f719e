using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// Something that breaks: a crate, a fence, a car. It takes hits as a unit does. When it has had enough, its whole look
/// makes way for the broken one.
/// </summary>
public class CrashableObject : SenderComponent, ICrashable, ICollider
{
    private const string Exploding = "Exploder";
    private const float BurstReach = 5;

    /// <summary>Its number in the container of breakable things; with -1 no weapon finds it.</summary>
    public int id = -1;

    /// <summary>The pieces, which are hidden until it breaks.</summary>
    public SceneObject[] crashModels = [];

    public SettingsContainer? settings;

    /// <summary>Seconds until the pieces go; 0 to let them lie.</summary>
    public float disableCrashModelDelay;

    /// <summary>How fast the pieces fly apart.</summary>
    public float burst = 4;

    /// <summary>The whole look; the object itself unless set.</summary>
    public SceneObject[] disableGameObjects = [];

    private (Vector3 Position, Quaternion Rotation)[] _crashPoses = [];
    private Clamper _hp = Clamper.Zero;
    private bool _crashed;
    private int _breakerId = -1;
    private StageBody? _renderer;
    private IShatter? _shatter;
    private IFractured? _fractured;
    private IDestructible? _destructible;
    private ISoundSettings? _soundSettings;
    private List<IEffectSettings> _effects = [];
    private Collider[] _colliders = [];

    public int Id
    {
        get => id;
        set => id = value;
    }

    public string Name => Object.Name;

    public override string Description
    {
        get => Object.Name;
        set => Object.Name = value;
    }
    public float HP => _hp.max;
    public ITeam? TeamController => null;

    public void Process(int performerId, Collider? collider, Settings parameters, Vector3 point, int team) =>
        GetDamage(performerId, parameters[SettingName.Damage].current, point);

    public bool GetDamage(int performerId, float damage, Vector3 point)
    {
        if (_hp.current <= 0) return false;
        _shatter?.Shatter(point);
        _fractured?.Explode(point, damage * 10);
        _destructible?.ApplyDamage((int)damage);
        _hp.current -= damage;
        if (_hp.current > 0) return false;
        _breakerId = performerId;
        Death();
        return true;
    }

    public void Death()
    {
        if (_crashed) return;
        _crashed = true;
        if (Object.Tag == Exploding) ExtensionsBase.Instance<IExploder>(StaticType.Exploder)?.ExplodeObjects([Object]);
        foreach (var piece in Pieces())
        {
            piece.SetParent(null);
            piece.SetActive(true);
            foreach (var body in piece.GetComponentsInChildren<Body>()) body.AddExplosion(burst, Transform.Position, BurstReach, upwards: 0.5f, ForceKind.VelocityChange);
        }

        if (_renderer is { IsSeen: true })
        {
            foreach (var table in _effects) table.Play(EffectTarget.Destroy, Transform.Position, Transform.Rotation);
            _soundSettings?.Play(EffectTarget.Destroy);
        }

        foreach (var whole in disableGameObjects) whole.SetActive(false);
        Event(Message.Destroy, DestroyType.CrashableObject, _breakerId);
        if (disableCrashModelDelay > 0) Coroutines?.StartStaticCoroutine(this, HidePieces());
    }

    /// <summary>Whole again, and every piece back where it was at the start.</summary>
    public void Restore()
    {
        if (!_crashed) return;
        (_crashed, _breakerId) = (false, -1);
        _hp.Refresh();
        Coroutines?.StopStaticCoroutine(this);
        for (var i = 0; i < crashModels.Length; i++)
        {
            if (!crashModels[i].Exists()) continue;
            var piece = crashModels[i];
            piece.SetParent(Object);
            (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = _crashPoses[i];
            piece.SetActive(false);
        }

        foreach (var whole in disableGameObjects) whole.SetActive(true);
    }

    public override void AddSubscriber(ISubscriber? subscriber)
    {
        if (subscriber != null) base.AddSubscriber(subscriber);
    }

    protected override void OnStart()
    {
        (_shatter, _fractured, _destructible) = (GetComponent<IShatter>(), GetComponent<IFractured>(), GetComponent<IDestructible>());
        _renderer = Object.GetComponentInChildren<StageBody>();
        if (Object.Tag != Exploding && disableGameObjects.Length == 0) disableGameObjects = [Object];
        AddSubscriber(GetComponent<IDamageableObject>());
        settings ??= GetComponent<SettingsContainer>();
        if (settings != null) _hp = settings.GetSetting(SettingName.HP);
        _soundSettings = GetComponent<ISoundSettings>();
        _effects = [.. Object.Components.OfType<IEffectSettings>()];
        _crashPoses = Array.ConvertAll(crashModels, static piece => (piece.Transform.LocalPosition, piece.Transform.LocalRotation));
        if (id == -1) return;
        CrashableContainer?.AddCrashableObject(this);
        _colliders = [.. Object.GetComponentsInChildren<Collider>()];
        CollidersContainer?.AddCollidable(_colliders, this);
    }

    protected override void OnDestroy() => CollidersContainer?.RemoveCollidable(_colliders);

    private IEnumerator HidePieces()
    {
        yield return new WaitSeconds(disableCrashModelDelay);
        if (!this.Exists()) yield break;
        foreach (var piece in Pieces()) piece.SetActive(false);
    }

    private IEnumerable<SceneObject> Pieces()
    {
        foreach (var piece in crashModels)
        {
            if (piece.Exists()) yield return piece;
            else Log.Error($"'{Name}' contains null crash model!", this);
        }
    }
}
