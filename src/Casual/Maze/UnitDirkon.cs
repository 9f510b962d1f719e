using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.DIRKON;

/// <summary>The ball: rolls until a wall stops it and paints what it rolls over.</summary>
public class UnitDirkon : VelmoreBase
{
    /// <summary>A drag has a direction after this share of the window's height.</summary>
    private const float DragShare = 0.02f;

    private const float Radius = 0.4f;
    private const float Squash = 0.2f;
    private const float SquashTime = 0.05f;

    /// <summary>How fast a ball that lies still turns its face to the player.</summary>
    private const float Settling = 9;

    /// <summary>So it lies when its face looks at the camera.</summary>
    private static readonly Quaternion Rest = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -0.6f);

    private static readonly (string Direction, Key Arrow, Key Letter)[] Keys =
        [("up", Key.Up, Key.W), ("down", Key.Down, Key.S), ("left", Key.Left, Key.A), ("right", Key.Right, Key.D)];

    public float speed = 10;

    /// <summary>Holds the skin's model and looks where the ball rolls.</summary>
    public Transform? modelRoot;

    [EffectSelector]
    public int cellEffectId = -1;

    [EffectSelector]
    public int victoryEffectId = -1;

    [ContentKey("sound")]
    public int cellSoundId = -1;

    [ContentKey("sound")]
    public int wallSoundId = -1;

    [ContentKey("sound")]
    public int victorySoundId = -1;

    public Animator? animator;

    private SceneObject? _model;
    private CellDirkon? _currentCell;
    private FieldDirkon? _field;
    private FieldDirkon? _celebrated;
    private Routine? _moveCoroutine;
    private Vector2? _dragStart;
    private string? _nextKey;
    private bool _inputEnabled;

    /// <summary>A key that was already down when the player began rolls nothing.</summary>
    private bool _isFresh;
    private DataLong? _dataMoves;
    private DataUnitsDirkon? _dataUnits;

    public bool IsRolling => _moveCoroutine is { IsDone: false };

    /// <summary>Puts the ball on a new field's start, which is painted at once.</summary>
    public void StartGame(FieldDirkon field)
    {
        _dataMoves ??= GetData<DataLong>(ReferenceType.Longs, "longs.moves.session");
        StopRoutine(_moveCoroutine);
        _field = field;
        Log.Info($"{Object.Name} start game! Field: {field.Object.Name}", this);
        if ((field.GetStart() ?? field.GetNear(Transform.Position)) is not { } start) return;
        Transform.Position = Transform.Position with { Y = start.Transform.Position.Y + 1 };
        FinalMove(start);
        modelRoot?.LocalEuler = Vector3.Zero;
        start.SetReady(field.KeyMaterial);
    }

    public void FinalMove(CellDirkon targetCell)
    {
        Transform.Position = Above(targetCell);
        _currentCell = targetCell;
    }

    public void EnableInput(bool enabled)
    {
        if (enabled == _inputEnabled) return;
        _inputEnabled = _isFresh = enabled;
        _dragStart = null;
        _nextKey = null;
    }

    public void EndGame() => EnableInput(false);

    /// <summary>Where to roll for the next cell without paint.</summary>
    public string? FindWay() => _field?.FindWay(_currentCell);

    /// <summary>Rolls to the next wall: "up", "down", "left" or "right".</summary>
    public void Move(string direction)
    {
        if (IsRolling || _field?.GetPath(_currentCell, direction) is not { Count: > 0 } path) return;
        var way = path[^1].Transform.Position - Transform.Position;
        var turn = _model?.Transform.Rotation;
        modelRoot?.LocalEuler = new Vector3(0, ExtensionMethods.AngleSigned(Vector3.UnitZ, way with { Y = 0 }, Vector3.UnitY), 0);
        if (turn is { } before) _model!.Transform.Rotation = before;
        _moveCoroutine = StartRoutine(Roll(path));
    }

    /// <summary>Celebrates a finished field, once.</summary>
    public void PlayEffectsCompete()
    {
        if (_celebrated == _field) return;
        _celebrated = _field;
        VibrationSystem?.Vibrate(300);
        Effects?.Play(victoryEffectId, Transform.Position, Quaternion.Identity);
        if (victorySoundId >= 0) Sounds?.Play(victorySoundId);
        animator?.SetTrigger("victory");
    }

    public void OnChangeUnits()
    {
        _model?.Destroy();
        _model = null;
        if (_dataUnits?.Current?.Reference is not { } skin || modelRoot == null) return;
        _model = World.Templates.Create(skin.prefab, modelRoot.Object);
        _model.Transform.LocalPosition = Vector3.Zero;
    }

    protected override void OnStart()
    {
        _dataUnits = GetDatas<DataUnitsDirkon>(ReferenceType.Units);
        Follow(_dataUnits, OnChangeUnits);
        OnChangeUnits();
    }

    protected override void OnFrame()
    {
        if (!IsRolling && _model != null) _model.Transform.Rotation = Quaternion.Slerp(_model.Transform.Rotation, Rest, 1 - MathF.Exp(-Settling * World.Time.Delta));
        if (!_inputEnabled || OutsideClients.Ads.IsOpen) return;
        var input = World.Input;
        if (input.PointerPressed(0)) _dragStart = World.UI.Hit(input.PointerPosition) == null ? input.PointerPosition : null;
        else if (!input.PointerHeld(0)) _dragStart = null;

        // A key that is pressed while the ball still rolls counts when it stops.
        foreach (var (direction, arrow, letter) in Keys)
            if (input.KeyPressed(arrow) || input.KeyPressed(letter)) _nextKey = direction;

        if (IsRolling)
        {
            // The next direction counts from where the finger is when the ball stops.
            if (_dragStart != null) _dragStart = input.PointerPosition;
            return;
        }

        if (_nextKey is { } next) Move(next);
        _nextKey = null;
        var isHeld = false;
        foreach (var (direction, arrow, letter) in Keys)
        {
            if (!input.KeyHeld(arrow) && !input.KeyHeld(letter)) continue;
            isHeld = true;
            if (!_isFresh) Move(direction);
        }

        _isFresh &= isHeld;

        if (_dragStart is not { } start) return;
        var way = input.PointerPosition - start;
        if (way.Length() < World.Renderer.Size.Y * DragShare) return;
        _dragStart = input.PointerPosition;
        Move(MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X > 0 ? "right" : "left" : way.Y > 0 ? "up" : "down");
    }

    private IEnumerator Roll(List<CellDirkon> path)
    {
        var field = _field!;
        _dataMoves?.Increment(1);
        var way = Vector3.Normalize((path[^1].Transform.Position - Transform.Position) with { Y = 0 });
        var left = speed * World.Time.Delta;
        foreach (var cell in path)
        {
            var target = Above(cell);
            while (Vector3.Distance(Transform.Position, target) is var distance && distance > left)
            {
                Advance(way * left);
                yield return null;
                left = speed * World.Time.Delta;
            }

            // What is left of the frame's way belongs to the next cell.
            var rest = target - Transform.Position;
            left -= rest.Length();
            Advance(rest);
            FinalMove(cell);
            Paint(cell);
            if (field.IsFinished) break;
        }

        VibrationSystem?.Vibrate(50);
        if (wallSoundId >= 0) Sounds?.Play(wallSoundId);
        field.GameController?.cameraSystem?.Push(way);
        modelRoot?.TweenScale(null, Vector3.One, Vector3.One + new Vector3(Squash, 0, -Squash), SquashTime, TweenMode.PingPong, 1);
        if (field.IsFinished) PlayEffectsCompete();
    }

    private void Paint(CellDirkon cell)
    {
        if (!cell.SetReady(_field?.KeyMaterial)) return;
        if (cellEffectId != -1) Effects?.Play(cellEffectId, cell.Transform.Position + Vector3.UnitY, Quaternion.Identity);
        if (cellSoundId != -1) Sounds?.Play(cellSoundId);
    }

    private void Advance(Vector3 way)
    {
        Transform.Position += way;
        if (_model == null || way.LengthSquared() < 1e-8f) return;
        var axis = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
        _model.Transform.Rotation = Quaternion.CreateFromAxisAngle(axis, way.Length() / Radius) * _model.Transform.Rotation;
    }

    private Vector3 Above(CellDirkon cell) => cell.Transform.Position with { Y = Transform.Position.Y };
}
