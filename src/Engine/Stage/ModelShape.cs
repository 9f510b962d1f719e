using System.Numerics;

namespace Varnok.Engine;

/// <summary>A piece of a model as its file describes it, already in its place.</summary>
internal abstract record ModelShape
{
    /// <summary>From the shape's own space to the model's.</summary>
    public Matrix4x4 Place { get; init; } = Matrix4x4.Identity;
    public int Bone { get; init; }
    public int Color { get; init; }

    /// <summary>Name of the optional part that it belongs to; empty: it always shows.</summary>
    public string Part { get; init; } = "";

    /// <summary>Shines by itself, 0 to 1.</summary>
    public float Glow { get; init; }

    /// <summary>Left out from afar.</summary>
    public bool OnlyNear { get; init; }

    /// <summary>Adds the corners and triangles in the shape's own space.</summary>
    public abstract void Build(MeshBuilder mesh);

    /// <summary>Corners, in the shape's own space, round all that it can hold; none if it holds nothing.</summary>
    public virtual Vector3[] Hull => [];

    /// <summary>Whether a point of the shape's own space lies inside it for certain.</summary>
    public virtual bool Holds(Vector3 point) => false;
}

/// <summary>A box with soft edges, whose upper side may be smaller or shifted: a wall, a roof, a bonnet.</summary>
internal sealed record BoxShape(Vector3 Size, float Soft, Vector2 Top, Vector2 Shift) : ModelShape
{
    private static readonly (int A, int B, int C, int D)[] Faces = [(0, 1, 3, 2), (4, 6, 7, 5), (0, 4, 5, 1), (2, 3, 7, 6), (0, 2, 6, 4), (1, 5, 7, 3)];

    /// <summary>Corner i has bit 0 for right, bit 1 for up, bit 2 for front.</summary>
    private Vector3 Corner(int i)
    {
        var half = Size / 2;
        var (x, y, z) = ((i & 1) == 0 ? -half.X : half.X, (i & 2) == 0 ? -half.Y : half.Y, (i & 4) == 0 ? -half.Z : half.Z);
        return (i & 2) == 0 ? new Vector3(x, y, z) : new Vector3((x * Top.X) + Shift.X, y, (z * Top.Y) + Shift.Y);
    }

    public override Vector3[] Hull => [.. Enumerable.Range(0, 8).Select(Corner)];

    public override bool Holds(Vector3 point)
    {
        var up = (point.Y / Size.Y) + 0.5f;
        if (up is <= 0 or >= 1) return false;
        if (MathF.Abs(point.Y) > (Size.Y - Soft) / 2) return false;
        var half = (new Vector2(Size.X, Size.Z) / 2 * Vector2.Lerp(Vector2.One, Top, up)) - new Vector2(Soft / 2);
        var off = Vector2.Abs(new Vector2(point.X, point.Z) - (Shift * up));
        return off.X < half.X && off.Y < half.Y;
    }

    public override void Build(MeshBuilder mesh)
    {
        // From afar something thin is seen from its two large sides only.
        var thin = !mesh.IsFar ? -1 : mesh.IsThin(Size.Z) ? 4 : mesh.IsThin(Size.Y) ? 2 : mesh.IsThin(Size.X) ? 1 : -1;
        var soft = mesh.IsFar || Top.X <= 0.01f || Top.Y <= 0.01f ? 0 : MathF.Min(Soft, MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) * 0.48f);
        Span<int> at = stackalloc int[6 * 8];
        for (var face = 0; face < 6; face++)
        {
            var (a, b, c, d) = Faces[face];
            ReadOnlySpan<int> ring = [a, b, c, d];
            var normal = MeshBuilder.NormalOf(Corner(a), Corner(b), Corner(c), Corner(d));
            if (normal == Vector3.Zero || (thin > 0 && (a & thin) != (c & thin))) continue;
            if (Vector3.Dot(normal, ((Corner(a) + Corner(c)) / 2) - new Vector3(Shift.X / 2, 0, Shift.Y / 2)) < 0) normal = -normal;
            for (var i = 0; i < 4; i++)
            {
                var corner = Corner(ring[i]);
                var place = corner + (Toward(corner, Corner(ring[(i + 1) % 4])) * soft) + (Toward(corner, Corner(ring[(i + 3) % 4])) * soft);
                at[(face * 8) + ring[i]] = mesh.Add(place, normal);
            }

            mesh.Quad(at[(face * 8) + a], at[(face * 8) + b], at[(face * 8) + c], at[(face * 8) + d]);
        }

        if (soft > 0) RoundOff(mesh, at);
    }

    /// <summary>Joins the faces along the twelve edges and at the eight corners; the normals in between make them look round.</summary>
    private static void RoundOff(MeshBuilder mesh, ReadOnlySpan<int> at)
    {
        Span<int> shared = stackalloc int[4];
        Span<int> sides = stackalloc int[6];
        for (var first = 0; first < 6; first++)
        {
            for (var second = first + 1; second < 6; second++)
            {
                var count = 0;
                for (var corner = 0; corner < 8; corner++)
                    if (IsOn(first, corner) && IsOn(second, corner)) shared[count++] = corner;
                if (count != 2) continue;
                mesh.Quad(at[(first * 8) + shared[0]], at[(first * 8) + shared[1]], at[(second * 8) + shared[1]], at[(second * 8) + shared[0]]);
            }
        }

        for (var corner = 0; corner < 8; corner++)
        {
            var count = 0;
            for (var face = 0; face < 6; face++)
                if (IsOn(face, corner)) sides[count++] = at[(face * 8) + corner];
            mesh.Triangle(sides[0], sides[1], sides[2]);
        }
    }

    private static bool IsOn(int face, int corner) => Faces[face].A == corner || Faces[face].B == corner || Faces[face].C == corner || Faces[face].D == corner;

    private static Vector3 Toward(Vector3 from, Vector3 to) => from == to ? Vector3.Zero : Vector3.Normalize(to - from);
}

/// <summary>A ball, stretched by its size; only the part between two heights (0 to 1) is made.</summary>
internal sealed record BallShape(Vector3 Size, float From, float To) : ModelShape
{
    public override Vector3[] Hull => [.. Enumerable.Range(0, 8).Select(i => Size * (new Vector3(i & 1, (i >> 1) & 1, i >> 2) - new Vector3(0.5f)))];

    public override bool Holds(Vector3 point)
    {
        var up = (point.Y / Size.Y) + 0.5f;
        return up > From && up < To && (point / Size).LengthSquared() < 0.25f;
    }

    public override void Build(MeshBuilder mesh)
    {
        var sides = mesh.Sides(MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z)) / 2);
        var start = MathF.Acos(Math.Clamp(1 - (2 * From), -1, 1));
        var end = MathF.Acos(Math.Clamp(1 - (2 * To), -1, 1));
        var rings = Math.Max(2, (int)MathF.Ceiling(sides / 2f * (end - start) / MathF.PI));
        var half = Size / 2;
        var bands = new List<MeshBuilder.Ring>();
        for (var i = 0; i <= rings; i++)
        {
            var (radius, height) = MathF.SinCos(start + ((end - start) * i / rings));
            bands.Add(new(radius < 0.001f ? 0 : radius, -height, new Vector2(radius, -height)));
        }

        // Normals of a stretched ball are stretched the other way.
        mesh.Turned(bands, sides, half, half);
        if (From > 0) mesh.Cap(bands[0], sides, half, -Vector3.UnitY);
        if (To < 1) mesh.Cap(bands[^1], sides, half, Vector3.UnitY);
    }
}

/// <summary>A round stick between two points, with a radius at either end: an arm, a branch.</summary>
internal sealed record LimbShape(Vector3 End, float Radius, float EndRadius) : ModelShape
{
    public override void Build(MeshBuilder mesh)
    {
        var length = End.Length();
        var sides = mesh.Sides(MathF.Max(Radius, EndRadius));
        var bows = mesh.IsFar ? 1 : 2;
        var rings = new List<MeshBuilder.Ring>();
        // The sides lean when the radii differ, and so do their normals.
        var lean = length < 0.001f ? 0 : Math.Clamp((Radius - EndRadius) / length, -0.9f, 0.9f);
        AddBow(Radius, 0, -MathF.PI / 2, MathF.Asin(lean));
        AddBow(EndRadius, length, MathF.Asin(lean), MathF.PI / 2);
        var turn = length < 0.001f ? Matrix4x4.Identity : Upright(End / length);
        mesh.Turned(rings, sides, Vector3.One, Vector3.One, turn);

        void AddBow(float radius, float middle, float from, float to)
        {
            for (var i = 0; i <= bows; i++)
            {
                var (up, side) = MathF.SinCos(from + ((to - from) * i / bows));
                if (side < 0.001f) side = 0;
                rings.Add(new(radius * side, middle + (radius * up), new Vector2(side, up)));
            }
        }
    }

    /// <summary>Turns the upward axis to a direction.</summary>
    private static Matrix4x4 Upright(Vector3 up)
    {
        var side = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Z) > 0.9f ? Vector3.UnitX : Vector3.UnitZ));
        var front = Vector3.Cross(side, up);
        return new Matrix4x4(side.X, side.Y, side.Z, 0, up.X, up.Y, up.Z, 0, front.X, front.Y, front.Z, 0, 0, 0, 0, 1);
    }
}

/// <summary>An outline turned about the upward axis, from below to above: a wheel, a vase, a lamp.</summary>
internal sealed record TurnedShape(Vector2[] Profile, int Sides) : ModelShape
{
    /// <summary>Bends sharper than this are edges.</summary>
    private const float Crease = 0.8f;

    public override void Build(MeshBuilder mesh)
    {
        var widest = Profile.Max(static point => point.X);
        var sides = Sides == 0 ? mesh.Sides(widest) : mesh.IsFar ? Math.Max(Math.Min(Sides, 6), Sides * 2 / 3) : Sides;
        var rings = new List<MeshBuilder.Ring>();
        for (var i = 0; i + 1 < Profile.Length; i++)
        {
            var normal = Across(i);
            var before = i > 0 && Vector2.Dot(normal, Across(i - 1)) > Crease ? Vector2.Normalize(normal + Across(i - 1)) : normal;
            var after = i + 2 < Profile.Length && Vector2.Dot(normal, Across(i + 1)) > Crease ? Vector2.Normalize(normal + Across(i + 1)) : normal;
            rings.Clear();
            rings.Add(new(Profile[i].X, Profile[i].Y, before));
            rings.Add(new(Profile[i + 1].X, Profile[i + 1].Y, after));
            mesh.Turned(rings, sides, Vector3.One, Vector3.One);
        }
    }

    private Vector2 Across(int segment)
    {
        var way = Profile[segment + 1] - Profile[segment];
        return Vector2.Normalize(new Vector2(way.Y, -way.X));
    }
}

/// <summary>A flat outline, pushed out to both sides: a car's body, a gable, a sign.</summary>
internal sealed record SlabShape(Vector2[] Outline, float Depth, float Soft) : ModelShape
{
    private const float Crease = 0.8f;

    public override void Build(MeshBuilder mesh)
    {
        var points = Outline;
        if (Area(points) < 0) points = [.. points.Reverse()];
        var count = points.Length;
        var soft = mesh.IsFar ? 0 : MathF.Min(Soft, Depth * 0.48f);
        var inner = soft > 0 ? Inset(points, soft) : points;
        Span<int> ends = stackalloc int[2];
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var normal = new Vector3(0, 0, side);
            var first = -1;
            foreach (var point in inner)
            {
                var made = mesh.Add(new Vector3(point, side * Depth / 2), normal);
                if (first < 0) first = made;
            }

            foreach (var (a, b, c) in Ears.Cut(inner)) mesh.Triangle(first + a, first + b, first + c);
            ends[(side + 1) / 2] = first;
        }

        for (var i = 0; i < count; i++)
        {
            var next = (i + 1) % count;
            var normal = Across(points, i);
            var before = Blend(normal, Across(points, (i + count - 1) % count));
            var after = Blend(normal, Across(points, next));
            var depth = (Depth / 2) - soft;
            var a = mesh.Add(new Vector3(points[i], -depth), new Vector3(before, 0));
            var b = mesh.Add(new Vector3(points[next], -depth), new Vector3(after, 0));
            var c = mesh.Add(new Vector3(points[next], depth), new Vector3(after, 0));
            var d = mesh.Add(new Vector3(points[i], depth), new Vector3(before, 0));
            mesh.Quad(a, b, c, d);
            if (soft <= 0) continue;
            mesh.Quad(a, b, ends[0] + next, ends[0] + i);
            mesh.Quad(d, c, ends[1] + next, ends[1] + i);
        }
    }

    private static Vector2 Blend(Vector2 normal, Vector2 other) => Vector2.Dot(normal, other) > Crease ? Vector2.Normalize(normal + other) : normal;

    /// <summary>Outward across the side that starts at a corner.</summary>
    private static Vector2 Across(Vector2[] points, int at)
    {
        var way = points[(at + 1) % points.Length] - points[at];
        return Vector2.Normalize(new Vector2(way.Y, -way.X));
    }

    private static Vector2[] Inset(Vector2[] points, float by)
    {
        var inner = new Vector2[points.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (Across(points, (i + points.Length - 1) % points.Length), Across(points, i));
            inner[i] = points[i] - ((a + b) * by / MathF.Max(0.5f, 1 + Vector2.Dot(a, b)));
        }

        return inner;
    }

    private static float Area(Vector2[] points)
    {
        var sum = 0f;
        for (var i = 0; i < points.Length; i++)
        {
            var (a, b) = (points[i], points[(i + 1) % points.Length]);
            sum += (a.X * b.Y) - (b.X * a.Y);
        }

        return sum;
    }
}
