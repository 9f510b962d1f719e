using System.Numerics;

namespace Varnok.Engine;

/// <summary>Finds what each camera sees and sorts it into runs of equal meshes.</summary>
internal sealed class StageWriter
{
    /// <summary>
    /// A body of radius 1 is shown with fewer triangles from here on, seen at 60 degrees; larger ones from farther, though
    /// not in proportion, as their details are no larger.
    /// </summary>
    private const float FarFrom = 13;

    /// <summary>So many times farther only the large shapes are left.</summary>
    private const float DistantFrom = 3;

    private const float Wide = 25;

    /// <summary>Shadows count so far outside the picture: what somebody holds before the eye is seen by a camera of its own.</summary>
    private const float Beside = 1;

    private readonly record struct Seen(StageBody Body, ModelMesh Mesh, int Pose, float Distance);

    private readonly StageColors _colors = new();
    private readonly List<ModelMesh> _meshes = [];
    private readonly List<(float Ahead, IStagePicture Picture)> _pictures = [];
    private readonly Frustum _seenByCamera = new();
    private readonly Frustum _seenBySun = new();
    private Seen[] _seen = new Seen[256];
    private float[] _order = new float[256];
    private Seen[] _wide = new Seen[16];
    private Seen[] _clear = new Seen[16];
    private int[] _clearNumbers = new int[16];
    private readonly ClearRuns _clearRuns = new();
    private int _seenCount;
    private int _wideCount;
    private int _clearCount;
    private long _picture;

    /// <summary>Height of the lowest thing in the picture: no shadow falls deeper.</summary>
    private float _lowest;

    public void Write(Stage stage, StageList list, Vector2 size)
    {
        _picture = stage.Frame;
        list.Clear();
        list.Colors = _colors;
        list.Quality = stage.Quality;
        var aspect = size.X / size.Y;
        var cameras = stage.Cameras;
        // What lies below a picture that is cleared again is never seen.
        var first = 0;
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Clears is CameraClear.Sky or CameraClear.Color) first = i;
        if (first == cameras.Count) return;
        list.Light = LightOf(stage);
        _lowest = float.MaxValue;
        for (var i = first; i < cameras.Count; i++) Write(stage, cameras[i], list, aspect);
        WriteShadows(stage, cameras[first], list, aspect);
    }

    private void WriteShadows(Stage stage, Camera camera, StageList list, float aspect)
    {
        if (stage.Light is not { CastsShadows: true } || list.ShadowPixels == 0) return;
        var (toShadow, radius) = SunView.Of(camera, list.Light.ToSun, aspect, list.ShadowPixels);
        // Half a pixel of a shadow shows no details.
        var detail = radius > 40 ? ModelDetail.Distant : ModelDetail.Far;
        _seenBySun.Look(toShadow);
        _seenByCamera.Look(camera.ViewProjection(aspect));
        var firstRun = list.AllRuns.Count;
        var fall = -list.Light.ToSun / MathF.Max(0.01f, list.Light.ToSun.Y);
        var bodies = stage.Bodies;
        for (var i = 0; i < bodies.Count; i++)
        {
            var body = bodies[i];
            if (!body.CastsShadow || body.Color.A < 0.5f || !camera.Mask.Has(body.Object.Layer) || !body.Place() || !_seenBySun.Sees(body.Middle, body.Radius)) continue;
            var end = body.Middle + (fall * MathF.Max(0, body.Middle.Y + body.Radius - _lowest));
            if (!_seenByCamera.Sees(body.Middle, end, body.Radius + Beside)) continue;
            Add(new Seen(body, body.MeshWith(detail), PoseOf(body, list), 0));
        }

        AddRuns(list);
        list.Shadow = new ShadowView(toShadow, radius * 2 / list.ShadowPixels, firstRun, list.AllRuns.Count - firstRun);
    }

    private void Write(Stage stage, Camera camera, StageList list, float aspect)
    {
        var toPicture = camera.ViewProjection(aspect);
        var eye = camera.Transform.Position;
        var firstRun = list.AllRuns.Count;
        _seenByCamera.Look(toPicture);
        // How large a unit is at a distance of one, as a share of the picture's height.
        var reach = camera.IsOrthographic ? 1 / camera.OrthographicSize : 1 / MathF.Tan(camera.FieldOfView * Angles.ToRadians / 2);
        var far = FarFrom * reach / 1.73f * (list.Quality == 0 ? 0.6f : 1);
        var bodies = stage.Bodies;
        for (var i = 0; i < bodies.Count; i++)
        {
            var body = bodies[i];
            if (!camera.Mask.Has(body.Object.Layer) || body.Color.A < StageBody.Faintest || !body.Place() || !_seenByCamera.Sees(body.Middle, body.Radius)) continue;
            _lowest = MathF.Min(_lowest, body.Lowest);
            var distance = Vector3.Distance(eye, body.Middle);
            var detail = body.ShownDetail;
            if (detail == ModelDetail.Automatic)
            {
                var away = (camera.IsOrthographic ? 1 : distance) / MathF.Sqrt(body.Radius);
                detail = away < far ? ModelDetail.Near : away < far * DistantFrom ? ModelDetail.Far : ModelDetail.Distant;
            }

            var seen = new Seen(body, body.MeshWith(detail), PoseOf(body, list), distance);
            if (body.Color.A < 1) Append(ref _clear, ref _clearCount, seen);
            else if (body.Radius > Wide) Append(ref _wide, ref _wideCount, seen);
            else Add(seen);
        }

        // The nearest first: what they hide then costs little.
        _order.AsSpan(0, _seenCount).Sort(_seen.AsSpan(0, _seenCount));
        AddRuns(list);
        AddWide(list);
        AddClear(list, toPicture);
        var firstQuads = list.Quads.Runs.Length;
        WriteQuads(stage, camera, list.Quads);
        list.AllViews.Add(new StageView(toPicture, eye, camera.Transform.Forward, camera.Clears, camera.Background, firstRun, list.AllRuns.Count - firstRun, firstQuads, list.Quads.Runs.Length - firstQuads));
    }

    private void WriteQuads(Stage stage, Camera camera, StageQuads quads)
    {
        quads.LookFrom(camera);
        _pictures.Clear();
        for (var i = 0; i < stage.Pictures.Count; i++)
        {
            var picture = stage.Pictures[i];
            if (camera.Mask.Has(((Component)picture).Object.Layer)) _pictures.Add((Vector3.Dot(picture.Middle - quads.Eye, quads.Ahead), picture));
        }

        _pictures.Sort(static (a, b) => b.Ahead.CompareTo(a.Ahead));
        foreach (var (_, picture) in _pictures) picture.Draw(quads);
    }

    private void Add(in Seen seen)
    {
        Append(ref _seen, ref _seenCount, seen);
        if (_order.Length < _seen.Length) Array.Resize(ref _order, _seen.Length);
        _order[_seenCount - 1] = seen.Distance;
    }

    private static void Append(ref Seen[] all, ref int count, in Seen seen)
    {
        if (count == all.Length) Array.Resize(ref all, count * 2);
        all[count++] = seen;
    }

    /// <summary>Each mesh gets a run as long as it was counted, then the bodies take their places in it.</summary>
    private void AddRuns(StageList list, bool isClear = false)
    {
        Reserve(list, _seenCount);
        for (var i = 0; i < _seenCount; i++)
        {
            ref readonly var seen = ref _seen[i];
            if (seen.Mesh.Count++ == 0) _meshes.Add(seen.Mesh);
            seen.Mesh.IsPosed |= seen.Pose > 0;
        }

        foreach (var mesh in _meshes)
        {
            mesh.First = list.InstanceCount;
            list.InstanceCount += mesh.Count;
            list.AllRuns.Add(new StageRun(mesh, mesh.First, mesh.Count, mesh.IsPosed, isClear));
            (mesh.Count, mesh.IsPosed) = (0, false);
        }

        _meshes.Clear();
        for (var i = 0; i < _seenCount; i++)
        {
            ref readonly var seen = ref _seen[i];
            list.AllInstances[seen.Mesh.First++] = InstanceOf(seen);
        }

        Array.Clear(_seen, 0, _seenCount);
        _seenCount = 0;
    }

    /// <summary>
    /// Wide things like the ground come after the others, as nearly everything stands before them. The widest lie lowest, so
    /// they are the last.
    /// </summary>
    private void AddWide(StageList list)
    {
        var wide = _wide.AsSpan(0, _wideCount);
        wide.Sort(static (a, b) => a.Body.Radius.CompareTo(b.Body.Radius));
        foreach (ref readonly var seen in wide) Add(seen);
        AddRuns(list);
        wide.Clear();
        _wideCount = 0;
    }

    /// <summary>
    /// See-through bodies come last, the farthest first. Those that lie beside one another in the picture need no order, so
    /// equal ones among them are drawn in one go.
    /// </summary>
    private void AddClear(StageList list, in Matrix4x4 toPicture)
    {
        if (_clearCount == 0) return;
        var clear = _clear.AsSpan(0, _clearCount);
        clear.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        if (_clearNumbers.Length < _clearCount) _clearNumbers = new int[_clear.Length];
        _clearRuns.Begin(toPicture);
        for (var i = 0; i < clear.Length; i++) _clearNumbers[i] = _clearRuns.Add(clear[i].Body, clear[i].Mesh, clear[i].Pose > 0);
        _clearNumbers.AsSpan(0, _clearCount).Sort(clear);
        for (var i = 0; i < clear.Length; i++)
        {
            Append(ref _seen, ref _seenCount, clear[i]);
            if (i + 1 == clear.Length || _clearNumbers[i + 1] != _clearNumbers[i]) AddRuns(list, isClear: true);
        }

        clear.Clear();
        _clearCount = 0;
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

        return new StageInstance(body.X, body.Y, body.Z, seen.Pose, body.Row, Tint(body.Color));
    }

    /// <summary>A byte reaches up to 2, so that a tint can also brighten.</summary>
    private static uint Tint(Color color) => Byte(color.R / 2) | (Byte(color.G / 2) << 8) | (Byte(color.B / 2) << 16) | (Byte(color.A) << 24);

    private static uint Byte(float part) => (uint)((Math.Clamp(part, 0, 1) * 255) + 0.5f);

    /// <summary>Where the body's pose lies in this frame's list: written once, however many cameras see it.</summary>
    private int PoseOf(StageBody body, StageList list)
    {
        if (body.SeenIn == _picture) return body.PoseAt;
        (body.SeenIn, body.PoseAt) = (_picture, 0);
        if (body.ShownPose is not { } pose) return 0;
        var rows = pose.Rows;
        if (list.PoseCount + rows.Length > list.AllPoses.Length) Array.Resize(ref list.AllPoses, Math.Max(list.AllPoses.Length * 2, list.PoseCount + rows.Length));
        rows.CopyTo(list.AllPoses.AsSpan(list.PoseCount));
        body.PoseAt = list.PoseCount;
        list.PoseCount += rows.Length;
        return body.PoseAt;
    }

    private static StageLight LightOf(Stage stage)
    {
        var (light, fog) = (stage.Light, stage.Fog);
        var toSun = light == null ? Vector3.Normalize(new Vector3(-1, 2, -1)) : -light.Transform.Forward;
        return new StageLight(
            toSun, light?.Color ?? Color.White, light?.Shade ?? new Color(0.7f, 0.72f, 0.85f),
            fog?.Color ?? new Color(0.78f, 0.9f, 0.98f), fog?.Start ?? 1e6f, fog?.End ?? 2e6f);
    }
}
