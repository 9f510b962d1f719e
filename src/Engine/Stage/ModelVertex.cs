using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

/// <summary>A corner as the graphics card reads it: the normal in signed bytes, then the numbers of bone and colour, and how much light the place gets.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct ModelVertex(Vector3 Position, uint Normal, byte Bone, byte Color, byte Light, byte Glow)
{
    public static uint Pack(Vector3 normal) => Signed(normal.X) | (Signed(normal.Y) << 8) | (Signed(normal.Z) << 16);

    public static Vector3 Unpack(uint normal) => new Vector3((sbyte)normal, (sbyte)(normal >> 8), (sbyte)(normal >> 16)) / 127;

    private static uint Signed(float part) => (byte)(sbyte)MathF.Round(Math.Clamp(part, -1, 1) * 127);
}

/// <summary>Corners and triangles of a model with one choice of parts. A triangle's corners run clockwise as seen from outside.</summary>
public sealed class ModelMesh(ModelVertex[] vertices, ushort[] indices)
{
    public ReadOnlySpan<ModelVertex> Vertices => vertices;
    public ReadOnlySpan<ushort> Indices => indices;
    public int Triangles => indices.Length / 3;

    /// <summary>For the list that is being written: how many bodies show it, and where theirs begin.</summary>
    internal int Count;
    internal int First;
    internal bool IsPosed;
}
