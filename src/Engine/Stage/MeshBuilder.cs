using System.Numerics;

namespace Varnok.Engine;

/// <summary>Collects the corners and triangles of a model's shapes, close up or as they are seen from afar.</summary>
internal sealed class MeshBuilder(float modelRadius, ModelDetail detail)
{
    /// <summary>A circle about the upward axis: its radius and height, and the normal there as (outward, upward).</summary>
    public readonly record struct Ring(float Radius, float Height, Vector2 Normal);

    /// <summary>A shape that can hide others inside it, the way into its own space, and the box around it in the model's.</summary>
    private readonly record struct Solid(ModelShape Shape, Matrix4x4 Into, Bounds Box);

    private readonly List<ModelVertex> _vertices = [];
    private readonly List<ushort> _indices = [];
    private ModelShape _shape = null!;
    private Matrix4x4 _toNormal;

    /// <summary>Of what is seen from a distance, smaller shapes than this share of the model are left out.</summary>
    private const float SmallestInDistance = 0.13f;

    public bool IsFar => detail != ModelDetail.Near;

    /// <summary>The box around shapes. What lies hidden inside others makes it no larger.</summary>
    public static Bounds BoxOf(List<ModelShape> shapes)
    {
        var mesh = new MeshBuilder(1, ModelDetail.Near);
        foreach (var shape in shapes)
            mesh.Add(shape);
        return mesh._indices.Count == 0 ? default : mesh.BoxFrom(0);
    }

    /// <summary>Makes a mesh of shapes; what lies hidden inside others is left out.</summary>
    public static ModelMesh Build(List<ModelShape> shapes, float modelRadius, ModelDetail detail)
    {
        var mesh = new MeshBuilder(modelRadius, detail);
        var solid = new List<Solid>();
        foreach (var shape in shapes)
            if (shape.Hull is { Length: > 0 } hull && Matrix4x4.Invert(shape.Place, out var into)) solid.Add(new Solid(shape, into, Box(hull.Select(corner => Vector3.Transform(corner, shape.Place)))));
        var near = new List<Solid>();
        foreach (var shape in shapes)
        {
            var first = mesh._indices.Count;
            if (!mesh.Add(shape)) continue;
            var box = mesh.BoxFrom(first);
            if (detail == ModelDetail.Distant && box.Size.Length() / 2 < modelRadius * SmallestInDistance)
            {
                mesh._indices.RemoveRange(first, mesh._indices.Count - first);
                continue;
            }

            near.Clear();
            foreach (var other in solid)
                if (other.Shape != (object)shape && other.Shape.Bone == shape.Bone && other.Box.Overlaps(box)) near.Add(other);
            if (near.Count > 0) mesh.DropHidden(first, near);
        }

        return mesh.Finish();
    }

    /// <summary>Adds a shape's triangles; false if it has none.</summary>
    private bool Add(ModelShape shape)
    {
        if (!Matrix4x4.Invert(shape.Place, out var into)) return false;
        (_shape, _toNormal) = (shape, Matrix4x4.Transpose(into));
        var first = _indices.Count;
        shape.Build(this);
        return _indices.Count > first;
    }

    private Bounds BoxFrom(int first) => Box(_indices.Skip(first).Select(index => _vertices[index].Position));

    private static Bounds Box(IEnumerable<Vector3> points)
    {
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (var point in points) (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        return new Bounds(low, high);
    }

    private void DropHidden(int first, List<Solid> solid)
    {
        var kept = first;
        for (var i = first; i < _indices.Count; i += 3)
        {
            if (IsHidden(_indices[i], _indices[i + 1], _indices[i + 2], solid)) continue;
            for (var corner = 0; corner < 3; corner++) _indices[kept++] = _indices[i + corner];
        }

        _indices.RemoveRange(kept, _indices.Count - kept);
    }

    private bool IsHidden(int a, int b, int c, List<Solid> solid)
    {
        Vector3 p = _vertices[a].Position, q = _vertices[b].Position, r = _vertices[c].Position;
        foreach (var (shape, into, _) in solid)
            if (shape.Holds(Vector3.Transform(p, into)) && shape.Holds(Vector3.Transform(q, into)) && shape.Holds(Vector3.Transform(r, into))) return true;
        return false;
    }

    /// <summary>Leaves out corners that no triangle has.</summary>
    private ModelMesh Finish()
    {
        var numbers = new int[_vertices.Count];
        var kept = new List<ModelVertex>();
        var indices = new ushort[_indices.Count];
        for (var i = 0; i < indices.Length; i++)
        {
            ref var number = ref numbers[_indices[i]];
            if (number == 0)
            {
                kept.Add(_vertices[_indices[i]]);
                number = kept.Count;
            }

            indices[i] = (ushort)(number - 1);
        }

        return new ModelMesh([.. kept], indices);
    }

    /// <summary>Whether nobody sees a length from afar.</summary>
    public bool IsThin(float length) => length < modelRadius * 0.02f;

    /// <summary>How many sides something round needs: small things look round with few.</summary>
    public int Sides(float radius)
    {
        var share = radius / modelRadius;
        if (detail == ModelDetail.Distant) return share > 0.25f ? 6 : 4;
        return IsFar ? (share > 0.25f ? 8 : share > 0.08f ? 6 : 4) : share > 0.3f ? 18 : share > 0.12f ? 14 : share > 0.04f ? 10 : 6;
    }

    /// <summary>Adds a corner and gives its number.</summary>
    public int Add(Vector3 position, Vector3 normal)
    {
        if (_vertices.Count > ushort.MaxValue) throw new FormatException("the model has more than 65536 corners");
        var turned = Vector3.Normalize(Vector3.TransformNormal(normal, _toNormal));
        _vertices.Add(new ModelVertex(Vector3.Transform(position, _shape.Place), ModelVertex.Pack(turned), (byte)_shape.Bone, (byte)_shape.Color, 255, (byte)(_shape.Glow * 255)));
        return _vertices.Count - 1;
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Adds a triangle, its front where the normals point; one without an area is left out.</summary>
    public void Triangle(int a, int b, int c)
    {
        Vector3 p = _vertices[a].Position, q = _vertices[b].Position, r = _vertices[c].Position;
        var front = Vector3.Cross(q - p, r - p);
        if (front.LengthSquared() < 1e-12f) return;
        var outward = ModelVertex.Unpack(_vertices[a].Normal) + ModelVertex.Unpack(_vertices[b].Normal) + ModelVertex.Unpack(_vertices[c].Normal);
        if (Vector3.Dot(front, outward) < 0) (b, c) = (c, b);
        _indices.AddRange([(ushort)a, (ushort)b, (ushort)c]);
    }

    /// <summary>Joins circles to a round body. The stretch holds for places, its inverse for normals.</summary>
    public void Turned(List<Ring> rings, int sides, Vector3 stretch, Vector3 normalStretch, Matrix4x4? turn = null)
    {
        var before = -1;
        foreach (var ring in rings)
        {
            // A pole needs one corner for each side, as each has a normal of its own.
            var first = _vertices.Count;
            for (var i = 0; i < sides; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
                var place = new Vector3(cos * ring.Radius, ring.Height, sin * ring.Radius) * stretch;
                var normal = new Vector3(cos * ring.Normal.X, ring.Normal.Y, sin * ring.Normal.X) / normalStretch;
                if (turn is { } by) (place, normal) = (Vector3.Transform(place, by), Vector3.TransformNormal(normal, by));
                Add(place, normal);
                if (ring.Radius == 0 && ring.Normal.X < 0.001f) break;
            }

            if (before >= 0) Band(before, first, sides);
            before = first;
        }
    }

    /// <summary>Closes a circle with a flat side.</summary>
    public void Cap(Ring ring, int sides, Vector3 stretch, Vector3 normal)
    {
        var first = _vertices.Count;
        for (var i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / sides);
            Add(new Vector3(cos * ring.Radius, ring.Height, sin * ring.Radius) * stretch, normal);
            if (i > 1) Triangle(first, first + i - 1, first + i);
        }
    }

    public static Vector3 NormalOf(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        var normal = Vector3.Cross(c - a, d - b);
        return normal.LengthSquared() < 1e-12f ? Vector3.Zero : Vector3.Normalize(normal);
    }

    private void Band(int lower, int upper, int sides)
    {
        var (lowerIsPole, upperIsPole) = (upper - lower == 1, _vertices.Count - upper == 1);
        for (var i = 0; i < sides; i++)
        {
            var next = (i + 1) % sides;
            if (lowerIsPole) Triangle(lower, upper + i, upper + next);
            else if (upperIsPole) Triangle(lower + i, lower + next, upper);
            else Quad(lower + i, lower + next, upper + next, upper + i);
        }
    }
}
