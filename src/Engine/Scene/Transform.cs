using System.Numerics;

namespace Varnok.Engine;

/// <summary>Place, turn and size of an object below its parent. Left-handed, y up.</summary>
public class Transform
{
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private int _version;
    private bool _stale = true;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    /// <summary>Grows with every change of the place in the world, own or inherited: tells a cache that it is out of date.</summary>
    public int Version
    {
        get
        {
            Solve();
            return _version;
        }
    }

    protected Transform? Parent => Object.Parent?.Transform;

    /// <summary>Something solid stands here: the physics hear of every move.</summary>
    internal bool IsWatched { get; set; }

    /// <summary>They have heard of one and not yet looked.</summary>
    internal bool IsQueued { get; set; }

    public virtual Vector3 LocalPosition
    {
        get => _position;
        set
        {
            if (_position == value) return;
            _position = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation == value) return;
            _rotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value) return;
            _scale = value;
            Invalidate();
        }
    }

    /// <summary>Turns about x, y and z in degrees, applied in the order z, x, y.</summary>
    public Vector3 LocalEuler
    {
        get => Angles.ToEuler(_rotation);
        set => LocalRotation = Angles.FromEuler(value);
    }

    public Matrix4x4 World
    {
        get
        {
            Solve();
            return _world;
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent?.ToLocal(value) ?? value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * _rotation : _rotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>Product of the scales above and of this one; exact while nothing is skewed.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * _scale : _scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    /// <summary>The whole place in the world, to carry over a change of parent.</summary>
    internal (Vector3 Position, Quaternion Rotation, Vector3 Scale) Pose
    {
        get => (Position, Rotation, WorldScale);
        set
        {
            Rotation = value.Rotation;
            var above = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Ratio(value.Scale.X, above.X), Ratio(value.Scale.Y, above.Y), Ratio(value.Scale.Z, above.Z));
            Position = value.Position;
        }
    }

    private static float Ratio(float value, float by) => by == 0 ? value : value / by;

    /// <summary>
    /// Marks the cached place as out of date, with everything below. What is marked already has all below it marked too:
    /// nobody can have looked below without bringing everything above up to date.
    /// </summary>
    protected void Invalidate()
    {
        // Before that: it may have been marked by the physics themselves, which listen to others only.
        if (IsWatched && !IsQueued) Object.World.Physics.Moved(this);
        if (_stale) return;
        _stale = true;
        _version++;
        foreach (var child in Object.Children.Now) child.Transform.Invalidate();
    }

    private void Solve()
    {
        if (!_stale) return;
        var local = LocalMatrix();
        _world = Parent is { } parent ? local * parent.World : local;
        _stale = false;
    }

    /// <summary>The same for an object below another parent than before.</summary>
    internal virtual void ParentChanged() => Invalidate();

    /// <summary>The turned axes times the scale: the same as a product of matrices, for a part of its price.</summary>
    private Matrix4x4 LocalMatrix()
    {
        var local = _rotation.IsIdentity ? Matrix4x4.Identity : Matrix4x4.CreateFromQuaternion(_rotation);
        local.X *= _scale.X;
        local.Y *= _scale.Y;
        local.Z *= _scale.Z;
        local.Translation = LocalPosition;
        return local;
    }
}
