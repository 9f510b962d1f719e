using System.Numerics;

namespace Varnok.Engine;

/// <summary>Finds what each camera sees and sorts it into runs of equal meshes.</summary>
internal sealed class StageWriter
{
    /// <summary>A body that is smaller than this share of the picture's height is shown with fewer triangles.</summary>
    private const float SmallFrom = 0.16f;

    private readonly record struct Seen(StageBody Body, ModelMesh Mesh, int Pose, float Distance);

    private readonly StageColors _colors = new();
    private readonly List<ModelMesh> _meshes = [];
    private readonly Vector4[] _planes = new Vector4[5];
    private Seen[] _seen = new Seen[256];
    private Seen[] _clear = new Seen[16];
    private int _seenCount;
    private int _clearCount;

    public void Write(Stage stage, StageList list, Vector2 size)
    {
        list.Clear();
        list.Colors = _colors;
        list.Light = LightOf(stage);
        var cameras = stage.Cameras;
        // What lies below a picture that is cleared again is never seen.
        var first = 0;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Clears is CameraClear.Sky or CameraClear.Color) first = i;
        for (var i = first; i < cameras.Count; i++) Write(stage, cameras[i], list, size);
    }

    private void Write(Stage stage, Camera camera, StageList list, Vector2 size)
    {
        var toPicture = camera.ViewProjection(size.X / size.Y);
        var eye = camera.Transform.Position;
        var firstRun = list.AllRuns.Count;
        FindPlanes(toPicture);
        // How large a unit is at a distance of one, as a share of the picture's height.
        var reach = camera.IsOrthographic ? 1 / camera.OrthographicSize : 1 / MathF.Tan(camera.FieldOfView * Angles.ToRadians / 2);
        (_seenCount, _clearCount) = (0, 0);
        var bodies = stage.Bodies;
        for (var i = 0; i < bodies.Count; i++)
        {
            var body = bodies[i];
            if (!camera.Mask.Has(body.Object.Layer) || body.Color.A <= 0 || !body.Place() || !Sees(body.Middle, body.Radius)) continue;
            var distance = Vector3.Distance(eye, body.Middle);
            var isFar = body.Radius * reach < SmallFrom * (camera.IsOrthographic ? 1 : distance);
            var mesh = body.Shown!.Mesh(body.ShownParts, isFar);
            var seen = new Seen(body, mesh, PoseOf(body, list), distance);
            if (body.Color.A < 1)
            {
                Append(ref _clear, ref _clearCount, seen);
                continue;
            }

            if (mesh.Count++ == 0) _meshes.Add(mesh);
            mesh.IsPosed |= seen.Pose > 0;
            Append(ref _seen, ref _seenCount, seen);
        }

        AddRuns(list);
        AddClear(list);
        list.AllViews.Add(new StageView(toPicture, eye, camera.Clears, camera.Background, firstRun, list.AllRuns.Count - firstRun));
    }

    private static void Append(ref Seen[] all, ref int count, in Seen seen)
    {
        if (count == all.Length) Array.Resize(ref all, count * 2);
        all[count++] = seen;
    }

    /// <summary>Each mesh gets a run as long as it was counted, then the bodies take their places in it.</summary>
    private void AddRuns(StageList list)
    {
        Reserve(list, _seenCount + _clearCount);
        foreach (var mesh in _meshes)
        {
            mesh.First = list.InstanceCount;
            list.InstanceCount += mesh.Count;
            list.AllRuns.Add(new StageRun(mesh, mesh.First, mesh.Count, mesh.IsPosed, false));
            (mesh.Count, mesh.IsPosed) = (0, false);
        }

        _meshes.Clear();
        for (var i = 0; i < _seenCount; i++)
        {
            ref readonly var seen = ref _seen[i];
            list.AllInstances[seen.Mesh.First++] = InstanceOf(seen);
        }

        Array.Clear(_seen, 0, _seenCount);
    }

    /// <summary>See-through bodies come last and one by one, the farthest first.</summary>
    private void AddClear(StageList list)
    {
        var clear = _clear.AsSpan(0, _clearCount);
        clear.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        foreach (ref readonly var seen in clear)
        {
            list.AllRuns.Add(new StageRun(seen.Mesh, list.InstanceCount, 1, seen.Pose > 0, true));
            list.AllInstances[list.InstanceCount++] = InstanceOf(seen);
        }

        clear.Clear();
    }

    private static void Reserve(StageList list, int count)
    {
        if (list.InstanceCount + count > list.AllInstances.Length) Array.Resize(ref list.AllInstances, Math.Max(list.AllInstances.Length * 2, list.InstanceCount + count));
    }

    private StageInstance InstanceOf(in Seen seen)
    {
        var body = seen.Body;
        if (body.RowVersion != _colors.Generation)
        {
            body.Row = _colors.RowOf(body.Shown!, body.ShownPalette);
            body.RowVersion = _colors.Generation;
        }

        var tint = body.Color;
        return new StageInstance(body.X, body.Y, body.Z, seen.Pose, body.Row, new Color(tint.R / 2, tint.G / 2, tint.B / 2).Packed & 0xFFFFFF | ((uint)(tint.A * 255) << 24));
    }

    private static int PoseOf(StageBody body, StageList list)
    {
        if (body.ShownPose is not { } pose) return 0;
        var rows = pose.Rows;
        if (list.PoseCount + rows.Length > list.AllPoses.Length) Array.Resize(ref list.AllPoses, Math.Max(list.AllPoses.Length * 2, list.PoseCount + rows.Length));
        rows.CopyTo(list.AllPoses.AsSpan(list.PoseCount));
        list.PoseCount += rows.Length;
        return list.PoseCount - rows.Length;
    }

    private static StageLight LightOf(Stage stage)
    {
        var (light, fog) = (stage.Light, stage.Fog);
        var toSun = light == null ? Vector3.Normalize(new Vector3(-1, 2, -1)) : -light.Transform.Forward;
        return new StageLight(
            toSun, light?.Color ?? Color.White, light?.Shade ?? new Color(0.7f, 0.72f, 0.85f),
            fog?.Color ?? Color.White, fog?.Start ?? float.MaxValue / 4, fog?.End ?? float.MaxValue / 2);
    }

    /// <summary>The four sides of the picture and the far end, with their normals inward.</summary>
    private void FindPlanes(in Matrix4x4 view)
    {
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var z = new Vector4(view.M13, view.M23, view.M33, view.M43);
        (_planes[0], _planes[1], _planes[2], _planes[3], _planes[4]) = (w + x, w - x, w + y, w - y, w - z);
        for (var i = 0; i < _planes.Length; i++) _planes[i] /= _planes[i].AsVector3().Length();
    }

    private bool Sees(Vector3 middle, float radius)
    {
        var at = new Vector4(middle, 1);
        foreach (var plane in _planes)
            if (Vector4.Dot(plane, at) < -radius) return false;
        return true;
    }
}
