using System.Numerics;

namespace Varnok.Engine;

/// <summary>The space that a camera or the sun sees: between six planes, whose normals look inward.</summary>
internal sealed class Frustum
{
    private readonly Vector4[] _planes = new Vector4[6];

    public void Look(in Matrix4x4 view)
    {
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var z = new Vector4(view.M13, view.M23, view.M33, view.M43);
        (_planes[0], _planes[1], _planes[2], _planes[3], _planes[4], _planes[5]) = (w + x, w - x, w + y, w - y, w - z, z);
        for (var i = 0; i < _planes.Length; i++) _planes[i] /= _planes[i].AsVector3().Length();
    }

    public bool Sees(Vector3 middle, float radius)
    {
        var at = new Vector4(middle, 1);
        foreach (var plane in _planes)
            if (Vector4.Dot(plane, at) < -radius) return false;
        return true;
    }

    /// <summary>Whether a ball may be seen somewhere on its way, as a shadow that falls.</summary>
    public bool Sees(Vector3 from, Vector3 to, float radius)
    {
        var (start, end) = (new Vector4(from, 1), new Vector4(to, 1));
        foreach (var plane in _planes)
            if (MathF.Max(Vector4.Dot(plane, start), Vector4.Dot(plane, end)) < -radius) return false;
        return true;
    }
}
