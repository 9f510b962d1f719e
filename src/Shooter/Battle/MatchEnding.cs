using System.Collections;
using System.Numerics;
using Varnok.Engine;

namespace Varnok.UI;

/// <summary>The end of a match: all stand still, the title says who has won, and one sees him cheer.</summary>
public class MatchEnding : Panel
{
    private const int Bursts = 5;
    private const float Distance = 3.6f;
    private const float Gap = 0.3f;

    /// <summary>So many metres nearer to him is as bad as one of those places hidden.</summary>
    private const float Veil = 0.5f;

    /// <summary>Of two that are as free the first one is taken.</summary>
    private static readonly float[] Sides = [0, 35, -35, 75, -75, 120, -120, 180];

    /// <summary>Metres to the sides of him.</summary>
    private static readonly float[] Beside = [-1.2f, -0.75f, -0.4f, 0.4f, 0.75f, 1.2f];

    /// <summary>Moves those who have won.</summary>
    public AnimatorController? cheering;

    public Template? confetti;

    private Camera? _before;

    /// <summary>The layers of what can hide him.</summary>
    private int Hiding => World.Layers.Mask("Default", "Terrain", "Thin", "PlayerObstacle");

    public override void Reaction(Message message, object?[] parameters)
    {
        if (message == Message.Result && parameters.Get<List<StatisticItem>>() != null && parameters.Get<bool>()) Begin(parameters.Get<BattleResult>());
    }

    protected override void OnStart()
    {
        base.OnStart();
        Listen(StaticType.Awards);
    }

    protected override void OnDestroy()
    {
        if (_before.Exists()) _before.Enabled = true;
    }

    private void Begin(BattleResult result)
    {
        ExtensionsBase.Reaction(StaticType.UI, Message.Annoncement, $"result_{result}".ToLowerInvariant());
        var all = World.FindAll<LocalSync>();
        foreach (var unit in all) Stop(unit.Object);
        var own = all.Find(static unit => unit.IsMine)?.GetComponent<INetPlayer>()?.TeamID ?? 0;
        if (result is not (BattleResult.Victory or BattleResult.Defeat)) return;
        var winners = all.Where(unit => unit.GetComponent<INetPlayer>()?.TeamID == own == (result == BattleResult.Victory) && unit.GetComponent<IHitPointsSystem>() is { HitPoints.Minimum: false })
            .OrderByDescending(static unit => unit.IsMine).ThenByDescending(static unit => unit.Frags).ToList();
        foreach (var unit in winners)
            if (unit.Object.GetComponentInChildren<Animator>() is { } animator) animator.Controller = cheering;
        if (winners.Count == 0) return;
        Watch(winners[0].Transform);
        if (result == BattleResult.Victory) StartRoutine(Celebrate(winners[0].Transform));
    }

    private static void Stop(SceneObject unit)
    {
        unit.GetComponent<BotFighter>()?.Enabled = false;
        unit.GetComponent<SimpleController>()?.Enabled = false;
        if (unit.GetComponent<Body>() is { } body) body.Velocity = Vector3.Zero;
    }

    /// <summary>From before him, or from where nothing is in the way: he turns to whoever looks.</summary>
    private void Watch(Transform winner)
    {
        if (ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera is not { } camera) return;
        _before = camera;
        var face = winner.Position + new Vector3(0, 1.5f, 0);
        var ways = Array.ConvertAll(Sides, side => Vector3.Normalize(Vector3.Transform(winner.Forward, Angles.FromEuler(new Vector3(0, side, 0))) + new Vector3(0, 0.12f, 0)));
        var way = ways.MaxBy(way => MathF.Min(Free(face, way), Free(winner.Position + new Vector3(0, 0.8f, 0), way)) - (Covered(face, way) * Veil));
        var eye = new SceneObject("Ending").AddComponent<Camera>(view => (view.FieldOfView, view.Background) = (50, camera.Background));
        eye.Transform.Position = face + (way * MathF.Max(1, Free(face, way)));
        eye.Transform.Rotation = Angles.LookAlong(-way);
        winner.Rotation = Angles.LookAlong(way with { Y = 0 });
        camera.Enabled = false;
    }

    /// <summary>How many places beside him, from the hands that he raises to as far as the picture is about him, something hides from the camera.</summary>
    private int Covered(Vector3 face, Vector3 way)
    {
        var (eye, aside) = (face + (way * MathF.Max(1, Free(face, way))), Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)));
        return Beside.Count(step => World.Physics.Line(eye, face + (aside * step) - new Vector3(0, 0.4f, 0), Hiding, triggers: false));
    }

    private float Free(Vector3 from, Vector3 way) =>
        World.Physics.Ray(from, way, out var hit, Distance + Gap, Hiding, triggers: false) ? hit.Distance - Gap : Distance;

    private IEnumerator Celebrate(Transform winner)
    {
        for (var burst = 0; burst < Bursts && winner.Object.Exists(); burst++)
        {
            confetti?.Create().Transform.Position = winner.Position + new Vector3(World.Random.Range(-1.2f, 1.2f), 1.6f, World.Random.Range(-1.2f, 1.2f));
            yield return new WaitSeconds(0.45f);
        }
    }
}
