/*
 * Builds the triangle mesh of a plain box, ball or cylinder that reaches from -0.5 to 0.5 on each
 * axis. Of starts with an empty mesh and lets one method per shape add corners to the shared list
 * and join them by index. All of them end in AddTriangle, which reads the corners back from that
 * list, so a corner must be added before a triangle names it.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Varnok.Engine;

[StructLayout(LayoutKind.Sequential)]
public readonly record struct MeshVertex(Vector3 Position, Vector3 Normal);

/// <summary>A body's corners and triangles. A triangle's corners run clockwise as seen from outside.</summary>
public sealed class MeshData
{
    private const int Segments = 24;

    private readonly List<MeshVertex> _vertices = [];
    private readonly List<ushort> _indices = [];

    /// <summary>
    /// The span looks straight into the list's storage, so it holds only while nothing is added;
    /// the lists grow only while Of runs.
    /// </summary>
    public ReadOnlySpan<MeshVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);
    public ReadOnlySpan<ushort> Indices => CollectionsMarshal.AsSpan(_indices);

    public static MeshData Of(MeshShape shape)
    {
        var mesh = new MeshData();
        if (shape == MeshShape.Box) mesh.AddBox();
        else if (shape == MeshShape.Sphere) mesh.AddSphere();
        else mesh.AddCylinder();
        return mesh;
    }

    private void AddBox()
    {
        foreach (var normal in (ReadOnlySpan<Vector3>)[Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ])
        {
            // Moving the axes round gives a direction at right angles to the normal: (1, 0, 0)
            // gives (0, 0, 1), and the cross product then gives (0, -1, 0). Each side gets four
            // corners of its own, because a shared corner could not hold three normals.
            var side = new Vector3(normal.Y, normal.Z, normal.X);
            var up = Vector3.Cross(normal, side);
            var first = _vertices.Count;
            foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (1, -1), (1, 1), (-1, 1)])
                _vertices.Add(new MeshVertex((normal + (side * x) + (up * y)) / 2, normal));
            AddQuad(first, first + 1, first + 2, first + 3);
        }
    }

    private void AddSphere()
    {
        const int rings = Segments / 2;
        for (var ring = 0; ring <= rings; ring++)
        {
            // The angle runs from -90 to 90 degrees: ring 0 has height -1 and a radius of almost
            // 0, ring 6 has height 0 and radius 1.
            var (height, radius) = MathF.SinCos((((float)ring / rings) - 0.5f) * MathF.PI);
            for (var i = 0; i <= Segments; i++)
            {
                var around = Around(i);
                var normal = new Vector3(around.X * radius, height, around.Y * radius);
                _vertices.Add(new MeshVertex(normal / 2, normal));
            }
        }

        for (var ring = 0; ring < rings; ring++) AddBand(ring * (Segments + 1), (ring + 1) * (Segments + 1));
    }

    private void AddCylinder()
    {
        foreach (var height in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            for (var i = 0; i <= Segments; i++)
            {
                var around = Around(i);
                _vertices.Add(new MeshVertex(new Vector3(around.X / 2, height, around.Y / 2), new Vector3(around.X, 0, around.Y)));
            }

        AddBand(0, Segments + 1);
        foreach (var height in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            var middle = _vertices.Count;
            var normal = new Vector3(0, height * 2, 0);
            _vertices.Add(new MeshVertex(new Vector3(0, height, 0), normal));
            for (var i = 0; i <= Segments; i++)
            {
                var around = Around(i);
                _vertices.Add(new MeshVertex(new Vector3(around.X / 2, height, around.Y / 2), normal));
                // Rim corner i lies at middle + 1 + i, so this joins the middle to rim corners i -
                // 1 and i. At i = 0 there is no earlier one.
                if (i > 0) AddTriangle(middle, middle + i, middle + i + 1);
            }
        }
    }

    private static Vector2 Around(int segment)
    {
        var (sin, cos) = MathF.SinCos(segment * MathF.Tau / Segments);
        return new Vector2(cos, sin);
    }

    private void AddBand(int lower, int upper)
    {
        for (var i = 0; i < Segments; i++) AddQuad(lower + i, lower + i + 1, upper + i + 1, upper + i);
    }

    private void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, c);
        AddTriangle(a, c, d);
    }

    private void AddTriangle(int a, int b, int c)
    {
        Vector3 p = _vertices[a].Position, q = _vertices[b].Position, r = _vertices[c].Position;
        var outward = _vertices[a].Normal + _vertices[b].Normal + _vertices[c].Normal;
        // Callers may pass the corners in either turning sense: if the triangle faces against its
        // normals, swapping two corners turns it round.
        if (Vector3.Dot(Vector3.Cross(q - p, r - p), outward) < 0) (b, c) = (c, b);
        _indices.AddRange([(ushort)a, (ushort)b, (ushort)c]);
    }
}
