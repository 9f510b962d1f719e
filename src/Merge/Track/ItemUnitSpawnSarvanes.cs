using System.Collections;
using System.Globalization;
using System.Numerics;
using Varnok.Engine;

namespace Varnok;

/// <summary>
/// A ship at sea. It sails along its lane and back, and is paid at both ends for the time since it was paid last. A tap
/// makes it faster and its pay better for a few seconds.
/// </summary>
public class ItemUnitSpawnSarvanes : UIBase, IUIItem, IDroppableObject
{
    private const float TapInterval = 1.5f;
    private const float TopBoost = 4;
    private const float BoostGrowth = 6;
    private const float BoostLoss = 0.75f;
    private const float FloatTime = 0.4f;

    /// <summary>Bonuses are worked out from many records, for every ship at sea: a few times a second is soon enough.</summary>
    private const double SpeedInterval = 0.25;

    public Image? icon;
    public Text? level;

    /// <summary>Reference pixels a second for each unit of the ship's speed.</summary>
    public float speed = 100;

    // Numbers of sounds and effects; -1 is none.
    public int soundGetEarningOnWay = 3;
    public int effectGetEarningOnWay = 3;
    public int effectGetCargo = 6;
    public int effectTrail = 9;
    public int effectPutUnitToWay = 2;
    public int soundAccelerate = -1;

    /// <summary>Seconds before a new ship starts.</summary>
    public float delayMovement = 0.15f;

    /// <summary>Shown on the way out.</summary>
    public SceneObject? cargo;

    private float _k = 1;
    private double _time = -TapInterval;
    private double _speedTime = double.MinValue;
    private float _speed;
    private Way? _way;
    private Waypoint? _currentWaypoint;
    private Routine? _slow;
    private ParticleEffect? _getCargoParticles;
    private ParticleEffect? _getEarningParticles;

    public virtual UIItemType ItemType => UIItemType.ItemUnitSpawn;

    public DataSlot? DataSlot { get; private set; }

    private bool IsTouched => World.Input.Touches.Count > 0;

    private Vector2 Place => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);

    /// <summary>Half a ship's length before a point counts as there.</summary>
    private float Reach => (icon?.Rect.Size.X ?? 0) / 2;

    public virtual void Initialize(params object?[] parameters)
    {
        _way = parameters.Get<Way>();
        DataSlot = parameters.Get<DataSlot>();
        var isFirstPass = parameters.Get<bool>();
        Object.Name = $"ItemUnitSarvanes [{DataSlot?.UnitId}_{DataSlot?.Id}]";
        if (DataSlot?.DataUnit?.Reference is { } unit)
        {
            level?.Value = unit.Level.ToString(CultureInfo.InvariantCulture);
            icon.Show(unit.Icon);
        }

        if (_way?.Waypoints is { Length: > 1 } points)
        {
            // Ships that were at sea when the game started are somewhere on their way, not all at the pier.
            var at = isFirstPass ? World.Random.Range(0, points.Length) : 0;
            var from = points[at].Transform.LocalPosition;
            _currentWaypoint = points[(at + 1) % points.Length];
            Transform.LocalPosition = isFirstPass
                ? Vector3.Lerp(from, _currentWaypoint.Transform.LocalPosition, World.Random.Range(0.2f, 0.8f))
                : from + new Vector3(Reach, 0, 0);
            Swap();
        }

        if (!isFirstPass) Effects?.Play(effectPutUnitToWay, Transform.Position, Quaternion.Identity);
        _getCargoParticles = Attach(effectGetCargo);
        _getEarningParticles = Attach(effectGetEarningOnWay);
        Effects?.Play(effectTrail, Transform, true);
        // The number lies above the spray.
        level?.Object.Parent?.SetAsLastSibling();
    }

    public virtual void DestroySelf() => Object.Destroy();

    /// <summary>A press on the ship.</summary>
    public void OnAccelerate()
    {
        if (World.Time.Now - _time < TapInterval || !IsTouched) return;
        _time = World.Time.Now;
        StopRoutine(_slow);
        if (soundAccelerate != -1) Sounds?.Play(soundAccelerate);
        Transform.TweenScale(OnEndTween);
    }

    /// <summary>Takes the ship off the track.</summary>
    public void OnReturnClick() => DataSlot?.SetState(UnitState.Normal);

    /// <summary>Lets an effect wait and then float to the ship.</summary>
    public IEnumerator CargoDelay(SceneObject effect, float seconds)
    {
        yield return new WaitSeconds(seconds);
        effect.SetParent(Object);
        effect.Transform.TweenPosition(null, Vector3.Zero, FloatTime, TweenMode.OneWay);
    }

    public void OnDrop() => DragAndDrop?.DropObject(this);

    public virtual void OnDropObject(IDraggableObject dragged) => PanelTrack.TryPutIntoWay(dragged);

    protected override void OnFrame()
    {
        if (delayMovement > 0)
        {
            delayMovement -= World.Time.Delta;
            return;
        }

        if (_currentWaypoint is not { } target) return;
        if (World.Time.Now - _speedTime >= SpeedInterval)
        {
            _speedTime = World.Time.Now;
            _speed = DataSlot?.DataUnit?.CurrentSpeed ?? 0;
        }

        if (_speed <= 0) return;

        var goal = new Vector2(target.Transform.LocalPosition.X, target.Transform.LocalPosition.Y);
        var from = Place;
        var way = goal - from;
        var step = _speed * World.Time.Delta * speed * _k;

        // A step longer than the way would carry the ship past its goal, for good after a slow frame.
        var place = way.Length() > step ? from + (Vector2.Normalize(way) * step) : goal;
        Transform.LocalPosition = new Vector3(place, 0);
        if (Vector2.Distance(place, goal) < Reach || place == goal) Arrive(target);
    }

    protected override void OnDestroy()
    {
        Transform.StopAllTweens();
        Effects?.PutIntoPool(effectGetCargo, _getCargoParticles);
        Effects?.PutIntoPool(effectGetEarningOnWay, _getEarningParticles);
    }

    private void Arrive(Waypoint point)
    {
        if (point.Type is WaypointType.Finish or WaypointType.Start) Pay();
        var points = _way!.Waypoints;
        _currentWaypoint = points[(point.Index + 1) % points.Length];
        Swap();
    }

    private void Pay()
    {
        DataSlot!.Earning(_k);
        Sounds?.Play(soundGetEarningOnWay);
        if (_getEarningParticles.Exists())
        {
            // The coins stay where they were earned while the ship sails on.
            _getEarningParticles.Object.SetParent(Object.Parent);
            _getEarningParticles.Transform.Position = Transform.Position;
            _getEarningParticles.Restart();
        }

        ExtensionsBase.Reaction(StaticType.UI, Message.Earnings);
    }

    /// <summary>Ships are drawn heading left; on the way out they are mirrored and carry their cargo.</summary>
    private void Swap()
    {
        var outward = _currentWaypoint!.Transform.LocalPosition.X >= Transform.LocalPosition.X;
        icon?.Transform.LocalScale = new Vector3(outward ? -1 : 1, 1, 1);
        cargo?.SetActive(outward);
    }

    private void OnEndTween() => _slow = StartRoutine(Slow());

    private IEnumerator Slow()
    {
        while (_k < TopBoost)
        {
            _k += BoostGrowth * World.Time.Delta;
            yield return null;
        }

        while (_k > 1)
        {
            _k -= BoostLoss * World.Time.Delta;
            yield return null;
        }

        _k = 1;
    }

    private ParticleEffect? Attach(int effect)
    {
        if (Effects?.Play(effect, Transform.Position, Quaternion.Identity) is not { } made) return null;
        made.Object.SetParent(Object);
        var particles = made.Object.GetComponent<ParticleEffect>();
        particles?.Stop(clear: true);
        return particles;
    }
}
