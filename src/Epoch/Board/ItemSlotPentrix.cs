using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI.PENTRIX;

/// <summary>
/// A place for a creature. It has no fixed spot: it lies somewhere in its epoch, and drifts to another spot now and then
/// while the player looks on and leaves it alone.
/// </summary>
public class ItemSlotPentrix : ItemSlotSarvanes
{
    private const float NearEnough = 64;
    private const float Pace = 1.1f;

    /// <summary>A creature takes the freest of so many spots.</summary>
    private const int Choices = 16;

    /// <summary>Closer than this, one creature hides another.</summary>
    private const float Elbow = 230;

    /// <summary>How much larger a creature is that has its epoch for itself. Each further one takes some of that.</summary>
    private const float LonelySize = 1.4f;
    private const float Crowding = 0.06f;

    /// <summary>Seconds for which a creature stays where it is after a touch.</summary>
    public float skipMoveTime = 2;

    /// <summary>Seconds between two drifts.</summary>
    public Clamper timerMove = new(12, 12, 24);

    private ItemEpochPanelPentrix? _epochPanel;
    private Routine? _move;
    private Vector2 _area;
    private Vector2 _target;

    /// <summary>When the creature was touched last, by the clock of the frames.</summary>
    public double ClickTime { get; set; } = double.MaxValue;

    /// <summary>The creature is being dragged.</summary>
    public bool DragProcess { get; set; }

    public ItemUnitPentrix? Unit => ItemUnit as ItemUnitPentrix;

    private bool IsSeen => _epochPanel?.DataEpoch?.IsCurrent == true;

    private RectTransform? Area => Object.Parent?.Transform as RectTransform;

    public override void Initialize(params object?[] parameters)
    {
        ClickTime = -skipMoveTime;
        _epochPanel = parameters.Get<ItemEpochPanelPentrix>();
        base.Initialize(parameters);
        Coroutines?.StartStaticCoroutine(this, PositionCoroutine());
    }

    /// <summary>What comes to an empty place appears somewhere else; what changes in its place stays there.</summary>
    public override void OnChangeItem()
    {
        if (ItemUnit == null && !IsDestroyed) SetRandomPosition();
        base.OnChangeItem();
    }

    public void Touch() => ClickTime = World.Time.UnscaledNow;

    /// <summary>Who was put down on somebody else moves off, so that both are seen.</summary>
    public void StepAside() => StartRoutine(StepAsideCoroutine());

    /// <summary>The first one of an epoch appears in the open.</summary>
    public void SetRandomPosition() => Rect.AnchoredPosition = _epochPanel?.Slots.Exists(cell => cell != this && cell.ItemUnit != null) == true ? FreestPoint() : (Area?.Size ?? Vector2.Zero) / 2;

    protected override ItemUnitSarvanes? CreateUnit(RectTransform root, DataSlot slot) =>
        UIItemType.ItemUnit.Create<ItemUnitSarvanes>(root, slot, _epochPanel, this);

    protected override void OnDropReaction() => Touch();

    /// <summary>When the window changes its shape, nobody is left outside.</summary>
    protected override void OnFrame()
    {
        var size = MathF.Max(1, LonelySize - (Crowding * (_epochPanel?.DataEpoch?.DataSlots.Units.Count() ?? 0)));
        Transform.LocalScale += (new Vector3(size) - Transform.LocalScale) * MathF.Min(1, World.Time.Delta * Pace);
        if (DragProcess || Area is not { } area || area.Size == _area) return;
        if (_area != default)
        {
            Rect.AnchoredPosition *= area.Size / _area;
            _target *= area.Size / _area;
        }

        _area = area.Size;
        Rect.AnchoredPosition = Vector2.Clamp(Rect.AnchoredPosition, Vector2.Zero, Vector2.Max(Vector2.Zero, _area));
    }

    protected override void OnDestroy()
    {
        Coroutines?.StopStaticCoroutine(this);
        base.OnDestroy();
    }

    private Vector2 RandomPoint() => new Vector2(World.Random.Range(0f, 1f), World.Random.Range(0f, 1f)) * (Area?.Size ?? Vector2.Zero);

    private Vector2 FreestPoint()
    {
        var best = (Point: RandomPoint(), Room: -1f);
        for (var i = 0; i < Choices; i++)
        {
            var point = RandomPoint();
            var room = RoomAt(point);
            if (room > best.Room) best = (point, room);
        }

        return best.Point;
    }

    /// <summary>How far the next creature is from a point.</summary>
    private float RoomAt(Vector2 point)
    {
        var room = float.MaxValue;
        foreach (var cell in _epochPanel?.Slots ?? [])
            if (cell != this && cell.ItemUnit != null) room = MathF.Min(room, Vector2.DistanceSquared(cell.Rect.AnchoredPosition, point));
        return room;
    }

    private IEnumerator PositionCoroutine()
    {
        SetRandomPosition();
        while (this.Exists())
        {
            while (!IsSeen)
            {
                yield return new WaitSeconds(1);
                if (!this.Exists()) yield break;
            }

            yield return new WaitSeconds(timerMove.RandomValue());
            if (!this.Exists()) yield break;
            if (!IsActive || World.Time.UnscaledNow - ClickTime <= skipMoveTime || DragProcess || !IsSeen) continue;
            _move?.Stop();
            _move = StartRoutine(MoveCoroutine(FreestPoint()));
            yield return _move;
        }
    }

    private IEnumerator StepAsideCoroutine()
    {
        // By the next frame it lies in its epoch again.
        yield return null;
        var here = Rect.AnchoredPosition;
        if (Area is not { } area || RoomAt(here) > Elbow * Elbow / 4) yield break;
        var target = here;
        for (var i = 0; i < 8; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 8);
            var point = Vector2.Clamp(here + (new Vector2(cosine, sine) * Elbow), Vector2.Zero, area.Size);
            if (RoomAt(point) > RoomAt(target)) target = point;
        }

        yield return MoveCoroutine(target);
    }

    private IEnumerator MoveCoroutine(Vector2 target)
    {
        _target = target;
        yield return null;
        // A touch ends the way: else the magnet and the drift would hold a creature between them.
        var touched = ClickTime;
        while (Vector2.Distance(Rect.AnchoredPosition, _target) > NearEnough && ClickTime == touched && !DragProcess && DataSlot is not { State: UnitState.Hidden })
        {
            Rect.AnchoredPosition = Vector2.Lerp(Rect.AnchoredPosition, _target, MathF.Min(1, World.Time.Delta * Pace));
            yield return null;
        }
    }
}
