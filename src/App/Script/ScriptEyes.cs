/*
 * Describes the current picture as text. Look collects candidates from Moving, drops those outside
 * the picture or behind something fixed, and writes the rest by distance; ScriptPlace converts
 * pixels to the units in which scripts write places. Lines with two points follow after them,
 * without these tests.
 */
using System.Globalization;
using System.Numerics;
using System.Text;
using Varnok.Engine;

namespace Varnok.App;

/// <summary>What moves or can be touched in the world and is seen, so that a script can aim, steer and dodge as a player does.</summary>
internal static class ScriptEyes
{
    /// <summary>A line for each, the nearest first: its path, its place in the picture, how far away it is. Then where drawn lines lead from and to.</summary>
    public static string Look(World world, ScriptPlace place)
    {
        // Without a camera there is no picture, and the answer is empty.
        if (world.Stage.Camera is not { } camera) return "";
        var seen = new List<(float Distance, string Line)>();
        foreach (var item in Moving(world))
        {
            // The middle of the first collider is a better aim than the object's own place, which
            // may lie at its feet; without a collider that place has to do.
            var middle = item.GetComponentsInChildren<Collider>() is [var body, ..] ? body.Bounds.Center : item.Transform.Position;
            var at = camera.ToPixels(middle);
            // ToPixels gives the distance as Z, so what is behind the camera or nearer than its
            // near plane falls out here. Only the middle counts: an object whose middle is just
            // past the edge is left out.
            if (at.Z < camera.Near || at.X < 0 || at.Y < 0 || at.X > world.Renderer.Size.X || at.Y > world.Renderer.Size.Y) continue;
            if (IsHidden(world, camera, middle)) continue;
            var (x, y) = place.Written(new Vector2(at.X, at.Y));
            seen.Add((at.Z, string.Create(CultureInfo.InvariantCulture, $"{item.Path}  {x} {y}  {at.Z:0.0} m")));
        }

        var text = new StringBuilder();
        foreach (var (_, line) in seen.OrderBy(one => one.Distance)) text.Append(line).Append('\n');
        // Only lines of exactly two points whose first colour is not fully transparent are told.
        foreach (var line in world.FindAll<LineRenderer>().Where(static line => line is { Points: [_, _], Colors: [{ A: > 0 }, ..] }))
        {
            var (from, to) = (Written(line.Points[0]), Written(line.Points[1]));
            text.Append(CultureInfo.InvariantCulture, $"{line.Object.Path}  {from.X} {from.Y} > {to.X} {to.Y}").Append('\n');

            (int X, int Y) Written(Vector3 point)
            {
                // Points of a local line are relative to its object and must be brought into the
                // world first.
                var at = camera.ToPixels(line.IsLocal ? line.Transform.ToWorld(point) : point);
                return place.Written(new Vector2(at.X, at.Y));
            }
        }

        return text.ToString();
    }

    /// <summary>
    /// An object with both an animator and a body would come twice, hence Distinct. Triggers count
    /// only if something is drawn for them, and parts of the interface are left out.
    /// </summary>
    private static IEnumerable<SceneObject> Moving(World world) =>
        world.FindAll<Animator>().Select(one => one.Object)
            .Concat(world.FindAll<Body>().Select(one => one.Object))
            .Concat(world.FindAll<CharacterController>().Select(one => one.Object))
            .Concat(world.FindAll<Collider>().Where(static one => one.IsTrigger && (one.GetComponent<ModelRenderer>() != null || one.GetComponent<MeshRenderer>() != null)).Select(one => one.Object))
            .Where(item => item.Transform is not RectTransform).Distinct();

    private static bool IsHidden(World world, Camera camera, Vector3 middle)
    {
        var way = middle - camera.Transform.Position;
        // The ray ends at 97 percent of the way, 9.7 m for a middle 10 m away, so a surface right
        // at the middle does not hide it. Hits on a body, an animator or a controller, or on their
        // children, do not count: neither the object's own collider nor another moving one hides
        // it.
        foreach (var hit in world.Physics.RayAll(camera.Transform.Position, way, way.Length() * 0.97f, triggers: false))
            if (hit.Object.GetComponentInParent<Body>() == null && hit.Object.GetComponentInParent<Animator>() == null
                && hit.Object.GetComponentInParent<CharacterController>() == null) return true;
        return false;
    }
}
