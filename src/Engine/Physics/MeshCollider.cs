/*
 * Turns a model's far-detail mesh into solver shapes: a single point hull, or one triangle shape
 * per face. Fit records scale, turn and offset in _fitted, and MakeParts builds the corners from
 * that record, so it has to be current by then. Each part carries its collider, which is how
 * queries get from a solver shape back to its owner.
 */
using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Varnok.Engine;

/// <summary>
/// The form of a model: hollow and exact for what stands still, or the hull around it. What moves always has the hull. Each
/// triangle costs, so simple things better have boxes.
/// </summary>
public sealed class MeshCollider : Collider
{
    private (Vector3 Scale, Quaternion Turn, Vector3 Offset) _fitted;

    public Model? Model
    {
        get;
        set
        {
            field = value;
            Remake();
        }
    }

    public bool IsConvex
    {
        get;
        set
        {
            field = value;
            Remake();
        }
    }

    /// <summary>
    /// A holder forces the hull even where IsConvex is false.
    /// </summary>
    private bool IsHull => IsConvex || Holder != null;

    private protected override bool Fit(Vector3 scale, Vector3 offset, Quaternion turn)
    {
        var form = (Transform.WorldScale, turn, offset);
        if (_fitted == form && HasParts) return false;
        // Only a hull whose offset alone has changed keeps its parts. Scale and turn are worked
        // into its corners, and a hollow form has the offset in them as well.
        var isNew = !HasParts || _fitted.Scale != form.WorldScale || _fitted.Turn != turn || !IsHull;
        if (isNew && Rigid != null)
        {
            Remake();
            return false;
        }

        _fitted = form;
        // The cast holds because a hull is always the one and only part.
        if (!isNew) ((HullPart)Parts[0]).Shift = offset;
        return true;
    }

    private protected override RigidBodyShape[] MakeParts()
    {
        if (Model?.Mesh(Model.StandardParts, ModelDetail.Far) is not { Triangles: > 0 } mesh) return [];
        var corners = new JVector[mesh.Vertices.Length];
        for (var i = 0; i < corners.Length; i++) corners[i] = Vector3.Transform(mesh.Vertices[i].Position * _fitted.Scale, _fitted.Turn);
        if (IsHull) return [new HullPart(this, corners) { Shift = _fitted.Offset }];
        for (var i = 0; i < corners.Length; i++) corners[i] += (JVector)_fitted.Offset;
        var triangles = new TriangleMesh(corners, mesh.Indices, true);
        // Sized by the triangles that the solver's mesh holds, not by the model's index count.
        var faces = new RigidBodyShape[triangles.Indices.Length];
        for (var i = 0; i < faces.Length; i++) faces[i] = new FacePart(this, triangles, i);
        return faces;
    }

    private sealed class FacePart(Collider owner, TriangleMesh mesh, int index) : TriangleShape(mesh, index), IColliderPart
    {
        public Collider Owner => owner;
    }

    private sealed class HullPart(Collider owner, ReadOnlySpan<JVector> corners) : PointCloudShape(corners), IColliderPart
    {
        public Collider Owner => owner;

        /// <summary>
        /// A ray that starts inside would count as a hit at distance 0, so only hits ahead are
        /// kept.
        /// </summary>
        public override bool LocalRayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda) =>
            base.LocalRayCast(origin, direction, out normal, out lambda) && lambda > 0;

        /// <summary>As heavy to turn as the box around it.</summary>
        public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass)
        {
            // Taken unturned at the origin, the box lies along the body's axes, so the matrix
            // needs only its diagonal. A box of 1 by 2 by 3 has mass 6, squares of 0.5, 2 and 4.5,
            // and so a diagonal of 6.5, 5 and 2.5.
            CalculateBoundingBox(JQuaternion.Identity, JVector.Zero, out var box);
            com = box.Center;
            var size = (Vector3)box.Max - (Vector3)box.Min;
            mass = size.X * size.Y * size.Z;
            var squares = size * size * (mass / 12);
            inertia = new JSymmetricMatrix(squares.Y + squares.Z, 0, 0, squares.X + squares.Z, 0, squares.X + squares.Y);
        }
    }
}
