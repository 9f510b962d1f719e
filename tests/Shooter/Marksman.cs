/*
 * Steers the player's unit through a battle by simulated input, so that a test can win without
 * touching the rules. Play repeats short steps: each one picks a goal, turns the camera towards
 * it, sets the walk and fire keys, and then lets the host run.
 */
using System.Numerics;
using Varnok.Engine;

namespace Varnok.Tests;

/// <summary>Plays a battle with keys and mouse: goes to the nearest opponent, and fires at whom it sees.</summary>
internal sealed class Marksman(HeadlessHost host)
{
    /// <summary>Movements of the mouse for a degree.</summary>
    private const float Hand = 12;

    /// <summary>
    /// Reused by Next as the buffer for path corners.
    /// </summary>
    private readonly Vector3[] _way = new Vector3[3];

    public void Play(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.1f)
        {
            Act();
            host.Run(0.1);
        }

        // Keys stay held between steps, so they are let go here, or the unit would walk and fire
        // on after the call.
        Keep(Key.W, false);
        Keep(Key.MouseLeft, false);
    }

    private static Vector3 ChestOf(Component unit) => unit.Transform.Position + new Vector3(0, 1.1f, 0);

    private void Act()
    {
        var camera = ExtensionsBase.Instance<IMainCamera>(StaticType.MainCamera)?.Camera;
        if (camera == null || VelmoreBase.GameManager?.CurrentTransform is not { } own) return;
        var eye = camera.Transform.Position;
        var enemies = host.World.FindAll<HitPointsSystem>().Where(static unit => unit is { Team: not 0, HitPoints.Minimum: false })
            .OrderBy(unit => Vector3.Distance(unit.Transform.Position, own.Position)).ToList();
        // The list is sorted by distance, so this is the nearest opponent with nothing solid
        // between eye and chest.
        var seen = enemies.Find(unit => !host.World.Physics.Line(eye, ChestOf(unit), host.World.Layers.Mask("Default", "Terrain"), triggers: false));
        var goal = seen != null ? ChestOf(seen) : enemies.Count > 0 ? Next(own.Position, enemies[0].Transform.Position) : eye + camera.Transform.Forward;
        var (wanted, now) = (Vector3.Normalize(goal - eye), camera.Transform.Forward);
        // The remainder takes the shorter way round: from 170 to -170 degrees the difference is
        // -340, which becomes 20.
        var aside = MathF.IEEERemainder(MathF.Atan2(wanted.X, wanted.Z) - MathF.Atan2(now.X, now.Z), MathF.Tau) / Angles.ToRadians;
        var up = (MathF.Asin(wanted.Y) - MathF.Asin(now.Y)) / Angles.ToRadians;
        host.Hand.Look(aside * Hand, up * Hand);
        Keep(Key.W, seen == null);
        // Fires only when the turn needed was under 3 degrees.
        Keep(Key.MouseLeft, seen != null && MathF.Abs(aside) < 3);
    }

    /// <summary>
    /// Corner 0 is the start, so corner 1 is the next point to walk to.
    /// </summary>
    private Vector3 Next(Vector3 from, Vector3 to) =>
        (host.World.Navigation.Corners(from, to, _way) > 1 ? _way[1] : to) + new Vector3(0, 1.6f, 0);

    private void Keep(Key key, bool held)
    {
        if (held) host.Hand.Hold(key);
        else host.Hand.Release(key);
    }
}
