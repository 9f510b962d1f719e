using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>
/// One body as the graphics card reads it: its place in rows, then the number of its pose's first row (0: at rest) and
/// of its colours' row, and its tint.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct StageInstance(Vector4 X, Vector4 Y, Vector4 Z, float Pose, float Row, uint Tint);

/// <summary>Bodies that share a mesh and are drawn in one go.</summary>
public readonly record struct StageRun(ModelMesh Mesh, int First, int Count, bool IsPosed, bool IsClear);

/// <summary>What one camera sees.</summary>
public readonly record struct StageView(Matrix4x4 ToPicture, Vector3 Eye, Vector3 Ahead, CameraClear Clears, Color Background, int FirstRun, int RunCount, int FirstQuads, int QuadsCount);

/// <summary>What the sun sees where shadows are drawn: the last runs of the list. A pixel of it is so wide in the world.</summary>
public readonly record struct ShadowView(Matrix4x4 ToShadow, float Pixel, int FirstRun, int RunCount);

/// <summary>
/// What all cameras see in one frame, in the order in which it is drawn. Its buffers are used again each frame, so a steady
/// frame allocates nothing.
/// </summary>
public sealed class StageList
{
    /// <summary>Every pose begins with these: what stands at rest among moving ones takes them for its own.</summary>
    private const int RestRows = Skeleton.MostBones * 3;

    internal readonly List<StageView> AllViews = [];
    internal readonly List<StageRun> AllRuns = [];
    internal StageInstance[] AllInstances = new StageInstance[256];
    internal Vector4[] AllPoses = new Vector4[1024];
    internal int InstanceCount;
    internal int PoseCount;

    public StageList()
    {
        for (var i = 0; i < RestRows; i++) AllPoses[i] = (i % 3) switch { 0 => Vector4.UnitX, 1 => Vector4.UnitY, _ => Vector4.UnitZ };
        PoseCount = RestRows;
    }

    public ReadOnlySpan<StageView> Views => CollectionsMarshal.AsSpan(AllViews);
    public ReadOnlySpan<StageRun> Runs => CollectionsMarshal.AsSpan(AllRuns);
    public ReadOnlySpan<StageInstance> Instances => AllInstances.AsSpan(0, InstanceCount);

    /// <summary>Three rows for each bone of each posed body, as in <see cref="Pose.Rows"/>; first those of a body at rest.</summary>
    public ReadOnlySpan<Vector4> Poses => AllPoses.AsSpan(0, PoseCount);

    /// <summary>Colours of all looks, a row of <see cref="Model.MostColors"/> for each.</summary>
    public StageColors Colors { get; internal set; } = new();

    /// <summary>From where the light comes, and what it makes of colours.</summary>
    public StageLight Light { get; internal set; }

    /// <summary>The flat pictures; each view has its runs of them.</summary>
    public StageQuads Quads { get; } = new();

    public ShadowView Shadow { get; internal set; }

    /// <summary>0 draws plainly and fast, 2 as beautifully as it goes.</summary>
    public int Quality { get; internal set; }

    /// <summary>Width of the sun's picture.</summary>
    public int ShadowPixels => Quality switch { 0 => 1024, 1 => 1536, _ => 2048 };

    /// <summary>Bodies that the cameras see.</summary>
    public int BodyCount
    {
        get
        {
            var count = 0;
            foreach (var run in Runs[..^Shadow.RunCount]) count += run.Count;
            return count;
        }
    }

    /// <summary>Triangles that the cameras see.</summary>
    public int Triangles
    {
        get
        {
            var count = 0;
            foreach (var run in Runs[..^Shadow.RunCount]) count += run.Count * run.Mesh.Triangles;
            return count;
        }
    }

    internal void Clear()
    {
        AllViews.Clear();
        AllRuns.Clear();
        Shadow = default;
        InstanceCount = 0;
        PoseCount = RestRows;
    }
}

/// <summary>Sun, shade and fog of a frame. A colour in the sun is multiplied by <see cref="Sun"/>, in the shade by <see cref="Shade"/>.</summary>
public readonly record struct StageLight(Vector3 ToSun, Color Sun, Color Shade, Color Fog, float FogStart, float FogEnd);
