using System.Numerics;
using Varnok.Engine;

namespace Varnok.QUORLAND;

/// <summary>
/// Whatever moves: followers of the player's chain, followers that wait for it, and vehicles, which only drive straight
/// ahead. A follower goes from place to place and never onto one that another still holds.
/// </summary>
public class UnitTanvel : VelmoreBase
{
    public const string PlayerLayer = "UnitPlayer";
    public const string OtherLayer = "UnitOther";

    private const int Stands = 0;
    private const int Walks = 1;
    private const int Crashed = 2;
    private const int Cheers = 3;

    /// <summary>Seconds between one follower's start and the next one's.</summary>
    private const float Gap = 0.05f;

    private const float Arrival = 0.25f;

    private const float Straight = 0.5f;
    private const float TurnJump = 5;
    private const float TurnSpeed = 6;

    public Transform? modelParent;
    public Clamper speed = new(10, 10, 10);

    /// <summary>Units a second, each second.</summary>
    public float acceleration = 5;

    private SceneObject? _model;
    private Animator? _animator;
    private TargetPointTanvel? _target;
    private bool _canMove;
    private bool _isCrashed;
    private Transform? _home;

    public event Action<UnitTanvel, bool>? OnEndMove;

    public bool CanMove
    {
        get => _canMove;
        set
        {
            _canMove = value;
            _animator?.SetInteger("State", value ? Walks : Stands);
        }
    }

    public TargetPointTanvel? Target
    {
        get => _target;
        set
        {
            if (_target == value) return;
            OnTarget = false;
            _target = value;
            TimeSetTarget = World.Time.Now;
        }
    }

    public GameControllerTanvel? GameController { get; set; }

    public LevelTanvel? Level { get; set; }

    /// <summary>What a vehicle drives on.</summary>
    public SpawnTanvel? Road { get; set; }

    /// <summary>The road on which this follower was hit.</summary>
    public SpawnTanvel? HitOn { get; private set; }

    /// <summary>The place held since the last arrival.</summary>
    public TargetPointTanvel? OldTarget { get; set; }

    /// <summary>A follower of the player's chain.</summary>
    public bool IsMe { get; private set; }

    /// <summary>Stands on its target.</summary>
    public bool OnTarget { get; private set; }

    /// <summary>Place in the chain: 0 is the tail.</summary>
    public int Index { get; set; }

    /// <summary>The block of the strip to which the unit goes.</summary>
    public int CurrentIndex { get; set; }

    /// <summary>The strip in which the unit is.</summary>
    public int CurrentStage { get; set; }

    /// <summary>The one behind, towards the tail.</summary>
    public UnitTanvel? NextUnit
    {
        get;
        set
        {
            field = value;
            value?.PrevUnit = this;
        }
    }

    /// <summary>The one ahead.</summary>
    public UnitTanvel? PrevUnit { get; private set; }

    public bool InputOn { get; set; }

    public double TimeSetTarget { get; private set; }

    /// <summary>Of a vehicle, from its middle to its front.</summary>
    public float HalfLength => (Object.GetComponentInChildren<BoxCollider>()?.Size.Z ?? 0) / 2;

    private UnitTanvel Tail
    {
        get
        {
            var tail = this;
            while (tail.NextUnit is { } next) tail = next;
            return tail;
        }
    }

    /// <summary>Degrees from the way ahead, -180 to 180.</summary>
    private float Heading => MathF.IEEERemainder(Transform.LocalEuler.Y, 360);

    public void Init(bool isMe)
    {
        IsMe = isMe;
        Object.SetLayer(World.Layers.Index(isMe ? PlayerLayer : OtherLayer));
    }

    public void StartGame()
    {
        InputOn = true;
        CurrentIndex = Index;
    }

    public void Stop(bool success) => OnEndMove?.Invoke(this, success);

    public void Crash()
    {
        _isCrashed = true;
        _canMove = false;
        _animator?.SetInteger("State", Crashed);
    }

    /// <summary>Puts the unit onto the ground at a point.</summary>
    public void SetPosition(Vector3 position)
    {
        var found = World.Physics.Ray(position + (Vector3.UnitY * 5), -Vector3.UnitY, out var hit, 100, World.Layers.Mask("Default"), triggers: false);
        Transform.Position = found ? hit.Point + new Vector3(0, 0.05f, 0) : position;
    }

    public void SetModel(SceneObject? model)
    {
        if (model == null) return;
        _model?.Destroy();
        _model = model;
        model.Transform.SetParentEmpty(modelParent ?? Transform);
        Init(IsMe);
        _animator = model.GetComponentInChildren<Animator>();
        CanMove = _canMove;
    }

    /// <summary>Takes the place at which the unit waits.</summary>
    public void Hold(TargetPointTanvel? place)
    {
        Target = OldTarget = place;
        place?.Owner = this;
        OnTarget = true;
    }

    /// <summary>Walks to a place of its own in the pen and stays there.</summary>
    public void GoHome(Transform place)
    {
        _home = place;
        CanMove = true;
    }

    /// <summary>The last one of the chain stands on its place.</summary>
    public bool CheckOnTargetNext() => Tail.OnTarget;

    /// <summary>Looks ahead; vehicles always do.</summary>
    public bool CheckRotation() => !IsMe || MathF.Abs(Heading) <= Straight;

    /// <summary>All from here to the front look ahead, as far as they are in the strip.</summary>
    public bool CheckRotationPrev(int stage) => stage != CurrentStage || (CheckRotation() && PrevUnit?.CheckRotationPrev(stage) != false);

    /// <summary>The one ahead has left a moment ago.</summary>
    public bool CheckTime() => PrevUnit == null || World.Time.Now - PrevUnit.TimeSetTarget > Gap;

    /// <summary>The tail is on its way through another strip.</summary>
    public bool CheckStageAndIndex(int stage) => Tail is var tail && tail.CurrentStage != stage && tail.CurrentIndex != tail.Index;

    /// <summary>The tail comes over the road into this strip.</summary>
    public bool CheckInMove(int stage) => Tail is var tail && tail.CurrentStage == stage && tail.CurrentIndex == tail.Index && !tail.OnTarget;

    /// <summary>The next block of the strip, or from its end over the road.</summary>
    public void NextMove()
    {
        if (Level == null) return;
        CurrentIndex++;
        if (CurrentIndex >= Level.GetNeutralCount(CurrentStage))
        {
            CurrentIndex = Index;
            CurrentStage++;
        }

        CanMove = true;
        Target = Level.GetBlock(CurrentStage, CurrentIndex)?.Object.GetComponent<TargetPointTanvel>();
        if (Target != null) return;
        InputOn = false;
        Stop(true);
    }

    protected override void OnFrame()
    {
        if (_isCrashed) return;
        if (_home != null)
        {
            WalkHome(_home);
            return;
        }

        if (IsMe && !CanMove) Turn();
        if (CanMove && CheckRotation() && CheckTime()) Move();
    }

    protected override void OnTriggerEnter(Collider other)
    {
        switch (other.Object.Tag)
        {
            case "Collider" when !_isCrashed:
                Log.Info($"{Object.Name} was hit by {other.Object.Root.Name}", this);
                HitOn = other.Object.GetComponentInParent<UnitTanvel>()?.Road;
                Crash();
                Stop(false);
                break;
            case "EndPoint":
                Stop(true);
                break;
            case "Exit":
                GameController?.IncrementPoints();
                break;
            case "Money" when GameController is { IsRunning: true }:
                // It comes back with the next level.
                other.Object.Parent?.SetActive(false);
                GameController.IncrementMoney(this);
                break;
        }
    }

    /// <summary>Who waits looks back while the others come over the road.</summary>
    private void Turn()
    {
        var comes = NextUnit is { } next && (next.CheckStageAndIndex(CurrentStage) || next.CheckInMove(CurrentStage));
        var goal = comes ? 180 : 0;
        var heading = MathF.Abs(Heading);
        heading += (goal - heading) * Math.Min(1, TurnSpeed * World.Time.Delta);
        Transform.LocalEuler = new Vector3(0, MathF.Abs(goal - heading) < TurnJump ? goal : heading, 0);
    }

    private void Move()
    {
        if (OldTarget != null)
        {
            if (OldTarget.Owner == this) OldTarget.Owner = null;
            OldTarget = null;
        }

        var step = speed.current * World.Time.Delta;
        if (Target is { } target)
        {
            if (target.Owner != null) return;
            var left = Vector3.Distance(Transform.Position with { Y = 0 }, target.Transform.Position with { Y = 0 });
            if (left < Math.Max(Arrival, step))
            {
                Arrive(target);
                return;
            }
        }

        Transform.Position += Vector3.Normalize(Transform.Forward with { Y = 0 }) * step;
        speed.Plus(World.Time.Delta * acceleration);
    }

    private void Arrive(TargetPointTanvel target)
    {
        Transform.Position = target.Transform.Position with { Y = Transform.Position.Y };
        OnTarget = true;
        CanMove = false;
        speed.Reset();
        // The way into the pen stays free for the next one.
        if (Level == null || !Level.IsGoal(CurrentStage))
        {
            target.Owner = this;
            OldTarget = target;
        }

        Stop(true);
    }

    private void WalkHome(Transform place)
    {
        var way = (place.Position - Transform.Position) with { Y = 0 };
        var step = speed.current * 0.6f * World.Time.Delta;
        if (way.Length() <= step)
        {
            Transform.Position = place.Position with { Y = Transform.Position.Y };
            Transform.LocalEuler = new Vector3(0, 180, 0);
            if (!CanMove) return;
            CanMove = false;
            _animator?.SetInteger("State", Cheers);
            return;
        }

        Transform.Position += Vector3.Normalize(way) * step;
        Transform.LocalEuler = new Vector3(0, ExtensionMethods.AngleSigned(Vector3.UnitZ, way, Vector3.UnitY), 0);
    }
}
