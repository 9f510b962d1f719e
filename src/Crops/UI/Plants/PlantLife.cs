using System.Numerics;
using Varnok.Engine;
using static Varnok.ExtensionMethods;

namespace Varnok.LORRISH;

/// <summary>How one plant moves as long as it stands: each way to live is a few loops that run side by side.</summary>
internal sealed class PlantLife
{
    private readonly SlotAnimations _plot;
    private readonly PlantPair _pair;
    private readonly RectTransform _plant;
    private readonly RectTransform _shadow;
    private readonly float _power;
    private readonly float _height;
    private readonly float _stretched;
    private readonly float _x;
    private readonly float _y;

    /// <summary>Seconds of the usual half of a movement.</summary>
    private float _beat;

    /// <param name="again">A further way to live for the same plant: it gets a beat of its own.</param>
    public PlantLife(SlotAnimations plot, PlantPair pair, ReferencePlant row, bool again)
    {
        _plot = plot;
        _pair = pair;
        _plant = pair.plant!.Rect;
        _shadow = pair.shadow!.Rect;
        _power = (float)row.seedsAnimationPower;
        _height = _plant.LocalScale.Y;
        _stretched = _height * (1 + (0.1f * _power));
        (_x, _y) = (_plant.AnchoredPosition.X, _plant.AnchoredPosition.Y);
        _beat = (float)row.seedsAnimationSpeed * 0.5f;
        if (again) _beat *= 0.8f + GetRndF(0.4f, false);
    }

    private static ITweenAnimation Tweens => VelmoreBase.TweenService!;

    public void Start(SeedsImageAnimation kind, int index)
    {
        switch (kind)
        {
            case SeedsImageAnimation.Jerk:
                Jerk();
                break;
            case SeedsImageAnimation.JerkRnd:
                _beat = (GetRndF(_beat, false) + _beat) / 2;
                Jerk();
                break;
            case SeedsImageAnimation.Swinging:
                Sway(10 * _power, _beat, _beat);
                break;
            case SeedsImageAnimation.SwingingRnd:
                Sway(10 * _power, _beat + GetRndF(0.5f, false), _beat + GetRndF(0.5f, false));
                break;
            case SeedsImageAnimation.SwingingRndSynchro:
                var shift = GetRndF(0.6f * _beat, false);
                Sway(10 * _power, shift + (0.7f * _beat), (1.3f * _beat) - shift);
                break;
            case SeedsImageAnimation.Bouncing:
                Stretch(_beat, _beat);
                break;
            case SeedsImageAnimation.BouncingLR1:
                Stretch(_beat, _beat);
                Sway(10 * _power, 2 * _beat, 2 * _beat);
                break;
            case SeedsImageAnimation.BouncingLR2:
                _plant.LocalScale = _plant.LocalScale with { Y = _stretched };
                Loop(Height(_height, _beat), Height(_stretched, _beat));
                Sway(10 * _power, 2 * _beat, 2 * _beat);
                break;
            case SeedsImageAnimation.BouncingRnd:
                Stretch(_beat + GetRndF(0.1f, false), _beat + GetRndF(0.1f, false));
                break;
            case SeedsImageAnimation.BouncingRndSwing:
                Stretch(_beat + GetRndF(0.1f, false), _beat + GetRndF(0.1f, false));
                Shiver();
                break;
            case SeedsImageAnimation.BouncingRndDelayed:
                Loop(Height(_stretched, 0.1f, Ease.OutCubic, 3 + GetRndF(3, false)), Height(_height, 0.2f, Ease.OutBounce));
                Sway(3, _beat, _beat);
                break;
            case SeedsImageAnimation.BouncingRndSynchro:
                var part = GetRndF(0.6f, false);
                Stretch((0.7f + part) * _beat, (1.3f - part) * _beat);
                break;
            case SeedsImageAnimation.Hop:
                Hop(10);
                break;
            case SeedsImageAnimation.HopRndDelayed:
                Loop(Y(_y + (10 * _power), 0.3f, Ease.OutCubic, 3 + GetRndF(3, false)), Y(_y, 0.3f, Ease.OutBounce));
                Sway(6 * _beat, _beat, _beat);
                break;
            case SeedsImageAnimation.JumpBounceSwing or SeedsImageAnimation.JumpBounceJSwing:
                Family(kind, index);
                break;
            case SeedsImageAnimation.Dodge or SeedsImageAnimation.DodgeSwing or SeedsImageAnimation.DodgeJump:
                Dodge(_x + (_power * (GetRnd(10, true) + 3)));
                if (kind == SeedsImageAnimation.DodgeJump)
                    Loop(Y(_y + 3 + (_power * GetRnd(10, true)), _beat / 2, Ease.OutQuad), Y(_y, _beat / 2, Ease.OutQuad));
                else if (kind == SeedsImageAnimation.DodgeSwing) Sway(10 * _power, RandomHalf(), RandomHalf());
                break;
            case SeedsImageAnimation.DodgeJump1 when index == 0:
                Loop(Height(1.05f * _height, _beat / 10), Height(_height, _beat / 10));
                Loop(Y(_y + 60, 0.3f, Ease.OutQuad), Y(_y, 0.3f, Ease.InQuad), Then(Y(_y, 4 + GetRndF(1, false), Ease.Linear), TurnAbout));
                break;
            case SeedsImageAnimation.DodgeJump1:
                Dodge(_x + (_power * ((GetRnd(20, true) / 2) + 10)));
                break;
            case SeedsImageAnimation.SwingDoubleJump:
                Sway(10 * _power, RandomHalf(), RandomHalf());
                Loop(Y(_y + (100 * _power), 0.3f, Ease.OutQuad, 3 + GetRndF(3, false)), Y(_y, 0.3f, Ease.InQuad),
                    Y(_y + (50 * _power), 0.2f, Ease.OutQuad, 0.1f + GetRndF(0.1f, false)), Y(_y, 0.2f, Ease.InQuad));
                break;
            case SeedsImageAnimation.Walk2 or SeedsImageAnimation.Walk2Bounce:
                Walk();
                if (kind == SeedsImageAnimation.Walk2Bounce) Also(SeedsImageAnimation.Bouncing, index);
                break;
            case SeedsImageAnimation.RunRndDelayed:
                Run();
                Also(SeedsImageAnimation.Bouncing, index);
                break;
            case SeedsImageAnimation.CrazyChild when index == 0:
                Stretch(3 * _beat, 3 * _beat);
                break;
            case SeedsImageAnimation.CrazyChild when index == 1:
                Hop(20);
                Also(SeedsImageAnimation.RunRndDelayed, 1);
                break;
        }
    }

    private void Jerk()
    {
        Stretch(_beat / 3, _beat / 3);
        Loop(Y(_y + (20 * _power), _beat / 2, Ease.OutQuad), Y(_y, _beat / 2, Ease.OutQuad));
        Turn(-16 * _power);
        Loop(Angle(16 * _power, 2 * _beat, _beat), Angle(-16 * _power, 2 * _beat, _beat));
    }

    private void Stretch(float up, float down) => Loop(Height(_stretched, up), Height(_height, down));

    private void Sway(float degrees, float there, float back)
    {
        Turn(-degrees);
        Loop(Angle(degrees, there), Angle(-degrees, back));
    }

    /// <summary>Now and then a shake that dies away.</summary>
    private void Shiver()
    {
        var time = (_beat + (2 * GetRndF(_beat, false))) / 15;
        Loop(Angle(10 * _power, time, 5 + GetRndF(15, false)), Angle(-8 * _power, time), Angle(6 * _power, time), Angle(-4, time), Angle(2, time), Angle(0, time));
    }

    /// <summary>Lands with a squash that leaves a small plant at least half of its height.</summary>
    private void Hop(float height)
    {
        var squashed = _height > 0 ? Math.Max(_height / 2, _height - (0.1f * _power)) : _height;
        Loop(Y(_y + (height * _power), _beat, Ease.OutQuad), Y(_y, _beat, Ease.InQuad), Height(squashed, _beat / 4, Ease.OutQuad), Height(_height, _beat / 4, Ease.OutQuad));
    }

    /// <summary>Each of the first four has a character of its own.</summary>
    private void Family(SeedsImageAnimation kind, int index)
    {
        SeedsImageAnimation[] characters = [SeedsImageAnimation.Hop, SeedsImageAnimation.Bouncing, SeedsImageAnimation.Swinging, SeedsImageAnimation.HopRndDelayed];
        if (index < characters.Length) Also(characters[index], index);
        if (index != 1 || kind != SeedsImageAnimation.JumpBounceJSwing) return;
        Loop(Y(_y + (50 * _power), _beat / 3, Ease.OutQuad, 4 + GetRnd(6, false)), Then(Y(_y, _beat / 3, Ease.InQuad), TurnAbout),
            Y(_y + (25 * _power), _beat / 3, Ease.OutQuad), Y(_y, _beat / 3, Ease.InQuad));
    }

    private void Dodge(float to)
    {
        var (there, back) = ((_beat / 3) + GetRndF(_beat, false), (_beat / 3) + GetRndF(_beat, false));
        foreach (var part in new[] { _plant, _shadow }) Loop(X(part, to, there), X(part, _x, back));
    }

    private void Walk()
    {
        var slow = GetRndF(_beat, false);
        var way = new Vector2((GetRnd(200, true) / 2) + 100, (GetRnd(100, true) / 2) + 50);
        var facing = FaceHome();
        var (home, goal) = (new Vector3(_x, _y, 0), new Vector3(_x, _y, 0) + new Vector3(way * -facing * _power, 0));
        var time = (20 * slow) + (10 * _beat);
        Loop(Then(To(_plant, goal), () => Face(-facing)), Then(To(_plant, home), () => Face(facing)));
        Loop(To(_shadow, goal), To(_shadow, home));

        string To(RectTransform part, Vector3 place) => Set(Tweens.MoveLocal(part, place, time), part, Ease.Linear, 0);
    }

    private void Run()
    {
        var slow = GetRndF(_beat, false);
        var rest = 3 + GetRndF(3, false);
        var way = (GetRnd(400, true) / 2) + 200;
        var facing = FaceHome();
        var goal = _x - (way * facing * _power);
        var time = (20 * slow) + (3 * _beat);
        Loop(Then(X(_plant, goal, time), () => Face(-facing)), X(_plant, _x, time), Then(X(_plant, _x, rest), () => Face(facing)));
        Loop(X(_shadow, goal, time), X(_shadow, _x, time), X(_shadow, _x, rest));
    }

    private void Also(SeedsImageAnimation kind, int index) => _plot.CloneImage(kind, index, default, default, plantReady: _pair);

    private float RandomHalf() => (_beat / 2) + (GetRndF(_beat, false) / 2);

    /// <summary>Plants on the left half walk to the right first.</summary>
    private int FaceHome()
    {
        var facing = _pair.Rect.AnchoredPosition.X < 0 ? -1 : 1;
        Face(facing);
        return facing;
    }

    private void Face(int side)
    {
        foreach (var part in new[] { _plant, _shadow }) part.LocalScale = part.LocalScale with { X = Math.Abs(part.LocalScale.X) * side };
    }

    private void TurnAbout()
    {
        foreach (var part in new[] { _plant, _shadow }) part.LocalScale *= new Vector3(-1, 1, 1);
    }

    private void Turn(float degrees) => _plant.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);

    private string Height(float to, float time, Ease ease = Ease.InOutQuad, float delay = 0) => Set(Tweens.ScaleY(_plant, to, time), _plant, ease, delay);

    private string Y(float to, float time, Ease ease, float delay = 0) => Set(Tweens.MoveLocalY(_plant, to, time), _plant, ease, delay);

    private static string X(RectTransform part, float to, float time) => Set(Tweens.MoveLocalX(part, to, time), part, Ease.Linear, 0);

    private string Angle(float to, float time, float delay = 0) =>
        Set(Tweens.To(() => _plant.LocalRotation, value => _plant.LocalRotation = value, new Vector3(0, 0, to), time), _plant, Ease.InOutQuad, delay);

    private static string Set(string id, Transform target, Ease ease, float delay)
    {
        Tweens.SetTarget(id, target);
        Tweens.SetEase(id, ease);
        if (delay > 0) Tweens.SetDelay(id, delay);
        return id;
    }

    private static string Then(string id, Action action)
    {
        Tweens.OnComplete(id, action);
        return id;
    }

    private void Loop(params string[] tweens) => Tweens.SetTarget(Tweens.CreateSequence([.. tweens]), _plant);
}
