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

    private (Vector3 Position, Quaternion Rotation)[] crashPoses = [];
    private Clamper hp = Clamper.Zero;
    private bool crashed;
    private int breakerId = -1;
    private StageBody? renderer;
    private IShatter? shatter;
    private IFractured? fractured;
    private IDestructible? destructible;
    private ISoundSettings? soundSettings;
    private List<IEffectSettings> effects = [];
    private Collider[] colliders = [];

    public int Id
    {
        get => id;
        set => id = value;
    }

    public string Name => Object.Name;
    public float HP => hp.max;
    public ITeam? TeamController => null;

    public void Process(int performerId, Collider? collider, Settings parameters, Vector3 point, int team) =>
        GetDamage(performerId, parameters[SettingName.Damage].current, point);

    public bool GetDamage(int performerId, float damage, Vector3 point)
    {
        if (hp.current <= 0) return false;
        shatter?.Shatter(point);
        fractured?.Explode(point, damage * 10);
        destructible?.ApplyDamage((int)damage);
        hp.current -= damage;
        if (hp.current > 0) return false;
        breakerId = performerId;
        Death();
        return true;
    }

    public void Death()
    {
        if (crashed) return;
        crashed = true;
        if (Object.Tag == Exploding) ExtensionsBase.Instance<IExploder>(StaticType.Exploder)?.ExplodeObjects([Object]);
        foreach (var piece in Pieces())
        {
            piece.SetParent(null);
            piece.SetActive(true);
            foreach (var body in piece.GetComponentsInChildren<Body>()) body.AddExplosion(burst, Transform.Position, BurstReach, upwards: 0.5f, ForceKind.VelocityChange);
        }

        if (renderer is { IsSeen: true })
        {
            foreach (var table in effects) table.Play(EffectTarget.Destroy, Transform.Position, Transform.Rotation);
            soundSettings?.Play(EffectTarget.Destroy);
        }

        foreach (var whole in disableGameObjects) whole.SetActive(false);
        Event(Message.Destroy, DestroyType.CrashableObject, breakerId);
        if (disableCrashModelDelay > 0) Coroutines?.StartStaticCoroutine(this, HidePieces());
    }

    /// <summary>Whole again, and every piece back where it was at the start.</summary>
    public void Restore()
    {
        if (!crashed) return;
        (crashed, breakerId) = (false, -1);
        hp.Refresh();
        Coroutines?.StopStaticCoroutine(this);
        for (var i = 0; i < crashModels.Length; i++)
        {
            if (!crashModels[i].Exists()) continue;
            var piece = crashModels[i];
            piece.SetParent(Object);
            (piece.Transform.LocalPosition, piece.Transform.LocalRotation) = crashPoses[i];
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
        (shatter, fractured, destructible) = (GetComponent<IShatter>(), GetComponent<IFractured>(), GetComponent<IDestructible>());
        renderer = Object.GetComponentInChildren<StageBody>();
        if (Object.Tag != Exploding && disableGameObjects.Length == 0) disableGameObjects = [Object];
        AddSubscriber(GetComponent<IDamageableObject>());
        settings ??= GetComponent<SettingsContainer>();
        if (settings != null) hp = settings.GetSetting(SettingName.HP);
        soundSettings = GetComponent<ISoundSettings>();
        effects = [.. Object.Components.OfType<IEffectSettings>()];
        crashPoses = Array.ConvertAll(crashModels, static piece => (piece.Transform.LocalPosition, piece.Transform.LocalRotation));
        if (id == -1) return;
        CrashableContainer?.AddCrashableObject(this);
        colliders = [.. Object.GetComponentsInChildren<Collider>()];
        CollidersContainer?.AddCollidable(colliders, this);
    }

    protected override void OnDestroy() => CollidersContainer?.RemoveCollidable(colliders);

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
